#pragma once

#include "game/quests/TaskMediator.h"

// Shows "Grey wolf(3/5)" when a quest waits for this kill or this drop in the running dungeon, and tells
// whether it did. The counting is the server's.
bool showQuestProgress(TaskMediator::GoalKind kind, int targetId, const std::string& name);
