#pragma once

#include "game/ai/AIMachine.h"

class Actor;
class Monster;

enum class AIStateType : int
{
    Idle,
    Walk,
    Track,
    Sneak,
    Attack,
    Attacked,
    AttackWalk,
    Hesitate,
    Dead,
    Count
};

// What a monster likes to do after an attack: its record's aiType. A monster of any other doesn't think.
namespace AIType
{
enum : int
{
    Roaming,
    Fierce,
    Wary,
    Count
};
}

// What the states of a monster's mind have in common.
class AIStateBase : public AIState
{
public:
    explicit AIStateBase(Monster* monster) : m_monster(monster) {}

    void Enter() override;   // stops a walk

    void OnMoveUp() override { changeTo(AIStateType::Idle); }
    void OnAttackUp() override;
    void OnAttackedUp() override { changeTo(AIStateType::Attacked); }
    void OnIceUp() override { changeTo(AIStateType::Idle); }
    void OnDeath() { changeTo(AIStateType::Dead); }

protected:
    void changeTo(AIStateType state);
    void waitBetween(int least, int most);   // milliseconds
    bool actsNow();                          // true once after each entry
    void actAgain() { m_acted = false; }

    // Whether the monster feels like attacking, and has a skill that reaches the target. That one becomes its
    // current action.
    bool IsAttack(Actor* target);

    Monster* const m_monster;

private:
    bool m_acted = false;
};

// The mind of a monster: decides what it does next, while its own states play what it does.
class AIStateManager : public AIMachine<AIStateBase, AIStateType>
{
public:
    AIStateManager(Monster* monster, int aiType);

    void AddState(Monster* monster, AIStateType slot, AIStateType kind);
    void SetNormalAI(Monster* monster);
    // After an attack it closes in instead of walking off.
    void SetAttackNoWalkAI(Monster* monster);                         // unused
    void SetJustTrackAI(Monster* monster) { SetNormalAI(monster); }   // unused
};
