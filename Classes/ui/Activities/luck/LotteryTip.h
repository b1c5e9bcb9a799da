#pragma once

#include "ui/widgets/notices/texttip.h"

// The lotteries' tips stand a moment before they rise.
inline void showLotteryTip(const std::string& words, Color3 color)
{
    ShowTexttip(words, color, PlainTip, {480, 320}, 0.8f, 0.8f, 0, 150);
}
