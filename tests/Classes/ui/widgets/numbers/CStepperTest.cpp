/*
 * Presses the two halves of a stepper and checks its value, which runs from 0 to 100 unless told
 * otherwise, and the click logged for each report of it. A tap counts when the finger lifts on the
 * button, while a finger that stays counts repeatedly until it leaves or lifts.
 */
#include "ui/widgets/numbers/CStepper.h"

#include "tests/WidgetStage.h"

namespace
{
struct CStepperTest : WidgetStage
{
    CStepperTest() { stepper->onValueChanged({owner.get(), &Owner::onClick}); }
    static Sprite* part() { return Sprite::create("plus.png"); }   // 60 x 60

    CStepper* stepper = put(scene, CStepper::create(part(), part())).at(130, 160);
    // The parts stand one above the other around y = 160, each 60 high, so their middles are 30
    // above and below.
    const Point plus{130, 190}, minus{130, 130};
};
}

TEST_F(CStepperTest, ATapChangesOneStepAtItsEnd)
{
    press(plus.x, plus.y);
    EXPECT_EQ(stepper->getValue(), 0);
    lift(plus.x, plus.y);
    EXPECT_EQ(stepper->getValue(), 1);
    tap(minus.x, minus.y);
    EXPECT_EQ(called(), "click click ");
    tap(minus.x, minus.y);   // the end of the range tells it too
    EXPECT_EQ(stepper->getValue(), 0);
    EXPECT_EQ(called(), "click ");
    press(plus.x, plus.y);
    lift(300, 300);
    EXPECT_EQ(called(), "");

    stepper->setStepValue(60);
    // From 0 to 60, and then 120 is cut to 100. With wrapping on, a step past one end lands on the
    // other.
    tap(plus.x, plus.y);
    tap(plus.x, plus.y);
    EXPECT_EQ(stepper->getValue(), 100);
    stepper->setWraps(true);
    tap(plus.x, plus.y);
    EXPECT_EQ(stepper->getValue(), 0);
    tap(minus.x, minus.y);
    EXPECT_EQ(stepper->getValue(), 100);
    // Wrapping is still on, so the old value of 100 goes to the lower end and isn't cut to 50.
    stepper->setMaximumValue(50);
    EXPECT_EQ(stepper->getValue(), 0);
}

TEST_F(CStepperTest, AFingerThatStaysGoesOnFaster)
{
    press(plus.x, plus.y);
    wait(0.5f);
    // Holding gives one step in the first half second, three in the next one and a half, and about
    // five in the second after that.
    EXPECT_EQ(stepper->getValue(), 1);
    wait(1.5f);
    EXPECT_EQ(stepper->getValue(), 4);
    wait(1);
    EXPECT_NEAR(stepper->getValue(), 9, 1);
    slide(130, 300);
    slide(130, 350);   // away from it
    double value = stepper->getValue();
    wait(1);
    EXPECT_EQ(stepper->getValue(), value);
    // The same touch goes on working on the other button, again with a slow start.
    slide(minus.x, minus.y);
    wait(0.5f);
    EXPECT_EQ(stepper->getValue(), value - 1);
    lift(300, 300);
    wait(1);
    EXPECT_EQ(stepper->getValue(), value - 1);
}
