#pragma once

#include "common/Notices.h"

class BufferBase;

namespace BuffNotice
{
constexpr UiNotice::Id Changed{579};   // the hero has gained or lost a buff

// A buff goes on: its number is the buff's id, and the value who has it.
enum GoesOn : int
{
};
constexpr Bus<const BufferBase&> busOf(GoesOn)
{
    return "Buffer";
}
}
