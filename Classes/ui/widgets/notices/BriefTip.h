#pragma once

#include "ui/widgets/notices/texttip.h"

// A tip that stands for a moment, and then rises quickly.
inline void showBriefTip(const std::string& words, Color3 color = Red)
{
    ShowTexttip(words, color, PlainTip, {480, 320}, 0.8f, 0.8f, 0, 150);
}
