/*
 * Shows a time that updateTime() lowers by the seconds passed, asking the owner's m_format for
 * text and colour after each step. With 500 milliseconds left, a step of one second shows -500,
 * and the next call changes nothing more.
 */
#include "ui/Shell/buffs/BufferTimeLabel.h"

BufferTimeLabel* BufferTimeLabel::create(int64_t milliseconds, Format format)
{
    return created(new BufferTimeLabel, milliseconds, format);
}

bool BufferTimeLabel::init(int64_t milliseconds, Format format)
{
    if (!Label::init("", "Arial", 20)) return false;
    m_milliseconds = milliseconds;
    m_format = std::move(format);
    setTime();
    return true;
}

void BufferTimeLabel::updateTime(float seconds)
{
    if (m_milliseconds < 0) return unschedule(&BufferTimeLabel::updateTime);
    m_milliseconds -= int(seconds * 1000);
    setTime();
}

void BufferTimeLabel::setTime()
{
    const Shown shown = m_format(m_milliseconds);
    setColor(shown.color);
    setText(shown.text);
}
