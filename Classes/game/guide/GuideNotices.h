#pragma once

#include "common/Notices.h"

namespace GuideNotice
{
// To a bool that is true: an open activity hub sets it to false, and closes.
constexpr UiNotice::Id CloseActivityHub{78};
constexpr UiNotice::Id EnergyButtonOpened{586};

constexpr GuideTaskNotice::Id QuestListChanged{549};
constexpr GuideTaskNotice::Id AskForQuests{550};
}
