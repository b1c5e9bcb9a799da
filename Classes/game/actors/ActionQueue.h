#pragma once

#include "game/actors/Player.h"

#include <deque>

// What the server has told of one player and he has yet to do. Each action waits for those before it, for
// its time, and until he is free for it.
class ActionQueue : public Object
{
public:
    explicit ActionQueue(Player* player) : m_player(player) {}

    void push(Player::EActionType type, double syncTime, Player::ActionRecord record);
    void _onNextSyncAction();   // to be called when the player may have become free
    void cancelPending();
    void dealHits();   // at once, and drops the rest
    void clear();

    std::optional<Point> getNewestPlace() const;   // where he is on the server by now, if the queue tells

private:
    struct PActionData
    {
        Player::EActionType type;
        double syncTime;
        Player::ActionRecord record;

        template <class Record>
        Record& as() const
        {
            return *std::get<std::shared_ptr<Record>>(record);
        }
    };

    bool isOutdated(const PActionData& action) const;
    void passOver();   // the next one
    bool mayStart(const PActionData& action) const;
    void onDue();
    bool replay(const PActionData& action);   // false: the queue rests until it is run again

    void syncMoveWithPreTime(const SynchTargetMove& walk);
    void syncSkillWithPreTime(AttackSynch& cast);

    Player* const m_player;
    std::deque<PActionData> m_actions;
    std::optional<PActionData> m_pending;   // waits for its time
};
