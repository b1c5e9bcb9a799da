/*
 * Numbers the texts that the shell's windows look up through text() and formatText(). The enum is
 * unscoped and based on int, so its names fit int parameters, such as the title of
 * NoticeWindow::addFrame(), without a cast.
 */
#pragma once

#include "common/Texts.h"

namespace ShellText
{
enum : int
{
    LevelTooLow = 112,
    QuestNotFinished = 113,
    Confirm = 139,
    OnHookTitle = 1937,
    OnHookTime = 1938,
    OnHookGain = 1939,
    OnHookExperience = 1940,
    OnHookLoss = 1941,
    OnHookRetrieve = 1942,
    RetrieveQuestion = 1943,
    RetrievePrice = 1944,
    RetrieveTitle = 1945,
    Retrieved = 1946,
    UpdateNotesTitle = 2337,
    BeforeVersion = 2338,
    AfterVersion = 2339,
    ServerTipTitle = 2340,
    PeakDuel = 2439,
    NotInRoom = 2520,
    Welfare = 2521,
    BattleHall = 2522,
    ChapterDungeon = 2696,
    NightmareDungeon = 2711,
    AutoBattleNeedsVip = 2712,
};
}
