#pragma once

#include "common/Notices.h"

class BufferBase;

namespace BuffNotice
{
constexpr UiNotice::Id Changed{579};   // the hero has gained or lost a buff

enum Clock : int
{
    GoesOn,   // a buff whose time runs; the value is who has it
};
constexpr Bus<const BufferBase&> busOf(Clock)
{
    return "Buffer";
}
}
