/*
 * Numbers the texts of the NPC dialogue for text(), among them the titles and suffixes of the
 * quest links.
 */
#pragma once

#include "common/Texts.h"

namespace NpcText
{
enum : int
{
    Silver = 718,
    Warehouse = 1135,
    Rewards = 1569,
    RewardSilver = 1928,
    RewardExperience = 1929,
    MainQuest = 1930,
    BranchQuest = 1931,
    QuestReady = 1932,
    QuestOffered = 1933,
    QuestRunning = 1934,
    NotDoneYet = 1935,
    GoOn = 1936,
    Experience = 2690,
    DailyQuest = 2935,
};
}
