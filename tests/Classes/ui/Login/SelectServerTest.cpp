/*
 * Tests the list of servers: where its entries stand, what happens when a chosen server fails, and
 * what is kept if the list goes early. The layout is read straight from the nodes, while the other
 * tests log in, open the list in a new scene and tap through it by script.
 */
#include "ui/Login/SelectServer.h"

#include "engine/net/HttpClient.h"
#include "engine/widgets/ScrollView.h"
#include "tests/LoginStage.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
struct SelectServerTest : LoginStage
{
    // Where the servers stand in the view that shows the list, as it opens.
    std::vector<Point> places(int count)
    {
        servers().allServer.resize(count);
        RefPtr<Node> screen = SelectServer::create(false);
        std::vector<Point> places;
        for (Node* child : screen->getChildren())
            if (auto* list = dynamic_cast<ScrollView*>(child))
                for (Node* server : list->getContainer()->getChildren())
                    places.push_back(server->getPosition() + list->getContentOffset());
        return places;
    }
};
}

TEST_F(SelectServerTest, ShowsTheFirstRowsInTwoColumns)
{
    EXPECT_THAT(places(0), ElementsAre());
    EXPECT_THAT(places(3), ElementsAre(Point(45, 288), Point(435, 288), Point(45, 216)));
    const auto twelve = places(12);
    EXPECT_EQ(twelve.front(), Point(45, 288));
    // Twelve servers fill six rows that lie 72 apart, so the last is at 288 - 5 * 72 = -72, below
    // the view's lower edge.
    EXPECT_EQ(twelve.back(), Point(435, -72));
}

TEST_F(SelectServerTest, OffersTheOthersWhenAServerIsAwayOrRefuses)
{
    logIn();
    put(World::getInstance()->transformScene(), SelectServer::create(true));
    // Nobody listens on port 1, so the connection itself fails; on the game's own port Iron Peak
    // answers, but refuses.
    for (auto [port, answer] : {std::pair{1, "can't be reached"}, {game.port(), "is full"}})
    {
        answerLogins(http, port);
        play(
            "until \"Iron Peak\" 60\n tap \"Iron Peak\"\n until \"That server " + std::string(answer) +
            "\" 60");
        play("tap \"OK\"");
    }

    play(R"(until "Silver Harbour"
            tap "Silver Harbour")");
    EXPECT_TRUE(comesIn());
    EXPECT_EQ(servers().loginServer.at(0).name, "Silver Harbour");
}

TEST_F(SelectServerTest, KeepsTheOldServerWhenTheListGoesBeforeTheAnswer)
{
    logIn();
    login().areaId = 1;
    put(World::getInstance()->transformScene(), SelectServer::create(true));
    // Slow enough that the answer is still under way when the scene is replaced and the list goes
    // with it. The tap must then leave no trace: the area stays 1 and no server is remembered.
    http.bytesPerSecond = 1;
    play("until \"Iron Peak\"\n tap \"Iron Peak\"");
    // Had the answer come already, the checks below would say nothing about an early end.
    ASSERT_TRUE(HttpClient::get().isBusy());
    World::getInstance()->transformScene();
    step();
    EXPECT_EQ(GetVelmarAreaId(), 1);
    EXPECT_TRUE(servers().loginServer.empty());
}
