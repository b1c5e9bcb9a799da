#pragma once

#include "game/buffs/BufferEffect.h"

#include <string>
#include <vector>

struct _xmlNode;

struct BuffData   // a state in which an actor is for a time
{
    int id = 0;
    std::string name, description;
    int buffType = 0, buffIcon = 0, buffImage = 0;
    int buffTimeType = 0, buffTime = 0;
    std::vector<RefPtr<BufferEffect>> effects;
    int ifCycle = 0;    // its effects come again and again
    int ifDeBuff = 0;   // it does harm

    void parse(const _xmlNode* row);
};
BuffData* getBuffData(int buffId);   // null when there is none
