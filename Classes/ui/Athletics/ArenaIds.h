#pragma once

#include "common/Notices.h"

// What the arena's windows tell each other, without data.
namespace ArenaNotice
{
constexpr UiNotice::Id RoomClosed{474};
constexpr UiNotice::Id SearchCancelled{484};
constexpr UiNotice::Id ToMall{491};
}

// Values in requests: how the player searches for opponents, and what he leaves.
namespace ArenaMessage
{
constexpr int Alone = 1, AsTeam = 2;
constexpr int TheArena = 1, TheRoom = 2;
}

// What the tutorial can point at in GuideWindow::Arena.
namespace ArenaElement
{
enum : int
{
    StreakTab = 801,
    Shop = 802,
    RankTab = 803,
    Match = 804,
    LowStake = 806,
    HighStake = 807,
    StreakPage = 810,
    RankPage = 811,
    Room = 814,
    StakeChoice = 815,
};
}

constexpr int AllBattleCoins = 3;
