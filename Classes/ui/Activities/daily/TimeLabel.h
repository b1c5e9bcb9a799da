#pragma once

#include "engine/scene/Node.h"

class Label;

// The time until the next gift for staying online.
class TimeLabel : public Node
{
public:
    enum TimeLabelType
    {
        Global,   // stands anywhere, and takes its parent away after the last gift
        InWindow
    };

    static TimeLabel* create(TimeLabelType type);   // null when all gifts are taken
    bool init(TimeLabelType type);

private:
    void onUpdateTime();
    void onStopUpdate();
    void onFinish();

    TimeLabelType m_type = InWindow;
    Label* m_label = nullptr;
};
