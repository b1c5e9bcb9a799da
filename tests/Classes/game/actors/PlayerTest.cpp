/*
 * Follows players through towns, rooms, the tutorial and duels, and checks what each kind of map
 * allows them and what they tell the server. Sent requests gather in one shared recorder, and
 * taking them empties it, so a later look sees just what was sent since. Tests enter a map, add
 * players, let time pass and then compare positions, HP, texts or requests. Several of them enter
 * one map after another to show that a rule holds in each or starts afresh.
 */
#include "common/Notices.h"
#include "engine/actions/Actions.h"
#include "game/records/PlayerData.h"
#include "game/scene/SceneNotices.h"
#include "game/world/OwnPlayer.h"
#include "net/MessageIds.h"
#include "tests/FightStage.h"
#include "tests/Packets.h"
#include "tests/SentRequests.h"
#include "tests/Shown.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
struct PlayerTest : FightStage
{
    std::vector<std::string> sentOf(MessageId::Id message)
    {
        // Taking empties the recorder of requests of other kinds too, so two kinds cannot be asked
        // for one after the other.
        std::vector<std::string> requests = sent.take();
        std::erase_if(requests, [&](auto& request) { return !request.starts_with(requestOf(message)); });
        return requests;
    }

    void awaitPictures(const Avatar* figure)
    {
        // Steps of zero seconds let the pictures load without moving the game clock, so no walk or
        // animation advances meanwhile.
        outlast([=] { return figure->getContentSize().height > 0; }, [this] { step(0); });
    }

    SentRequests& sent = SentRequests::get();
};

std::string walkTo(short x, short y, char direction)
{
    // The server counts y from the opposite edge of a height of 720, so 100 is sent as 620. The
    // subtraction yields an int and is cast back to the type that x has.
    return requestOf(MessageId::Walk, x, short(720 - y), direction, 77);
}
}

TEST_F(PlayerTest, InATownTheServerHearsOfEveryLegOfAWalk)
{
    enter(Map::Town);
    Player* hero = addPlayer(HeroId, {400, 100});
    ASSERT_TRUE(hero->move({{220, 100}, {220, 227}}));
    // The 180 units to the left and the 127 upwards take half a second each, so he covers ground
    // more slowly up the map than across it.
    EXPECT_NEAR(timeInState(hero), 0.5 + 0.5, 0.05);
    EXPECT_EQ(hero->getPosition(), Point(220, 227));
    // Two legs make three requests: one for the end of each leg, and the last point once more with
    // another direction value.
    EXPECT_THAT(
        sentOf(MessageId::Walk), ElementsAre(walkTo(220, 100, 2), walkTo(220, 227, 2), walkTo(220, 227, 6)));

    EXPECT_EQ(hero->getAttackState(), nullptr);
    EXPECT_FALSE(strike(hero, hitOf(2)));
    hero->move({300, 227}, act::call(owner.get(), &Owner::onClick));
    wait(0.5f);
    EXPECT_EQ(called(), "click ");
}

TEST_F(PlayerTest, AFlourishEndsWhicheverWayHeHasTurned)
{
    enter(Map::Town);
    Avatar* figure = addPlayer(HeroId, {400, 100})->getAvatar();
    figure->playAnimate(Avatar::Left);
    figure->playAnimate(Avatar::Flourish);
    wait(3);
    EXPECT_EQ(figure->getAnimType(), Avatar::Stand);
}

TEST_F(PlayerTest, AnnouncedTwiceTheFirstOfHimPassesOverWhatOthersAreTold)
{
    enter(Map::Town);
    Player* first = addPlayer(HeroId, {400, 100});
    addPlayer(HeroId, {500, 100});
    // Two players now bear the same id. Both forms of a move told by the server must leave the
    // older one where he stands.
    first->move(SynchTargetMove{.endX = 700, .endY = 100});
    first->move(UnsynchTargetMove{.x = 700, .y = 100});
    wait(0.1f);
    EXPECT_EQ(first->getPosition(), Point(400, 100));
    EXPECT_EQ(first->getState(), StateId::Idle);
}

TEST_F(PlayerTest, HisLabelFollowsHisNameAndLevelInEveryKindOfScene)
{
    for (auto type : {Map::Town, Map::Room, Map::NewFight})
    {
        enter(type);
        Player* hero = addPlayer(HeroId, {400, 100});
        hero->setLevel(61);
        player().nickName = "Godric";
        notify(SceneNotice::HeroRenamed);
        hero->setMilitaryRank(-5);   // there is none such
        EXPECT_THAT(shownTexts(hero), ElementsAre("Lv61 Godric")) << type;
    }
}

TEST_F(PlayerTest, InTheTutorialHeCannotDie)
{
    enter(Map::Tutorial);
    Player* hero = addPlayer(HeroId, {400, 100});
    // A blow that would take him below 200 is dropped whole and not cut down: 1001 leaves all
    // 1000, 800 leaves 200, and then 1 leaves 200. The blow still counts as having struck, so hurt
    // returns true.
    for (auto [damage, left] : {std::pair{1001, 1000}, {800, 200}, {1, 200}})
    {
        EXPECT_TRUE(hero->hurt(nullptr, damage, 0, Avatar::Left, 0, false));
        EXPECT_EQ(hero->getHP(), left);
    }
}

TEST_F(PlayerTest, RevivedHeIsSafeForThreeSeconds)
{
    enter(Map::Room);
    Player* hero = addPlayer(HeroId, {400, 100});
    // Reviving is refused while he lives.
    EXPECT_FALSE(hero->revive());
    hero->hurtOnlyNumber(FullHp, Avatar::Left, false);
    timeInState(hero);
    EXPECT_FALSE(hero->move({{500, 100}}));

    ASSERT_TRUE(hero->revive());
    wait(2.9f);
    // The half opacity shows the same protection that makes hurt fail. Both are still there after
    // 2.9 seconds and gone after 3.1.
    EXPECT_EQ(hero->getAvatar()->getOpacity(), 128);
    EXPECT_FALSE(hero->hurt(nullptr, 1, 0, Avatar::Left, 0, false));
    wait(0.2f);
    EXPECT_EQ(hero->getAvatar()->getOpacity(), 255);
    EXPECT_TRUE(hero->hurt(nullptr, 1, 0, Avatar::Left, 0, false));
    EXPECT_EQ(hero->getHP(), FullHp - 1);
}

TEST_F(PlayerTest, DeadInADuelHeAsksForTheResultUntilItComes)
{
    enter(Map::NewFight);
    Player *hero = addPlayer(HeroId, {400, 100}, {}, 0), *other = addPlayer(OtherId, {600, 100});
    hero->pushPreActionData(Player::CastEcho, 0, std::make_shared<AttackSynch>());   // refused
    EXPECT_EQ(hero->getState(), StateId::Death);
    // Twelve single steps give him time to ask again, and two requests are expected from them.
    for (int second = 0; second < 12; ++second) step(1);
    EXPECT_THAT(
        sentOf(MessageId::ArenaReward),
        ElementsAre(requestOf(MessageId::ArenaReward, HeroId), requestOf(MessageId::ArenaReward, HeroId)));
    CReadNetData reward = packetOf(MessageId::ArenaReward, "");
    notify(UiNotice::ArenaReward, 0, reward);
    strike(other, hitOf(2, FullHp));   // he falls after it
    wait(8);
    // The requests counted above were taken, so anything found here was sent after the reward
    // arrived. The opponent's death must not start the asking anew either.
    EXPECT_THAT(sentOf(MessageId::ArenaReward), IsEmpty());
}

TEST_F(PlayerTest, InEveryDuelHeBearsLightHits)
{
    for (auto type : {Map::NewFight, Map::PlainDuel, Map::PeakDuel, Map::TimedDuel, Map::WesternJourney})
    {
        enter(type);
        EXPECT_EQ(addPlayer(HeroId, {400, 100})->getInvincibility(), 20) << type;
    }
}

TEST_F(PlayerTest, OneWhoArrivesDeadLiesStillWhenHisPicturesCome)
{
    enter(Map::Room);
    Avatar* figure = addPlayer(OtherId, {400, 100}, {}, 0, true)->getAvatar();
    awaitPictures(figure);
    wait(0.5f);
    // A figure wider than it is high is lying down, and the stopped animation shows that he does
    // not fall a second time.
    EXPECT_GT(figure->getContentSize().width, figure->getContentSize().height);
    EXPECT_FALSE(figure->getAnimation(0u)->isPlaying());
}

TEST_F(PlayerTest, OneWhoArrivesWalkingWalksOnWhenHisPicturesCome)
{
    enter(Map::Town);
    Player* other = addPlayer(OtherId, {400, 100}, {}, FullHp, true);
    // The order comes before his pictures are loaded and must survive until they are.
    other->move(UnsynchTargetMove{.x = 500, .y = 100});
    awaitPictures(other->getAvatar());
    timeInState(other);
    EXPECT_EQ(other->getPosition(), Point(500, 100));
}

TEST_F(PlayerTest, AComboLastsWhileHitsFollowWithinThreeSeconds)
{
    enter(Map::Town);
    addPlayer(HeroId, {400, 100})->addHitCount(50);
    enter(Map::Room);
    Player* hero = addPlayer(HeroId, {400, 100});
    // Each round adds two hits and then pauses. Pauses of 2.9 seconds let the combo grow from 2 to
    // 4 to 6. After 3.1 it starts again at 2, and the best stays 6. The 50 hits from the town do
    // not count here.
    for (auto [pause, best] : {std::pair{2.9f, 2}, {2.9f, 4}, {3.1f, 6}, {0.f, 6}})
    {
        hero->addHitCount(2);
        EXPECT_EQ(Player::getMaxHitCount(), best);
        step(pause);
    }
}

TEST_F(PlayerTest, AnOpponentWhoLeavesTakesHisHeadAlong)
{
    enter(Map::NewFight);
    Player* opponent = addPlayer(OtherId, {600, 150});
    opponent->showHead();
    const std::string caption = "Lv.10 ";
    // Finding the caption first proves that it was shown at all; without this the later check
    // could pass for nothing.
    EXPECT_TRUE(findLabel(World::getInstance()->getScene(), caption));
    opponent->removeFromParent();
    EXPECT_FALSE(findLabel(World::getInstance()->getScene(), caption));
}
