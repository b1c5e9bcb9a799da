/*
 * Checks guards that swallow taps made too soon, before the player can have seen what has just
 * appeared. A layer behind counts the touches that get through, so getsTap() tells whether a guard
 * let one pass. There are three kinds: for quick taps at the place of the last one, for a box that
 * has just opened, and for a button whose meaning has changed. Except for the tap elsewhere that
 * ends the first kind, they end by time.
 */
#include "ui/widgets/touch/DoubleTapGuard.h"

#include "common/nodes/NodeGeometry.h"
#include "tests/WidgetStage.h"
#include "ui/widgets/buttons/TextButton.h"

namespace
{
struct DoubleTapGuardTest : WidgetStage
{
    DoubleTapGuardTest() { put(scene, behind)->takeTouches(0); }

    struct Behind : Layer
    {
        // The count is above zero after the increment, so the touch is taken as well as counted.
        bool touchBegan(Touch*) override { return ++taps; }
        int taps = 0;
    };
    bool getsTap(float x, float y)
    {
        behind->taps = 0;
        tap(x, y);
        return behind->taps;
    }

    Behind* behind = created(new Behind);
};
}

TEST_F(DoubleTapGuardTest, LosesQuickTapsAtOnePlaceUntilTheFingerMovesOn)
{
    // Comes before the guard is created, as the guard needs the place of the last tap.
    tap(300, 200);
    put(scene, DoubleTapGuard::create());
    EXPECT_FALSE(getsTap(320, 210));
    EXPECT_FALSE(getsTap(300, 200));
    // 50 away is another place and ends the guard, so the tap back at 300 passes too. The one
    // about 22 away didn't count as moving on.
    EXPECT_TRUE(getsTap(350, 200));
    EXPECT_TRUE(getsTap(350, 200));   // a double one elsewhere is meant
    EXPECT_TRUE(getsTap(300, 200));
}

TEST_F(DoubleTapGuardTest, EndsWhenTheQuestionCanHaveBeenRead)
{
    tap(300, 200);
    Node* question = put(scene, Node::create());
    put(question, DoubleTapGuard::create());
    question->setVisible(false);
    // A hidden guard swallows nothing, and its time counts from when it is shown: it holds at 0.39
    // and is over at 0.44.
    EXPECT_TRUE(getsTap(300, 200));
    question->setVisible(true);
    wait(0.39f);
    EXPECT_FALSE(getsTap(300, 200));
    wait(0.05f);
    EXPECT_TRUE(getsTap(300, 200));
}

TEST_F(DoubleTapGuardTest, WhatHasJustOpenedTakesNoTouchAtAll)
{
    tap(300, 200);
    Node* box = Placed(put(scene, Node::create())).size(200, 200);
    put(box, DoubleTapGuard::createForOpening());
    EXPECT_TRUE(getsTap(400, 100));   // beside it
    // The last tap was elsewhere, at 300, yet these are lost: here the box matters and not the
    // place.
    for (int click = 0; click < 2; ++click) EXPECT_FALSE(getsTap(100, 100));
    wait(0.35f);
    EXPECT_TRUE(getsTap(100, 100));
}

TEST_F(DoubleTapGuardTest, AFingerThatIsDownMeansWhatTheButtonSaidThen)
{
    UIGButton* button = put(scene, textButton("Stop", {owner.get(), &Owner::onClick})).at(300, 200);
    const Point middle = getNodeMidPoint(button);
    press(middle.x, middle.y);
    // Changing the text while the finger is down takes the click from that finger.
    changeMeaning(button, "Save");
    lift(middle.x, middle.y);
    EXPECT_EQ(called(), "");
    EXPECT_TRUE(getsTap(middle.x, middle.y + 35)) << "beside it";
    // A tap elsewhere doesn't end this guard, unlike the one for quick taps. It still holds after
    // 0.5 and is over after 0.65.
    tap(700, 500);
    wait(0.5f);
    tap(middle.x, middle.y);
    EXPECT_EQ(called(), "") << "nobody reads so fast";
    wait(0.15f);
    tap(middle.x, middle.y);
    EXPECT_EQ(called(), "click ");
}

TEST_F(DoubleTapGuardTest, CountsFromWhenThePlayerSeesTheQuestion)
{
    for (const bool isFight : {false, true})
    {
        Director::get().setStepwise(isFight);
        tap(300, 200);
        put(scene, DoubleTapGuard::create());
        // One long frame must not use up the time; the eight short ones after it, 0.4 together,
        // do.
        step(1);   // its pictures load
        EXPECT_FALSE(getsTap(300, 200));
        for (int frame = 0; frame < 8; ++frame) step(1 / 20.0f);
        EXPECT_TRUE(getsTap(300, 200));
    }
    // The Director is shared, so the setting must not stay for later tests.
    Director::get().setStepwise(false);
}
