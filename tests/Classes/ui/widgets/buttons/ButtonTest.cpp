/*
 * Puts a button with a white, a gold and a red picture on the stage, moves fingers over it, and
 * checks both the pixel it shows and the log that its callbacks write to the owner. Reading that
 * log empties it, so each check covers what has happened since the one before. The last test
 * checks the ready-made buttons and their captions.
 */
#include "ui/widgets/buttons/Button.h"

#include "tests/WidgetStage.h"

namespace
{
struct ButtonTest : WidgetStage
{
    // The button covers x from 100 to 200 and y from 100 to 150, so this pixel is just inside its
    // corner. The step draws a frame first, as a changed look isn't on the screen before that.
    Color4 shown()
    {
        step();
        return pixel(105, 105);
    }
    Button* button =
        put(scene, Button::create(picture(100, 50), picture(100, 50, Gold), picture(100, 50, Red)))
            .at(150, 125)
            .click(owner.get(), &Owner::onClick);
};
}

TEST_F(ButtonTest, IsPressedWhileTheFingerIsOnIt)
{
    // The handler is called as well as the click target, and before it.
    button->setClickHandler([this] { owner->onOther(); });
    press(150, 125);
    EXPECT_EQ(shown(), Color4(Gold));
    slide(150, 200);
    slide(150, 210);
    EXPECT_EQ(shown(), Color4(White));
    slide(150, 125);
    EXPECT_EQ(shown(), Color4(Gold));
    lift(150, 125);
    EXPECT_EQ(shown(), Color4(White));
    EXPECT_EQ(called(), "other click ");

    // A click needs both ends of the touch on the button: the first touch starts outside, the
    // second ends one point above the top edge.
    press(300, 300);
    lift(150, 125);
    press(150, 125);
    lift(150, 151);
    // The rectangle limits where touches count, not what is drawn: x = 150 is now outside it
    // although the picture is there, and x = 130 is inside.
    button->setWorldTouchRect({0, 0, 140, 640});
    tap(150, 125);
    EXPECT_EQ(called(), "");
    tap(130, 125);
    EXPECT_EQ(called(), "other click ");
}

TEST_F(ButtonTest, TwoFingersClickOnce)
{
    press(150, 125);
    TouchDispatcher::get().begin(1, {160, 125});
    lift(150, 125);
    TouchDispatcher::get().end(1, {160, 125});
    EXPECT_EQ(called(), "click ");
}

TEST_F(ButtonTest, IsNoLongerPressedWhenItComesBack)
{
    press(150, 125);
    // The scene's reference goes away with the removal, so this one keeps the button alive until
    // it is added again.
    RefPtr<Button> held = button;
    button->removeFromParent();
    scene->addChild(button);
    EXPECT_EQ(shown(), Color4(White));
    lift(150, 125);
    EXPECT_EQ(called(), "");
}

TEST_F(ButtonTest, DisabledItTakesNoTouch)
{
    button->setEnabled(false);
    button->setSwallowTouch(true);
    // Leaving and entering the scene must not make a disabled button take touches again.
    button->removeFromParent();
    scene->addChild(button);
    tap(150, 125);
    EXPECT_EQ(shown(), Color4(Red));
    EXPECT_EQ(called(), "");
    button->setEnabled(true);
    EXPECT_EQ(shown(), Color4(White));
    tap(150, 125);
    EXPECT_EQ(called(), "click ");
}

TEST_F(ButtonTest, SwallowsOnlyWhenItIsTold)
{
    // It lies on the same spot, and its priority of 1 lets the first button have the touch before
    // it.
    Button* behind = put(scene, Button::create(picture(100, 50), nullptr, nullptr)).at(150, 125).priority(1);
    behind->setHandleTarget(owner.get(), &Owner::onOther);
    tap(150, 125);
    EXPECT_EQ(called(), "click other ");
    button->setSwallowTouch(true);
    tap(150, 125);
    EXPECT_EQ(called(), "click ");
}

TEST_F(ButtonTest, StandardButtons)
{
    Size plain = Sprite::create("ButtonNormal.png")->getContentSize();
    EXPECT_EQ(CreateNormalButton("Buy")->getContentSize(), plain);
    EXPECT_EQ(CreateNormalButton({170, 48}, "Buy", true)->getContentSize(), (Size{170, 48}));
    EXPECT_EQ(CreatePictureButton(""), nullptr);

    Button* buy = CreateNormalButton();
    buy->setDescript("Buy", {10, 5}, 20);
    // A second call changes the text but keeps the first call's offset and font size, as the
    // checks below show.
    buy->setDescript("Sell", {50, 50}, 40);
    auto* caption = dynamic_cast<Label*>(buy->getChildren().back().get());
    EXPECT_EQ(caption->getText(), "Sell");
    EXPECT_EQ(caption->getFontSize(), 20);
    EXPECT_EQ(caption->getPosition(), (Point{plain.width / 2 + 10, plain.height / 2 + 5}));
}
