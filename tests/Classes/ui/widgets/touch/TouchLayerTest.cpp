/*
 * Checks layers that take touches: whom they call, what they let through to widgets behind, and
 * how their priorities pass to children. A popup built on this is tested with its exit button. The
 * chain of CallbackStatus is tested apart, without a stage.
 */
#include "ui/widgets/touch/TouchLayer.h"

#include "tests/WidgetStage.h"
#include "ui/widgets/frames/BlacksmithShopCommonBackground.h"
#include "ui/widgets/notices/CallbackStatus.h"

namespace
{
struct TouchLayerTest : WidgetStage
{
    TouchLayer* layer = put(scene, TouchLayer::create()).at(100, 100).size(100, 100);
};
}

TEST_F(TouchLayerTest, TakesTheTouchesOnIt)
{
    layer->setHandler(owner.get(), &Owner::onClick);
    tap(150, 150);
    EXPECT_EQ(called(), "");   // not yet told to
    layer->setTouchEnabled(true);
    tap(150, 150);
    EXPECT_EQ(called(), "click ");

    // The button covers 0 to 400 and is asked after the layer, so it gets what the layer at 100 to
    // 200 lets pass.
    Button* behind = put(scene, Button::create(picture(400, 400), nullptr, nullptr)).at(200, 200).priority(1);
    behind->setHandleTarget(owner.get(), &Owner::onOther);
    tap(150, 150);
    EXPECT_EQ(called(), "click ");
    tap(250, 150);
    EXPECT_EQ(called(), "other ");
    // Now touches beside the layer are taken as well, but they don't call the handler.
    layer->setAlwaysTouched(true);
    tap(250, 150);
    EXPECT_EQ(called(), "");
    // Hiding the layer lets touches through even though it was told to take them all.
    layer->setVisible(false);
    tap(150, 150);
    EXPECT_EQ(called(), "other ");
}

TEST_F(TouchLayerTest, KeepsThePrioritiesOfItsChildren)
{
    layer->setTouchPriority(-130);
    TouchLayer* child = put(layer, TouchLayer::create());
    // The second argument is added to the layer's own priority, and again when that changes: -130
    // - 1 = -131, later -200 - 1 = -201.
    layer->addTouchChild(child, -1);
    EXPECT_EQ(child->getTouchPriority(), -131);
    layer->addTouchChild(put(layer, TouchLayer::create()), -2);
    // The next change of priority must pass over this child, which the layer was told about
    // before.
    layer->removeChild(layer->getChildren().back());   // and is gone
    step();
    layer->setTouchPriority(-200);
    EXPECT_EQ(child->getTouchPriority(), -201);
}

TEST_F(TouchLayerTest, APopupClosesUnlessItIsToldOtherwise)
{
    auto* popup = BlacksmithShopCommonBackground::create(Size{500, 300});
    put(scene, popup).at(480, 320).priority(-5);
    popup->setExitCallback(owner.get(), &Owner::onClick);
    // The exit button is 40 left of and 50 below the upper right corner of the 500 by 300 popup
    // around (480, 320).
    tap(480 + 250 - 40, 320 + 150 - 50);
    EXPECT_EQ(called(), "click ");
    // A callback of one's own replaces the closing, so the popup stays until exitButton is set.
    EXPECT_TRUE(popup->isRunning());
    popup->setExitCallback(popup, &BlacksmithShopCommonBackground::exitButton);
    tap(480 + 250 - 40, 320 + 150 - 50);
    // What remains is the fixture's layer.
    EXPECT_EQ(scene->getChildrenCount(), 1);
    EXPECT_EQ(BlacksmithShopCommonBackground::create(nullptr), nullptr);
}

TEST(CallbackStatusTest, FollowsItsChain)
{
    CallbackStatus status;
    EXPECT_TRUE(status.processStatus());
    EXPECT_EQ(status.getCurStatus(), 0);
    status.addStatus(0, 1);
    status.addStatus(1, 2);
    // Neither of these two calls changes the chain, which still leads from 0 over 1 to 2.
    status.addStatus(20, 1);
    status.addStatus(1, -1);
    EXPECT_TRUE(status.processStatus() && status.processStatus());
    EXPECT_EQ(status.getCurStatus(), 2);
    // A status outside the chain is refused and the current one stays.
    EXPECT_FALSE(status.setStatus(5));
    EXPECT_EQ(status.getCurStatus(), 2);
    status.resetStatus();
    EXPECT_EQ(status.getNextStatus(), 1);
}
