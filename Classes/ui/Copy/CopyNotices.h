#pragma once

#include "common/Notices.h"

namespace proto::CopyClear
{
class CopyClear;
}

// What the dungeons' windows tell each other.
namespace CopyNotice
{
constexpr UiNotice::Id DungeonChosen{324};   // the value: its id
constexpr UiNotice::Id ProgressArrived{338};
constexpr UiNotice::Id OwnBoxOpened{340};
constexpr UiNotice::Id RevealBoxes{346};

constexpr UiNotice::Id SweepTimeOver{345};
constexpr UiNotice::With<const proto::CopyClear::CopyClear&> OfflineRounds{348};
constexpr UiNotice::Id SweepsEnded{361};   // the value: 1 when the time has run out

constexpr UiNotice::Id RoomClosed{461};
constexpr UiNotice::Id EnteringRoom{468};   // the value: its number

// A window of the holiday's menu opens (0) or closes (1).
constexpr UiNotice::Id HolidayWindow{682};
}

// A member of each window that the holiday's menu opens: tells it when the window comes and goes.
struct HolidayWindow
{
    HolidayWindow() { notify(CopyNotice::HolidayWindow, 0); }
    HolidayWindow(const HolidayWindow&) = delete;
    ~HolidayWindow() { notify(CopyNotice::HolidayWindow, 1); }
};
