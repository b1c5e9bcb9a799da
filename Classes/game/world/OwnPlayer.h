#pragma once

#include "game/records/PlayerData.h"

PlayerData& player();   // who plays here
