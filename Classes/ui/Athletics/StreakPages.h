#pragma once

#include "engine/scene/Node.h"

class CReadNetData;
class ListRow;
struct LianShengData;
struct StreakRanking;

// The two pages on the left of the arena's home: lists of rows with rewards.

// What each streak of wins brings.
class AthleticsStreak : public Node
{
public:
    static AthleticsStreak* create();
    bool init() override;

private:
    void fillRow(ListRow* row, const LianShengData& streak, int index);
};

// Who has the longest streaks, and what they will get for that.
class AthleticsRank : public Node
{
public:
    static AthleticsRank* create();
    bool init() override;

private:
    void onRanking(const CReadNetData& packet);
    void fillRow(ListRow* row, const StreakRanking& leader, int index);

    bool m_hasRows = false;
};
