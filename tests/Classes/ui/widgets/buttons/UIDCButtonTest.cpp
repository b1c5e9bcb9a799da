/*
 * Taps a button and lets time pass to see whether its listener is told of one tap or two. A single
 * tap is told after a wait, since a second one might follow; both outcomes go to one log.
 */
#include "ui/widgets/buttons/UIDCButton.h"

#include "tests/WidgetStage.h"

namespace
{
struct Listener : Node, IButtonListener
{
    void onButtonClick(UIDCButton*) override { log += "one "; }
    void onButtonDBClick(UIDCButton*) override { log += "two "; }
    std::string log;
};
struct UIDCButtonTest : WidgetStage
{};
}

TEST_F(UIDCButtonTest, TellsOneTapFromTwo)
{
    RefPtr<Listener> listener = created(new Listener);
    RefPtr<UIDCButton> button = UIDCButton::create(picture(50, 50));
    button->setListener(listener);
    put(scene, button.get()).at(300, 300);
    // These two taps come without a wait between them and make one "two", with no "one" before it.
    tap(300, 300);
    tap(310, 300);
    wait(0.45f);
    tap(300, 300);
    wait(0.45f);
    press(300, 300);
    wait(0.45f);   // a finger that stays is no tap
    lift(300, 300);
    wait(0.45f);
    EXPECT_EQ(listener->log, "two one ");

    tap(300, 300);
    button->removeFromParent();   // the tap is forgotten
    scene->addChild(button);
    wait(0.45f);
    // This tap accounts for the one entry added to the log; the tap before the removal adds none.
    tap(300, 300);
    wait(0.45f);
    EXPECT_EQ(listener->log, "two one one ");
}
