/*
 * Splits seconds into clock fields by division and remainder.
 */
#include "common/text/TimeText.h"

#include "common/text/Format.h"

std::string hoursText(int seconds)
{
    seconds = std::max(seconds, 0);
    // For 3725 seconds, 3725 / 60 is 62 and % 60 leaves 2 minutes beside the hour.
    return formatText("%02d:%02d:%02d", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

std::string minutesText(int seconds)
{
    seconds = std::max(seconds, 0);
    return formatText("%02d:%02d", seconds / 60, seconds % 60);
}
