/*
 * Presses, slides and lifts on buttons built with and without their optional pictures, then checks
 * the owner's log, the pixels and the sizes. It covers when a touch is a click, how the looks
 * follow presses and disabling, and what replaces a missing picture. Several tests take the
 * button, its target or its parent away in the middle of this.
 */
#include "ui/widgets/buttons/UIGButton.h"

#include "engine/widgets/ScrollView.h"
#include "tests/WidgetStage.h"
#include "ui/widgets/buttons/TextButton.h"

namespace
{
struct UIGButtonTest : WidgetStage
{
    UIGButton* add(Node* parent, Node* select = nullptr, Node* disable = nullptr)
    {
        // At (100, 100) the button reaches up to (200, 150), so the touches at (150, 120) used
        // below are inside it.
        UIGButton* made = UIGButton::create(picture(100, 50), select, disable);
        return put(parent, made).at(100, 100).click(owner.get(), &Owner::onClick);
    }
    std::string swipe(float y)
    {
        press(150, 120);
        slide(150, 120 + y);
        lift(150, 120 + y);
        return called();
    }
};
}

TEST_F(UIGButtonTest, ClicksWhenItIsReleasedOnTheButton)
{
    UIGButton* button = add(scene);
    button->setEventHandler(ButtonDown, owner.get(), &Owner::onOther);
    press(150, 120);
    EXPECT_EQ(called(), "other ");
    lift(195, 145);
    EXPECT_EQ(called(), "click ");
    // The point is that of the press, not of the lift at (195, 145).
    EXPECT_EQ(button->getLastTouchPoint(), (Point{150, 120}));
    press(150, 120);
    lift(150, 151);
    EXPECT_EQ(called(), "other ");
    // Replacing the owner frees the old one, which the button still has as its target; the tap
    // must then call nobody.
    owner = created(new Owner);   // the old one is gone
    step();
    tap(150, 120);
    EXPECT_EQ(called(), "");
}

TEST_F(UIGButtonTest, AButtonMayBeDestroyedByItsClick)
{
    UIGButton* button = add(scene);
    step();
    button->setClick({owner.get(), [this](UIGButton* sender) {
                          owner->onClick();
                          // The scene's reference may be the last, so the button can be destyoyed
                          // while its own click is running.
                          sender->removeFromParent();
                      }});
    tap(150, 120);
    tap(150, 120);
    EXPECT_EQ(called(), "click ");
}

TEST_F(UIGButtonTest, TheEndOfAScrollIsNoClick)
{
    ScrollView* list = put(scene, ScrollView::create({400, 400})).at(0, 0);
    list->setContentSize({400, 400});
    // The list gets the touch before the button, so it can tell a scroll from a tap.
    list->setTouchPriority(-1);
    UIGButton* button = add(list);
    EXPECT_EQ(swipe(20), "click ");
    // Inside the list a move of 20 points is still a click and one of 28 is a scroll.
    EXPECT_EQ(swipe(28), "");
    button->removeFromParent();
    add(scene);
    // Without the list the same move is a click, as it ends at y = 148, just below the button's
    // top edge at 150.
    EXPECT_EQ(swipe(28), "click ");
}

TEST_F(UIGButtonTest, ShowsItsState)
{
    const Color4 normal = White, selected = Gold, disabled = Red;
    RefPtr<UIGButton> button = add(scene, picture(100, 50, Gold), picture(100, 50, Red));
    // The comma makes the step run first, so the pixel comes from a freshly drawn frame.
    auto shown = [&] { return step(), pixel(150, 120); };
    EXPECT_EQ(shown(), normal);
    press(150, 120);
    EXPECT_EQ(shown(), selected);
    // Disabled in the middle of a press, the button drops the pressed look, and the lift that
    // follows is no click.
    button->setEnableTouch(false);
    lift(150, 120);
    EXPECT_EQ(shown(), normal);
    // The second argument asks for the disabled look. Without it, disabling leaves the picture as
    // it is, while enabling brings back the normal one.
    button->setEnableTouch(false, true);
    EXPECT_EQ(shown(), disabled);
    button->setEnableTouch(false, false);   // leaves the look alone
    tap(150, 120);
    EXPECT_EQ(shown(), disabled);
    button->setEnableTouch(true, false);
    EXPECT_EQ(shown(), normal);
    EXPECT_EQ(called(), "");

    press(150, 120);
    // The button leaves while pressed and must not come back with the pressed look.
    button->removeFromParent(false);
    scene->addChild(button);
    lift(150, 120);
    EXPECT_EQ(shown(), normal);
}

TEST_F(UIGButtonTest, WithoutOtherPicturesItGrowsAndTurnsGrey)
{
    UIGButton* button = put(scene, ::button("ItemIcon/sword.png", owner.get(), &Owner::onClick)).at(100, 100);
    auto shown = [&] { return step(), pixel(105, 140); };
    auto isGrey = [](Color4 color) { return color.r == color.g && color.g == color.b; };
    EXPECT_FALSE(isGrey(shown()));
    press(130, 130);
    step();
    // This spot lies just beyond the picture's normal edge, so it is black unless the button has
    // grown.
    EXPECT_NE(pixel(181, 140), Color4(Black));
    lift(130, 130);
    step();
    EXPECT_EQ(pixel(181, 140), Color4(Black));
    button->setEnableTouch(false, true);
    EXPECT_TRUE(isGrey(shown()));
    button->setEnableTouch(true, true);
    EXPECT_FALSE(isGrey(shown()));
    EXPECT_EQ(called(), "click ");

    // There is no picture to turn grey here; the call just has to get through.
    put(scene, ::button("no such picture.png", owner.get(), &Owner::onClick))
        .at(400, 400)
        ->setEnableTouch(false, true);
}

using ScaledButton = WidgetStage;

TEST_F(ScaledButton, ItsPicturesKeepTheirScaleAndOnlyTheNormalOneGivesItsSize)
{
    Node* normal = picture(100, 50);
    normal->setScaleX(0.5f);
    UIGButton* button = put(scene, UIGButton::create(normal, picture(100, 50))).size(50, 50);
    // The normal picture, 100 wide at a scale of 0.5, gives the 50 x 50 size. A larger pressed
    // picture must not change that, nor the tap reset the scale.
    button->replaceSelect(picture(200, 200));
    tap(25, 25);
    EXPECT_EQ(normal->getScaleX(), 0.5f);
    EXPECT_EQ(button->getContentSize(), (Size{50, 50}));
}

TEST_F(UIGButtonTest, WhatIsMissingLeavesTheOtherLooks)
{
    // Without a normal picture the pressed one gives the size, and without either the button is 60
    // x 60. Both can still be clicked.
    for (auto [pressed, size] : {std::pair{picture(80, 40), Size{80, 40}}, {nullptr, Size{60, 60}}})
    {
        UIGButton* button = put(scene, UIGButton::create(nullptr, pressed)).at(100, 100);
        button->setClick({owner.get(), &Owner::onClick});
        step();
        EXPECT_EQ(button->getContentSize(), size);
        tap(110, 110);
        EXPECT_EQ(called(), "click ");
        button->removeFromParent();
    }
}

TEST_F(UIGButtonTest, ItsTextGreysWithIt)
{
    UIGButton* button = textButton("Buy", {});
    // The label is the button's last child and is looked up anew for each check, so the second
    // check reads what the button holds after it was disabled.
    const auto words = [=] { return static_cast<Label*>(button->getChildren().back().get()); };
    Program* const usual = words()->getProgram();
    button->setEnableTouch(false, true);
    EXPECT_NE(words()->getProgram(), usual);
}
