#pragma once

#include "game/ai/AIStateManager.h"

// One of the states of a monster's mind, tuned by the monster's record; null for an unknown kind.
std::unique_ptr<AIStateBase> createAIState(AIStateType kind, Monster* monster);
