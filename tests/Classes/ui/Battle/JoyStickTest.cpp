/*
 * Drives a JoyStick with simulated fingers and reads what it tells its handler. Walker writes each
 * call into a log, so the tests can check the order of walking and stopping as well as their
 * number. Moves are normally told with the next frame, which is why most tests step before they
 * look. The later tests put further fingers on the screen to see which of them steers.
 */
#include "ui/Battle/JoyStick.h"

#include "tests/WidgetStage.h"

#include <numbers>

namespace
{
struct Walker : Node, IJoyStickHandler
{
    void onJoyStickOperate(JoyStick*) override { log += "walk "; }
    void onJoyStickCanel(JoyStick*) override { log += "stop "; }
    std::string log;
};

struct JoyStickTest : WidgetStage
{
    // Both pointers are already set here, since the initialisers of the members below run before
    // this body.
    JoyStickTest() { stick->setHandler(walker); }

    JoyStick* stick = put(scene, JoyStick::create(Sprite::create(), Sprite::create(), 50, 60));
    Walker* walker = put(scene, created(new Walker));
};
}

TEST_F(JoyStickTest, JumpsUnderTheFingerAndFollowsIt)
{
    // Just right of x = 480 the stick does not take the touch: it stays where it is, and the log
    // gets no stop for it.
    tap(481, 200);
    EXPECT_EQ(stick->getPosition(), Point());
    press(200, 200);
    step();
    for (float y : {180, 100}) slide(200, y);
    steps(2);
    // The finger is at 100 and the stick has come down after it to 166. The 66 points between them
    // over the radius of 50 give a ratio above 1, and straight down is a positive angle.
    EXPECT_NEAR(stick->getPositionY(), 166, 0.01);
    EXPECT_FLOAT_EQ(stick->getAngle(), std::numbers::pi / 2);
    EXPECT_FLOAT_EQ(stick->getOffsetRatio(), 66 / 50.f);
    lift(200, 100);
    step();
    EXPECT_EQ(walker->log, "walk walk stop ");
}

TEST_F(JoyStickTest, AFlickCountsThatEndsWithinAFrame)
{
    press(200, 200);
    for (float x : {225, 250}) slide(x, 200);
    // No frame has passed since the press, yet the walk is told before the stop. The second touch
    // does not move and gives a stop alone.
    lift(250, 200);
    step();
    press(200, 200);
    lift(200, 200);
    EXPECT_EQ(walker->log, "walk stop stop ");
}

TEST_F(JoyStickTest, AFingerThatRestsWalksNobodyAndAFurtherOneChangesNothing)
{
    TouchDispatcher& fingers = TouchDispatcher::get();
    fingers.begin(1, {800, 90});   // strikes: from here on every tremble is told
    press(200, 200);
    fingers.move(1, {820, 90});
    // Five points from where it began, which is too little for a walk.
    slide(204, 203);
    step();
    EXPECT_EQ(walker->log, "");
    slide(240, 200);
    fingers.begin(2, {100, 300});
    fingers.end(1, {820, 90});
    step();
    fingers.end(2, {100, 300});
    EXPECT_EQ(walker->log, "walk ");
    EXPECT_EQ(stick->getAngle(), 0);
    // The finger that steers ends the walk even when it lifts far to the right.
    lift(700, 200);
    EXPECT_EQ(walker->log, "walk stop ");
}

TEST_F(JoyStickTest, AFingerThatRestsLeavesTheStickToTheOneThatMoves)
{
    constexpr int Palm = 1;
    TouchDispatcher& fingers = TouchDispatcher::get();
    for (const bool palmIsFirst : {true, false})
    {
        if (palmIsFirst) fingers.begin(Palm, {100, 300});
        press(200, 200);
        if (!palmIsFirst) fingers.begin(Palm, {100, 300});
        for (float x : {215, 240}) slide(x, 200);
        fingers.move(Palm, {100, 340});
        fingers.end(Palm, {100, 340});
        step();
        EXPECT_EQ(walker->log, "walk ") << palmIsFirst;
        EXPECT_EQ(stick->getAngle(), 0);
        lift(240, 200);
        // Emptied for the second round, in which the palm comes down after the steering finger.
        EXPECT_EQ(std::exchange(walker->log, ""), "walk stop ");
    }
}

TEST_F(JoyStickTest, AFingerThatCameLaterSteersOnceTheFirstHasLifted)
{
    constexpr int Later = 1;
    TouchDispatcher& fingers = TouchDispatcher::get();
    press(200, 200);
    for (float x : {215, 240}) slide(x, 200);
    const Point place = stick->getPosition();
    fingers.begin(Later, {100, 300});
    EXPECT_EQ(stick->getPosition(), place);
    lift(240, 200);
    EXPECT_EQ(std::exchange(walker->log, ""), "walk stop ");
    for (float y : {301, 330}) fingers.move(Later, {100, y});
    step();
    // Straight up from where the later finger came down. Measured from the first finger's place at
    // (200, 200) it would slant to the left.
    EXPECT_FLOAT_EQ(stick->getAngle(), -std::numbers::pi / 2);
    fingers.end(Later, {100, 330});
    EXPECT_EQ(walker->log, "walk stop ");
}

TEST_F(JoyStickTest, ACancelledTouchEndsTheWalk)
{
    press(200, 200);
    for (float x : {215, 230}) slide(x, 200);
    TouchDispatcher::get().cancel(0, {230, 200});
    step();
    // Unlike a flick that ends by lifting, a cancelled one is not made up for with a walk.
    EXPECT_EQ(walker->log, "stop ");
    EXPECT_EQ(stick->getOffsetRatio(), 0);
}
