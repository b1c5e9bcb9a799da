/*
 * Counts seconds by a callback that is scheduled from onEnter to onExit, so time outside the scene
 * isn't counted, and redraws its label after each step.
 */
#include "common/nodes/TimerView.h"

TimerView* TimerView::create(ETimeType type, const std::string& prefix, int seconds, const Color3& color)
{
    return created(new TimerView, type, prefix, seconds, color);
}

bool TimerView::init(ETimeType type, const std::string& prefix, int seconds, const Color3& color)
{
    m_type = type;
    m_prefix = prefix;
    m_seconds = seconds;
    put(this, m_label = Label::create("", "Arial", 18, {.outline = 1})).anchor(0, 0).color(color);
    show();
    return true;
}

void TimerView::onEnter()
{
    Node::onEnter();
    schedule(&TimerView::updateForSecond, 1);
}

void TimerView::onExit()
{
    unschedule(&TimerView::updateForSecond);
    Node::onExit();
}

void TimerView::updateForSecond(float)
{
    m_seconds = std::max(m_type == CountUp ? m_seconds + 1 : m_seconds - 1, 0);
    show();
}

void TimerView::show()
{
    m_label->setText(m_prefix + formatTimeBySecond(m_seconds));
    // The text's width can change with its digits, so the node's size follows at each redraw.
    setContentSize(m_label->getContentSize());
}

std::string TimerView::formatTimeBySecond(int seconds)
{
    char text[32];
    // 3725 seconds leave 125 within the hour, which is 2 minutes and 5 seconds: "02:05".
    std::snprintf(text, sizeof text, "%02d:%02d", seconds % 3600 / 60, seconds % 60);
    return text;
}
