/*
 * Checks when the director changes scenes, passes time on and ends. Named scenes append their
 * entry, updates, exit and destruction to one shared string, so a single comparison proves both
 * what happened and in which order. A scene given to runScene waits for the next frame, so the
 * tests step between a request and its effect. Most use the shared director, but the one about
 * ending makes its own.
 */
#include "engine/base/Clock.h"
#include "tests/Stage.h"

#include <numeric>

namespace
{
using DirectorTest = Stage;

// Shared by all Named scenes. Their destructors write to it too, perhaps after the test that made
// them, so a test clears it before it compares.
std::string events;

struct Named : Scene
{
    explicit Named(std::string name) : name(std::move(name)) { scheduleUpdate(); }
    static Named* create(const char* name) { return created(new Named(name)); }
    void onEnter() override
    {
        Scene::onEnter();
        events += name + " in, ";
    }
    void onExit() override
    {
        Scene::onExit();
        events += name + " out, ";
    }
    void update(float) override { events += name + " updated, "; }
    ~Named() override { events += name + " gone, "; }
    std::string name;
};
}

TEST_F(DirectorTest, ReplacesTheSceneAtTheNextFrameInOrder)
{
    Director& director = Director::get();
    events.clear();
    director.runScene(Named::create("a"));
    EXPECT_EQ(director.getRunningScene(), scene);
    step();
    EXPECT_EQ(events, "a in, a updated, ");
    events.clear();
    director.runScene(Named::create("b"));
    director.runScene(Named::create("c"));
    drainPool();
    // "c" took the place of "b" before any frame ran. Only the pool still held "b", which dies
    // without ever entering.
    EXPECT_EQ(events, "b gone, ");
    events.clear();
    step();
    // The old scene is left and destroyed before the new one enters, and the new one gets its
    // update in the same frame.
    EXPECT_EQ(events, "a out, a gone, c in, c updated, ");
}

TEST_F(DirectorTest, DestructorsStillFindTheSceneThatIsTakenDown)
{
    struct Searching : Node
    {
        explicit Searching(bool& found) : found(found) {}
        ~Searching() override
        {
            Scene* running = Director::get().getRunningScene();
            running->removeChildByTag(1);   // its own sibling's tag, and one of the next scene's
            found = running->getChildByTag(1);
        }
        bool& found;
    };
    // Starts as true, so the check below fails if the destructor never runs.
    bool found = true;
    scene->addChild(created(new Searching(found)));
    step();
    // Held here because its child is looked at after the change: the destructor must have searched
    // the old scene, not this one.
    RefPtr<Scene> next = Scene::create();
    put(next.get(), Node::create()).tag(1);
    Director::get().runScene(next);
    step();
    step();
    EXPECT_FALSE(found);
    EXPECT_TRUE(next->getChildByTag(1));
}

TEST_F(DirectorTest, TicksOnlyWhileAnimating)
{
    Director& director = Director::get();
    events.clear();
    director.stopAnimation();
    director.runScene(Named::create("a"));
    step();
    // Even the change of scene waits while the animation is stopped. The request is kept for the
    // first frame after the start.
    EXPECT_EQ(events, "");
    director.startAnimation();
    step();
    EXPECT_EQ(events, "a in, a updated, ");
}

TEST_F(DirectorTest, ALongFramePassesInStepsWhereThatIsAskedFor)
{
    struct Timed : Node
    {
        void update(float seconds) override { steps.push_back(seconds); }
        std::vector<float> steps;
    };
    // Static, so that the lambda can use them without a capture.
    static int64_t now, workOfStep;
    // Each reading of the clock moves it on by workOfStep, as if that much work had been done
    // since the last one.
    setClockTicks([] { return now += workOfStep; });
    Timed* timed = put(scene, created(new Timed));
    timed->scheduleUpdate();
    const struct
    {
        bool isAsked;
        int64_t workOfStep;
        // When asked for, 0.3 s passes in steps of at most 0.05 s, but 0.08 s and 3 s pass whole.
        // With slow steps, 0.4 s has one of 0.35 s, which leaves only 0.05 s for the small ones.
        float frame, longestStep;
    } cases[] = {
        {false, 0, 0.3f, 0.3f}, {true, 0, 0.08f, 0.08f},     {true, 0, 0.3f, 0.05f},
        {true, 0, 3, 3},        {true, 30'000, 0.4f, 0.35f},   // it is the steps that take long
    };
    for (const auto& c : cases)
    {
        workOfStep = c.workOfStep;
        Director::get().setStepwise(c.isAsked);
        step(c.frame);
        // Takes the steps out, so that the next case starts with an empty list.
        const std::vector<float> steps = std::exchange(timed->steps, {});
        EXPECT_NEAR(std::ranges::max(steps), c.longestStep, 0.001) << c.frame;
        // However the frame is cut, no time may be lost or added.
        EXPECT_NEAR(std::accumulate(steps.begin(), steps.end(), 0.f), c.frame, 0.001);
    }
    // The director and the clock are shared with other tests, so both are put back.
    Director::get().setStepwise(false);
    setClockTicks(nullptr);
}

TEST_F(DirectorTest, EndsAfterTheFrameAlsoInTheBackground)
{
    for (bool background : {false, true})
    {
        Director director;
        events.clear();
        director.runScene(Named::create("a"));
        director.frame(0.1f);
        events.clear();
        if (background) director.stopAnimation();
        // Only asks for the end; the next frame carries it out.
        director.end();
        EXPECT_FALSE(director.hasEnded());
        director.frame(0.1f);
        EXPECT_TRUE(director.hasEnded());
        // A stopped director still takes its scene down, but without a last update.
        EXPECT_EQ(events, background ? "a out, a gone, " : "a updated, a out, a gone, ");
        director.frame(0.1f);
        EXPECT_EQ(director.getRunningScene(), nullptr);
    }
}
