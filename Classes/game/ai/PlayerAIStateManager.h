#pragma once

#include "engine/base/Geometry.h"
#include "game/ai/AIMachine.h"

#include <optional>

class Actor;
class Player;

enum class PlayerAIStateType : int
{
    None,   // waits for the end of what the hero was doing
    Idle,
    Track,
    Attack,
    Attacked,
    TrackAttackPos,
    Count
};

// What the states of the auto-fight have in common. After every command the choice is made afresh.
class PlayerAIStateBase : public AIState
{
public:
    explicit PlayerAIStateBase(Player* player) : m_player(player) {}

    void OnMoveUp() override { changeTo(PlayerAIStateType::Idle); }
    void OnAttackUp() override { changeTo(PlayerAIStateType::Idle); }
    void OnAttackedUp() override { changeTo(PlayerAIStateType::Attacked); }
    void OnIceUp() override { changeTo(PlayerAIStateType::Idle); }

protected:
    void changeTo(PlayerAIStateType state);
    Actor* getTarget() const;         // null when he has none
    bool walkTo(Point destination);   // false when there is no way

    // Of the enemies that can be hit, and if possible of those to whom there is a way. Null when there is
    // none.
    Actor* FindNearestActor() const;
    static bool IsEnemyExist();

    // Chooses the hero's current skill, and answers whether it reaches. If it doesn't, the stand point tells
    // from where it would, unless there is no such place.
    bool IsAttack(Actor* target, std::optional<Point>& standPoint);

    Player* const m_player;
};

// The auto-fight: lets the local hero fight the nearest enemy, gather the drops and walk to the portal.
class PlayerAIStateManager : public AIMachine<PlayerAIStateBase, PlayerAIStateType>
{
public:
    explicit PlayerAIStateManager(Player* player);
};
