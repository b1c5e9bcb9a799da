/*
 * Replays one player's server messages in the order they came. A push appends the message and runs
 * a loop that takes actions off the front until one has to wait. An action that is early moves to
 * m_pending, and a timer replays it and restarts the loop. One that the player isn't free for
 * stays in front, and nothing here polls for that, so whoever frees him must run the loop again.
 * The actions themselves are carried out by the player and, for hits, by GameMediator.
 */
#include "game/actors/ActionQueue.h"

#include "game/buffs/BufferManager.h"
#include "game/playerState/AttackState.h"
#include "game/records/SyncRecords.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/skills/BaseSkill.h"
#include "net/Timer.h"

namespace
{
// Seconds until a server time; nobody waits for longer than one.
float preTimeOf(double syncTime)
{
    // Server times are in milliseconds, the result in seconds. An action 400 ms ahead gives 0.4
    // less half a frame, an overdue one 0, and one 5 s ahead 1.
    const double seconds = (syncTime - Timer::getInstance()->getServerTime()) / 1000 - BaseState::HalfAFrame;
    return std::clamp(seconds, 0.0, 1.0);
}

// Interpolates along the walk: from 1000 to 3000, a server time of 1500 gives a quarter of the
// way. The two early returns keep the factor between 0 and 1, and also keep a walk whose times are
// equal from dividing by zero.
Point placeOn(const SynchTargetMove& walk)
{
    const double now = Timer::getInstance()->getServerTime();
    const Point start(walk.startX, walk.startY), end(walk.endX, walk.endY);
    if (now >= walk.endTime) return end;
    if (now <= walk.startTime) return start;
    return start + (end - start) * ((now - walk.startTime) / (walk.endTime - walk.startTime));
}
}

void ActionQueue::push(Player::EActionType type, double syncTime, Player::ActionRecord record)
{
    m_actions.push_back({type, syncTime, std::move(record)});
    logLine("<<<<<<<<<<<<on push data syncTime = %f>>>>>>>>>>>>==============", syncTime);
    _onNextSyncAction();
}

void ActionQueue::_onNextSyncAction()
{
    while (!m_actions.empty())
    {
        // The pending action has left m_actions but still comes before all in it, so nothing may
        // start until onDue has replayed it.
        if (m_pending) return logLine("=========wait actions count = %d===========", int(m_actions.size()));
        if (isOutdated(m_actions.front()))
        {
            passOver();
            continue;
        }
        // It stays in front, so the order holds, and the next run asks again.
        if (!mayStart(m_actions.front())) return;
        PActionData action = std::move(m_actions.front());
        // Taken off before it is replayed. If the replay leads back into this loop, that finds the
        // next action and not the same one twice.
        m_actions.pop_front();

        const float preTime = preTimeOf(action.syncTime);
        logLine("<<<<<<<<<<<<ActionType=%d,preTime=%f>>>>>>>>>>>>,flag =======", action.type, preTime);
        // preTimeOf has already taken off half a frame, so only an action more than a whole frame
        // ahead waits; a nearer one is played now.
        if (preTime > BaseState::HalfAFrame)
        {
            m_pending = std::move(action);
            return Scheduler::get().scheduleOnce({this, &ActionQueue::onDue}, preTime);
        }
        // The action is already off the queue, so false holds back only those behind it.
        if (!replay(action)) return;
    }
}

// When everything comes at once after a stall, he doesn't repeat casts that ended long ago, since his hits
// wait behind them in a new fight. He still gets their buffs.
bool ActionQueue::isOutdated(const PActionData& action) const
{
    // In milliseconds, like the server's times. The type is tested before the record is read,
    // since std::get throws for another type. The count includes this cast, so it must exceed 1:
    // the last cast in the queue is never passed over.
    constexpr double LongAgo = 1000;
    return isOnMap(Map::NewFight) && action.type == Player::RemoteCast &&
           action.as<AttackSynch>().endTime < Timer::getInstance()->getServerTime() - LongAgo &&
           std::ranges::count(m_actions, Player::RemoteCast, &PActionData::type) > 1;
}

void ActionQueue::passOver()
{
    const PActionData action = std::move(m_actions.front());
    m_actions.pop_front();
    const auto& cast = action.as<AttackSynch>();
    if (!m_player->isDeath() && !m_player->isStale(cast.flag))
        m_player->getBufferManager()->addBuffForSelf(cast.skillId);
}

// Only two types wait for the player: a walk until he is ready to walk, a remote cast until he is
// idle. The others, such as hits and cast echoes, start even in the middle of a skill.
bool ActionQueue::mayStart(const PActionData& action) const
{
    if (m_player->getState() == StateId::Death)
        return true;   // his hits count, and the rest comes to nothing
    if (action.type == Player::SynchWalk) return m_player->isReadyToWalk();
    return action.type != Player::RemoteCast || m_player->getState() == StateId::Idle;
}

void ActionQueue::onDue()
{
    const CallGuard guard(m_player);
    // Emptied first, or the loop would take the action for still pending and stop at once.
    // mayStart isn't asked again, so the walk and skill methods test his state themselves.
    if (replay(*std::exchange(m_pending, {}))) _onNextSyncAction();
}

// Timer and action go together: onDue dereferences m_pending, which would be empty if the timer
// outlived it.
void ActionQueue::cancelPending()
{
    Scheduler::get().cancel(this, MethodKey(&ActionQueue::onDue));
    m_pending.reset();
}

// What he struck before he left still counts.
void ActionQueue::dealHits()
{
    // The queue is emptied before the first hit is dealt, so whatever the hits cause to be pushed
    // doesn't disturb this loop.
    for (const PActionData& action : std::exchange(m_actions, {}))
        if (action.type == Player::Hurts) replay(action);
}

void ActionQueue::clear()
{
    cancelPending();
    m_actions.clear();
}

bool ActionQueue::replay(const PActionData& action)
{
    const bool inBattle = BaseState::isInBattle();
    switch (action.type)
    {
    case Player::SynchWalk:
        syncMoveWithPreTime(action.as<SynchTargetMove>());
        break;
    case Player::UnsynchMove:
        // In battle such a move counts only during his attack, elsewhere at any time.
        if (!inBattle || m_player->isOnAttack()) m_player->move(action.as<UnsynchTargetMove>());
        break;
    case Player::LocalWalk:
        if (m_player->isReadyToWalk()) m_player->move(std::list{std::get<Point>(action.record)});
        break;
    case Player::SkillMove:
        m_player->steerSkill(std::get<Point>(action.record));
        break;
    case Player::RemoteCast:
    case Player::CastEcho:
        if (inBattle) syncSkillWithPreTime(action.as<AttackSynch>());
        return inBattle;
    case Player::Hurts:
        if (inBattle) GameMediator::getInstance()->dealHits(action.as<HurtSynch>());
        return inBattle;
    }
    return true;
}

void ActionQueue::syncMoveWithPreTime(const SynchTargetMove& walk)
{
    // Asked again because a walk that was pending may have waited up to a second since mayStart.
    if (!m_player->isReadyToWalk()) return;
    m_player->move(walk);
    logLine(
        "<<<<<<<<<<<<<<<<<<_onWalkSync>>>>>>>>>>>>>>>,flag =====%d=============================onmove",
        walk.flag);
}

// For other players this starts the skill. For the local one it is the answer to a cast of his
// own: success confirms the running attack, refusal frees the button and ends the skill.
void ActionQueue::syncSkillWithPreTime(AttackSynch& cast)
{
    if (!m_player->isLocalPlayer())
    {
        if (!m_player->isStale(cast.flag) && m_player->getState() == StateId::Idle) m_player->skill(cast);
        return logLine(
            "<<<<<<<<<<<<<<<<<<_onAttackSync>>>>>>>>>>>>>>>,flag "
            "=====%d=============================onattack",
            cast.flag);
    }
    if (cast.castSuccess)
    {
        if (AttackState* state = m_player->getAttackState()) state->confirm(cast);
        return;
    }
    m_player->greySkillButton(cast.skillId, false);
    const AttackState* state = m_player->getAttackState();
    const BaseSkill* current = state ? state->getCurrSkill() : nullptr;
    // Stops him only if the refused skill is still the current one; a different skill that he has
    // begun since goes on.
    if (current && current->getId() == cast.skillId) m_player->stand();
}

// Only the last action in the queue is asked. If that is a hit or an echo there is no answer, even
// with a walk in front of it.
std::optional<Point> ActionQueue::getNewestPlace() const
{
    if (m_actions.empty()) return {};
    const PActionData& newest = m_actions.back();
    switch (newest.type)
    {
    case Player::SynchWalk:
        return placeOn(newest.as<SynchTargetMove>());
    case Player::RemoteCast:
        return Point(newest.as<AttackSynch>().x, newest.as<AttackSynch>().y);
    case Player::UnsynchMove:
        return Point(newest.as<UnsynchTargetMove>().x, newest.as<UnsynchTargetMove>().y);
    default:
        return {};
    }
}
