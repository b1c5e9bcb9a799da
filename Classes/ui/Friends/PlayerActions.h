#pragma once

#include "ui/Friends/PlayerSummary.h"

// What a menu on another player offers. Its owner makes the checks and shows the tips; replies and refusals
// show themselves.
namespace PlayerActions
{
bool isMyself(int playerId);

void chatWith(const PlayerSummary& player);   // opens the chat over the caller's window
void befriend(const std::string& name);
void blacklist(const std::string& name);
void unfriend(const std::string& name);   // from either list; nothing when he is on none
void viewEquipment(const std::string& name);
void attack(int playerId);
void inviteToArmy(const std::string& name);
}
