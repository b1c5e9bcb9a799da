/*
 * Checks that several fingers can work on widgets at the same time, with each touch staying with
 * the widget where it began. The widgets write their name, the event and the finger into a shared
 * log, which said() reads and empties. Fingers are driven through the TouchDispatcher directly, as
 * the helpers of the stage use one finger.
 */
#include "ui/widgets/touch/UIMultiTouchManager.h"

#include "tests/Stage.h"
#include "ui/widgets/touch/UIMTObject.h"

namespace
{
struct UIMultiTouchManagerTest : Stage
{
    struct Widget : UIMTObject
    {
        Widget(std::string& log, std::string name) : log(log), name(name) {}
        bool isTouchValidZoom(Touch* touch) override { return isHit(this, touch); }
        bool onTouchBegan(Touch* touch) override { return say("began", touch); }
        bool onTouchMoved(Touch* touch) override { return say("moved", touch); }
        bool onTouchEnded(Touch* touch) override { return say("ended", touch); }
        void onTouchLost() override { log += name + "lost "; }
        bool say(const std::string& event, Touch* touch)
        {
            log += name + event + std::to_string(touch->getFinger()) + " ";
            return true;
        }

        std::string& log;
        std::string name;
    };

    Widget* add(const std::string& name, float x)
    {
        return put(scene, created(new Widget(log, name))).at(x, 100).size(100, 100);
    }
    std::string said() { return std::exchange(log, ""); }

    std::string log;
    TouchDispatcher& fingers = TouchDispatcher::get();
};
}

TEST_F(UIMultiTouchManagerTest, EveryFingerHasItsWidget)
{
    add("a", 100);
    Widget* b = add("b", 300);
    // Lies at the same place as b but is asked after it, so it gets touches once b is gone.
    add("c", 300)->setLevelTouchPriority(-1);
    fingers.begin(0, {150, 150});
    fingers.begin(1, {350, 150});
    fingers.begin(2, {550, 150});
    // 20 units aren't reported as a move, while the 50 of finger 1 are.
    fingers.move(0, {170, 150});
    fingers.move(1, {400, 150});
    // Lifted over b, but the end still goes to a.
    fingers.end(0, {350, 150});
    EXPECT_EQ(said(), "abegan0 bbegan1 bmoved1 aended0 ");

    fingers.begin(0, {350, 150});   // it may hold several
    // b holds two fingers and is told of the loss once. Their later moves and ends go to nobody,
    // not even to c beneath.
    b->removeFromParent();
    fingers.move(1, {350, 150});
    fingers.end(0, {350, 150});
    fingers.end(1, {350, 150});
    fingers.end(2, {350, 150});
    EXPECT_EQ(said(), "bbegan0 blost ");

    fingers.begin(0, {350, 150});
    fingers.cancel(0, {350, 150});
    EXPECT_EQ(said(), "cbegan0 clost ");
}

TEST_F(UIMultiTouchManagerTest, OnlyWidgetsInTheSceneAreAsked)
{
    RefPtr<Widget> a = add("a", 100);
    a->removeFromParent();
    // Setting the level outside the scene must not make the widget known to the manager again.
    a->setLevelTouchPriority(5);
    tap(150, 150);
    EXPECT_EQ(said(), "");
    scene->addChild(a);
    tap(150, 150);
    EXPECT_EQ(said(), "abegan0 aended0 ");
}
