/*
 * Checks the timing, end values and lifetime of actions, mostly on one node at (10, 20) and with
 * frames of chosen length. End values are compared exactly, and the order of calls is read from a
 * string to which note adds a letter. A step longer than an action hands its rest on to the next,
 * so a test can name the moment at which a letter must come. Further tests stop actions or remove
 * their node halfway.
 */
#include "engine/actions/Actions.h"

#include "engine/scene/Layer.h"
#include "tests/Stage.h"

namespace
{
struct ActionsTest : Stage
{
    Node* node = put(scene, ColorLayer::create({255, 255, 255, 255}, 10, 10)).at(10, 20);
    std::string calls;

    Action* note(char name)
    {
        return act::call(node, [this, name] { calls += name; });
    }
};
}

TEST_F(ActionsTest, EndExactlyWhereTheyShould)
{
    auto place = [&] { return node->getPosition(); };
    auto scale = [&] { return Point{node->getScaleX(), node->getScaleY()}; };
    auto turn = [&] { return Point{node->getRotation(), 0}; };
    auto opacity = [&] { return Point{float(node->getOpacity()), 0}; };
    auto visible = [&] { return Point{float(node->isVisible()), 0}; };
    struct
    {
        const char* name;
        Action* (*make)(float seconds);
        std::function<Point()> value;
        Point end;
    } cases[] = {
        {"move to",
         [](float s) -> Action* {
             return act::moveTo(s, {0.3f, 7});
         },
         place,
         {0.3f, 7}},
        {"move by",
         [](float s) -> Action* {
             return act::moveBy(s, {5, -5});
         },
         place,
         {15, 15}},
        {"jump by",
         [](float s) -> Action* {
             return act::jumpBy(s, {5, -5}, 50, 3);
         },
         place,
         {15, 15}},
        {"curve",
         [](float s) -> Action* {
             return act::bezierBy(s, {0, 90}, {9, 90}, {9, 1});
         },
         place,
         {19, 21}},
        {"eased",
         [](float s) {
             return act::easeOut(act::moveBy(s, {5, -5}));
         },
         place,
         {15, 15}},
        {"scale to", [](float s) -> Action* { return act::scaleTo(s, 2, 3); }, scale, {2, 3}},
        {"rotate to", [](float s) -> Action* { return act::rotateTo(s, 350); }, turn, {350, 0}},
        {"rotate by", [](float s) -> Action* { return act::rotateBy(s, 720); }, turn, {720, 0}},
        {"fade to", [](float s) -> Action* { return act::fadeTo(s, 100); }, opacity, {100, 0}},
        {"fade out", [](float s) -> Action* { return act::fadeOut(s); }, opacity, {0, 0}},
        {"fade in", [](float s) -> Action* { return act::fadeIn(s); }, opacity, {255, 0}},
        {"blink", [](float s) -> Action* { return act::blink(s, 2); }, visible, {1, 0}},
        {"hide", [](float) { return act::hide(); }, visible, {0, 0}},
    };
    for (float seconds : {0.0f, 0.1f})   // without a duration the first step is the last
        for (auto& [name, make, value, end] : cases)
        {
            // Scale, opacity and visibility aren't reset: fade in starts from the 0 that fade out
            // left, and in the second round blink starts on a node that hide left unseen.
            node->setPosition(10, 20);
            node->setRotation(0);
            Action* action = node->runAction(make(seconds));
            // Keeps the action alive after the node has dropped it, so that isDone can still be
            // asked.
            RefPtr<Action> held = action;
            steps(seconds == 0 ? 1 : 6);
            EXPECT_TRUE(held->isDone()) << name;
            EXPECT_EQ(value().x, end.x) << name;
            EXPECT_EQ(value().y, end.y) << name;
        }
}

TEST_F(ActionsTest, TakeTheShorterWayRoundAndSlowDownWhenEased)
{
    node->setRotation(350);
    // From 350 to 10 is 20 degrees forwards, so half the time ends at 360, read as 0.
    node->runAction(act::rotateTo(1, 10));
    node->runAction(act::easeOut(act::moveTo(1, {110, 20})));
    step(0.5f);
    EXPECT_NEAR(node->getRotation(), 0, 1e-3);
    // The easing is a quarter of a sine: halfway in time the node is at about 80.7, well past the
    // middle of its way at 60.
    EXPECT_NEAR(node->getPositionX(), 10 + 100 * std::sin(M_PI / 4), 1e-3);
}

TEST_F(ActionsTest, TurnEvenlyAlsoAfterADay)
{
    node->runAction(act::repeatForever(act::rotateBy(1, 360)));
    // 100,000 turns are 36,000,000 degrees, where floats lie 4 apart and 90 more couldn't be
    // exact, so the angle must not grow without end. The remainder below takes out whole turns.
    step(100'000);
    const float before = node->getRotation();
    step(0.25f);
    EXPECT_EQ(std::remainder(node->getRotation() - before, 360.0f), 90);
}

TEST_F(ActionsTest, CarryLeftOverTimeIntoTheNextStepAndRound)
{
    node->runAction(
        act::repeat(act::sequence({act::wait(0.25f), note('a'), act::wait(0.25f), note('b')}), 3));
    step(0.2f);
    EXPECT_EQ(calls, "");
    step(0.2f);
    EXPECT_EQ(calls, "a");
    // One round lasts 0.5 s, so b falls at 0.5, a at 0.75 and b at 1.0, all inside this one step.
    step(0.7f);   // 1.1 s
    EXPECT_EQ(calls, "abab");
    step(5);
    EXPECT_EQ(calls, "ababab");

    calls.clear();
    node->runAction(act::repeatForever(act::sequence({act::wait(1), note('s')})));
    steps(600);
    EXPECT_EQ(calls, "ssssssssss");
}

TEST_F(ActionsTest, TogetherLastAsLongAsTheLongest)
{
    // The null entry is skipped, and the group lasts 0.3 s, so a comes at 0.3 and b at 0.4.
    node->runAction(act::sequence(
        {act::spawn({act::wait(0.1f), act::sequence({act::wait(0.3f), note('a')}), nullptr}), act::wait(0.1f),
         note('b')}));
    step(0.2f);
    EXPECT_EQ(calls, "");
    step(0.15f);
    EXPECT_EQ(calls, "a");
    step(0.1f);
    EXPECT_EQ(calls, "ab");
}

TEST_F(ActionsTest, RoundsWithoutLengthDoNotHangAFrame)
{
    // A round that takes no time is played once a frame, or the loop would never end: three frames
    // give aaa.
    node->runAction(act::repeatForever(note('a')));
    node->runAction(act::repeatForever(act::sequence({})));
    EXPECT_EQ(act::repeatForever(nullptr), nullptr);
    steps(3);
    EXPECT_EQ(calls, "aaa");
}

TEST_F(ActionsTest, ACallMayEndItsOwnActionAndStartOthers)
{
    auto change = [&] {
        // Ends the sequence that is just running and the other action too, so neither x is heard;
        // the new b still comes.
        node->stopAllActions();
        node->runAction(note('b'));
    };
    node->runAction(act::sequence({note('a'), act::call(node, change), note('x')}));
    node->runAction(note('x'));
    steps(3);
    EXPECT_EQ(calls, "ab");

    WeakPtr<Node> weak = node;
    // The scene held the last reference, so the node dies in the middle of its own action.
    node->runAction(act::sequence({act::call(node, [&] { node->removeFromParent(); }), note('x')}));
    steps(2);
    EXPECT_FALSE(weak);
    EXPECT_EQ(calls, "ab");
}

TEST_F(ActionsTest, CallsPassTheNodeAndAValue)
{
    struct Target : Object
    {
        void plain() { calls += "plain "; }
        void withNode(Node* node) { calls += node ? "node " : "nobody "; }
        void withValue(Node* node, int value) { calls += std::to_string(value) + " "; }
        void withData(Node* node, void* data) { calls += static_cast<const char*>(data); }
        std::string calls;
    };
    RefPtr<Target> target = new Target;
    target->release();
    char data[] = "data ";
    node->runAction(act::sequence(
        {act::call(target.get(), &Target::plain), act::call(target.get(), &Target::withNode),
         act::call(target.get(), &Target::withValue, 7), act::call(target.get(), &Target::withData, data)}));
    step();
    EXPECT_EQ(target->calls, "plain node 7 data ");

    RefPtr<CallAction> held = act::call(target.get(), &Target::withNode);
    held->run();
    EXPECT_EQ(target->calls, "plain node 7 data nobody ");
    target = nullptr;
    held->run();
}

TEST_F(ActionsTest, WaitForTheEntryAndEndWithTheCleanup)
{
    RefPtr<Node> other = Node::create();
    other->runAction(act::moveBy(0.1f, {10, 0}));
    step(1);
    EXPECT_EQ(other->getPositionX(), 0);
    // Set after runAction, yet the move counts from here: half of it gives 5 + 5 = 10, so the
    // start is taken at the first step and not before.
    other->setPositionX(5);
    scene->addChild(other);
    step(0.05f);
    EXPECT_NEAR(other->getPositionX(), 10, 1e-3);
    // Without the cleanup the action just pauses: after 0.075 s in all, three quarters are done,
    // which gives 5 + 7.5 = 12.5. With the cleanup, further down, it is gone and the node stays
    // there.
    other->removeFromParent(false);
    step(1);
    scene->addChild(other);
    step(0.025f);
    EXPECT_NEAR(other->getPositionX(), 12.5f, 1e-3);
    other->removeFromParent();
    scene->addChild(other);
    step(1);
    EXPECT_NEAR(other->getPositionX(), 12.5f, 1e-3);
}

TEST_F(ActionsTest, AreFoundByTagAndLeaveTheNodeWhereItIsWhenStopped)
{
    Action* blink = act::repeatForever(act::blink(1, 2));
    blink->setTag(3);
    node->runAction(blink);
    step(0.1f);
    EXPECT_FALSE(node->isVisible());
    EXPECT_EQ(node->getActionByTag(3), blink);
    // Stopped while the node is hidden, blink has to show it again.
    node->stopActionByTag(3);
    EXPECT_TRUE(node->isVisible());
    EXPECT_EQ(node->getActionByTag(3), nullptr);
}
