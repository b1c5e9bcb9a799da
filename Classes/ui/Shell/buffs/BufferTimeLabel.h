#pragma once

#include "engine/text/Label.h"

// A time in milliseconds that is counted down, in words and a colour that its owner chooses.
class BufferTimeLabel : public Label
{
public:
    struct Shown
    {
        std::string text;
        Color3 color;
    };
    using Format = std::function<Shown(int64_t milliseconds)>;

    static BufferTimeLabel* create(int64_t milliseconds, Format format);
    bool init(int64_t milliseconds, Format format);

    // Its owner calls or schedules this. The first time below 0 is still shown, and stays.
    void updateTime(float seconds);

private:
    void setTime();

    int64_t m_milliseconds = 0;
    Format m_format;
};
