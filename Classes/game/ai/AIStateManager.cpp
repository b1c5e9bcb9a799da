/*
 * Holds what a monster's states of mind have in common, and fills the machine that runs them.
 * After an attack OnAttackUp draws the next state by the monster's type. IsAttack decides whether
 * to strike and leaves the chosen skill as the monster's current action, for the Attack state to
 * cast.
 */
#include "game/ai/AIStateManager.h"

#include "common/text/NumberText.h"
#include "game/actors/Monster.h"
#include "game/ai/AIStates.h"
#include "game/ai/MonsterAIManager.h"

void AIStateBase::Enter()
{
    AIState::Enter();
    m_acted = false;
    m_monster->idle();
}

// Eight times in ten the monster does what its type likes, and once each what the others like.
void AIStateBase::OnAttackUp()
{
    constexpr AIStateType Liked[AIType::Count] = {
        AIStateType::AttackWalk, AIStateType::Attack, AIStateType::Hesitate};
    const int roll = ComRandOm(0, 100);
    const int shift = roll < 80 ? 0 : roll < 90 ? 1 : 2;
    // For a Fierce monster, type 1, a roll of 85 shifts by 1 and gives entry 2, Hesitate. As the
    // sum is unsigned, even a negative type stays within the table.
    changeTo(Liked[(unsigned(m_monster->getBattleMonster().aiType) + shift) % AIType::Count]);
}

void AIStateBase::changeTo(AIStateType state)
{
    m_monster->ChangeAIState(state);
}

void AIStateBase::waitBetween(int least, int most)
{
    SetDelayTime(ComRandOm(least, most) / 1000.0f);
}

bool AIStateBase::actsNow()
{
    return !std::exchange(m_acted, true);
}

bool AIStateBase::IsAttack(Actor* target)
{
    if (!target || ComRandOm(0, 100) >= m_monster->getBattleMonster().listenAttackProp) return false;
    MonsterAIManager* rules = MonsterAIManager::GetInstance();
    if (!rules->UpdateMonsterIsAllConditionSatisfied(m_monster)) return false;
    // The first action in the rules' order that reaches the target wins, not the strongest or
    // nearest.
    for (ActionData action : *rules->GetMonsterActionResult(m_monster))
        if (m_monster->isInAttackRange(target, action.skillId))
        {
            m_monster->SetCurActionData(action);
            return true;
        }
    return false;
}

AIStateManager::AIStateManager(Monster* monster, int aiType)
{
    // For other types the slots stay empty, so the change to Idle finds no state and Update does
    // nothing.
    if (aiType >= 0 && aiType < AIType::Count) SetNormalAI(monster);
    ChangeState(AIStateType::Idle);
}

void AIStateManager::AddState(Monster* monster, AIStateType slot, AIStateType kind)
{
    SetState(slot, createAIState(kind, monster));
}

void AIStateManager::SetNormalAI(Monster* monster)
{
    for (int kind = 0; kind < int(AIStateType::Count); ++kind)
        AddState(monster, AIStateType(kind), AIStateType(kind));
}

void AIStateManager::SetAttackNoWalkAI(Monster* monster)
{
    SetNormalAI(monster);
    AddState(monster, AIStateType::AttackWalk, AIStateType::Track);
}
