#include "ui/Athletics/ArenaRecords.h"

#include "common/Texts.h"
#include "proto/AddArenaRoomProto.pb.h"
#include "proto/AddPlayerArenaActivityProto.pb.h"
#include "proto/AddPlayerArenaProto.pb.h"
#include "proto/GetPlayerArenaProto.pb.h"
#include "proto/GetStreakRankingProto.pb.h"
#include "ui/Athletics/ArenaTexts.h"

#include <algorithm>

namespace
{
void readMember(PlayerArena& player, const auto& message)
{
    player.playerBaseId = message.playerbaseid();
    player.winNum = message.winnum();
    player.loseNum = message.losenum();
    player.score = message.score();
    player.range = message.range();
    player.exploit = message.exploit();
    player.level = message.level();
    player.name = message.name();
    player.status = message.status();
    player.vip = message.vip();
    player.serverInfo = message.serverinfo();
    player.isCaptain = message.iscaptain();
    player.position = message.position();
    player.rank = message.rank();
    std::ranges::copy(message.bodyidlist(), std::back_inserter(player.bodyIdList));
}
}

void ArenaRoom::parser(const proto::addArenaRoom::ArenaRoom& message)
{
    *this = {message.id(), message.roomstatus(), message.maxnum(), message.currnum(), message.captainid()};
}

ArenaRoom* GetArenaRoom::find(int roomId)
{
    const auto found = std::ranges::find(rooms, roomId, &ArenaRoom::id);
    return found == rooms.end() ? nullptr : &*found;
}

void GetArenaRoom::parser(const proto::addArenaRoom::AddArenaRoom& message)
{
    for (const auto& room : message.roomlist())
    {
        ArenaRoom* known = find(room.id());   // told twice when the window is opened twice
        (known ? *known : rooms.emplace_back()).parser(room);
    }
}

void PlayerArena::parser(const proto::getPlayerArena::PlayerArena& message)
{
    readMember(*this, message);
    playTimes = message.playtimes();
    battleCoin = message.battlecoin();
    streakNum = message.streaknum();
    streakTime = message.streaktime();
    streakNumDay = message.streaknumday();
    winNumDay = message.winnumday();
    multiTime = message.multitime();
    coinGrantTime = message.coingranttime();
}

void PlayerArena::parser(const proto::addPlayerArena::PlayerArena& message)
{
    readMember(*this, message);
}

void GetPlayerArena::parser(const proto::addPlayerArena::AddPlayerArena& message)
{
    for (const auto& player : message.playerlist()) players.emplace_back().parser(player);
}

void StreakRanking::parser(const proto::getStreakRanking::StreakRanking& message)
{
    constexpr int Classes = 3;
    ranking = message.ranking();
    Items = message.items();
    userName = message.username();
    userRole = message.userrole() >= 1 && message.userrole() <= Classes ? message.userrole() : 1;
    userSex = message.usersex();
    streakWin = message.streakwin();
    dayWin = message.daywin();
}

void GetStreakRanking::parser(const proto::getStreakRanking::GetStreakRanking& message)
{
    myStreakRanking = message.mystreakranking();
    for (const auto& row : message.streakranking()) rows.emplace_back().parser(row);
}

void PlayerArenaActivity::parser(const proto::addPlayerArenaActivity::PlayerArenaActivity& message)
{
    playerBaseId = message.playerbaseid();
    totalScore = message.totalscore();
    rank = message.rank();
    groupNum = message.groupnum();
    scoreDay = message.scoreday();
    flag = message.flag();
    name = message.name();
    promotedStatus = message.promotedstatus();
    fight = message.fight();
}

void AddPlayerArenaActivity::parser(const proto::addPlayerArenaActivity::AddPlayerArenaActivity& message)
{
    leftThreatsNum = message.leftthreatsnum();
    battleCoin = message.battlecoin();
    activityTime = message.activitytime();
    for (const auto& row : message.playerlist()) rows.emplace_back().parser(row);
}

std::string getMilitaryRank(int rank)
{
    constexpr int Ranks = 15;
    return text(rank >= 1 && rank <= Ranks ? ArenaText::FirstRank + rank - 1 : ArenaText::NoRank);
}

int getExploitType(int exploit)
{
    constexpr int Thresholds[] = {600, 1800, 7000, 16000, 22000, 30000, 48000};
    return int(std::ranges::upper_bound(Thresholds, exploit) - std::begin(Thresholds));
}
