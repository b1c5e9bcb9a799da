#pragma once

#include "game/buffs/BufferEffect.h"

#include <string>
#include <vector>

struct _xmlNode;

struct BuffData   // a state in which an actor is for a time
{
    enum TimeType : int
    {
        RealTime = 1,   // an item's buff runs down outside of battles too
        Standing = 2,   // its clock never runs; without a positive time it ends in its first frame
    };
    enum Kind : int
    {
        OneShot,   // applied once and never kept
        Kept,
        Harmful,   // kept, and shown in red
    };

    int id = 0;
    std::string name, description;
    int buffType = 0, buffIcon = 0, buffImage = 0;
    int buffTimeType = 0;
    int buffTime = 0;   // milliseconds; negative: for ever
    std::vector<RefPtr<BufferEffect>> effects;
    int ifCycle = 0;    // its effects come again and again
    int ifDeBuff = 0;   // a Kind

    void parse(const _xmlNode* row);
};
BuffData* getBuffData(int buffId);   // null when there is none
