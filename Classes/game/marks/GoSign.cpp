/*
 * Swings the sign about a point at half the screen's width and two thirds of its height, until
 * leaveWith replaces the endless loop by three swings of 0.8 seconds each and a removal.
 */
#include "game/marks/GoSign.h"

#include "common/nodes/Screen.h"
#include "engine/actions/Actions.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
Action* swing()
{
    return act::sequence({act::moveBy(0.4f, {30, 0}), act::moveBy(0.4f, {-30, 0})});
}
}

GoSign* GoSign::create()
{
    return created(new GoSign);
}

bool GoSign::init()
{
    if (const Sprite* picture = Sprite::create(Picture))
        setPictureOf(picture);
    else
        setContentSize({130, 80});   // its words stand beside it
    moveToMiddle();
    runAction(act::repeatForever(swing()));
    return true;
}

void GoSign::moveToMiddle()
{
    setAnchorPoint({0.5f, 0.5f});
    setPosition(getScreenWidth() / 2, getScreenHeight() * 2 / 3);
}

void GoSign::leaveWith(const std::string& words)
{
    // The loop may be stopped with the sign up to 30 aside. As the swings are relative moves, it
    // has to return to the middle first.
    stopAllActions();
    moveToMiddle();
    const auto [width, height] = getContentSize();
    put(this, label(words, 25)).anchor(0, 0.5f).at(width + 5, height / 2);
    runAction(act::sequence({act::repeat(swing(), 3), act::call(this, [this] { removeFromParent(); })}));
}
