#pragma once

#include "common/Notices.h"

// What windows ask of the quest mediator. Each leads to an int: the quest's id.
namespace QuestNotice
{
constexpr UiNotice::Id Take{309};
constexpr UiNotice::Id HandIn{310};
}
