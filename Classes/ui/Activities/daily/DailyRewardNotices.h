#pragma once

#include "common/Notices.h"

struct SignInDetail;

namespace DailyRewardNotice
{
constexpr UiNotice::Id OnlineSecond{168};   // before it is taken off the time that is left
constexpr UiNotice::Id OnlineStopped{169};
constexpr UiNotice::Id OnlineStarted{170};
constexpr UiNotice::Id OnlineRewardTaken{171};
constexpr UiNotice::With<const SignInDetail&> SignInMonth{177};
}
