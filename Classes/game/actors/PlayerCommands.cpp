/*
 * Turns commands into states of the player's machine, whether they come from the screen, the
 * server or his own AI. A command first checks that he may obey, then hands its data to the target
 * state, and only then enters that state. When a state ends by itself, onStateTransform picks the
 * next one, tells the AI and lets the queue of server actions go on. Walks ordered in the middle
 * of a cast mostly go to the running skill.
 */
#include "game/actors/ActionQueue.h"
#include "game/actors/Player.h"
#include "game/ai/MonsterAIManager.h"
#include "game/ai/PlayerAIStateManager.h"
#include "game/playerState/AttackState.h"
#include "game/playerState/HurtState.h"
#include "game/playerState/LocalPlayerWalk.h"
#include "game/playerState/PlayerWalk.h"
#include "game/records/SyncRecords.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "ui/Battle/PlayerController.h"

namespace
{
constexpr float SafeAfterFall = 1;   // seconds
}

bool Player::isFallen() const
{
    return isDeath() && BaseState::isInBattle();
}

bool Player::isReadyToWalk() const
{
    const int state = getState();
    // The tail of an attack, once it is ready to exit, may be cut short by a walk.
    return state == StateId::Idle || state == StateId::Walk || (state == StateId::Attack && !isOnAttack());
}

bool Player::isOnAttack() const
{
    // The state is tested first, so the attack state is asked only while he is in it.
    return getState() == StateId::Attack && !getAttackState()->isReadyToExit();
}

bool Player::isStale(int flag) const
{
    // With m_syncWalkFlag at 5, a report with flag 4 is stale and one with flag 5 is not. On other
    // maps no report is.
    return isOnMap(Map::NewFight) && flag < m_syncWalkFlag;
}

void Player::stand()
{
    if (!isFallen()) m_machine.setCurrentState(StateId::Idle);
}

void Player::standAt(Point place)
{
    stand();
    setPosition(place);
}

// The walk states of the hero and of the others read different records.
bool Player::takesWalk(bool ofHero) const
{
    return Map::getRunningInstance() && !isFallen() && isLocalPlayer() == ofHero;
}

// Answers whether he was free to.
bool Player::walk(auto message, const auto& value)
{
    if (!isReadyToWalk()) return false;
    m_machine.sendMessage(StateId::Walk, message, value);
    m_machine.setCurrentState(StateId::Walk);
    return true;
}

void Player::steerSkill(Point target)
{
    if (isOnAttack()) m_machine.sendMessage(StateId::Attack, &AttackState::moveTo, target);
}

bool Player::move(const std::list<Point>& path)
{
    // True means that the order was accepted, not that he walks: in a cast the last point steers
    // the skill, and while he reels nothing happens.
    if (!takesWalk(true) || path.empty()) return false;
    if (!walk(&LocalPlayerWalk::setPath, path)) steerSkill(path.back());
    return true;
}

bool Player::move(Point target, CallAction* done)
{
    if (!takesWalk(true)) return false;
    const bool walks = isReadyToWalk();
    // The callback is handed over only when he is free to walk. A caller who gets false must not
    // wait for it.
    if (walks) m_machine.sendMessage(StateId::Walk, &LocalPlayerWalk::setCallback, done);
    move(std::list{target});
    return walks;
}

void Player::move(const UnsynchTargetMove& order)
{
    if (takesWalk(false) && !walk(&PlayerWalk::setUnsynchMove, order)) steerSkill(Point(order.x, order.y));
}

void Player::move(const SynchTargetMove& order)
{
    if (!takesWalk(false) || isStale(order.flag)) return;
    m_syncWalkFlag = order.flag;   // his own client may have counted hits that this one hasn't heard of
    // The flag above is taken over even if he isn't free. The walk is then dropped and, unlike an
    // unsynchronised one, doesn't steer his skill.
    walk(&PlayerWalk::setSynchMove, order);
}

void Player::moveTo(Npc* npc)
{
    // A null npc is ignored, so the overload by id can pass on its search result unchecked.
    if (npc && takesWalk(true)) walk(&LocalPlayerWalk::setNpc, npc);
}

void Player::moveTo(int npcId)
{
    moveTo(GameMediator::getInstance()->FindNpc(npcId));
}

void Player::turnTo(int direction)
{
    const bool isFacing = direction == Avatar::Left || direction == Avatar::Right;
    if (isFacing && direction != getAvatar()->getDirection())
        getAvatar()->playAnimate(Avatar::EDirection(direction));
}

void Player::skill(int skillId)
{
    if (!canCast()) return;
    if (!isLocalPlayer()) return castSkill(skillId);
    // The hero's own cast drops whatever is still queued for him.
    clearPreActionData();
    castSkill(skillId);
    MonsterAIManager::GetInstanceForPlayerHook()->SetPlayerHookSKillCDState(skillId, true);
}

void Player::skill(int skillId, int direction)
{
    if (canCast() && getState() != StateId::Attack) turnTo(direction);
    skill(skillId);
}

void Player::skill(const AttackSynch& cast)
{
    if (!canCast()) return;
    m_machine.sendMessage(StateId::Attack, &AttackState::replay, cast);
    m_machine.setCurrentState(StateId::Attack);
}

void Player::pushPreActionData(EActionType type, double syncTime, ActionRecord record)
{
    m_actions->push(type, syncTime, std::move(record));
}

void Player::dealPendingHits()
{
    m_actions->dealHits();
}

void Player::clearPreActionData()
{
    m_actions->clear();
}

Point Player::getHurtPosition()
{
    // Another player's picture may lag behind the reports, so the newest place in his queue counts
    // before the one where he is drawn.
    return isLocalPlayer() ? getPosition() : m_actions->getNewestPlace().value_or(getPosition());
}

void Player::onStateTransform(int leftId)
{
    const bool hasReeled = leftId == StateId::Hurt;
    const bool holdsStick = !m_ai && m_controller && m_controller->isJoyStickOperate();
    // Death during a reel is put off until here, so that the reel is seen to its end.
    if (hasReeled && isDeath())
        m_machine.setCurrentState(StateId::Death);
    else
    {
        // A stick still held carries the walk on, unless the AI leads him.
        m_machine.setCurrentState(leftId == StateId::Walk && holdsStick ? StateId::Walk : StateId::Idle);
        // The AI is told after the new state is set; otherwise that state would overwrite an order
        // it gives in answer.
        callAI(leftId);
        if (hasReeled && getHurtState()->getLastHurtType() == HurtKind::Down)
            UnHurtableWithTime(SafeAfterFall);
    }
    // The queue comes last, when his state is settled and he may be free for the next action.
    if (!m_ai) m_actions->_onNextSyncAction();
}

void Player::callAI(int leftId)
{
    const auto ai = m_ai;
    AIState* state = ai ? ai->GetCurState() : nullptr;
    if (!state) return;
    if (leftId == StateId::Walk) state->OnMoveUp();
    if (leftId == StateId::Attack) state->OnAttackUp();
    if (leftId == StateId::Hurt) state->OnAttackedUp();
}

void Player::setFightsAlone(bool on)
{
    // Switching off twice does nothing. Switching on twice keeps the manager he has, but sends the
    // notice again.
    if (!on && !s_bFightForAI) return;
    // The flag is set even without a hero, as it belongs to the class and outlives him.
    s_bFightForAI = on;
    if (Player* hero = getLocalPlayer())
    {
        on ? hero->CreateAI() : hero->ReleaseAI();
        hero->setAutoFight(on);
    }
    notify(BattleNotice::FightsAlone, on);
}

void Player::CreateAI()
{
    if (!m_ai) m_ai = std::make_shared<PlayerAIStateManager>(this);
}

void Player::ReleaseAI()
{
    m_ai = nullptr;
}

void Player::ChangeAIState(PlayerAIStateType state)
{
    if (const auto ai = m_ai) ai->ChangeState(state);
}
