#pragma once

#include "engine/text/Label.h"

// Shrinks a line that is wider than its room.
inline void fitWidth(Label* line, float room)
{
    line->setScale(std::min(1.0f, room / std::max(1.0f, line->getContentSize().width)));
}
