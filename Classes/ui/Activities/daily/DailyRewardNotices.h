#pragma once

#include "common/Notices.h"

struct SignInDetail;

namespace DailyRewardNotice
{
constexpr UiNotice::Id OnlineSecond{168};   // each second, before the time left goes down
constexpr UiNotice::Id OnlineStopped{169};
constexpr UiNotice::Id OnlineStarted{170};
constexpr UiNotice::Id OnlineRewardTaken{171};
constexpr UiNotice::With<const SignInDetail&> SignInMonth{177};
}
