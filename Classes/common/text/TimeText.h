#pragma once

#include <string>

// Lengths of time as a clock shows them. The first number grows as it must, and a negative time is none.
std::string hoursText(int seconds);     // "01:02:05"
std::string minutesText(int seconds);   // "62:05"; TimerView::formatTimeBySecond drops the hours instead
