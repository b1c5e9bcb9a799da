/*
 * Ties notices to the openers of windows. The one UIMediator subscribes to its notices in its
 * constructor, so it hears nothing until getInstance() has been called for the first time; after
 * that, control arrives through the handlers named there. Between notices it keeps only weak
 * pointers to the menu bars of the present scene and a few flags, and clearup() drops what belongs
 * to a scene that has gone.
 */
#include "ui/Shell/UIMediator.h"

#include "game/world/World.h"
#include "game/world/WorldNotices.h"
#include "ui/Login/AcccountLogin.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/menus/BottomMenu.h"
#include "ui/Shell/menus/TopMenuBar.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/notices/LoadingManager.h"

namespace
{
constexpr int NoMessage = -1, NoLimit = -1;
}

UIMediator* UIMediator::getInstance()
{
    // The object is made on the first call and is not deleted, so no destructor of it runs when
    // the program ends.
    static auto& instance = *new UIMediator;
    return &instance;
}

UIMediator::UIMediator()
{
    listen(AppNotice::Start, &UIMediator::onAppStartup);
    listen(WorldNotice::HeroLeft, &UIMediator::forgetHero);
    listen(UiNotice::Login, &UIMediator::forgetServer);   // the player may have come to another server
    listen(UiNotice::TownEntered, &UIMediator::onInitScene);
    listen(UiNotice::BattleEntered, &UIMediator::onInitBattleScene);
    listen(UiNotice::WorldBossWaitEntered, &UIMediator::onInitWaitScene);
    listen(UiNotice::SiegeWaitEntered, &UIMediator::onInitWaitScene);
    listen(UiNotice::OnHookStart, &UIMediator::onHookStart);
    listen(UiNotice::DungeonResult, &UIMediator::copyResult);
    listen(UiNotice::ArenaReward, &UIMediator::athleticsSendReward);
    // The arena's activity and the activity dungeon share one handler, as do the two waiting
    // scenes above; a change in such a handler touches both.
    listen(UiNotice::ArenaActivityReward, &UIMediator::athleticsSendActionReward);
    listen(UiNotice::ActivityDungeonReward, &UIMediator::athleticsSendActionReward);
    listen(UiNotice::SiegeReward, &UIMediator::cityFightReward);
    listen(UiNotice::Culture, &UIMediator::openCultureUI);
    listen(UiNotice::ExpeditionReward, &UIMediator::expeditionSendReward);
    listen(UiNotice::TrialLandReward, &UIMediator::trialslandSendReward);
    listen(UiNotice::JourneyResult, &UIMediator::westernJourneyCopyResult);
    listen(UiNotice::OfflineSweep, &UIMediator::copyOfflineSweep);
    listen(UiNotice::DailyTaskStatus, &UIMediator::__updateDailyTaskState);
    listen(UiNotice::NewVersion, &UIMediator::__newVersion);
    listen(UiNotice::MailUnread, &UIMediator::onNewMail);
    listen(UiNotice::TipPanel, &UIMediator::ontipPanel);
    listen(UiNotice::Mall, &UIMediator::getSaleGift);
    listen(UiNotice::OfflineChapterSweep, &UIMediator::chapterdataOfflineSweep);
    listen(UiNotice::InvasionReward, &UIMediator::monsterinvadeReward);
    listen(UiNotice::OfflineSweeps, &UIMediator::multicopyOfflineSweep);
    listen(UiNotice::FirstRechargeOffer, &UIMediator::firstRechargInfo);
    listen(UiNotice::FirstRechargeTaken, &UIMediator::onFirstRechargeTaken);
}

// The pointers are weak, so this destroys no bar. A request for the gift sale is dropped with the
// scene, but m_bArenaShopTrip and m_bShowJieRiHuoDong outlast it: they are reset when the hero
// leaves and at a login.
void UIMediator::clearup()
{
    m_pBottomMenu = nullptr;
    m_pTopMenuBar = nullptr;
    m_bSaleGiftRequested = false;
}

void UIMediator::onAppStartup()
{
    put(World::getInstance()->getScene(), AcccountLogin::create()).tag(SceneTag::AccountLogin);
}

void UIMediator::clearTexturesForUI()
{
    Scheduler::get().scheduleOnce({this, &UIMediator::openUIInNextFram}, 0);
    notify(ShellNotice::TexturesCleared);
    LoadingManager::Instance()->Enter(nullptr, NoMessage, NoLimit);
}

void UIMediator::openUIInNextFram()
{
    LoadingManager::Instance()->OnMsg(NoMessage, 0);
}
