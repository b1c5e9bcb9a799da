#pragma once

#include "game/guide/CArrowTips.h"

// A step of the tutorial for as long as it lives: its arrow points at an element of a window, see
// game/guide/GuideIds.h, or at an item in the bag, and the player can touch nothing else.
class Lesson
{
public:
    Lesson(int window, int element);
    ~Lesson();

    std::optional<Point> findFrame() const;   // throws when it is in sight, but beside the element

private:
    const int m_window, m_element, m_guide;
    const RefPtr<CArrowTips> m_step;
};
