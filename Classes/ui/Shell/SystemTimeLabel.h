#pragma once

#include "engine/text/Label.h"

// The device's time of day, renewed every second.
class SystemTimeLabel : public Label
{
public:
    static SystemTimeLabel* create();
    bool init() override;
    void setSystemTime();

private:
    int64_t m_shown = -1;
};
