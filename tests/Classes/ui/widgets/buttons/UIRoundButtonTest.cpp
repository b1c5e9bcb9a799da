/*
 * Checks a button whose touch area is a circle around its position, with the press shown by its
 * scale and told to a handler.
 */
#include "ui/widgets/buttons/UIRoundButton.h"

#include "tests/WidgetStage.h"

namespace
{
struct Listener : Node, IRoundButtonHandler
{
    void onRoundButtonClick(UIRoundButton*) override { log += "down "; }
    void onRoundButtonUp(UIRoundButton*) override { log += "up "; }
    std::string log;
};
struct UIRoundButtonTest : WidgetStage
{};
}

TEST_F(UIRoundButtonTest, TakesTouchesWithinItsRadius)
{
    RefPtr<Listener> handler = created(new Listener);
    UIRoundButton* button = put(scene, UIRoundButton::create(picture(20, 20), 40)).at(300, 300);
    button->setHandler(handler);
    tap(341, 300);
    EXPECT_EQ(handler->log, "");
    press(340, 300);
    EXPECT_EQ(button->getScale(), 1.1f);
    // The finger lifts 45 units from the centre, beyond the radius of 40, so the scale goes back
    // but no "up" follows.
    lift(300, 345);
    EXPECT_EQ(button->getScale(), 1);
    EXPECT_EQ(handler->log, "down ");
    tap(300, 300);
    EXPECT_EQ(handler->log, "down down up ");
    EXPECT_EQ(UIRoundButton::create(nullptr, 40), nullptr);
}
