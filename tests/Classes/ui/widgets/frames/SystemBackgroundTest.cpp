/*
 * Checks a panel that holds a tagged place in the scene, where a second node with the same tag is
 * not let in. It closes when a touch both starts and ends on its button at (910, 600), and a
 * resist layer served before it keeps that touch away.
 */
#include "ui/widgets/frames/SystemBackground.h"

#include "tests/WidgetStage.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/touch/UIResistLayer.h"

namespace
{
struct SystemBackgroundTest : WidgetStage
{
    SystemBackground* open()
    {
        SystemBackground* frame = SystemBackground::create();
        frame->setTouchPriority(-1);
        frame->setTouchEnabled(true);
        addNodeToScene(frame, SceneTag::FeaturePanel);
        return frame;
    }
};
}

TEST_F(SystemBackgroundTest, OnePanelIsOpenAtATime)
{
    SystemBackground* first = open();
    open();
    EXPECT_EQ(scene->getChildrenCount(), 1);
    EXPECT_EQ(scene->getChildByTag(SceneTag::FeaturePanel), first);
    // Nodes without a tag don't compete for a place, so both are added: 1 + 2 = 3.
    addNodeToScene(Node::create(), Node::NoTag);
    addNodeToScene(Node::create(), Node::NoTag);
    EXPECT_EQ(scene->getChildrenCount(), 3);
}

TEST_F(SystemBackgroundTest, ClosesWhenItsButtonIsPressedAndReleased)
{
    SystemBackground* frame = open();
    press(500, 300);
    slide(900, 600);
    slide(910, 600);
    lift(910, 600);
    EXPECT_TRUE(frame->isRunning());
    press(910, 600);
    // Straying from the button doesn't spoil the press, as the finger is back when it lifts.
    slide(500, 300);
    slide(500, 310);
    lift(910, 600);
    EXPECT_EQ(scene->getChildrenCount(), 0);
}

TEST_F(SystemBackgroundTest, AResistLayerKeepsEveryTouch)
{
    SystemBackground* frame = open();
    Node* resist = put(scene, UIResistLayer::create(-2));
    tap(910, 600);
    EXPECT_TRUE(frame->isRunning());
    resist->removeFromParent();
    tap(910, 600);
    EXPECT_EQ(scene->getChildrenCount(), 0);
}
