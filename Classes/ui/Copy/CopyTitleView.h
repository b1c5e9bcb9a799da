#pragma once

#include "common/TimerView.h"

// The title bar of a fight, with its time and a way out.
class CopyTitleView : public Node
{
public:
    enum Mode
    {
        Ordinary = 0,
        Duel = 3
    };

    static CopyTitleView*
    create(const std::string& title, TimerView::ETimeType timeKind, int seconds, Mode mode);

    // The seconds of a dungeon go on over its maps.
    static int getCopyTime();
    static void clearCopyTime();
};
