#include "ui/Shell/UIMediator.h"

#include "game/guide/GuideResultManager.h"
#include "game/world/World.h"
#include "game/world/WorldNotices.h"
#include "ui/Login/AcccountLogin.h"
#include "ui/Shell/BottomMenu.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/TopMenuBar.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/notices/LoadingManager.h"

namespace
{
constexpr int NoMessage = -1, NoLimit = -1;
}

UIMediator* UIMediator::getInstance()
{
    static auto& instance = *new UIMediator;
    return &instance;
}

UIMediator::UIMediator()
{
    listen("APP", AppNotice::Start, &UIMediator::onAppStartup);
    listen("APP", WorldNotice::HeroLeft, &UIMediator::forgetHero);
    listen("UI", UiNotice::TownEntered, &UIMediator::onInitScene);
    listen("UI", UiNotice::BattleEntered, &UIMediator::onInitBattleScene);
    listen("UI", UiNotice::WorldBossWaitEntered, &UIMediator::onInitWaitScene);
    listen("UI", UiNotice::SiegeWaitEntered, &UIMediator::onInitWaitScene);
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
    m_pBottomMenu = nullptr;
    m_pTopMenuBar = nullptr;
    m_bSaleGiftRequested = false;
}

void UIMediator::onAppStartup()
{
    put(World::getInstance()->getScene(), AcccountLogin::create()).tag(SceneTag::AccountLogin);
    tutorial().SetIsDistributeMsg(false);
}

void UIMediator::clearTexturesForUI()
{
    Scheduler::get().schedule({this, &UIMediator::openUIInNextFram}, 0, false, 0);
    notify(ShellNotice::TexturesCleared);
    LoadingManager::Instance()->Enter(nullptr, NoMessage, NoLimit);
}

void UIMediator::openUIInNextFram()
{
    LoadingManager::Instance()->OnMsg(NoMessage, 0);
}
