/*
 * Checks the manager that gives a touch to one widget at a time: the order in which widgets are
 * asked, how a touch is passed down, lost or cancelled, and what further fingers do. The widgets
 * log their calls and answer by flags, so a test can let one refuse a touch, give it up or leave
 * the scene within a call. gesture() makes a full touch that shows up as one began, one moved and
 * one ended.
 */
#include "ui/widgets/touch/UITouchManager.h"

#include "engine/widgets/ScrollView.h"
#include "tests/Stage.h"
#include "ui/widgets/touch/UIObject.h"

namespace
{
struct UITouchManagerTest : Stage
{
    struct Widget : UIObject
    {
        Widget(std::string& log, std::string name) : log(log), name(name) {}
        bool isTouchValidZoom(Touch* touch) override { return isHit(this, touch); }
        // The comma logs the call first and then returns the flag, also when the widget leaves
        // within say().
        bool onTouchBegan(Touch*) override { return say("began"), takes; }
        bool onTouchMoved(Touch*) override { return say("moved"), keeps; }
        bool onTouchEnded(Touch*) override { return say("ended"), true; }
        void onTouchLost() override { say("lost"); }
        void say(const std::string& event)
        {
            log += name + event + " ";
            if (event == leavesAt) removeFromParent();
        }
        using UIObject::closeExclusiveMode;
        using UIObject::openExclusiveMode;

        std::string& log;
        std::string name, leavesAt;
        bool takes = true, keeps = true;
    };

    Widget* add(const std::string& name, int level = 0, float x = 100)
    {
        Widget* widget = put(scene, created(new Widget(log, name))).at(x, 100).size(100, 100);
        widget->setLevelTouchPriority(level);
        return widget;
    }
    std::string said() { return std::exchange(log, ""); }
    void gesture(float x = 150)
    {
        press(x, 150);
        slide(x, 165);   // held back, but from now on moves flow
        slide(x, 170);
        lift(x, 170);
    }
    void secondFinger(float x)
    {
        TouchDispatcher::get().begin(1, {x, 150});
        TouchDispatcher::get().end(1, {x, 150});
    }

    std::string log;
};
}

TEST_F(UITouchManagerTest, AsksByLevelThenTheLastComer)
{
    // The higher level is asked first, so a gets the touch although it came before the others.
    add("a", 10);
    Widget* b = add("b");
    add("c");
    gesture();
    EXPECT_EQ(said(), "abegan amoved aended ");
    // At equal levels the later one goes first.
    b->setLevelTouchPriority(10);
    gesture();
    EXPECT_EQ(said(), "bbegan bmoved bended ");
    // For the touch priority it is the lower number that goes first, the other way round than for
    // the level.
    b->setTouchPriority(1);
    gesture();
    EXPECT_EQ(said(), "abegan amoved aended ");
    b->setTouchPriority(-1);
    gesture();
    EXPECT_EQ(said(), "bbegan bmoved bended ");
    b->setEnableTouch(false);
    b->removeFromParent();
    gesture();
    EXPECT_EQ(said(), "abegan amoved aended ");
}

TEST_F(UITouchManagerTest, AWidgetThatGivesTheTouchUpPassesItDown)
{
    Widget *a = add("a", 2), *b = add("b", 1), *c = add("c", 2);
    // c takes the touch but gives it up at the first move, and then a widget of a lower level is
    // asked.
    c->keeps = false;
    b->takes = false;
    gesture();
    EXPECT_EQ(said(), "cbegan cmoved bbegan cended ");   // nobody takes it, and an equal is not asked
    b->takes = true;
    gesture();
    // c loses the touch only once b has taken it. The gesture has no second move, so b hears of
    // the end next.
    EXPECT_EQ(said(), "cbegan cmoved bbegan clost bended ");
    c->removeFromParent();

    press(150, 150);
    // Switching a widget off while it is held tells it of the loss at once, and the lift reaches
    // nobody.
    a->setEnableTouch(false);
    lift(150, 150);
    EXPECT_EQ(said(), "abegan alost ");
}

TEST_F(UITouchManagerTest, SmallMovesStayATap)
{
    add("a");
    // The first finger starts beside the widget, just to get past the distance that the stage
    // holds back.
    press(600, 400);
    slide(620, 400);   // moves flow from here on
    TouchDispatcher::get().begin(1, {150, 150});
    // 4 units still belong to a tap; at 5 the move is reported.
    TouchDispatcher::get().move(1, {154, 150});
    EXPECT_EQ(said(), "abegan ");
    TouchDispatcher::get().move(1, {155, 150});
    EXPECT_EQ(said(), "amoved ");
    lift(620, 400);
    TouchDispatcher::get().end(1, {155, 150});
    EXPECT_EQ(said(), "aended ");
}

TEST_F(UITouchManagerTest, WidgetsMayLeaveInAnyCall)
{
    // Each case is the call in which b leaves and the log that follows. a, which lies beneath,
    // must not get the rest of that touch.
    const std::pair<const char*, const char*> cases[] = {
        {"began", "bbegan "}, {"moved", "bbegan bmoved blost "}, {"ended", "bbegan bmoved bended "}};
    for (auto [event, expected] : cases)
    {
        add("a");
        Widget* b = add("b", 1);
        b->leavesAt = event;
        // For "moved" b also gives the touch up, so leaving and passing down meet in one call.
        b->keeps = b->leavesAt != "moved";
        gesture();
        EXPECT_EQ(said(), expected);
        // The next touch must find the manager free again.
        gesture();
        EXPECT_EQ(said(), "abegan amoved aended ");
        scene->removeAllChildren();
        step();
    }
    Widget* a = add("a");
    press(150, 150);
    a->removeFromParent();
    lift(150, 150);
    EXPECT_EQ(said(), "abegan alost ");
}

TEST_F(UITouchManagerTest, ACancelledTouchDoesNotBlockTheNext)
{
    add("a");
    press(150, 150);
    TouchDispatcher::get().cancel(0, {150, 150});
    gesture();
    // A cancelled touch is reported as lost and not as ended.
    EXPECT_EQ(said(), "abegan alost abegan amoved aended ");
}

TEST_F(UITouchManagerTest, AnExclusiveWidgetKeepsItsTouchAndOthersGetNone)
{
    Widget* a = add("a");
    add("b", 0, 300);
    press(150, 150);
    a->openExclusiveMode();
    // Neither a finger on b nor another one on a itself disturbs the touch that a holds.
    secondFinger(350);
    secondFinger(150);
    lift(150, 150);
    EXPECT_EQ(said(), "abegan aended ");
    // The mode outlasts the touch, so b gets nothing until it is closed.
    gesture(350);
    EXPECT_EQ(said(), "");
    a->closeExclusiveMode();
    gesture(350);
    EXPECT_EQ(said(), "bbegan bmoved bended ");

    a->openExclusiveMode();
    // Leaving the scene ends the mode, and opening it from outside has no effect, or b would stay
    // blocked.
    a->removeFromParent();
    a->openExclusiveMode();   // it is not there
    gesture(350);
    EXPECT_EQ(said(), "bbegan bmoved bended ");
}

TEST_F(UITouchManagerTest, AFurtherFingerLetsGoOfWhatIsHeldUnlessItIsDragged)
{
    Widget* a = add("a");
    add("b", 0, 300);
    press(150, 150);
    // This finger makes a lose its touch but doesn't start one on b. The next one does, though the
    // first finger is still down.
    secondFinger(350);
    EXPECT_EQ(said(), "abegan alost ");
    secondFinger(350);
    lift(150, 150);
    EXPECT_EQ(said(), "bbegan bended ");

    press(150, 150);
    secondFinger(150);   // a broad thumb
    lift(150, 150);
    EXPECT_EQ(said(), "abegan aended ");

    press(150, 150);
    TouchDispatcher::get().begin(1, {150, 150});   // who drums with two fingers lifts the other one late
    lift(150, 150);
    press(150, 150);
    TouchDispatcher::get().end(1, {150, 150});
    lift(150, 150);
    EXPECT_EQ(said(), "abegan aended abegan aended ");

    press(150, 150);
    TouchDispatcher::get().begin(1, {350, 150});
    // The second finger is already down beside a when the mode opens. a keeps its touch, so the
    // loss comes with the lifting of that finger and not with its landing.
    a->openExclusiveMode();
    TouchDispatcher::get().end(1, {350, 150});
    lift(150, 150);
    EXPECT_EQ(said(), "abegan aended ");
}

TEST_F(UITouchManagerTest, WhatAListHidesTakesNoTouch)
{
    ScrollView* list = put(scene, ScrollView::create({100, 50})).at(100, 100);
    list->setContentSize({100, 300});
    list->setTouchPriority(-1);
    Widget* a = put(list, created(new Widget(log, "a"))).size(100, 100);
    // a reaches up to 200 on the screen, but the list shows it only up to 150, so 170 is out of
    // sight and 130 is not.
    tap(150, 170);
    EXPECT_EQ(said(), "");
    tap(150, 130);
    EXPECT_EQ(said(), "abegan aended ");
    a->setVisible(false);
    tap(150, 130);
    a->setVisible(true);
    // A hidden parent counts just as much as a hidden widget.
    list->setVisible(false);
    tap(150, 130);
    EXPECT_EQ(said(), "");
}
