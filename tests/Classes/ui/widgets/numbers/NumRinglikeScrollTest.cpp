/*
 * Turns a wheel of ten digits by touch and by call, and checks which digit ends up in the middle
 * and in which order the listener hears of it. Moving up raises the number and moving down lowers
 * it, round past 0 and 9. After the finger lifts the wheel glides on at its last speed, stops and
 * then snaps to the nearest digit. Speed is measured with the clock, which the tests set by hand,
 * so the clock and the frames have to advance together for a flick.
 */
#include "ui/widgets/numbers/NumRinglikeScroll.h"

#include "engine/base/Clock.h"
#include "tests/WidgetStage.h"

namespace
{
// In microseconds.
int64_t now;

// The wheel's digits are 41 high.
struct NumRinglikeScrollTest : WidgetStage
{
    struct Listener : Owner, NumRingLikeScrollNotify
    {
        void onChangeValue(NumRinglikeScroll*) override { log += "set "; }
        void onStartScrolling(NumRinglikeScroll*) override { log += "glides "; }
        void onEndScrollling(NumRinglikeScroll*) override { log += "stops "; }
        void onStartFixCellPosition(NumRinglikeScroll*) override { log += "snaps "; }
        void onEndFixCellPosition(NumRinglikeScroll*) override { log += "rests "; }
    };

    NumRinglikeScrollTest()
    {
        setClockTicks([] { return now; });
        Listener* listener = created(new Listener);
        owner = listener;
        wheel->setNotifier(listener);
    }
    ~NumRinglikeScrollTest() override { setClockTicks(nullptr); }

    // Moves by so much in each of the frames, and lifts the finger.
    void drag(float way, int frames)
    {
        float y = 400;
        press(150, y);
        slide(150, y + (way > 0 ? 11 : -11));   // what the dispatcher holds back
        for (; frames > 0; --frames)
        {
            // One frame at 60 a second, so a move of 10 a frame is a speed of 600.
            now += 16667;
            step();
            slide(150, y += way);
        }
        lift(150, y);
    }

    NumRinglikeScroll* wheel = put(scene, NumRinglikeScroll::create()).size(100, 500).at(100, 100);
};
}

TEST_F(NumRinglikeScrollTest, ComesToRestOnTheNearestDigit)
{
    EXPECT_EQ(wheel->getFocusNum(), 0);
    now = 0;
    press(150, 300);
    slide(150, 311);
    now += 20;
    // The finger has moved about one digit, and without speed the wheel goes no further than to
    // the nearest one.
    slide(150, 350);   // these moves came together: no speed
    lift(150, 350);
    EXPECT_EQ(called(), "glides ");
    wait(0.2f);
    EXPECT_EQ(called(), "stops snaps rests ");
    EXPECT_EQ(wheel->getFocusNum(), 1);
    const float height = Sprite::create("Slide/ScrollNum.png")->getContentSize().height, digit = height / 10;
    // The place for 0 is 250 + digit / 2 - height, where 250 is the middle of the wheel; 1 lies
    // one digit higher.
    EXPECT_FLOAT_EQ(wheel->getChildren()[0]->getPositionY(), 250 + digit / 2 - height + digit);   // exactly
    press(150, 350);
    slide(150, 339);
    slide(150, 265);
    // A cancelled touch ends like a lifted one. Roughly 80 down is two digits, and from 1 that
    // leads past 0 to 9.
    TouchDispatcher::get().cancel(0, {150, 265});
    wait(0.2f);
    EXPECT_EQ(wheel->getFocusNum(), 9);
    EXPECT_FALSE(wheel->isScrolling());
}

TEST_F(NumRinglikeScrollTest, AFlickGoesOnAndSlowsDown)
{
    // 60 by the finger and 36 by gliding make 96, or 2.3 digits.
    drag(10, 6);   // 600 points a second: 36 more
    wait(1);
    EXPECT_EQ(wheel->getFocusNum(), 2);
    // 120 and 144 make 264, or 6.4 digits down: from 2 past 0 to 6.
    drag(-20, 6);   // 1200 points a second: 144 more
    wait(1);
    EXPECT_EQ(wheel->getFocusNum(), 6);

    drag(-20, 6);
    wait(0.1f);
    press(150, 400);   // stops it
    Point place = wheel->getChildren()[0]->getPosition();
    wait(1);
    EXPECT_EQ(wheel->getChildren()[0]->getPosition(), place);
    // As long as the finger holds the wheel it counts as scrolling, even at rest.
    EXPECT_TRUE(wheel->isScrolling());
    lift(150, 400);
    wait(0.2f);
    EXPECT_FALSE(wheel->isScrolling());
}

TEST_F(NumRinglikeScrollTest, ADigitStandsInTheMiddleWhereverItTurned)
{
    for (int number = 0; number < 10; ++number)
    {
        wheel->setFocusNum(number);
        EXPECT_EQ(wheel->getFocusNum(), number);
        // A set number is there at once and is reported, unless it was there already, as 0 is at
        // the start.
        EXPECT_EQ(called(), number ? "snaps set " : "");
        EXPECT_FALSE(wheel->isScrolling());
    }
    // The wheel now ends at y = 222, with room for about three digits, and keeps its number
    // although its middle has moved.
    wheel->setContentSize({100, 122});
    EXPECT_EQ(wheel->getFocusNum(), 9);
    step();
    EXPECT_EQ(pixel(105, 250), Color4(Black));   // nothing sticks out
    EXPECT_NE(pixel(105, 200), Color4(Black));
    press(150, 300);   // nor can it be touched there
    slide(150, 280);
    slide(150, 150);
    lift(150, 150);
    EXPECT_EQ(wheel->getFocusNum(), 9);
}
