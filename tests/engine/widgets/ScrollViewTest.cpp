/*
 * Drives scroll views with simulated fingers and checks dragging, gliding, springing back and
 * which touches still count as taps. Positions come from the finger, while time comes from two
 * sources: the length given to each step and a clock that the tests move by hand. makeView() gives
 * a vertical list at its top, addButton() lays a button under the same touches, and flick() throws
 * the content upwards. An offset of 0 shows the bottom of the content, and the smallest offset its
 * top.
 */
#include "engine/widgets/ScrollView.h"

#include "engine/base/Clock.h"
#include "tests/Stage.h"

namespace
{
struct ScrollViewTest : Stage
{
    // Static, so that the clock function needs no capture. It isn't set back between tests, which
    // matters little as only differences are used here.
    static inline int64_t clock = 0;   // as if frames took no time

    ScrollViewTest()
    {
        setClockTicks([] { return clock; });
    }
    // The clock function is shared by the whole program, so it must not outlive the test.
    ~ScrollViewTest() override { setClockTicks(nullptr); }

    struct Owner : Node, ScrollViewDelegate
    {
        void scrollViewDidScroll(ScrollView*) override { ++scrolls; }
        int scrolls = 0;
    };
    struct List : ScrollView
    {
        void tapped(const Touch*) override { ++taps; }
        int taps = 0;
    };
    struct Button : Layer
    {
        bool touchBegan(Touch*) override { return true; }
        // A button inside a scroll view has to ask whether the touch is still its own; this adds 1
        // only if it is.
        void touchEnded(Touch* touch) override { taps += ScrollView::leavesTouchTo(this, touch); }
        int taps = 0;
    };

    // 200 x 200 at (100, 100), over 200 x 1000 whose top is shown.
    List* makeView()
    {
        List* view = put(scene, created(new List, Size{200, 200}, nullptr)).at(100, 100);
        view->setDirection(ScrollView::Vertical);
        view->setContentSize({200, 1000});
        // The top is at 200 - 1000 = -800.
        view->setContentOffset(view->getMinOffset());
        return view;
    }

    // Behind the list, all over its content.
    Button* addButton(List* list)
    {
        Button* button = put(list, created(new Button));
        // Lower numbers are asked first, so at 1 the button comes after a list at 0.
        button->takeTouches(1);
        return button;
    }

    // Moves up at 1200 points a second for 0.2 s, and a little to the right.
    void flick(int framesPerSecond)
    {
        Point finger{200, 110};
        press(finger.x, finger.y);
        // The number of moves grows with the frame rate, so each flick covers the same 240 points
        // in the same 0.2 s: 6 moves of 40 at 30 frames a second, 12 of 20 at 60.
        for (int i = 0; i < framesPerSecond / 5; ++i)
        {
            finger = finger + Point{200, 1200} * (1.0f / framesPerSecond);
            slide(finger.x, finger.y);
            step(1.0f / framesPerSecond);
        }
        lift(finger.x, finger.y);
    }
};
}

TEST_F(ScrollViewTest, ContentFollowsTheFingerOnceItIsDragged)
{
    ScrollView* view = makeView();
    press(200, 150);
    slide(200, 155);
    // 11 points from the start are not yet a drag, and 12 are.
    slide(200, 161);
    EXPECT_FALSE(view->isDragging());
    slide(200, 162);
    EXPECT_TRUE(view->isDragging());
    float start = view->getContentOffset().y;
    // The content was at -800 and has moved by 2, not by all the 12 points the finger needed to
    // start the drag.
    EXPECT_NEAR(start, -798, 0.01f);   // no jump
    // The list scrolls only vertically, so the 50 points to the right must not show in its offset.
    slide(250, 262);
    EXPECT_FLOAT_EQ(view->getContentOffset().y, start + 100);
    slide(250, 172);
    EXPECT_FLOAT_EQ(view->getContentOffset().y, start + 10);
    EXPECT_EQ(view->getContentOffset().x, 0);
    steps(10);   // the finger rests before it lets go
    lift(250, 172);
    steps(10);
    EXPECT_FLOAT_EQ(view->getContentOffset().y, start + 10);
    EXPECT_FALSE(view->isDragging());
    EXPECT_FALSE(view->wasTapped());
    tap(200, 150);
    EXPECT_TRUE(view->wasTapped());
}

TEST_F(ScrollViewTest, AFlickGlidesEquallyFarAtEveryFrameRate)
{
    float ends[3];
    const int rates[] = {30, 60, 150};
    for (int i = 0; i < 3; ++i)
    {
        ScrollView* view = makeView();
        // Twice the usual height leaves room for the glide, which would otherwise be cut short by
        // the end of the content.
        view->setContentSize({200, 2000});
        view->setContentOffset(view->getMinOffset());
        flick(rates[i]);
        float lifted = view->getContentOffset().y, last = lifted;
        // Three seconds are enough for the glide to end at every rate, which the extra step below
        // confirms.
        for (int frame = 0; frame < 3 * rates[i]; ++frame)
        {
            step(1.0f / rates[i]);
            // A glide may slow down but not turn back.
            EXPECT_GE(view->getContentOffset().y, last);
            last = view->getContentOffset().y;
        }
        ends[i] = last;
        EXPECT_GT(last, lifted + 300);
        step();
        EXPECT_EQ(view->getContentOffset().y, last);
        view->removeFromParent();
    }
    EXPECT_NEAR(ends[0], ends[1], 10);
    EXPECT_NEAR(ends[2], ends[1], 10);
}

TEST_F(ScrollViewTest, AQuickFlickGlidesAlsoWhenAllItsMovesComeInOneFrame)
{
    auto glide = [this](int movesInAFrame) {
        ScrollView* view = makeView();
        view->setContentSize({200, 4000});
        view->setContentOffset(view->getMinOffset());
        press(200, 110);
        for (int move = 0; move < 3; ++move)   // 60 a second
        {
            // With 1 a frame of 1/60 s precedes each move; with 3 a single frame of 0.05 s
            // precedes them all, and the moves follow at once. The clock stands still in both, so
            // the speed can't be judged by it alone.
            if (move % movesInAFrame == 0) step(movesInAFrame / 60.0f);
            slide(200, 150 + 40 * move);
        }
        lift(200, 230);
        const float lifted = view->getContentOffset().y;
        steps(180);
        const float end = view->getContentOffset().y;
        view->removeFromParent();
        return end - lifted;
    };
    const float usual = glide(1);
    EXPECT_GT(usual, 400);
    // The same finger movement must carry about equally far, however it was divided into frames.
    EXPECT_NEAR(glide(3), usual, 100);
}

TEST_F(ScrollViewTest, ADragWhileThePhoneIsBusyDoesntRunAway)
{
    ScrollView* view = makeView();
    view->setContentSize({200, 4000});
    view->setContentOffset(view->getMinOffset());
    press(200, 110);
    step();
    // Half a second passes without a frame. The 180 points that follow belong to all of that time,
    // so taking them for the movement of an instant would throw the content far away.
    clock += 500'000;
    slide(200, 290);
    lift(200, 290);
    const float lifted = view->getContentOffset().y;
    steps(180);
    EXPECT_LT(view->getContentOffset().y - lifted, 200);
}

TEST_F(ScrollViewTest, ATouchThatStopsAGlideTapsOnlyWhatThePlayerCouldAimAt)
{
    List* list = makeView();
    Button* button = addButton(list);
    auto stopAfter = [&](int frames) {
        list->setContentOffset(list->getMinOffset());
        flick(60);
        steps(frames);
        // The lists and buttons are the same for all three calls, so the counts start again just
        // before the touch under test.
        button->taps = list->taps = 0;
        press(200, 150);
        // The touch stops the glide at once, so the place noted here must still hold ten frames
        // later.
        const Point place = list->getContentOffset();
        steps(5);
        lift(200, 150);
        steps(5);
        EXPECT_EQ(list->getContentOffset(), place);
        return std::pair(button->taps, list->taps);
    };
    // The longer the glide has slowed down, the more the touch may do: after 6 frames it only
    // stops the content, after 55 the button gets its tap, and after 90 the list does as well.
    EXPECT_EQ(stopAfter(6), std::pair(0, 0));
    EXPECT_EQ(stopAfter(55), std::pair(1, 0));
    EXPECT_EQ(stopAfter(90), std::pair(1, 1));   // it only creeps
}

TEST_F(ScrollViewTest, WhatGlidesTooFastForATapIsSeen)
{
    const Button* button = addButton(makeView());
    flick(60);
    const Touch touch(0, {200, 150});
    // The content is still fast here, so a tap is refused although the place itself lies in view.
    EXPECT_FALSE(ScrollView::leavesTouchTo(button, &touch));
    EXPECT_TRUE(ScrollView::showsPlace(button, {200, 150}));
    // The view ends at y = 300.
    EXPECT_FALSE(ScrollView::showsPlace(button, {200, 350}));
}

TEST_F(ScrollViewTest, WhereNothingScrollsATapMayDrift)
{
    List* list = makeView();
    Button* button = addButton(list);
    auto drift = [&](Point way) {
        button->taps = list->taps = 0;
        press(200, 150);
        slide(200 + way.x, 150 + way.y);
        lift(200 + way.x, 150 + way.y);
        return std::pair{button->taps, list->taps};
    };
    // 15 points are beyond the 12 that start a drag, so the list scrolls and nobody is tapped.
    EXPECT_EQ(drift({0, 15}), (std::pair{0, 0}));
    // Sideways the list can't scroll, so the same distance is still a tap for both.
    EXPECT_EQ(drift({15, 0}), (std::pair{1, 1}));
    // Too far for the list's own tap, but the button may still have it.
    EXPECT_EQ(drift({50, 0}), (std::pair{1, 0}));
    // Content no larger than the view can't scroll, so now the vertical drift is a tap too.
    list->setContentSize({200, 200});
    EXPECT_EQ(drift({0, 15}), (std::pair{1, 1}));
}

TEST_F(ScrollViewTest, StaysWhereItIsWhileMovesAreSuppressed)
{
    List* list = makeView();
    const Point place = list->getContentOffset();
    View::get().setMovesSuppressed(true);
    press(200, 110);
    // The finger lifts 180 points away without a move in between; the list must neither catch up
    // with it nor take it for a tap.
    lift(200, 290);
    View::get().setMovesSuppressed(false);
    steps(5);
    EXPECT_EQ(list->getContentOffset(), place);
    EXPECT_EQ(list->taps, 0);
}

TEST_F(ScrollViewTest, TheEndsGiveWayAndSpringBack)
{
    // Held by a reference, because the view leaves the scene for a moment further down.
    RefPtr<ScrollView> view = makeView();
    // Only 50 points are left to the end at 0, so the flick runs beyond it.
    view->setContentOffset({0, -50});
    flick(60);
    float highest = 0;
    for (int i = 0; i < 90; ++i)
    {
        highest = std::max(highest, view->getContentOffset().y);
        step();
    }
    EXPECT_GT(highest, 10);
    EXPECT_LT(highest, 150);
    EXPECT_EQ(view->getContentOffset().y, 0);

    press(200, 150);   // held beyond the end until the finger lifts
    slide(200, 170);
    slide(200, 280);
    steps(30);
    // Beyond the end the content follows reluctantly: the finger is 130 points up, the content
    // only about 40.
    EXPECT_NEAR(view->getContentOffset().y, 40, 1);
    // Leaving the scene ends the hold, so the content springs back although the finger is still
    // down.
    view->removeFromParent(false);
    scene->addChild(view);
    steps(60);
    EXPECT_EQ(view->getContentOffset().y, 0);
    lift(200, 280);
}

TEST_F(ScrollViewTest, CodeSetsAnyOffsetAtOnceOrOverTime)
{
    ScrollView* view = makeView();
    RefPtr<Owner> owner = created(new Owner);
    view->setDelegate(owner);
    view->setContentOffset({-7, 500});
    // Code may set an offset outside the range, even sideways, and it isn't pulled back: ten
    // frames later the delegate has still heard of one scroll only.
    EXPECT_EQ(view->getContentOffset(), (Point{-7, 500}));
    EXPECT_EQ(owner->scrolls, 1);
    steps(10);
    EXPECT_EQ(owner->scrolls, 1);

    view->scrollTo({0, -100});
    // After 9 frames the content is on its way, and after 19 it has arrived.
    steps(9);
    EXPECT_LT(view->getContentOffset().y, 499);
    EXPECT_GT(view->getContentOffset().y, -100);
    steps(10);
    EXPECT_EQ(view->getContentOffset(), (Point{0, -100}));
}

TEST_F(ScrollViewTest, ContentThatFitsStaysWhereItWasPut)
{
    ScrollView* view = makeView();
    view->setContentSize({200, 150});
    // 200 - 150 = 50 puts the content at the top of the view, and a flick must leave it there.
    EXPECT_EQ(view->getMinOffset(), (Point{0, 50}));
    view->setContentOffset(view->getMinOffset());
    flick(60);
    steps(30);
    EXPECT_EQ(view->getContentOffset(), (Point{0, 50}));
}

TEST_F(ScrollViewTest, ShowsItsContentThroughTheViewAlone)
{
    ScrollView* view = put(scene, ScrollView::create({200, 200})).at(100, 100);
    // The layer reaches beyond the view on all sides, so black pixels just outside can only come
    // from clipping.
    put(view, ColorLayer::create(White, 1000, 1000)).at(-100, -100);
    step();
    EXPECT_EQ(pixel(101, 101), Color4(White));
    EXPECT_EQ(pixel(298, 298), Color4(White));
    EXPECT_EQ(pixel(98, 200), Color4(Black));
    EXPECT_EQ(pixel(200, 302), Color4(Black));
}

TEST_F(ScrollViewTest, ContainersComeAndGo)
{
    ScrollView* view = makeView();
    RefPtr<Node> first = Node::create(), second = Node::create();
    first->setContentSize({50, 60});
    view->setContainer(first);
    // Setting the same container again must not remove it.
    view->setContainer(first);
    Node* child = put(view, Node::create()).z(7);
    // What is added to the view goes into its container.
    EXPECT_EQ(child->getParent(), first);
    EXPECT_EQ(view->getContentSize(), (Size{50, 60}));

    ScrollView* other = put(scene, ScrollView::create({10, 10}));
    other->setContainer(first);   // straight out of the first one
    EXPECT_EQ(view->getContainer(), nullptr);
    // Without a container the content size is that of the view itself.
    EXPECT_EQ(view->getContentSize(), (Size{200, 200}));
    EXPECT_TRUE(first->isRunning());

    view->setContainer(second);
    view->removeAllChildren();
    EXPECT_EQ(view->getContainer(), nullptr);
    // These calls and the tap find no container and must do no harm; the next child brings a new
    // one.
    view->setContentSize({1, 1});
    view->setContentOffset({1, 1});
    tap(150, 150);
    put(view, Node::create());
    EXPECT_NE(view->getContainer(), nullptr);
    view->setContainer(nullptr);
    EXPECT_EQ(view->getChildrenCount(), 0);
}

TEST_F(ScrollViewTest, SharesTouchesWithWhatStandsBehindAtItsPriority)
{
    RefPtr<List> view = makeView();
    Button* button = addButton(view);
    tap(150, 150);
    EXPECT_EQ(button->taps, 1);
    // At 6 the list comes after the button, which keeps the touch. The list doesn't hear of the
    // flick, so its answer is still that of the tap before.
    view->setTouchPriority(6);
    flick(60);
    EXPECT_TRUE(view->wasTapped());   // the button is asked first now, and swallows
    view->removeFromParent(false);
    scene->addChild(view);
    // At 0 it is asked first again, also after having left the scene and returned, and the flick
    // is no tap.
    view->setTouchPriority(0);
    flick(60);
    EXPECT_FALSE(view->wasTapped());

    view->setVisible(false);
    tap(150, 150);
    EXPECT_FALSE(view->wasTapped());   // it was not asked
}
