#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"
#include "game/guide/GuideIds.h"
#include "ui/Shell/menus/IBottomMenuHandler.h"
#include "ui/Shell/menus/ITopMenuHandler.h"

#include <vector>

class CReadNetData;
class BottomMenu;
class TopMenuBar;
class UIGButton;

// Where the rankings open: three tabs on the page of the players, two on that of the armies.
namespace RankingTarget
{
enum : int
{
    First,
    Second,
    Third,
    FirstOfArmies,
    SecondOfArmies,
};
}

// Opens the windows of all features: when the game begins, when the player enters a scene, when a menu is
// touched, and when the server sends a result or a reward. Each opener is a row in one of the Openers files.
class UIMediator : public Object, public IBottomMenuHandler, public ITopMenuHandler
{
public:
    static UIMediator* getInstance();

    void clearup();   // the old scene's menu bars are gone

    BottomMenu* GetBottomMenu() const { return m_pBottomMenu.get(); }   // null in a fight
    TopMenuBar* GetTopMenuBar() const { return m_pTopMenuBar.get(); }   // null outside the towns
    void addTopMenuBar(Point at);

    // The arena's shop is the mall. Each sets this before it opens the other, which is then told so.
    bool m_bArenaShopTrip = false;

    // Whether the top menu bar shows the holiday activity, once it is built anew.
    void setShowJieRiHuoDong(bool shown) { m_bShowJieRiHuoDong = shown; }
    bool getShowJieRiHuoDong() const { return m_bShowJieRiHuoDong; }

    void onIntoMenu(int feature);   // some features can't be opened so
    bool openUIWithId(int id);      // rankings and the peak duel; false for other ids; unused

    // The buttons may be null.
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
    void onOpenRankUIWithTargetType(int target);   // a RankingTarget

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
    void onSevenDaysMenu(UIRoundButton* button);
    void onFasionDress(UIRoundButton* button);

    void onExchangeRewardMenu(UIGButton* button);
    void onDianFengDuiJueMenu(UIGButton* button);
    void onTrialChampionMenu(UIGButton* button);
    void onCruelTrialMenu(UIGButton* button);
    void onTotalRechargeMenu(UIGButton* button);
    void onRewardMenu(UIGButton* button);
    void onSignInMenu(UIGButton* button);
    void oneLoginMenu(UIGButton* button);
    void onArenaMenu(UIGButton* button);
    void onManyPeopleArenaMenu(UIGButton* button);
    void onLiveChallengeMenu(UIGButton* button);
    void onRushAbyssMenu(UIGButton* button);
    void onUndergroundCityMenu(UIGButton* button);
    void onWishTreeMenu(UIGButton* button);
    void onAlchemistMenu(UIGButton* button);
    void onGoldMiningMenu(UIGButton* button);
    void onStarSummonMenu(UIGButton* button);
    void onWorldBossMenu(UIGButton* button);
    void onChapterCopyMenu(UIGButton* button);
    void onGalleryMenu(UIGButton* button);
    void onFamHurtMenu(UIGButton* button);
    void onDevilMenu(UIGButton* button);
    void onGoldCopyMenu(UIGButton* button);
    void onStarCopyMenu(UIGButton* button);
    void onJewelCopyMenu(UIGButton* button);
    void onLectionCopyMenu(UIGButton* button);
    void onRunExpCopyMenu(UIGButton* button);
    void onCopyMapPanelMenu(UIGButton* button);
    void onWesternJourneyMenu(UIGButton* button);
    void onInviteMenu(UIGButton* button) {}   // has no window
    void armyMonsterInvateUI(bool confirmCost, int touchPriority);

    // The activity hub
    void showActivityUI(const std::vector<UI_Enum>& tabs, const std::string& caption);
    bool getActivityButtonCanClick(int feature);
    bool someActivityButtonCanClick();
    bool someRewardButtonCanClick();

    // Tells all who hold pictures to give them up, and lets the player wait for one frame.
    void clearTexturesForUI();   // unused

private:
    UIMediator();

    // Notices, most of them with the packet from the server
    void onAppStartup();
    void forgetHero() { m_bArenaShopTrip = false; }
    void forgetServer() { m_bShowJieRiHuoDong = false; }
    void onInitScene();
    void onInitBattleScene();
    void onInitWaitScene();   // for the world boss or a siege
    void onHookStart();
    void copyResult(const CReadNetData& packet);
    void athleticsSendReward(const CReadNetData& packet);
    void athleticsSendActionReward(const CReadNetData& packet);
    void cityFightReward(const CReadNetData& packet);
    void openCultureUI(const CReadNetData& packet);
    void expeditionSendReward(const CReadNetData& packet);
    void trialslandSendReward(const CReadNetData& packet);
    void westernJourneyCopyResult(const CReadNetData& packet);
    void copyOfflineSweep(const CReadNetData& packet);
    void __updateDailyTaskState(const CReadNetData& packet);
    void __newVersion(const CReadNetData& packet);
    void onNewMail(int unread);
    void ontipPanel(const CReadNetData& packet);
    void getSaleGift(const CReadNetData& packet);
    void chapterdataOfflineSweep(const CReadNetData& packet);
    void monsterinvadeReward(const CReadNetData& packet);
    void multicopyOfflineSweep(const CReadNetData& packet);
    void firstRechargInfo(int message, const CReadNetData& packet);
    void onFirstRechargeTaken(int message);

    void addTownControls(Point menuAt);
    void openUIInNextFram();   // unused

    WeakPtr<BottomMenu> m_pBottomMenu;
    WeakPtr<TopMenuBar> m_pTopMenuBar;
    bool m_bShowJieRiHuoDong = false;
    bool m_bSaleGiftRequested = false;   // shown with the next list of the mall that finds no other window
};
