#include "common/nodes/NodeGeometry.h"

#include "tests/Stage.h"

using NodeGeometryTest = Stage;

TEST_F(NodeGeometryTest, TellsANodesRectangles)
{
    Node* parent = put(scene, Node::create()).at(100, 100);
    scene->setPosition(7, 7);   // belongs to the screen, not to the world
    Node* node = put(parent, Node::create()).at(50, 60).anchor(0.5f, 0).size(20, 10).scale(2);
    EXPECT_EQ(getBoundingRect(node), (Rect{-20, 0, 40, 20}));
    EXPECT_EQ(getTransRect(node), (Rect{40, 60, 20, 10}));
    EXPECT_EQ(getNodeToWorldRect(node), (Rect{150, 160, 40, 20}));
    EXPECT_EQ(getViewRect(node), (Rect{130, 160, 40, 20}));
    EXPECT_EQ(getNodeMidPoint(node), (Point{50, 70}));
    for (auto rect : {getBoundingRect, getTransRect, getNodeToWorldRect, getViewRect})
        EXPECT_EQ(rect(nullptr), Rect());

    RefPtr<Node> held = node;
    node->removeFromParent();
    EXPECT_EQ(getViewRect(node), (Rect{30, 60, 40, 20}));
}

TEST_F(NodeGeometryTest, MovesVerticallyAtHalfTheSpeedAndArrivesExactly)
{
    Node* node = put(scene, Node::create());
    EXPECT_FALSE(updateMoveTo(node, {100, 0}, 100, 0.1f));
    EXPECT_NEAR(node->getPositionX(), 10, 0.05f);
    node->setPosition(0, 0);
    EXPECT_FALSE(updateMoveTo(node, {0, 100}, 100, 0.1f));
    EXPECT_NEAR(node->getPositionY(), 5, 0.05f);

    node->setPosition(0, 0);
    EXPECT_TRUE(updateMoveTo(node, {0.9f, -0.9f}, 0, 0.1f));
    EXPECT_EQ(node->getPosition(), (Point{0.9f, -0.9f}));

    node->setPosition(0, 0);
    for (int frame = 0; frame < 200 && !updateMoveTo(node, {123.4f, 56.7f}, 200, 1.0f / 60); ++frame) {}
    EXPECT_EQ(node->getPosition(), (Point{123.4f, 56.7f}));
}
