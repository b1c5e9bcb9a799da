#pragma once

#include "game/buffs/BufferBase.h"

// Makes buffs from their definitions; null for an id that has none. The pool lets them go unless they are
// kept. With no milliseconds remaining a buff has its full life.
class BufferFactory
{
public:
    static BufferFactory* GetInstance();

    BufferBase* CreateBuffer(
        int id, int64_t remaining, Actor* target, Actor* source,
        const BufferBase::BufferParam* param = nullptr);
    BufferBase* CreateServerBuffer(int id, int64_t remaining, Actor* target);
};
