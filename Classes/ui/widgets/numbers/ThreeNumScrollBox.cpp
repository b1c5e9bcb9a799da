#include "ui/widgets/numbers/ThreeNumScrollBox.h"

#include "engine/scene/Sprite.h"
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
    setContentSize({331, 150});
    put(this, Sprite::create("Slide/SlideBackGround.png")).at(165, 75).z(1);
    put(this, Sprite::create("Slide/SlideShadow.png")).at(165, isSpaced ? 77 : 75).z(isSpaced ? 1 : 0);
    put(this, Sprite::create("Slide/SlideTransparent.png")).at(165, 75).z(1);
    takeTouches(0);
    return true;
}

bool ThreeNumScrollBox::touchBegan(Touch* touch)
{
    return isHit(this, touch);
}
