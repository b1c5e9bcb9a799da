#include "game/buffs/BufferEffect.h"

#include "engine/base/Log.h"

BufferEffect* createBuffFromJson(const Json::Value&)
{
    NOT_BUILT("what buffs do");
    return nullptr;
}
