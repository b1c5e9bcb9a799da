#pragma once

#include "game/marks/MonsterHead.h"

#include <string>

// The world boss's portrait and its ten bars, at the screen's right edge.
MonsterHead* putBossGauge(Node* parent, int headId, const std::string& name, int y);
