#pragma once

#include "engine/base/Object.h"
#include "ui/Shell/IBottomMenuHandler.h"
#include "ui/Shell/ITopMenuHandler.h"

// Opens the windows of all features: when the game begins, when the player enters a scene, when a menu is
// touched, and when the server sends a result or a reward.
class UIMediator : public Object, public IBottomMenuHandler, public ITopMenuHandler
{
public:
    static UIMediator* getInstance();

    void clearup();   // the old scene's menu bars are gone

    // Whether the top menu bar shows the holiday activity, once it is built anew.
    void setShowJieRiHuoDong(bool shown) { m_bShowJieRiHuoDong = shown; }
    bool getShowJieRiHuoDong() const { return m_bShowJieRiHuoDong; }

    bool onMainMenu(Sprite* button) override;
    void onCharacterMenu(Sprite* button) override;
    void onSkillMenu(Sprite* button) override;
    void onBlacksmithMenu(Sprite* button) override;
    void onTaskMenu(Sprite* button) override;
    void onConstellationMenu(Sprite* button) override;
    void onRunesMenu(Sprite* button) override;
    void onSocialMenu(Sprite* button) override;
    void onArmyMenu(Sprite* button) override;
    void onSettingMenu(Sprite* button) override;
    void onHookMenu(Sprite* button) override;
    void onMailMenu(Sprite* button) override;
    void onRankMenu(Sprite* button) override;
    void onAuctionMenu(Sprite* button) override;
    void onMiniMapMenu(Sprite* button) override;
    void onCustomerServiceMenu(Sprite* button) override;
    void onGuideMenu(Sprite* button) override;
    void onMingWen(Sprite* button) override;
    void onTalismanMenu(Sprite* button) override;
    void onCultureMenu(Sprite* button) override;
    void onPersonalTerritoryMenu(Sprite* button) override;

    void onMallMenu(UIRoundButton* button) override;
    void onNormalActivityMenu(UIRoundButton* button) override;
    void onSpecialActivityMenu(UIRoundButton* button) override;
    void onBoonMenu(UIRoundButton* button) override;
    void onFirstChargeMenu(UIRoundButton* button) override;
    void onDailyFirstChargeMenu(UIRoundButton* button) override;
    void onLeiJiChongZhiMenu(UIRoundButton* button) override;
    void onAutoTaskMenu(UIRoundButton* button) override;
    void oneDailyTask(UIRoundButton* button) override;
    void onSecretShopMenu(UIRoundButton* button) override;
    void onHelperMenu(UIRoundButton* button) override;
    void onSaleGiftShopMenu(UIRoundButton* button) override;
    void onJirRiHuoDongMenu(UIRoundButton* button) override;

private:
    UIMediator();

    // Notices, most of them with the packet from the server
    void onAppStartup();
    void onInitScene(int value, void* packet);
    void onInitBattleScene(int value, void* packet);
    void onInitWorldBossWaitScene(int value, void* packet);
    void onInitCityFightWaitScene(int value, void* packet);
    void onHookStart(int value, void* packet);
    void copyResult(int value, void* packet);
    void athleticsSendReward(int value, void* packet);
    void athleticsSendActionReward(int value, void* packet);
    void cityFightReward(int value, void* packet);
    void openCultureUI(int value, void* packet);
    void expeditionSendReward(int value, void* packet);
    void trialslandSendReward(int value, void* packet);
    void westernJourneyCopyResult(int value, void* packet);
    void copyOfflineSweep(int value, void* packet);
    void __updateDailyTaskState(int value, void* packet);
    void __newVersion(int value, void* packet);
    void onNewMail(int value, void* packet);
    void ontipPanel(int value, void* packet);
    void getSaleGift(int value, void* packet);
    void chapterdataOfflineSweep(int value, void* packet);
    void monsterinvadeReward(int value, void* packet);
    void multicopyOfflineSweep(int value, void* packet);
    void firstRechargInfo(int value, void* packet);

    bool m_bShowJieRiHuoDong = false;
};
