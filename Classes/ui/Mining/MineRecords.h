#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace proto::mineNMine
{
class Info;
class NMine;
}
namespace proto::nMine
{
class NMine;
}
namespace proto::nMineList
{
class NMine;
class NMineList;
}

// What the server tells of mines. Times are seconds.
namespace mining
{
constexpr int OreKinds = 5;   // from 1
constexpr std::size_t MostHelpers = 2;

struct PlayerInfo
{
    int id = 0;
    std::string nickName;
    int occupation = 0, sex = 0;

    void parse(const auto& message)
    {
        *this = {message.playerbaseid(), message.nickname(), message.occupation(), message.sex()};
    }
};

struct MineBase
{
    int id = 0;   // 0: there is none
    int oreLevel = 0;
    int64_t secondsLeft = 0;
    PlayerInfo owner;
    int ownerLevel = 0;
    std::string armyName;
    std::vector<PlayerInfo> helpers;
};

struct MineInfo : MineBase   // one that the player holds or helps at
{
    std::vector<PlayerInfo> robbers;
    bool broadcast = false;   // everybody has been invited

    void parse(const proto::mineNMine::NMine& message);
    void clearData() { *this = {}; }   // unused
};

struct NMine : MineBase   // somebody else's, whose class and sex aren't told
{
    std::vector<int> robbers;

    void parse(const proto::nMine::NMine& message);
};

struct Info
{
    int minesLeft = 0;
    int64_t helpWait = 0;
    int robberiesLeft = 0;
    MineInfo ownMine, helpedMine;

    void parse(const proto::mineNMine::Info& message);
    void clearData() { *this = {}; }
};

struct MinePlayerBaseInfo
{
    int id = 0, ownerId = 0;
    std::string nickName;
    int oreLevel = 0;

    void parse(const proto::nMineList::NMine& message);
};

struct NMineList
{
    std::vector<MinePlayerBaseInfo> mines;
    int page = 1, total = 1;

    void parse(const proto::nMineList::NMineList& message);
};
}
