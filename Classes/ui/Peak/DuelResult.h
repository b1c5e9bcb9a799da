#pragma once

#include <string>

// Shows how a duel or a robbery has ended, and leaves its map after five seconds or at a tap.
void showDuelResult(bool hasWon, const std::string& rewardLine = "");
