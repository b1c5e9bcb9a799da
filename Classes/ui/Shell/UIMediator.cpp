#include "ui/Shell/UIMediator.h"

#include "common/Notices.h"
#include "engine/base/Log.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/World.h"
#include "ui/Login/AcccountLogin.h"
#include "ui/widgets/Layers.h"

UIMediator* UIMediator::getInstance()
{
    static auto& instance = *new UIMediator;
    return &instance;
}

UIMediator::UIMediator()
{
    listen("APP", AppNotice::Start, &UIMediator::onAppStartup);
    listen("UI", UiNotice::TownEntered, &UIMediator::onInitScene);
    listen("UI", UiNotice::BattleEntered, &UIMediator::onInitBattleScene);
    listen("UI", UiNotice::WorldBossWaitEntered, &UIMediator::onInitWorldBossWaitScene);
    listen("UI", UiNotice::SiegeWaitEntered, &UIMediator::onInitCityFightWaitScene);
    listen("UI", UiNotice::OnHookStart, &UIMediator::onHookStart);
    listen("UI", UiNotice::DungeonResult, &UIMediator::copyResult);
    listen("UI", UiNotice::ArenaReward, &UIMediator::athleticsSendReward);
    listen("UI", UiNotice::ArenaActivityReward, &UIMediator::athleticsSendActionReward);
    listen("UI", UiNotice::ActivityDungeonReward, &UIMediator::athleticsSendActionReward);
    listen("UI", UiNotice::SiegeReward, &UIMediator::cityFightReward);
    listen("UI", UiNotice::Culture, &UIMediator::openCultureUI);
    listen("UI", UiNotice::ExpeditionReward, &UIMediator::expeditionSendReward);
    listen("UI", UiNotice::TrialLandReward, &UIMediator::trialslandSendReward);
    listen("UI", UiNotice::JourneyResult, &UIMediator::westernJourneyCopyResult);
    listen("UI", UiNotice::OfflineSweep, &UIMediator::copyOfflineSweep);
    listen("UI", UiNotice::DailyTaskStatus, &UIMediator::__updateDailyTaskState);
    listen("UI", UiNotice::NewVersion, &UIMediator::__newVersion);
    listen("UI", UiNotice::MailUnread, &UIMediator::onNewMail);
    listen("UI", UiNotice::TipPanel, &UIMediator::ontipPanel);
    listen("UI", UiNotice::Mall, &UIMediator::getSaleGift);
    listen("UI", UiNotice::OfflineChapterSweep, &UIMediator::chapterdataOfflineSweep);
    listen("UI", UiNotice::InvasionReward, &UIMediator::monsterinvadeReward);
    listen("UI", UiNotice::OfflineSweeps, &UIMediator::multicopyOfflineSweep);
    listen("UI", UiNotice::FirstRechargeOffer, &UIMediator::firstRechargInfo);
}

void UIMediator::clearup()
{
    NOT_BUILT("menu bars that open the windows");
}

void UIMediator::onAppStartup()
{
    put(World::getInstance()->getScene(), AcccountLogin::create()).tag(SceneTag::AccountLogin);
    GuideResultManager::GetInstance()->SetIsDistributeMsg(false);
}

// Notices

void UIMediator::onInitScene(int, void*)
{
    NOT_BUILT("the controls of a town");
}

void UIMediator::onInitBattleScene(int, void*)
{
    NOT_BUILT("the controls of a fight");
}

void UIMediator::onInitWorldBossWaitScene(int, void*)
{
    NOT_BUILT("the controls where players wait for the world boss");
}

void UIMediator::onInitCityFightWaitScene(int, void*)
{
    NOT_BUILT("the controls where players wait for a siege");
}

void UIMediator::onHookStart(int, void*)
{
    NOT_BUILT("a fight that goes on while the player is away");
}

void UIMediator::copyResult(int, void*)
{
    NOT_BUILT("the result of a dungeon");
}

void UIMediator::athleticsSendReward(int, void*)
{
    NOT_BUILT("the reward of the arena");
}

void UIMediator::athleticsSendActionReward(int, void*)
{
    NOT_BUILT("the reward of an arena activity");
}

void UIMediator::cityFightReward(int, void*)
{
    NOT_BUILT("the reward of a siege");
}

void UIMediator::openCultureUI(int, void*)
{
    NOT_BUILT("the training of attributes");
}

void UIMediator::expeditionSendReward(int, void*)
{
    NOT_BUILT("the reward of an expedition");
}

void UIMediator::trialslandSendReward(int, void*)
{
    NOT_BUILT("the reward of the trial land");
}

void UIMediator::westernJourneyCopyResult(int, void*)
{
    NOT_BUILT("the result of a journey");
}

void UIMediator::copyOfflineSweep(int, void*)
{
    NOT_BUILT("what a sweep has brought");
}

void UIMediator::__updateDailyTaskState(int, void*)
{
    NOT_BUILT("a daily task that is done");
}

void UIMediator::__newVersion(int, void*)
{
    NOT_BUILT("a new version of the client");
}

void UIMediator::onNewMail(int, void*)
{
    NOT_BUILT("a reminder of new mail");
}

void UIMediator::ontipPanel(int, void*)
{
    NOT_BUILT("a message of the server");
}

void UIMediator::getSaleGift(int, void*)
{
    NOT_BUILT("the discounted gift bags");
}

void UIMediator::chapterdataOfflineSweep(int, void*)
{
    NOT_BUILT("what the sweep of a chapter has brought");
}

void UIMediator::monsterinvadeReward(int, void*)
{
    NOT_BUILT("the reward for driving off an invasion");
}

void UIMediator::multicopyOfflineSweep(int, void*)
{
    NOT_BUILT("what several sweeps have brought");
}

void UIMediator::firstRechargInfo(int, void*)
{
    NOT_BUILT("the rewards for the first recharge");
}

// The bottom menu

bool UIMediator::onMainMenu(Sprite*)
{
    NOT_BUILT("the main menu, which unfolds");
    return false;
}

void UIMediator::onCharacterMenu(Sprite*)
{
    NOT_BUILT("the character's attributes");
}

void UIMediator::onSkillMenu(Sprite*)
{
    NOT_BUILT("the skills");
}

void UIMediator::onBlacksmithMenu(Sprite*)
{
    NOT_BUILT("the blacksmith");
}

void UIMediator::onTaskMenu(Sprite*)
{
    NOT_BUILT("the quests");
}

void UIMediator::onConstellationMenu(Sprite*)
{
    NOT_BUILT("the star signs");
}

void UIMediator::onRunesMenu(Sprite*)
{
    NOT_BUILT("the runes");
}

void UIMediator::onSocialMenu(Sprite*)
{
    NOT_BUILT("the friends");
}

void UIMediator::onArmyMenu(Sprite*)
{
    NOT_BUILT("the army");
}

void UIMediator::onSettingMenu(Sprite*)
{
    NOT_BUILT("the settings");
}

void UIMediator::onHookMenu(Sprite*)
{
    NOT_BUILT("fights that go on while the player is away");
}

void UIMediator::onMailMenu(Sprite*)
{
    NOT_BUILT("the mail");
}

void UIMediator::onRankMenu(Sprite*)
{
    NOT_BUILT("the rankings");
}

void UIMediator::onAuctionMenu(Sprite*)
{
    NOT_BUILT("the auction house");
}

void UIMediator::onMiniMapMenu(Sprite*)
{
    NOT_BUILT("the world map");
}

void UIMediator::onCustomerServiceMenu(Sprite*)
{
    NOT_BUILT("questions to the customer service");
}

void UIMediator::onGuideMenu(Sprite*)
{
    NOT_BUILT("the guide");
}

void UIMediator::onMingWen(Sprite*)
{
    NOT_BUILT("the inscriptions");
}

void UIMediator::onTalismanMenu(Sprite*)
{
    NOT_BUILT("the talismans");
}

void UIMediator::onCultureMenu(Sprite*)
{
    NOT_BUILT("the training of attributes");
}

void UIMediator::onPersonalTerritoryMenu(Sprite*)
{
    NOT_BUILT("the player's territory");
}

// The top menu bar

void UIMediator::onMallMenu(UIRoundButton*)
{
    NOT_BUILT("the mall");
}

void UIMediator::onNormalActivityMenu(UIRoundButton*)
{
    NOT_BUILT("the activities");
}

void UIMediator::onSpecialActivityMenu(UIRoundButton*)
{
    NOT_BUILT("the special activities");
}

void UIMediator::onBoonMenu(UIRoundButton*)
{
    NOT_BUILT("the rewards");
}

void UIMediator::onFirstChargeMenu(UIRoundButton*)
{
    NOT_BUILT("the reward for the first recharge");
}

void UIMediator::onDailyFirstChargeMenu(UIRoundButton*)
{
    NOT_BUILT("the reward for the day's first recharge");
}

void UIMediator::onLeiJiChongZhiMenu(UIRoundButton*)
{
    NOT_BUILT("the rewards for recharges");
}

void UIMediator::onAutoTaskMenu(UIRoundButton*)
{
    NOT_BUILT("the way to the tracked quest");
}

void UIMediator::oneDailyTask(UIRoundButton*)
{
    NOT_BUILT("the daily tasks");
}

void UIMediator::onSecretShopMenu(UIRoundButton*)
{
    NOT_BUILT("the secret shop");
}

void UIMediator::onHelperMenu(UIRoundButton*)
{
    NOT_BUILT("the assistant");
}

void UIMediator::onSaleGiftShopMenu(UIRoundButton*)
{
    NOT_BUILT("the discounted gift bags");
}

void UIMediator::onJirRiHuoDongMenu(UIRoundButton*)
{
    NOT_BUILT("the holiday activity");
}
