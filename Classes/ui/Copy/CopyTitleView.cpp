/*
 * Shows a fight's title, a clock that steps once a second and an exit button, with a count of
 * living monsters on some maps. The clock starts after a delay that onEnter() begins, and each
 * step also writes the time to a static, which outlives the view. The exit button and the leave
 * key both end in askToLeave(), whose OK calls leave() to pick the request that suits the map.
 */
#include "ui/Copy/CopyTitleView.h"

#include "common/Texts.h"
#include "engine/actions/Actions.h"
#include "game/actors/Monster.h"
#include "game/guide/GuideResultManager.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/scene/SceneNotices.h"
#include "net/Requests.h"
#include "ui/CityWar/CityWarUI.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/touch/UITouchManager.h"

namespace
{
constexpr Color3 Maize{240, 220, 140};
constexpr int LeaveKey = -3;
}

CopyTitleView* CopyTitleView::create(const std::string& title, ETimeType type, int seconds, int startDelay)
{
    // Only CountUp gets the words for time spent; other types get those for time left.
    const int prefix = type == TimerView::CountUp ? CopyText::TimeSpent : CopyText::TimeLeft;
    return create(title, text(prefix), type, seconds, startDelay);
}

CopyTitleView* CopyTitleView::create(
    const std::string& title, const std::string& timePrefix, ETimeType type, int seconds, int startDelay)
{
    return created(new CopyTitleView, title, timePrefix, type, seconds, startDelay);
}

bool CopyTitleView::init(
    const std::string& title, const std::string& timePrefix, ETimeType type, int seconds, int startDelay)
{
    m_timePrefix = timePrefix;
    m_type = type;
    m_seconds = std::max(seconds, 0);
    m_startDelay = startDelay;

    const Rect background = getNodeRect(putPicture(this, "map/copy_title_bg.png", {480, 70}));
    setContentSize({background.width, background.height});
    put(this, outlined(title, 18, Maize)).anchor(0.5f, 0).at(133, 32);
    m_time = put(this, outlined("", 18, Green)).anchor(0, 0).at(205, 32);
    showTime();
    addExit();

    listen(SceneNotice::MonstersChanged, &CopyTitleView::countMonsters);
    listen(UiNotice::MessageBox, &CopyTitleView::onMessageBox);
    if (isOnMap(Map::Tutorial)) tutorial().AddUI(this, GuideWindow::BattleControls);
    return true;
}

void CopyTitleView::addExit()
{
    m_exit = put(this, button("map/copy_exit_0.png", "map/copy_exit_1.png", this, &CopyTitleView::askToLeave))
                 .at(333, 16);
    const int name = isOnMap(Map::Siege) ? CopyText::Retreat : CopyText::Exit;
    put(m_exit, outlined(text(name), 18, Maize)).at(50, 25);

    const Map* map = Map::getRunningInstance();
    // Where this returns, m_monsters stays null and countMonsters() does nothing.
    if (!map || !map->IsPVE() || map->getMapType() == Map::WorldBoss) return;
    m_monsters = put(this, outlined("", 20, Green, 2)).anchor(0, 0).at(getNodeRect(m_exit).right() + 10, 21);
    countMonsters();
}

void CopyTitleView::onEnter()
{
    KeyDispatcher::get().add(this);
    Node::onEnter();
    // A view that enters again waits the whole delay anew, and then counts on from m_seconds.
    runAction(act::sequence({act::wait(m_startDelay), act::call(this, &CopyTitleView::onStartTime)}));
}

void CopyTitleView::onExit()
{
    KeyDispatcher::get().remove(this);
    unschedule(&CopyTitleView::updateForSecond);
    Node::onExit();
}

void CopyTitleView::onStartTime()
{
    schedule(&CopyTitleView::updateForSecond, 1);
}

void CopyTitleView::updateForSecond()
{
    // A paused clock keeps its schedule and drops the seconds that pass meanwhile.
    if (!m_running) return;
    // Held at 0: a countdown from 2 shows 1, 0, 0 and goes on ticking, with nothing else set off
    // here. getCopyTime() keeps its old value during the start delay, because the static is
    // written in these steps and not in init().
    s_nLastTime = m_seconds = std::max(m_seconds + (m_type == TimerView::CountUp ? 1 : -1), 0);
    showTime();
}

void CopyTitleView::showTime()
{
    m_time->setText(m_timePrefix + TimerView::formatTimeBySecond(m_seconds));
}

void CopyTitleView::countMonsters()
{
    if (!m_monsters) return;
    // Null entries and the dead are left out.
    const auto lives = [](const auto& entry) { return entry.second && !entry.second->isDeath(); };
    const auto count = std::ranges::count_if(GameMediator::getInstance()->getMonsters(), lives);
    m_monsters->setText(formatText(CopyText::MonstersLeft, count));
}

// A frame later, or the box would hear the same key.
void CopyTitleView::onPSPButtonClick(int index)
{
    // The key is ignored while a message box is up or the exit button is covered, so it can't put
    // a second question over the first.
    if (index == LeaveKey && !m_boxShown && !UITouchManager::isCovered(m_exit))
        scheduleOnce(&CopyTitleView::askToLeave, 1 / 60.0f);
}

void CopyTitleView::askToLeave()
{
    const int question = isOnMap(Map::Siege) ? CopyText::RetreatQuestion : CopyText::LeaveQuestion;
    ShowMsgBox(
        text(question), text(CopyText::LeaveTitle), MsgBox::OkCancel, {.ok = {this, &CopyTitleView::leave}});
}

void CopyTitleView::leave()
{
    // The boss's hall and the siege have requests of their own; every other map is left as a
    // dungeon, with its wait for the next scene.
    if (isOnMap(Map::WorldBossHall))
        ask(MessageId::LeaveWorldBossHall);
    else if (isOnMap(Map::Siege))
        CityWarUI::askForHall();
    else
        leaveDungeon();
}
