#pragma once

#include "common/text/TimeText.h"
#include "engine/scene/Node.h"

class Label;

// Counts seconds down to 0 in a label, with which it lives:
//
//     m_refresh = Countdown::on(put(this, label("", 18, Green)).at(620, 500));
//     m_refresh->start(seconds, {this, &ShopPanel::askForGoods});
//
// Any text will do: Countdown::on(leaving, [](int seconds) { return formatText(Text::LeavingIn, seconds); }).
class Countdown : public Node
{
public:
    using Format = std::function<std::string(int seconds)>;

    // It shows 0 until it is started. Where the label is missing there is none.
    static Countdown* on(Label* label, Format format = hoursText);
    static Countdown* create(Handler<int> show);   // for another look; put it into the window

    void start(int seconds, Handler<> over = {});   // anew; `over` is called when it has come down to 0
    void stop() { unschedule(&Countdown::tick); }   // where it is
    int getSeconds() const { return m_seconds; }

private:
    void tick();

    int m_seconds = 0;
    Handler<int> m_show;
    Handler<> m_over;
};
