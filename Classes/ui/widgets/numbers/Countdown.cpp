/*
 * Ticks once a second down to 0 and hands each value to m_show: start(3) shows 3, 2, 1 and 0.
 */
#include "ui/widgets/numbers/Countdown.h"

#include "engine/text/Label.h"

Countdown* Countdown::on(Label* label, Format format)
{
    if (!label) return nullptr;
    return put(label, Countdown::create({label, [=](int seconds) { label->setText(format(seconds)); }}));
}

Countdown* Countdown::create(Handler<int> show)
{
    Countdown* countdown = created(new Countdown);
    countdown->m_show = std::move(show);
    countdown->m_show(0);
    return countdown;
}

void Countdown::start(int seconds, Handler<> over)
{
    stop();
    m_seconds = std::max(seconds, 0);
    m_over = std::move(over);
    m_show(m_seconds);
    // A start at 0 or below shows 0 and doesn't call `over`.
    if (m_seconds > 0) schedule(&Countdown::tick, 1);
}

void Countdown::tick()
{
    m_show(--m_seconds);
    if (m_seconds > 0) return;
    // Stopped first, so that `over` may start it anew.
    stop();
    m_over();
}
