#include "ui/widgets/numbers/ThreeNumScrollBox.h"

#include "ui/widgets/Looks.h"
#include "ui/widgets/touch/UITouchable.h"

ThreeNumScrollBox* ThreeNumScrollBox::create()
{
    return created(new ThreeNumScrollBox, false);
}

ThreeNumScrollBox* ThreeNumScrollBox::createSpaced()
{
    return created(new ThreeNumScrollBox, true);
}

bool ThreeNumScrollBox::init(bool isSpaced)
{
    if (!(isSpaced ? NumWheels::init(3, 103, {15, 15}) : NumWheels::init(3, 100, {15, 14}))) return false;
    constexpr Size Usual{331, 150};
    Sprite* ground = orRoom(Sprite::create("Slide/SlideBackGround.png"), Usual);
    const Point middle = isSpaced ? ground->getContentSize().middle() : Point{165, 75};
    setContentSize(isSpaced ? ground->getContentSize() : Usual);
    put(this, ground).at(middle).z(1);
    put(this, Sprite::create("Slide/SlideShadow.png"))
        .at(middle + Point{0, isSpaced ? 2.f : 0.f})
        .z(isSpaced ? 1 : 0);
    put(this, Sprite::create("Slide/SlideTransparent.png")).at(middle).z(1);
    takeTouches(0);
    return true;
}

bool ThreeNumScrollBox::touchBegan(Touch* touch)
{
    return isHit(this, touch);
}
