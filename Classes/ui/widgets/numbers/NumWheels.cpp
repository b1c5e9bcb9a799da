/*
 * Lines up digit wheels, reads them as one decimal number and passes their reports on to a single
 * callback. A start or an end of motion makes it look at all the wheels, so one that stops while
 * another still turns gives WheelTurns.
 */
#include "ui/widgets/numbers/NumWheels.h"

#include "ui/widgets/Looks.h"

namespace
{
constexpr Size WheelSize{100, 122};
constexpr int WheelPriority = -20;   // added to that of the whole

Sprite* stretchedOver(Size least, Sprite* picture)
{
    if (!picture) return nullptr;
    const auto [width, height] = picture->getContentSize();
    picture->setScaleX(std::max(least.width / width, 1.0f));
    picture->setScaleY(std::max(least.height / height, 1.0f));
    return picture;
}
}

NumWheels* NumWheels::create(int digits, float step)
{
    return created(new NumWheels, digits, step);
}

bool NumWheels::init(int digits, float step, Point first)
{
    for (int i = 0; i < digits; ++i)
    {
        NumRinglikeScroll* wheel = NumRinglikeScroll::create();
        put(this, wheel).size(WheelSize.width, WheelSize.height).at(first.x + i * step, first.y);
        wheel->setFocusNum(i == digits - 1);
        // Comes after the first digit is set, so that building the wheels reports no change of
        // value.
        wheel->setNotifier(this);
        m_wheels.push_back(wheel);
    }
    // Three digits with a step of 103 are 2 * 103 + 100 = 306 wide; the place of the first wheel
    // isn't counted.
    setContentSize({(digits - 1) * step + WheelSize.width, WheelSize.height});
    setTouchPriority(0);
    return true;
}

int NumWheels::getNumValue() const
{
    int value = 0;
    // Wheels at 0, 4 and 2 give 0, then 4, then 42.
    for (const NumRinglikeScroll* wheel : m_wheels) value = 10 * value + wheel->getFocusNum();
    return value;
}

bool NumWheels::isScrolling() const
{
    return std::ranges::any_of(m_wheels, &NumRinglikeScroll::isScrolling);
}

void NumWheels::setTouchPriority(int priority)
{
    Layer::setTouchPriority(priority);
    for (NumRinglikeScroll* wheel : m_wheels) wheel->setTouchPriority(priority + WheelPriority);
}

void NumWheels::onEndFixCellPosition(NumRinglikeScroll* wheel)
{
    // A finger's turn doesn't report a new value by itself, so it is announced here.
    onChangeValue(wheel);
    __notifyScrolling();
}

Sprite* createWheelFrame()
{
    return stretchedOver({326, 142}, orRoom(Sprite::create("Slide/SlideBackGround.png"), {331, 150}));
}

Sprite* createWheelCover(const std::string& file)
{
    return stretchedOver({306, WheelSize.height}, Sprite::create(file));
}
