#pragma once

#include "engine/java/Device.h"

#include <string_view>

// Asked before something large is loaded. Every device that runs the game has the room.
// All but memoryAllowLoadAvatar are unused.
inline bool hasEnoughMemory(long bytes)
{
    return true;
}
inline bool memoryAllowLoadAvatar()
{
    return true;
}
inline bool memoryAllowShowUIDirectly()
{
    return true;
}
inline bool memoryAllowShowSkillEffect()
{
    return true;
}
inline bool memoryAllowAddUnNecessaryRes()
{
    return true;
}
inline bool memoryRichfull()
{
    return true;
}

inline bool isSamsungUser()   // who may buy in the Samsung store
{
    return getDeviceBrand() == std::string_view("samsung");
}
