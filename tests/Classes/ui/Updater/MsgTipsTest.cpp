/*
 * Opens message boxes of two types on an empty scene and taps their buttons by position. A counter
 * raised by the confirm callback tells a confirmed box from a cancelled one, and the scene's child
 * count tells whether the box is still there.
 */
#include "ui/Updater/MsgTips.h"

#include "tests/Assets.h"
#include "tests/Stage.h"

class MsgTipsTest : public Stage
{
protected:
    MsgTipsTest()
    {
        for (const char* button : {"ButtonNormal.png", "CloseButtonNormal.png"})
            assets.write(button, Assets::png(60, 40, Color4()));
    }
    MsgTips* open(MsgTips::eMsgTipsType type)
    {
        MsgTips* box = put(scene, MsgTips::create(type, "text", {scene, [this] { ++confirmed; }}, "label"));
        step();
        return box;
    }
    bool isOpen() const { return scene->getChildrenCount() > 0; }

    const Assets assets;
    int confirmed = 0;
};

// The box is 530 x 320 in the middle of the window.
TEST_F(MsgTipsTest, ClosesWhenItIsCancelled)
{
    // The box covers x from 215 to 745 and y from 160 to 480, so both points lie in it and the tap
    // at (100, 100) lies outside.
    const Point cancel{530, 210}, close{725, 440};
    for (Point button : {cancel, close})
    {
        open(MsgTips::ConfirmAndCancel);
        tap(100, 100);
        EXPECT_TRUE(isOpen());
        tap(button.x, button.y);
        EXPECT_FALSE(isOpen());
    }
    EXPECT_EQ(confirmed, 0);
}

TEST_F(MsgTipsTest, TheCloseButtonIsTheOneButton)
{
    open(MsgTips::OneButton);
    tap(480, 210);
    tap(725, 440);
    EXPECT_EQ(confirmed, 2);
    // Confirming leaves the box open, which is why the second tap can still count.
    EXPECT_TRUE(isOpen());
}
