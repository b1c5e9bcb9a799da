// The controls that the hub gives each kind of scene.

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Player.h"
#include "game/guide/CAddFunModuleButton.h"
#include "game/guide/GuideResultManager.h"
#include "game/quests/TaskMediator.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/skills/SkillIds.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Battle/PlayerHeadWithBattle.h"
#include "ui/Battle/PlayerHeadWithTown.h"
#include "ui/Chat/CChatController.h"
#include "ui/Copy/CopyTitleView.h"
#include "ui/Mail/CMailBoxMediator.h"
#include "ui/Peak/CPeakVs.h"
#include "ui/Shell/NetInfo.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/SystemTimeLabel.h"
#include "ui/Shell/Trusteeship.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/menus/BottomMenu.h"
#include "ui/Shell/menus/TopMenuBar.h"
#include "ui/Shell/notes/UITipIcon.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/Shell/resting/OnHookPanel.h"
#include "ui/StrongTips/CStrongTips.h"
#include "ui/TrialLand/TrialLandRecords.h"

namespace
{
// Below this level a fight has no switch for fighting alone, even on a map that permits it.
constexpr int AutoBattleLevel = 15;
constexpr int DuelSeconds = 300, ArenaSeconds = 120;
constexpr int DuelDelay = 3;   // seconds before a duel's clock runs

// Coming back from a map of such a type, the player sees again the window that led there.
constexpr struct WayBack
{
    // The type of the map that was left, by which reopenWindowOf() searches the table.
    Map::EMapType left;
    void (UIMediator::*open)(UIGButton*);
} WaysBack[] = {
    {Map::GoldDungeon, &UIMediator::onGoldCopyMenu},
    {Map::StarDungeon, &UIMediator::onStarCopyMenu},
    {Map::WesternJourney, &UIMediator::onWesternJourneyMenu},
    {Map::JewelDungeon, &UIMediator::onJewelCopyMenu},
    {Map::LectionDungeon, &UIMediator::onLectionCopyMenu},
    {Map::ExperienceDungeon, &UIMediator::onRunExpCopyMenu},
    {Map::ChapterDungeon, &UIMediator::onChapterCopyMenu},
};

Node* scene()
{
    return World::getInstance()->getScene();
}

void addTraffic()
{
    constexpr int BehindMenuStrip = -2;
    // The design area lies in the middle of the screen, which reaches beyond it by the offset on
    // each side. The lower edge is therefore at minus the offset, and the upper one at the height
    // plus the offset.
    put(scene(), NetInfo::create()).at(getScreenWidth() / 2, -getScreenOffsetY()).z(BehindMenuStrip);
}

void addClock()
{
    put(scene(), SystemTimeLabel::create())
        .anchor(0.5f, 1)
        .at(getScreenOffsetX() + 890, getScreenHeight() + getScreenOffsetY());
}

bool hasUnreadMail()
{
    const CMailBoxMediator* mail = World::getInstance()->getMailBoxMediator();
    // Without a mailbox mediator there is no unread mail.
    return mail && mail->getIsNewMail();
}

// The world map may have been only a step on the way to a quest.
void resumeJourney()
{
    TaskMediator* quests = World::getInstance()->getTaskMed();
    // Whatever is pending is kept for a later scene if there is no quest mediator yet.
    if (!quests) return;
    // Both a quest and an NPC can be pending; the walk to the NPC is then ordered last. Each is
    // cleared once it has been used, or every return to town would set the hero off again.
    if (player().pendingAutoTask)
    {
        quests->onAutoTask(player().pendingAutoTaskId);
        player().pendingAutoTask = false;
        player().pendingAutoTaskId = 0;
    }
    if (player().pendingNpcId != 0)
    {
        quests->moveToNpc(player().pendingNpcId, player().sceneId);
        player().pendingNpcId = 0;
    }
    quests->displayTaskNpcIcon();
}

void reopenFlaggedWindow(UIMediator& hub)
{
    // One window opens at most, and the order of the tests decides which. The flags for the trials
    // and the devil panel are taken down as they are tested, so each counts once; the other two
    // are only read here. A flag further down is not touched when an earlier one holds, and waits
    // for the next visit.
    WindowFlags& flags = player().windowFlags;
    if (player().peakVsData.uiOpen)
        CPeakVs::OpenPeakUI();
    else if (std::exchange(flags.reopenTrialLand, false))
    {
        // If the time has run out, the flag is used up all the same and no other window opens
        // instead.
        if (trialLandMillisecondsLeft() > 0) hub.onLiveChallengeMenu(nullptr);
    }
    else if (std::exchange(flags.reopenDevilPanel, false))
        hub.onDevilMenu(nullptr);
    else if (player().famHurtOpened)
        hub.onFamHurtMenu(nullptr);
}

void reopenWindowOf(Map::EMapType left, UIMediator& hub)
{
    // Most maps have no entry and open nothing.
    const WayBack* way = std::ranges::find(WaysBack, left, &WayBack::left);
    if (way != std::end(WaysBack)) (hub.*way->open)(nullptr);
    // Stands outside the table because this method takes other arguments than the ones listed
    // there.
    if (left == Map::Invasion) hub.armyMonsterInvateUI(false, -1);
}

// In a siege heroes of every class come into sight in the middle of the fight.
void preloadAllSkills()
{
    // Each basic attack is the first of six ids in a row: from 100 on, 100 to 105 would be loaded.
    for (int firstSkill : SkillId::BasicAttacks)
        for (int skill = firstSkill; skill < firstSkill + 6; ++skill)
            EffectFactory::GetInstance()->AddSkillEffectImageCacheByID(skill);
}

// Chooses the clock that stands beside the map's name. Duels count down from a fixed time or from
// a given limit, after a short delay; other maps go by the time that CopyTitleView keeps, without
// a delay.
CopyTitleView* createTitle(const Map& map)
{
    auto duel = [&](int seconds) {
        return CopyTitleView::create(map.getMapName(), TimerView::CountDown, seconds, DuelDelay);
    };
    const Map::EMapType type = map.getMapType();
    const int limit = GameMediator::getInstance()->getPKInit().limitType;
    if (type == Map::PlainDuel || type == Map::NewFight || type == Map::PeakDuel) return duel(DuelSeconds);
    // Without a limit this map is no duel and falls through to the clock that counts up.
    if (type == Map::WesternJourney && limit > 0) return duel(limit);
    if (type == Map::TimedDuel) return duel(ArenaSeconds);

    // These two count the kept time down; the rest count up from it.
    const bool countsDown = type == Map::WorldBoss || type == Map::Siege;
    return CopyTitleView::create(
        map.getMapName(), countsDown ? TimerView::CountDown : TimerView::CountUp,
        CopyTitleView::getCopyTime(), 0);
}

void addTrialCountdown()
{
    // Whole seconds, rounded down: 1'999 milliseconds show as 1. A trial that is over gives 0 and
    // not a negative time.
    const int seconds = int(std::max(trialLandMillisecondsLeft(), 0.0) / 1000);
    put(scene(), TimerView::create(TimerView::CountDown, text(Text::TimeLeft), seconds, Green))
        .anchor(1, 1)
        .at(260, getScreenOffsetY() + 630);
}
}

// `menuAt` is a point of the design area. The menu keeps its distance from the screen's lower right corner.
void UIMediator::addTownControls(Point menuAt)
{
    // Added to x and taken from y, the margin moves the menu out to the screen's corner: with
    // offsets of 30 and 20, a menu meant for 915, 45 stands at 945, 25.
    const Point margin{getScreenOffsetX(), getScreenOffsetY()};
    addTraffic();
    put(scene(), PlayerHeadWithTown::create(1)).at(-margin.x, margin.y + 500);
    BottomMenu* menu = put(scene(), BottomMenu::create()).at(menuAt.x + margin.x, menuAt.y - margin.y);
    m_pBottomMenu = menu;
    if (menu) menu->setHandler(this);
    CChatController::getInstance()->moveTo(scene(), false);
    World::getInstance()->getUITipIcon()->openIcon();
    // Otherwise the time of the last dungeon would still be there when createTitle() asks for it
    // in the next fight.
    CopyTitleView::clearCopyTime();
    if (hasUnreadMail()) onNewMail(true);
}

void UIMediator::addTopMenuBar(Point at)
{
    TopMenuBar* bar = put(scene(), TopMenuBar::create()).at(at).z(SceneZ::TopMenuBar);
    m_pTopMenuBar = bar;
    if (bar) bar->setHandler(this);
}

void UIMediator::onInitScene()
{
    {
        // Holds the guide back until the end of this block, while windows and controls are still
        // being put up. The messages after the block have to stay outside it, so that they go out
        // when the guide is no longer suspended.
        SuspendedGuide quiet;
        tutorial().RemoveUIByEnum(GuideWindow::BattleControls);
        tutorial().AddUI(this, GuideWindow::MainScreen);
        addTownControls({915, 45});
        addTopMenuBar({getScreenOffsetX() + 890, getScreenOffsetY() + 570});
        addClock();   // under the window that may open again
        // Runs before any window is opened again, and after the menus have been built.
        resumeJourney();
        reopenFlaggedWindow(*this);
        tutorial().GetFunModulePoint()->CheckAndAutoOpenUIFunction();
    }
    tutorial().ReciveMsg(ConditionType_Enum::WindowsChanged);
    CStrongTips::GetInstence()->RecvMsg(ConditionType_Enum::LevelChanged);
    EffectFactory::GetInstance()->AddSceneCommonEffect();
    // Goes by the map from which the hero has just come, whereas the windows above go by flags in
    // the player's data.
    reopenWindowOf(Map::getOldMapType(), *this);
    notify(ShellNotice::TownHudBuilt);
}

// A waiting scene has the town's controls but no top menu bar; here no journey is resumed and no
// window is opened again.
void UIMediator::onInitWaitScene()
{
    addTownControls({910, 50});
    addClock();
}

void UIMediator::onInitBattleScene()
{
    const Map* map = Map::getRunningInstance();
    // Without a running map there is nothing to choose the controls by, so none are built.
    if (!map) return;
    const Map::EMapType type = map->getMapType();
    if (type == Map::Siege) preloadAllSkills();

    addTraffic();
    put(scene(), PlayerHeadWithBattle::create(0)).at(-getScreenOffsetX(), getScreenOffsetY() + 490);
    CChatController::getInstance()->moveTo(scene(), true);
    World::getInstance()->getUITipIcon()->closeIcon();
    // The tutorial shows neither a title nor the clock that belongs to it.
    if (type != Map::Tutorial)
        put(scene(), createTitle(*map)).anchor(0.5f, 1).at(480, getScreenOffsetY() + 640);
    if (map->IsTrusteeship() && player().level >= AutoBattleLevel)
        put(scene(), Trusteeship::create()).z(-1);
    else
        Player::setFightsAlone(false);   // the player would have no switch to end it
    if (type == Map::Waves) addTrialCountdown();
    addClock();
}

void UIMediator::onHookStart()
{
    // If the panel may not open here, its onExit() will never end the rest, so the server has to
    // be told at once.
    if (!Opener{Opener::NoFeature, InFight}.isAllowed()) return tell(MessageId::StopOnHook);
    Node* panel =
        open({Opener::NoFeature, BehindTwin, {Place::Centred, SceneTag::OnHook, -1}}, OnHookPanel::create);
    // Shifts the panel 30 to the left and 20 down from the centre.
    if (panel) panel->setPosition(panel->getPosition() - Point{30, 20});
}
