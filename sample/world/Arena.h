#pragma once

#include <vector>

class Connection;

// What the arena's home, its rooms and its trials share.
namespace sample
{
void sendArenaRooms(Connection& client);

// A search for opponents for the hero and these companions. Once they are found he is asked for his stake.
void searchForOpponents(Connection& client, std::vector<int> companions = {});
void endArenaSearch();
void leaveArenaRoom();

// Takes the battle coins, or the prop for those that he lacks. False when he has neither.
bool payStake(Connection& client, int coins, int prop);
}
