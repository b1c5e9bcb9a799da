/*
 * Checks the tree of nodes: the order of drawing, entry and exit, changes made in the midst of
 * these, and positions in the world. Probe nodes count their entries and exits and run hooks,
 * through which a test changes the tree while the engine is walking it. Nodes that are taken out
 * and looked at later are held by a RefPtr, since the tree may have been their last owner.
 */
#include "engine/scene/Layer.h"
#include "tests/Stage.h"

namespace
{
using NodeTest = Stage;

struct Probe : Node
{
    static Probe* create() { return created(new Probe); }
    void onEnter() override
    {
        ++entered;
        // Runs before Node::onEnter, so the hook changes the tree before the node has finished
        // entering and before its children are reached.
        if (entering) entering();
        Node::onEnter();
    }
    void onExit() override
    {
        ++left;
        // Likewise before Node::onExit, while the node still counts as being in the scene.
        if (leaving) leaving();
        Node::onExit();
    }
    void draw() override
    {
        if (drawing) drawing();
    }
    int entered = 0, left = 0;
    std::function<void()> entering, leaving, drawing;
};
}

TEST_F(NodeTest, DrawsByZOrderAndThenByArrival)
{
    std::string drawn;
    auto add = [&](Node* parent, int zOrder, char name) {
        Probe* probe = put(parent, Probe::create()).z(zOrder);
        // The name is captured by value because it is a parameter and gone when the node is drawn.
        probe->drawing = [&, name] { drawn += name; };
        return probe;
    };
    Probe* parent = add(scene, 0, 'p');
    Probe* a = add(parent, 1, 'a');
    add(parent, 0, 'b');
    add(parent, -1, 'c');
    add(parent, 1, 'd');
    step();
    // Children below zero come before their parent: "c", then "p" itself, then "b" at 0, then "a"
    // and "d" at 1 as they arrived.
    EXPECT_EQ(drawn, "cpbad");

    drawn.clear();
    parent->reorderChild(a, 1);   // the same value puts it last among its equals
    step();
    EXPECT_EQ(drawn, "cpbda");
}

TEST_F(NodeTest, EachChildEntersAndLeavesOnceWhateverItsSiblingsDo)
{
    RefPtr<Node> parent = Node::create();
    RefPtr<Probe> first = Probe::create(), second = Probe::create(), third = Probe::create();
    for (Probe* probe : {first.get(), second.get(), third.get()}) parent->addChild(probe);
    // Takes the second child away before its turn to enter, so it must neither enter nor leave.
    first->entering = [&] { second->removeFromParent(); };
    // Here the third child is still in the scene. It leaves through this call and must not leave
    // again when its turn would come.
    first->leaving = [&] { third->removeFromParent(); };
    scene->addChild(parent);
    parent->removeFromParent();
    EXPECT_EQ(first->entered, 1);
    EXPECT_EQ(first->left, 1);
    EXPECT_EQ(second->entered, 0);
    EXPECT_EQ(second->left, 0);
    EXPECT_EQ(third->entered, 1);
    EXPECT_EQ(third->left, 1);
    EXPECT_EQ(third->getParent(), nullptr);
}

TEST_F(NodeTest, NobodyStaysInTheSceneWhoLeavesWhileEntering)
{
    RefPtr<Node> parent = Node::create();
    RefPtr<Probe> child = Probe::create(), sibling = Probe::create();
    parent->addChild(child);
    parent->addChild(sibling);
    // Node::onEnter still runs after this hook, and must not mark the child as running although it
    // is out.
    child->entering = [&] { child->removeFromParent(); };
    scene->addChild(parent);
    EXPECT_FALSE(child->isRunning());
    EXPECT_TRUE(sibling->isRunning());

    // The parent is running, so adding the child makes it enter, and the hook takes it out again.
    parent->addChild(child);
    EXPECT_FALSE(child->isRunning());

    parent->removeFromParent();
    child->entering = [&] { parent->removeFromParent(); };
    // At -1 the child enters before its sibling, so the parent is gone before the sibling's turn.
    parent->addChild(child, -1);
    scene->addChild(parent);
    EXPECT_FALSE(parent->isRunning());
    EXPECT_FALSE(child->isRunning());
    EXPECT_FALSE(sibling->isRunning());
}

TEST_F(NodeTest, MayRemoveItselfOrItsParentWhileLeaving)
{
    RefPtr<Probe> parent = Probe::create(), child = Probe::create();
    parent->addChild(child);
    scene->addChild(parent);
    // The parent's exit comes back to the child that is already leaving, and the child then asks
    // for its own removal again. Each must still leave just once.
    child->leaving = [&] {
        parent->removeFromParent();
        child->removeFromParent();
    };
    child->removeFromParent();
    EXPECT_EQ(child->left, 1);
    EXPECT_EQ(parent->left, 1);
    EXPECT_EQ(child->getParent(), nullptr);

    // The other way round: the parent leaves first, and the child removes itself while the
    // parent's children are being walked.
    child->leaving = [&] { child->removeFromParent(); };
    parent->leaving = nullptr;
    parent->addChild(child);
    scene->addChild(parent);
    parent->removeFromParent();
    EXPECT_EQ(child->left, 2);
    EXPECT_EQ(child->getParent(), nullptr);
}

TEST_F(NodeTest, WhatDrawingAddsIsDrawnInTheSameFrame)
{
    Probe* probe = put(scene, Probe::create());
    int drawn = 0;
    probe->drawing = [&] {
        // Adds a child on the first drawing only; the count keeps later frames from adding more.
        if (probe->getChildrenCount() == 0) put(probe, Probe::create())->drawing = [&] { ++drawn; };
    };
    step();
    EXPECT_EQ(drawn, 1);
}

TEST_F(NodeTest, SurvivesRemovingItselfWhileItIsDrawn)
{
    Probe* probe = put(scene, Probe::create());
    Probe* sibling = put(scene, Probe::create());
    int drawn = 0;
    probe->drawing = [&] { probe->removeFromParent(); };
    sibling->drawing = [&] { ++drawn; };
    step();
    step();
    // One drawing for each frame: the sibling isn't skipped when the child before it disappears.
    EXPECT_EQ(drawn, 2);
    EXPECT_EQ(scene->getChildrenCount(), 1);
}

TEST_F(NodeTest, PlacesByAnchorScaleAndRotation)
{
    Node* node = put(scene, Node::create()).at(100, 50).anchor(0.5f, 0.5f).size(20, 10);
    EXPECT_EQ(node->boundingBox(), (Rect{90, 45, 20, 10}));
    node->setIgnoreAnchorForPosition(true);
    EXPECT_EQ(node->boundingBox(), (Rect{100, 50, 20, 10}));
    // The anchor lies at 110, 55 here. Twice the size reaches 20 to each side and 10 up and down,
    // which gives 90, 45.
    node->setScale(2);   // about the anchor in both cases
    EXPECT_EQ(node->boundingBox(), (Rect{90, 45, 40, 20}));

    node->setScale(1);
    node->setRotation(90);   // clockwise: the right edge points down
    // This point lies 10 to the right of the anchor at 110, 55. A quarter turn puts it 10 below,
    // at 110, 45.
    Point right = node->toWorldSpace({20, 5});
    EXPECT_NEAR(right.x, 110, 1e-4);
    EXPECT_NEAR(right.y, 45, 1e-4);
    Point back = node->toNodeSpace(right);
    EXPECT_NEAR(back.x, 20, 1e-4);
    EXPECT_NEAR(back.y, 5, 1e-4);
}

TEST_F(NodeTest, WorldSpaceLeavesTheScenesOwnTransformOut)
{
    Node* child = put(scene, Node::create()).at(10, 20);
    scene->setScale(0.5f);
    scene->setPosition(30, 40);
    // Neither the scene's scale nor its position counts, so the child's own position is the
    // answer.
    EXPECT_EQ(child->toWorldSpace({0, 0}), (Point{10, 20}));
    EXPECT_EQ(scene->toWorldSpace({1, 2}), (Point{1, 2}));

    RefPtr<Scene> other = Scene::create();
    other->setPosition(5, 5);
    Node* waiting = put(other.get(), Node::create()).at(1, 1);
    // The same holds for a scene that isn't running.
    EXPECT_EQ(waiting->toWorldSpace({0, 0}), (Point{1, 1}));
}

TEST_F(NodeTest, MovedAncestorsMoveTheWorldOfTheirDescendants)
{
    Node* top = put(scene, Node::create());
    Node* middle = put(top, Node::create());
    Node* leaf = put(middle, Node::create());
    // Asked before the move as well, so a result kept from here would show up as a wrong answer
    // below.
    EXPECT_EQ(leaf->toWorldSpace({0, 0}), (Point{0, 0}));
    top->setPosition(7, 0);
    EXPECT_EQ(leaf->toWorldSpace({0, 0}), (Point{7, 0}));
    RefPtr<Node> held = leaf;
    leaf->removeFromParent();
    // Without a parent only its own position counts, and the 7 of its former ancestor is gone.
    EXPECT_EQ(leaf->toWorldSpace({0, 0}), (Point{0, 0}));
    top->addChild(leaf);
    EXPECT_EQ(leaf->toWorldSpace({0, 0}), (Point{7, 0}));
}

TEST_F(NodeTest, ChildrenThatOutliveTheirParentHaveNone)
{
    RefPtr<Node> child = Node::create();
    put(scene, Node::create())->addChild(child);
    scene->removeAllChildren();
    // The parent dies here at the latest. The child lives on and must not point to it.
    drainPool();
    EXPECT_EQ(child->getParent(), nullptr);
    // Allowed without a parent: nothing happens.
    child->removeFromParent();
}
