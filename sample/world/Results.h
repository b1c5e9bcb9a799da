#pragma once

#include "engine/base/Clock.h"
#include "proto/CopyResultProto.pb.h"

#include <map>
#include <set>

class Connection;

// How dungeons end, and what the server remembers of them.
namespace sample
{
struct Hero;
struct Row;

struct DungeonProgress   // hero().state<DungeonProgress>()
{
    explicit DungeonProgress(Hero& hero);

    std::map<int, int> scores;   // of those that he has cleared: 1 is the best
    std::set<int> openedBoxes;   // of bosses and areas
};

struct DungeonRun   // hero().state<DungeonRun>(): the one that he is in
{
    int64_t begin = wallClockMilliseconds();
    int deaths = 0;
    proto::CopyResult::CopyResult result;
};

const Row* rowOfDungeon(int id);   // of gameCopy.xml; null when there is none
// Those that have the attribute with this value, or lie in a group that has it.
std::vector<const Row*> dungeonsWith(const std::string& attribute, int value);
std::vector<int> goodsOf(const Row& dungeon);

// Sends the result with a box for the hero, and one for each of the others in the fight.
void finishDungeon(Connection& client, int dungeonId);
}
