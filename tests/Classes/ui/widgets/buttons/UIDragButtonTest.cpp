/*
 * Plays touches against an item that can be tapped, tapped twice or dragged, and reads from one
 * log what its listener was told. Time decides between them: a single tap is told after a delay,
 * and a drag needs the finger to rest before it moves. Other tests put a page view or a scrolling
 * list in the same place to see that quick moves go there, and cut gestures short by a cancel, a
 * removal or hiding.
 */
#include "ui/widgets/buttons/UIDragButton.h"

#include "engine/widgets/ScrollView.h"
#include "tests/WidgetStage.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/lists/UIGPageView.h"

namespace
{
struct UIDragButtonTest : WidgetStage
{
    struct Listener : Owner, IDragButtonListener
    {
        void onDragButtonClick(UIDragButton*) override { log += "click "; }
        void onDragButtonDoubleClick(UIDragButton*) override { log += "double "; }
        void onDragButtonDragBegin(UIDragButton*) override { log += "begin "; }
        void onDragButtonDragEnd(UIDragButton* item) override
        {
            // Whether the shadow is still in the scene goes into the log, so "end" also proves
            // that it is there while the listener is called.
            Sprite* shadow = item->getShadowSpr();
            place = shadow->getPosition();
            log += shadow->isRunning() ? "end " : "end without shadow ";
        }
        Point place;
    };

    UIDragButtonTest()
    {
        // called() reads the owner's log, so the listener has to be the owner for its calls to be
        // seen.
        owner = listener.get();
        put(scene, item.get()).at(200, 200);
        item->setListener(listener);
        item->setLevelTouchPriority(1);
    }
    bool isShadowShown() { return item->getShadowSpr()->isRunning(); }
    void dragQuickly()
    {
        // A rest of 0.25 s is enough for the later move to be a drag; a move straight after the
        // press is none.
        press(200, 200);
        wait(0.25f);
        slide(300, 300);
        slide(310, 300);
        step();
        lift(310, 300);
    }

    RefPtr<Listener> listener = created(new Listener);
    RefPtr<UIDragButton> item = UIDragButton::create(Sprite::create("ItemIcon/sword.png"));
};
}

TEST_F(UIDragButtonTest, TellsTapsApart)
{
    // Nothing is told 0.35 s after the last tap, and the answer is there 0.1 s later. A third tap
    // adds nothing to the double one.
    for (auto [taps, expected] : {std::pair{1, "click "}, {2, "double "}, {3, "double "}})
    {
        for (int i = 0; i < taps; ++i) tap(200, 200);
        wait(0.35f);
        EXPECT_EQ(called(), "");
        wait(0.1f);
        EXPECT_EQ(called(), expected);
    }
    press(200, 200);
    wait(0.5f);
    lift(200, 200);
    wait(0.5f);
    EXPECT_EQ(called(), "");

    // The second touch starts 0.3 s after the first tap, still in time for a double. Held for 0.5
    // s, it is no tap and takes the first one with it, so not even a click is told.
    for (auto [held, expected] : {std::pair{0.15f, "double "}, {0.5f, ""}})
    {
        tap(200, 200);
        wait(0.3f);
        press(200, 200);
        wait(held);
        lift(200, 200);
        wait(0.1f);
        EXPECT_EQ(called(), expected);
    }

    // The removal drops the waiting tap, so the one click comes from the tap made after the item
    // is back.
    tap(200, 200);
    item->removeFromParent();
    scene->addChild(item);
    wait(0.5f);
    tap(200, 200);
    wait(0.5f);
    EXPECT_EQ(called(), "click ");
}

TEST_F(UIDragButtonTest, DragsAShadowOnceItIsHeld)
{
    press(200, 200);
    // These moves of up to 15 points don't keep the drag from starting once the finger has rested.
    slide(210, 215);
    slide(215, 215);
    wait(0.1f);
    EXPECT_FALSE(isShadowShown());
    wait(0.4f);
    slide(300, 300);
    step();
    EXPECT_EQ(called(), "begin ");
    EXPECT_TRUE(isShadowShown());
    EXPECT_EQ(item->getShadowSpr()->getZOrder(), int(SceneZ::DraggedPicture));
    slide(400, 350);
    EXPECT_EQ(item->getTouchPoint(), (Point{400, 350}));
    // The shadow is dropped at the finger's last place and is gone a step later.
    lift(400, 350);
    step();
    EXPECT_EQ(called(), "end ");
    EXPECT_EQ(listener->place, (Point{400, 350}));
    EXPECT_FALSE(isShadowShown());

    // With dragging off, a long touch that moves is neither a drag nor a tap.
    item->setDragEnable(false);
    press(200, 200);
    wait(0.5f);
    slide(300, 300);
    slide(310, 300);
    lift(310, 300);
    wait(0.5f);
    EXPECT_EQ(called(), "");
}

TEST_F(UIDragButtonTest, LeavesQuickMovesToThePageBelow)
{
    UIGPageView* pages = put(scene, UIGPageView::create({400, 400}));
    pages->addPage(Node::create());
    pages->addPage(Node::create());
    press(200, 200);
    // The finger moves with no rest first, so the page view gets the move and turns from page 0 to
    // page 1.
    slide(180, 200);
    slide(170, 200);
    slide(100, 200);
    lift(100, 200);
    EXPECT_EQ(pages->getPageIndex(), 1);
    wait(0.5f);
    EXPECT_EQ(called(), "");
}

TEST_F(UIDragButtonTest, AQuickDragIsNoTap)
{
    dragQuickly();
    wait(0.5f);
    EXPECT_EQ(called(), "begin end ");
}

TEST_F(UIDragButtonTest, ClicksAsTheFingerLiftsWhereTwoTapsAreNoMoreThanOne)
{
    // The click no longer waits for a second tap: a touch of 3 s clicks as it lifts, and two taps
    // click twice. Dragging works as before.
    item->setTapsAtOnce(true);
    press(200, 200);
    wait(3);
    EXPECT_EQ(called(), "");
    lift(200, 200);
    EXPECT_EQ(called(), "click ");
    tap(200, 200);
    tap(200, 200);
    EXPECT_EQ(called(), "click click ");
    press(200, 200);
    slide(300, 300);
    lift(300, 300);
    wait(0.5f);
    EXPECT_EQ(called(), "");
    dragQuickly();
    step();
    EXPECT_EQ(called(), "begin end ");
}

TEST_F(UIDragButtonTest, TellsNoTapOnceItIsHidden)
{
    tap(200, 200);
    // The tap is still waiting to be told when the item is hidden.
    item->setVisible(false);
    wait(0.5f);
    EXPECT_EQ(called(), "");
}

TEST_F(UIDragButtonTest, AFingerThatLeavesItTapsNothing)
{
    press(200, 200);
    // No slide comes before the lift, so the place of the lift itself has to count.
    lift(300, 200);
    wait(0.5f);
    EXPECT_EQ(called(), "");
}

TEST_F(UIDragButtonTest, ScrollingItsListIsNoTap)
{
    ScrollView* list = put(scene, ScrollView::create({400, 400}));
    list->setContentSize({400, 2000});
    item->removeFromParent();
    list->getContainer()->addChild(item);
    // A zero offset keeps the item at (200, 200) in the window, where the touches go.
    list->setContentOffset({});
    item->setDragEnable(false);

    tap(200, 200);
    wait(0.5f);
    EXPECT_EQ(called(), "click ");

    press(200, 200);
    for (float y : {180, 160, 100}) slide(200, y);
    lift(200, 100);
    wait(0.5f);
    // The negative offset shows that the list did scroll; without it an empty log would say
    // little.
    EXPECT_LT(list->getContentOffset().y, 0);
    EXPECT_EQ(called(), "");
}

TEST_F(UIDragButtonTest, ADragThatIsCutShortLeavesNothingBehind)
{
    // It leaves the finger down and the shadow out, so that each case below can end the drag in
    // its own way.
    auto drag = [this] {
        press(200, 200);
        wait(0.5f);
        slide(300, 300);
        slide(310, 300);
        step();
        EXPECT_EQ(called(), "begin ");
    };
    drag();
    TouchDispatcher::get().cancel(0, {310, 300});
    step();
    EXPECT_EQ(called(), "end ");
    EXPECT_EQ(listener->place, (Point{200, 200}));   // as if it had been put back
    EXPECT_FALSE(isShadowShown());

    drag();
    item->removeFromParent();
    // The removal takes the shadow away at once, with no step between.
    EXPECT_FALSE(isShadowShown());
    scene->addChild(item);
    lift(310, 300);
    // drag() expects "begin" alone, so this also shows that neither the removal nor the late lift
    // told the listener anything.
    drag();   // nothing is exclusive any more
    lift(310, 300);
}
