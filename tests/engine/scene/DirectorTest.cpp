#include "tests/Stage.h"

namespace
{
using DirectorTest = Stage;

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
    EXPECT_EQ(events, "b gone, ");
    events.clear();
    step();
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
    bool found = true;
    scene->addChild(created(new Searching(found)));
    step();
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
    EXPECT_EQ(events, "");
    director.startAnimation();
    step();
    EXPECT_EQ(events, "a in, a updated, ");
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
        director.end();
        EXPECT_FALSE(director.hasEnded());
        director.frame(0.1f);
        EXPECT_TRUE(director.hasEnded());
        EXPECT_EQ(events, background ? "a out, a gone, " : "a updated, a out, a gone, ");
        director.frame(0.1f);
        EXPECT_EQ(director.getRunningScene(), nullptr);
    }
}
