/*
 * Tests the screen that builds a scene's characters frame by frame while a label counts them. The
 * fixture starts the world, gives the player the hero's id and keeps an Ear that counts the
 * notices of a loaded town or dungeon. A test enters a map, puts up the screen with the data to
 * build from, then steps frames and reads the label and that count.
 */
#include "ui/CommonProgressCue/LoadingProgress.h"
#include "game/world/OwnPlayer.h"

#include "engine/text/Label.h"
#include "game/records/PlayerData.h"
#include "game/scene/SceneNotices.h"
#include "tests/MonsterStage.h"

namespace
{
struct Loading : MonsterStage
{
    struct Ear : Node
    {
        Ear()
        {
            listen(SceneNotice::TownLoaded, &Ear::hear);
            listen(SceneNotice::DungeonLoaded, &Ear::hear);
        }
        void hear() { ++heard; }
        int heard = 0;
    };

    Loading()
    {
        World::getInstance()->startup();
        player().playerBaseId = HeroId;
    }

    void show(LoadingProgress* loading)
    {
        screen = loading;
        put(World::getInstance()->getScene(), loading);
    }
    std::vector<std::string> texts()
    {
        std::vector<std::string> all;
        for (Node* child : screen->getChildren().front()->getChildren())
            if (auto* label = dynamic_cast<Label*>(child)) all.push_back(label->getText());
        return all;
    }

    static SceneInit townOfFour()
    {
        SceneInit town;
        town.x = 300;
        town.y = 500;
        town.partList = {21104};
        for (int id : {11, 12, 13}) town.scenePlayerList.emplace_back().playerBaseId = id;
        return town;
    }

    GameMediator& mediator = *GameMediator::getInstance();
    RefPtr<Ear> ear = created(new Ear);
    // Weak, so that it turns null once the scene lets go of the screen, which a test can then
    // check.
    WeakPtr<LoadingProgress> screen;
};
}

TEST_F(Loading, MakesOneAFrameTheHeroFirst)
{
    enter(Map::SiegeHall);
    SceneInit town = townOfFour();
    for (int id = 1; id <= 5; ++id) town.npcList.emplace_back().id = id;
    show(LoadingProgress::create(town));
    EXPECT_FALSE(map->isVisible());
    EXPECT_FALSE(LoadingProgress::isLoading());

    step();
    EXPECT_TRUE(Player::getLocalPlayer());
    // Four players, the hero among them, and five NPCs make nine; one of nine is 11.1 percent,
    // shown as 11.
    EXPECT_TRUE(texts()[0].ends_with("11%  (1/9)"));
    steps(4);
    EXPECT_EQ(mediator.getPlayers().size(), 4u);
    EXPECT_TRUE(texts()[0].ends_with("44%  (4/9)"));
    steps(6);
    EXPECT_TRUE(texts()[0].ends_with("100%  (9/9)"));
    EXPECT_EQ(ear->heard, 0);

    pass(0.15f);
    EXPECT_EQ(ear->heard, 1);
    EXPECT_FALSE(screen);
    EXPECT_TRUE(map->isVisible());
    EXPECT_TRUE(LoadingProgress::isLoading());
}

TEST_F(Loading, AnEmptyBattleWithoutAHeroEndsToo)
{
    enter(Map::Siege);
    show(LoadingProgress::create(BattleInit{}));
    // Nothing to build counts as done, though 0 / 0 has no percentage of its own.
    EXPECT_TRUE(texts()[0].ends_with("100%  (0/0)"));
    pass(0.3f);
    EXPECT_EQ(ear->heard, 1);
}
