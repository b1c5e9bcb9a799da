/*
 * Checks a label that reports touches to a handler and passes along the data set for their
 * beginning and end. The label lies in a window that takes touches itself, and it must still get
 * its own. The handler writes into a log that tapped() reads and empties, so one tap gives one
 * complete entry.
 */
#include "ui/widgets/texts/extLabelTTF.h"

#include "engine/widgets/ScrollView.h"
#include "tests/Stage.h"

namespace
{
struct ExtLabelTTFTest : Stage
{
    struct Window : Layer
    {
        bool touchBegan(Touch*) override { return true; }
    };
    struct Handler : Object, IExtLabelTTFHandler
    {
        void OnTouchBeganTouched(Touch*, const std::any& data) override
        {
            // The cast throws for another type, so the data has to be set as std::string and not
            // as a literal.
            log += "began " + std::any_cast<std::string>(data);
        }
        void OnTouchEnded(Touch*, const std::any& data) override
        {
            log += " ended " + std::any_cast<std::string>(data);
        }
        std::string log;
    };

    ExtLabelTTFTest()
    {
        // RefPtr holds a reference of its own; giving up the one from new makes the fixture the
        // sole owner, so that clearing the pointer can destroy the handler.
        handler->release();
        window->takeTouches(-1);   // all that reach it
        label->setToucheBeganTouchedData(std::string("a"));
        label->setTouchEndedData(std::string("b"));
        label->setTouchEnabled(true);
    }
    std::string tapped(float x, float y)
    {
        tap(x, y);
        return std::exchange(handler->log, "");
    }

    RefPtr<Handler> handler = new Handler;
    Window* window = put(scene, created(new Window)).at(100, 100);
    extLabelTTF* label = put(window, extLabelTTF::create("link", "Arial", 20));
};
}

TEST_F(ExtLabelTTFTest, ReportsTouches)
{
    label->setHandler(handler);
    EXPECT_EQ(tapped(105, 105), "began a ended b");
    EXPECT_EQ(tapped(105, 80), "");
    // The label begins at y = 100, so 25 more reach down to 75: 80 now counts and 70 doesn't.
    label->setExtTouchHeight(25);
    EXPECT_EQ(tapped(105, 80), "began a ended b");
    EXPECT_EQ(tapped(105, 70), "");

    press(105, 105);
    // A touch that began on the label is also ended there, wherever the finger goes.
    slide(400, 400);
    lift(400, 400);
    EXPECT_EQ(std::exchange(handler->log, ""), "began a ended b");
    press(105, 105);
    TouchDispatcher::get().begin(1, {110, 105});
    lift(105, 105);
    TouchDispatcher::get().end(1, {110, 105});
    EXPECT_EQ(std::exchange(handler->log, ""), "began a ended b");   // for both fingers
    window->setVisible(false);
    EXPECT_EQ(tapped(105, 105), "");
    window->setVisible(true);
    // The label is still in the scene, so this tap checks that it no longer calls the destroyed
    // handler.
    handler = nullptr;   // its window has closed
    tap(105, 105);
}

TEST_F(ExtLabelTTFTest, TakesNoTouchWhereItIsScrolledOutOfSight)
{
    label->setHandler(handler);
    ScrollView* list = put(window, ScrollView::create({100, 50}));
    list->setContentSize({100, 200});
    // Keeps the label alive between leaving the window and joining the list.
    RefPtr<Node> moved = label;
    moved->removeFromParent();
    put(list, label).at(0, 60);
    // The list shows 100 to 150 on the screen, while the label begins at 160. Scrolling by -50
    // brings it to 110.
    EXPECT_EQ(tapped(105, 165), "");
    list->setContentOffset({0, -50});
    EXPECT_EQ(tapped(105, 115), "began a ended b");
}
