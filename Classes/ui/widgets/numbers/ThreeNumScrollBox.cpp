/*
 * Surrounds three wheels with a frame and two covers, either close together or spaced. The wheels,
 * their value and their events come from NumWheels, whose init has to run first because it also
 * sets a content size, which is replaced here by that of the frame.
 */
#include "ui/widgets/numbers/ThreeNumScrollBox.h"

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
    Sprite* frame = createWheelFrame();
    const auto [x, y, width, height] = frame->boundingBox();
    const Point middle = isSpaced ? Point{width / 2, height / 2} : Point{165, 75};
    // The close layout has fixed measures, whatever the size of the picture; the spaced one
    // follows the frame as it was stretched.
    setContentSize(isSpaced ? Size{width, height} : Size{331, 150});
    put(this, frame).at(middle).z(1);
    put(this, createWheelCover("Slide/SlideShadow.png"))
        .at(middle + Point{0, isSpaced ? 2.f : 0.f})
        .z(isSpaced ? 1 : 0);
    put(this, createWheelCover("Slide/SlideTransparent.png")).at(middle).z(1);
    takeTouches(0);
    return true;
}

bool ThreeNumScrollBox::touchBegan(Touch* touch)
{
    return isHit(this, touch);
}
