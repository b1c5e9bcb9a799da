#pragma once

#include "ui/widgets/frames/QuestionBox.h"

// Asks before equipment is worn that binds then.
class PlayerBinding : public QuestionBox
{
public:
    static PlayerBinding* create(int itemId, int playerItemId);
    bool init(int itemId, int playerItemId);
};
