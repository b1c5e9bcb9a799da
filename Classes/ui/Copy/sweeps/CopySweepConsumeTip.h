#pragma once

#include "ui/widgets/frames/QuestionBox.h"

// Unused.
// Offers to finish a running sweep at once, for gold.
class CopySweepConsumeTip : public QuestionBox
{
public:
    static CopySweepConsumeTip* create(int secondsLeft);
    bool init(int secondsLeft);
};
