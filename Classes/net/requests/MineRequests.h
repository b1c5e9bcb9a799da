/*
 * Turns each action on the mines into one request; most bodies are a mine's id, while the queries
 * for the own state and for friends have none.
 */
#pragma once

#include "net/Requests.h"

// clang-format off
inline void NET_MineRequestMineInfoByPage(int page) { ask(MessageId::MiningPage, page); }
inline void NET_MineGetSingleMineInfo(int mineId) { ask(MessageId::MineInfo, mineId); }
inline void NET_MineGetPlayerMineInfo() { ask(MessageId::MiningState); }
inline void NET_MineGetPlayerFirendList() { ask(MessageId::MiningFriends); }
// The body is the level of an ore, not the id of a mine as in the requests that follow.
inline void NET_MineExploitOre(int oreLevel) { ask(MessageId::OccupyMine, oreLevel); }   // 1 to 5
inline void NET_MineAccelerateMineing(int mineId) { ask(MessageId::SpeedUpMining, mineId); }
inline void NET_MineHlepMineing(int mineId) { ask(MessageId::HelpMining, mineId); }
inline void NET_MineRob(int mineId) { ask(MessageId::RobMine, mineId); }

// Asks a player for help with the own mine, or everybody (0).
inline void NET_MineInviting(int mineId, int playerId) { ask(MessageId::InviteToMining, mineId, playerId); }
