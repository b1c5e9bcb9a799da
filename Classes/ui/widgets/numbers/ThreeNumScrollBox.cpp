#include "ui/widgets/numbers/ThreeNumScrollBox.h"

#include "engine/scene/Sprite.h"
#include "ui/widgets/touch/UITouchable.h"

ThreeNumScrollBox* ThreeNumScrollBox::create()
{
    return created(new ThreeNumScrollBox);
}

bool ThreeNumScrollBox::init()
{
    if (!NumWheels::init(3, 100, {15, 14})) return false;
    setContentSize({331, 150});
    put(this, Sprite::create("Slide/SlideBackGround.png")).at(165, 75).z(1);
    put(this, Sprite::create("Slide/SlideShadow.png")).at(165, 75);
    put(this, Sprite::create("Slide/SlideTransparent.png")).at(165, 75).z(1);
    takeTouches(0);
    return true;
}

bool ThreeNumScrollBox::touchBegan(Touch* touch)
{
    return isHit(this, touch);
}
