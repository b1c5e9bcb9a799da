#pragma once

#include "game/quests/PlayerTask.h"
#include "proto/GetPlayerTaskProto.pb.h"

class Connection;

// What other features tell the hero's quests, his daily tasks and his assistant.
namespace sample
{
constexpr int WhereverAsked = -1;   // in the dungeon that the quest names, if it names one
// The hero has done something of a PlayerTaskCounter::Type, which tells what the target is. Kills also name
// their dungeon.
void countForQuests(Connection& client, int goalType, int target = 0, int dungeon = WhereverAsked);
void checkForQuests(Connection& client);                    // for those that ask for enhanced pieces
void countForAssistant(Connection& client, int activity);   // an id of helperReward.xml

// What the quests and the daily tasks share.
using Quest = proto::getPlayerTask::PlayerTask;
struct Goal
{
    int type = 0, target = 0, amount = 0, dungeon = 0;
};
void setGoal(Quest& quest, const Goal& goal);
// False when the quest doesn't ask for that.
bool advance(Quest& quest, int goalType, int target, int dungeon = WhereverAsked);
void countForDailyTasks(Connection& client, int goalType, int target);
}
