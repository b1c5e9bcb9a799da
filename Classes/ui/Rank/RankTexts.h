/*
 * Names the numbers under which the rankings' words are looked up with text().
 */
#pragma once

#include "common/Texts.h"

// The texts of the rankings.
namespace RankText
{
// The enum is unscoped so that its members pass as the plain ints which the board table and the
// view's write take.
enum : int
{
    LevelColumn = 741,
    ArmyNameColumn = 885,
    MembersColumn = 886,
    BefriendAtFirst = 905,
    ChooseRow = 1158,
    Players = 1159,
    Army = 1160,
    LevelTab = 1162,
    // Serves the fight boards of both groups.
    FightTab = 1163,
    SilverTab = 1164,
    ChooseArmy = 1165,
    New = 1166,
    FightColumn = 1167,
    ProsperityColumn = 1168,
    SilverColumn = 1169,
    NotRanked = 1170,
    NoChange = 1171,
    ProsperityTab = 1172,
    Apply = 1173,
    RankColumn = 1174,
    NameColumn = 1176,
    Befriend = 1180,
    Title = 2674,
    Change = 2675,
    NameColumnAtFirst = 2676,
    MyRank = 2677,
    View = 2678,
    FindMe = 2679,
};
}
