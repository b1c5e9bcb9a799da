#pragma once

#include "engine/base/Object.h"

namespace Json
{
class Value;
}

// Something that a buff does to an actor.
class BufferEffect : public Object
{};

// From {"type": ..., "param": ...}; null when it is none. The pool lets it go unless it is kept.
BufferEffect* createBuffFromJson(const Json::Value& effect);
