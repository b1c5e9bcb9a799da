#pragma once

#include "common/Notices.h"

namespace GuideNotice
{
constexpr UiNotice::With<bool&> CloseActivityHub{78};   // an open one sets it to false, and closes
constexpr UiNotice::Id EnergyButtonOpened{586};

constexpr NoticeWith<GuideTaskNotice::Reply, void> QuestListChanged{549}, AskForQuests{550};
}
