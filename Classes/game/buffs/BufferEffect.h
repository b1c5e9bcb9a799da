#pragma once

#include "engine/base/Object.h"

namespace Json
{
class Value;
}

// Something that a buff does to an actor.
class BufferEffect : public Object
{
public:
    void setUsedState(bool used) { m_used = used; }

private:
    bool m_used = false;   // it takes effect once
};

// From {"type": ..., "param": ...}; null when it is none. The pool lets it go unless it is kept.
BufferEffect* createBuffFromJson(const Json::Value& effect);
