#pragma once

#include "engine/scene/Node.h"

struct PlayerTask;

// The sheet of one quest, as it was when the sheet was made: its goals, its rewards and its story. It is
// empty for a quest that the player doesn't have.
class TaskContent : public Node
{
public:
    static TaskContent* create(int playerTaskId);
    bool init(int playerTaskId);

private:
    // From the bottom up
    void addRow(Node* row, float gapAbove);
    void addHeading(int heading, bool isTopmost = false);
    void addRewards(const PlayerTask& task);
    void addButtons(const PlayerTask& task);
    void addNpcs(const PlayerTask& task);
    Node* createNpcLink(int npcId, void (TaskContent::*walk)());

    const PlayerTask* findTask() const;
    void onAction();
    void onFollow();
    void walkToGiver();
    void walkToTaker();

    int m_nTaskId = 0;
};
