/*
 * Takes World through its life: questions before the start, the start, a change of scene and a
 * logout. World keeps a scene of its own and hands it to the director, which shows it from the
 * next frame on; hence the step between asking for getScene() and getRunningScene(). The free
 * functions answer from the login data and the player's record.
 */
#include "game/world/World.h"
#include "game/world/OwnPlayer.h"

#include "common/Notices.h"
#include "engine/render/TextureCache.h"
#include "game/records/LoginRequestData.h"
#include "game/records/PlayerData.h"
#include "tests/Assets.h"
#include "tests/Stage.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
struct WorldTest : Stage
{
    ~WorldTest() override { World::shutdown(); }

    World& world() { return *World::getInstance(); }
};

struct AppObserver : Object
{
    AppObserver()
    {
        for (int notice : {AppNotice::Start, AppNotice::Pause, AppNotice::Resume})
            MessageSystem::getInstance("APP")->addObserver(notice, this, &AppObserver::onNotice);
    }
    // Notes the scene at the moment of the notice, which shows that World has its scene before
    // Start goes out.
    void onNotice() { scenes.push_back(World::getInstance()->getScene()); }

    std::vector<Node*> scenes;
};

struct Ticker : Node
{
    void tick() { ++ticks; }
    int ticks = 0;
};
}

TEST_F(WorldTest, AnswersThePlatformBeforeTheStart)
{
    // Empty texts and not null, since the callers get bare character pointers.
    EXPECT_STREQ(GetVelmarUserName(), "");
    EXPECT_STREQ(GetVelmarServerName(), "");
    EXPECT_STREQ(GetVelmarNickName(), "");
    EXPECT_EQ(GetVelmarAreaId() + GetVelmarPlayerBaseId() + GetUserLevel(), 0);

    // With nothing started there is nothing to leave: no scene appears, and the stage's own keeps
    // running.
    world().logoutGame();
    steps(2);
    EXPECT_EQ(world().getScene(), nullptr);
    EXPECT_EQ(Director::get().getRunningScene(), scene);
}

TEST_F(WorldTest, StartsInASceneOfItsOwn)
{
    AppObserver observer;
    RunGame();
    Node* first = world().getScene();
    world().pause();
    world().resume();
    EXPECT_THAT(observer.scenes, ElementsAre(first, first, first));
    step();
    EXPECT_EQ(Director::get().getRunningScene(), first);
}

TEST_F(WorldTest, AnotherSceneKeepsNothingOfTheOldOne)
{
    world().startup();
    step();
    // The test keeps the reference that new gives, so the counter can still be read when the old
    // scene is gone. release() below gives it back.
    Ticker* ticker = new Ticker;
    put(world().getScene(), ticker);
    ticker->schedule(&Ticker::tick);
    Assets assets;
    assets.write("old.png", Assets::png(1, 1, Color4()));
    TextureCache::get().load("old.png");

    Node* next = world().transformScene();
    EXPECT_EQ(world().getScene(), next);
    EXPECT_EQ(TextureCache::get().find("old.png"), nullptr);
    // Ticks before the director has changed scenes: the old nodes must be off the schedule as soon
    // as transformScene() returns.
    Scheduler::get().tick(1);
    EXPECT_EQ(ticker->ticks, 0);
    ticker->release();
    step();
    EXPECT_EQ(Director::get().getRunningScene(), next);
}

TEST_F(WorldTest, LogsOutAtTheNextTick)
{
    world().startup();
    step();
    loginRequestData& login = world().getLoginRequestData();
    login.areaId = 7;
    login.userName = "name";
    login.token360 = "token";
    player().level = 12;
    world().m_bInGame = true;
    Node* before = world().getScene();

    world().logoutGame();
    // The call just notes the wish. Scene and login data stay until the following ticks, so code
    // that is still running can go on using them.
    EXPECT_EQ(world().getScene(), before);
    EXPECT_EQ(GetVelmarAreaId(), 7);
    steps(3);
    EXPECT_NE(world().getScene(), before);
    // Area and user name are cleared, while token360 and the player's level stay. The reference
    // taken before the logout still shows the current login data.
    EXPECT_EQ(GetVelmarAreaId(), 0);
    EXPECT_STREQ(GetVelmarUserName(), "");
    EXPECT_EQ(login.token360, "token");
    EXPECT_FALSE(world().m_bInGame);
    EXPECT_EQ(GetUserLevel(), 12);
}
