/*
 * Checks a toggle that flips its state as soon as it is tapped and refuses further taps until its
 * turn is over.
 */
#include "ui/widgets/buttons/UIRotateButton.h"

#include "tests/WidgetStage.h"

namespace
{
struct UIRotateButtonTest : WidgetStage
{};
}

TEST_F(UIRotateButtonTest, TurnsAndTellsItsState)
{
    Node* picture = WidgetStage::picture(60, 40);
    UIRotateButton* toggle = put(scene, UIRotateButton::create(picture, WidgetStage::picture(60, 40), -1));
    // The reported state is the reverse of IsRotated(): false comes with the tap that turns it.
    toggle->setHandler(owner.get(), [this](Node*, bool state) { owner->log += state ? "back " : "turned "; });
    toggle->rotate(true);   // as it is
    EXPECT_EQ(called(), "");
    tap(30, 30);
    EXPECT_TRUE(toggle->IsRotated());
    wait(0.3f);
    tap(30, 30);   // refused while it turns
    wait(0.3f);
    EXPECT_EQ(picture->getParent()->getRotation(), 90);
    EXPECT_EQ(called(), "turned ");
    tap(30, 30);
    EXPECT_EQ(called(), "back ");
}
