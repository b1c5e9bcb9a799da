/*
 * Turns a festival message into texts ready for display, joining both dates into one range.
 */
#include "ui/Copy/activities/FestivalRecords.h"

#include "common/text/Format.h"
#include "common/time/GameTime.h"
#include "proto/GetSystemActivityDetailProto.pb.h"

namespace
{
std::string dateOf(int64_t milliseconds)
{
    // The time comes in milliseconds and is cut to whole seconds.
    const tm* time = GameTime::getInstance()->getTM(long(milliseconds / 1000));
    if (!time) return "0.0.0";
    // tm counts years from 1900 and months from 0, so 124 and 1 become 2024.2.
    return formatText("%d.%d.%d", time->tm_year + 1900, time->tm_mon + 1, time->tm_mday);
}
}

void JieRiHuoDongData::parser(const proto::getSystemActivityDetail::GetSystemChildActivityList& message)
{
    name = message.name();
    describe = message.describe();
    date = dateOf(message.starttime()) + "~" + dateOf(message.endtime());
    integra = std::to_string(message.integra());
    // Children are appended, so the record should be fresh.
    for (const auto& child : message.systemchildactivitylist())
        systemChildActivityList.push_back(
            {child.systemchildactivityid(), child.iconname(), child.menuname()});
}
