#pragma once

#include "proto/AddArenaRoomProto.fwd.h"
#include "proto/AddPlayerArenaActivityProto.fwd.h"
#include "proto/AddPlayerArenaProto.fwd.h"
#include "proto/GetPlayerArenaProto.fwd.h"
#include "proto/GetStreakRankingProto.fwd.h"

#include <string>
#include <vector>

// What the server tells of the arena. Messages add to the lists.

struct ArenaRoom
{
    static constexpr int Waiting = 0, Searching = 1;

    int id = 0;
    int roomStatus = Waiting;
    int maxNum = 0, currNum = 0;   // seats, and players
    int captainId = 0;

    void parser(const proto::addArenaRoom::ArenaRoom& message);
};

struct GetArenaRoom
{
    std::vector<ArenaRoom> rooms;

    ArenaRoom* find(int roomId);   // null when there is none
    void parser(const proto::addArenaRoom::AddArenaRoom& message);
};

struct PlayerArena
{
    static constexpr int Unknown = -1;

    int playerBaseId = 0;
    int winNum = 0, loseNum = 0, score = 0;
    int range = 0;   // his place; 0 without one
    int exploit = 0;
    int level = 0;
    std::string name;
    int status = 0;   // 1: ready
    int vip = 0;
    std::string serverInfo;
    int isCaptain = 0;
    int position = 0;
    int rank = 0;   // military
    std::vector<int> bodyIdList;

    // Known of the local player only
    int playTimes = 0;
    int battleCoin = 0;
    int streakNum = 0, streakTime = 0;   // wins in a row, and the seconds left for the next one
    int streakNumDay = 0, winNumDay = 0;
    int multiTime = 0;       // team fights that still bring something
    int coinGrantTime = 0;   // seconds until the next coin

    void parser(const proto::getPlayerArena::PlayerArena& message);
    void parser(const proto::addPlayerArena::PlayerArena& message);   // a member of a room
};

struct GetPlayerArena   // one room
{
    int roomId = 0, captainId = 0;
    int startPosition = 0;
    int secondsLeft = 0;   // of the activity
    std::vector<PlayerArena> players;

    void parser(const proto::addPlayerArena::AddPlayerArena& message);
};

struct StreakRanking
{
    int ranking = 0;
    std::string Items;   // "item,count#item,count"
    std::string userName;
    int userRole = 1, userSex = 0;
    int streakWin = 0, dayWin = 0;

    void parser(const proto::getStreakRanking::StreakRanking& message);
};

struct GetStreakRanking
{
    int myStreakRanking = 0;
    std::vector<StreakRanking> rows;

    void parser(const proto::getStreakRanking::GetStreakRanking& message);
};

struct PlayerArenaActivity   // somebody in the cruel trial
{
    int playerBaseId = 0;
    int totalScore = 0, rank = 0, groupNum = 0, scoreDay = 0, flag = 0;
    std::string name;
    int promotedStatus = 0;
    int fight = 0;

    void parser(const proto::addPlayerArenaActivity::PlayerArenaActivity& message);
};

struct AddPlayerArenaActivity   // the cruel trial
{
    int leftThreatsNum = 0;   // challenges
    int battleCoin = 0;
    std::vector<PlayerArenaActivity> rows;
    std::string activityTime;

    void parser(const proto::addPlayerArenaActivity::AddPlayerArenaActivity& message);
};

std::string getMilitaryRank(int rank);   // its name
int getExploitType(int exploit);         // its grade, 0 to 7; unused
