#pragma once

#include "common/Notices.h"

namespace QuestNotice
{
// What windows ask of the quest mediator. The value: the quest's id.
constexpr UiNotice::Id Take{309};
constexpr UiNotice::Id HandIn{310};
constexpr UiNotice::Id GiveUp{319};

constexpr UiNotice::Id DailyTasksReplaced{268};

// What the quest window's own lists and sheet tell it. The value of the first two: the quest's id.
constexpr UiNotice::Id AskToGiveUp{311};
constexpr UiNotice::Id Selected{312};
constexpr UiNotice::Id HeroSetsOut{318};
}
