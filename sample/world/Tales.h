#pragma once

#include "game/quests/PlayerTask.h"
#include "sample/world/Quests.h"

#include <span>

// What the quests of the sample tell and ask for.
namespace sample
{
struct Person
{
    int npc, town;
};

struct Tale
{
    int id;
    ETaskType type;
    int level;
    const char *name, *story;
    Person giver, taker;   // a dungeon lies near the giver's town, or the client would look for it elsewhere
    Goal goal;             // without one there is only the way to go
    int silver, experience;
    std::vector<SimpleItem> items = {};
    int next = 0;
    const char* thanks = "Well done. Take this for your trouble.";
};

constexpr int Rats = 1001, Blade = 2001, Oath = 2002, LastGate = 2003, Steel = 4001;

const Tale& taleOf(int id);   // Blade's for an unknown id, as those that tours stage have
}
