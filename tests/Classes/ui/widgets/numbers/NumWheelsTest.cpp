/*
 * Turns the wheels of number boxes with simulated fingers and checks the value, the events, the
 * buttons and the frame. The fixture stops the clock, so a wheel follows the finger's path and
 * nothing depends on how fast the test runs. turn() leaves its finger down, so a test has to lift
 * it and wait before the wheel can come to rest.
 */
#include "engine/base/Clock.h"
#include "engine/render/TextureCache.h"
#include "tests/Assets.h"
#include "tests/WidgetStage.h"
#include "ui/widgets/frames/UIGLayer.h"
#include "ui/widgets/numbers/NumScrollBox.h"
#include "ui/widgets/numbers/ThreeNumScrollBox.h"

namespace
{
struct NumWheelsTest : WidgetStage
{
    NumWheelsTest()
    {
        setClockTicks([] { return int64_t(0); });   // no finger has any speed
    }
    ~NumWheelsTest() override { setClockTicks(nullptr); }

    // By one digit; the finger stays on it.
    void turn(float x, float y)
    {
        press(x, y);
        // The start of a drag is held back, so a short slide goes first and the longer one then
        // reaches the wheel.
        slide(x, y + 11);
        slide(x, y + 41);
    }
};
}

TEST_F(NumWheelsTest, TellsWhenTheNumberCanBeUsed)
{
    ThreeNumScrollBox* box = put(scene, ThreeNumScrollBox::create()).at(100, 100);
    box->setEventCallback(
        owner.get(), [this](ThreeNumScrollBoxEvent event) { owner->log += std::to_string(event); });
    EXPECT_EQ(box->getNumValue(), 1);
    turn(165, 150);
    EXPECT_TRUE(box->isScrolling());
    // A second finger turns the last wheel over the same 41 units, so the value ends at 1 + 100 +
    // 1 = 102.
    TouchDispatcher::get().begin(1, {365, 150});
    TouchDispatcher::get().move(1, {365, 191});
    lift(165, 191);
    wait(0.5f);
    EXPECT_EQ(called(), "020020");   // the other wheel still turns
    TouchDispatcher::get().end(1, {365, 191});
    wait(0.5f);
    // The last event is 1 instead of 0 now that neither wheel is held.
    EXPECT_EQ(called(), "020021");
    EXPECT_EQ(box->getNumValue(), 102);
    tap(165, 150);
    wait(0.5f);
    EXPECT_EQ(called(), "021");
}

TEST_F(NumWheelsTest, TheDialogsOkWaitsForTheWheels)
{
    NumScrollBox* box = put(scene, NumScrollBox::create()).priority(-500);
    box->setOkButtonHandler(owner.get(), &Owner::onClick);
    box->setCancelButtonHandler(owner.get(), &Owner::onOther);
    UIMenuItem* ok = UIGLayer::getItem(box, 3);
    Point place = ok->getPosition(), cancel = UIGLayer::getItem(box, 4)->getPosition();
    wait(0.5f);   // it takes no touch before it can be seen
    turn(374, 300);
    // The wheel is still held, so OK must stay silent; the single "click" below shows that this
    // tap isn't made up for later.
    tap(place.x, place.y);
    EXPECT_EQ(called(), "");
    lift(374, 341);
    wait(0.5f);
    tap(place.x, place.y);
    tap(cancel.x, cancel.y);
    EXPECT_EQ(called(), "click other ");
    EXPECT_EQ(box->getNumValue(), 101);
}

TEST_F(NumWheelsTest, ASmallFrameIsStretchedAroundTheWheels)
{
    // A cached picture would be used instead of the small one written below. The cache is emptied
    // again at the end so that later tests don't get the small one.
    TextureCache::get().removeAll();
    const Assets assets;
    assets.write("Slide/SlideBackGround.png", Assets::png(200, 100, White));
    for (ThreeNumScrollBox* box : {ThreeNumScrollBox::create(), ThreeNumScrollBox::createSpaced()})
    {
        Rect wheels, frame;
        // A later wheel overwrites an earlier one, so the frame is compared with the wheel that
        // comes last.
        for (const Node* child : box->getChildren())
            (dynamic_cast<const NumRinglikeScroll*>(child) ? wheels : frame) = child->boundingBox();
        EXPECT_GT(frame.right(), wheels.right());   // of the last one
        EXPECT_GT(frame.top(), wheels.top());
    }
    TextureCache::get().removeAll();
}
