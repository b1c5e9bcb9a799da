#include "ui/Athletics/CountdownBox.h"

#include "engine/text/NumberLabel.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/numbers/Countdown.h"

bool CountdownBox::init(Node* background, int seconds)
{
    if (!background) background = orRoom(nullptr, {506, 230});
    if (!GameWindow::init(background->getContentSize())) return false;
    put(this, background).center();

    NumberLabel* digits =
        put(this, NumberLabel::create("", "WorldBoss/timeNum.png", 45, 62, '0')).center().z(1);
    const auto show = [digits](int left) { digits->setText(std::to_string(std::max(left - 1, 0))); };
    // Not at once: after a rest in the background, the message that ends the wait may not have been read yet.
    const auto end = [this] { scheduleOnce(&CountdownBox::onTimeUp, 0.5f); };
    put(this, Countdown::create({this, show}))->start(seconds + 1, {this, end});
    return true;
}
