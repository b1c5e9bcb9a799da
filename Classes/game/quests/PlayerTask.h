#pragma once

#include <string>
#include <vector>

// Quests, as the server describes them.

enum class ETaskType : int
{
    Main = 1,
    Branch = 2,
    Daily = 4,
};

namespace TaskStatus
{
enum : int
{
    Removed = -1,   // for a moment, while it is deleted
    Announced,      // can be taken, but is not tracked
    Offered,
    Running,
    Done,    // a daily quest that was handed in
    Ready,   // to be handed in
};
}

struct TaskTalk
{
    int talker = 0;
    std::string content;
};

struct SimpleItem
{
    int itemId = 0;
    int count = 0;
};

struct BaseTask   // what a quest is for everybody
{
    int id = 0;
    std::string name;
    ETaskType type{};
    std::string description, target;
    int recvNpcId = 0, deliverNpcId = 0;   // who gives it, and who takes it back
    int rewardMoney = 0, rewardExperience = 0;
    std::vector<SimpleItem> rewardItemList;
    std::vector<TaskTalk> taskTalk;             // what is said before it is taken
    std::string recvText, questionText;         // what the NPC says when it is taken, and the player's answer
    std::string answerText, submitButtonText;   // the same when it is handed in
};

struct PlayerTaskCounter   // a goal, and how far the player has come
{
    enum Type : int   // QuestGoals.cpp tells more of each
    {
        Kills = 1,   // the target is a kind of monster
        Drops,       // the target is an item
        DungeonRuns,
        ClearedDungeon,
        AnyDungeon,
        Alchemy,
        Enhancements,
        Rerolls,
        Decompositions,
        Syntheses,
        Culture,
        StarSigns,
        Runes,
        Arena,
        UsedItems,
        WornItems,
        StorePurchases,
        UndergroundCity,
        TrialLand,
        Inlays,
        PeakDuels,
        TraderPurchases,
        Inscriptions,
        Friends,
        Army,
        SecretPurchases,
        EnhancementLevel,
        RuneLevel,
        CultureLevel,
        StarSignLevel,
        JewelLevel,
    };

    int playerTaskCounterId = 0;
    int counterId = 0;
    int counterType = 0;
    int targetId = 0;
    int counterNumber = 0, totoalNumber = 0;   // done, and needed
    int counterCode = 0, counterName = 0;
    int pathx = 0, pathy = 0, mapId = 0;
    int copyId = 0;   // a dungeon; for some types a store or an NPC
};

struct PlayerTask
{
    int playerTaskId = 0;
    int playerBaseId = 0;
    int status = 0;   // a TaskStatus
    BaseTask baseTask;
    std::vector<PlayerTaskCounter> playerTaskCounterList;   // the first one leads the player
    int lowestLevel = 0;
    int revMapId = 0, deliverMapId = 0;   // where it is taken, and handed in
    int nextNpcId = 0, nextMapId = 0;     // to whom the player goes afterwards
    int upgradeTimes = 0, failFlag = 0;   // the stars of a daily quest, and whether one more was refused
};

// From the PlayerTask of the packages getPlayerTask and addPlayerTask, into a new record.
void parserPlayerTask(PlayerTask& task, const auto& message);
