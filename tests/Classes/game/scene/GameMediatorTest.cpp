/*
 * Feeds the mediator the messages of a running game and checks what then stands in the scene. Most
 * tests enter a map, add figures through the helpers, send a notice with a packed body and step
 * the time forward. The mediator and the World are shared, so settings changed on the way are put
 * back where they matter. Places in messages count y from the top and those of nodes from the
 * bottom, which is why a y of 500 in a walk appears as 220, that is 720 - 500.
 */
#include "game/actors/Monster.h"
#include "game/marks/GoSign.h"
#include "game/records/PlayerData.h"
#include "game/scene/Npc.h"
#include "game/scene/SceneNotices.h"
#include "game/scene/TimeSlowly.h"
#include "game/world/OwnPlayer.h"
#include "game/world/SystemSetData.h"
#include "proto/AddBattleMonster.pb.h"
#include "proto/CopyGateProto.pb.h"
#include "proto/InitBattleProto.pb.h"
#include "proto/InitSceneProto.pb.h"
#include "tests/FightStage.h"
#include "tests/Packets.h"

#include <gmock/gmock.h>

namespace
{
class Mediator : public FightStage
{
protected:
    // Gives the own player the hero's id, by which the mediator tells him from the others.
    Mediator() { player().playerBaseId = HeroId; }

    // The default place, 300 and 600 in the message, is 300, 120 on the map.
    void addTownsman(int id, int x = 300, int y = 600)
    {
        ScenePlayer record;
        std::tie(record.playerBaseId, record.movex, record.movey) = std::tuple(id, x, y);
        record.partList = {21104};
        mediator.createPlayer(record, false);
    }
    void addNpc(int id, int function)
    {
        NpcObject record;
        record.id = id;
        record.functionId = function;
        record.partList = {30001};
        mediator.createNpc(record, false);
    }
    void show(int setting)
    {
        World::getInstance()->getSystemSetData().playersShown = setting;
        notify(UiNotice::PlayersShown);
    }
    // Sends a wave of one monster whose own hp, 40, differs from the 100 in its attributes, so a
    // test can tell which of them is used.
    void hearWave(int monsterId)
    {
        proto::AddBattleMonster::AddBattleMonster wave;
        auto& monster = *wave.add_monsterlist();
        monster.set_id(monsterId);
        monster.set_hp(40);
        monster.add_partlist(20001);
        monster.mutable_monsterattribute()->set_hp(100);
        receive(NetNotice::AddMonsters, wave.SerializeAsString());
    }

    GameMediator& mediator = *GameMediator::getInstance();
};
}

TEST_F(Mediator, StartsTellTheTypeOfTheMap)
{
    enter(Map::Town);
    SceneInit town;
    InitPK duel;
    town.mapId = duel.mapId = ArenaMap;
    // An unknown scene type such as 3 is treated like 0.
    for (auto [told, type] : {std::pair{0, -1}, {1, -4}, {2, -5}, {3, -1}})
    {
        town.sceneType = told;
        mediator.createMap(town);
        EXPECT_EQ(Map::getRunningInstance()->getMapType(), type);
    }
    // Type 0 depends on the monsters: none gives -3, one gives -2. Types 6, 11 and 16 are kept as
    // told, while 9 without monsters falls back to -3.
    for (auto [told, monsters, type] :
         {std::tuple{0, 0, -3}, {0, 1, -2}, {11, 1, 11}, {6, 0, 6}, {16, 0, 16}, {9, 0, -3}})
    {
        duel.mapType = told;
        duel.monsterList.resize(monsters);
        mediator.createMap(duel);
        EXPECT_EQ(Map::getRunningInstance()->getMapType(), type);
    }
}

TEST_F(Mediator, ADungeonNeedsPlayersAndSortsThemIntoCamps)
{
    enter(Map::Town);
    proto::InitBattle::InitBattle start;
    start.set_mapid(ArenaMap);
    receive(NetNotice::InitDungeon, start.SerializeAsString());
    // A start without players is ignored, and the old map keeps running.
    EXPECT_EQ(Map::getRunningInstance(), map);

    // Player 5 comes before the hero in the list, so his side can be judged only once the hero's
    // camp has been found further on.
    for (auto [id, camp] : {std::pair{5, 1}, {HeroId, 2}, {6, 2}})
    {
        auto& player = *start.add_battleplayerlist();
        player.set_playerbaseid(id);
        player.set_camp(camp);
    }
    receive(NetNotice::InitDungeon, start.SerializeAsString());
    const auto& players = mediator.getBattleInit().battlePlayerList;
    EXPECT_EQ(std::tie(players[0].isSameCamp, players[2].isSameCamp), std::tuple(false, true));
    EXPECT_NE(Map::getRunningInstance(), map);
}

TEST_F(Mediator, TheSignToAPortalGoesWithIt)
{
    enter(Map::StoryDungeon);
    const auto countSigns = [] {
        return std::ranges::count_if(World::getInstance()->getScene()->getChildren(), [](Node* child) {
            return dynamic_cast<GoSign*>(child) != nullptr;
        });
    };
    proto::copyGateProto::CopyGate gates;
    for (int id : {1, 2}) gates.add_copygatelist()->set_gateid(id);
    receive(NetNotice::AddGate, gates.SerializeAsString());
    EXPECT_EQ(countSigns(), 2);
    // Gate 2 goes first and gate 1 after it, so the number of signs left is one less than the id
    // removed.
    for (int left : {1, 0})
    {
        receive(NetNotice::RemoveGate, typed(left + 1));
        EXPECT_EQ(countSigns(), left);
    }
}

TEST_F(Mediator, TheSettingLimitsATownOfTwoHundred)
{
    enter(Map::Town);
    show(1);
    // The ids run downwards, so 200 to 171 fill the thirty places and the hero comes last, when
    // the town is already full.
    for (int id = 200; id >= HeroId; --id) addTownsman(id);
    addTownsman(200);                               // told twice
    EXPECT_EQ(mediator.getPlayers().size(), 31u);   // the hero is never hidden
    EXPECT_FALSE(mediator.getHidePlayers().contains(200));

    // One who is hidden walks and changes his clothes, and another leaves.
    receive(NetNotice::Walk, typed(2, char(0), short(700), short(500), char(6), SceneId));
    receive(NetNotice::PlayerLook, typed(2, 21204, 0, 0, 0));
    receive(NetNotice::RemovePlayer, typed(3));

    // Nobody takes the places of those who leave.
    for (int id : {200, 199}) receive(NetNotice::RemovePlayer, typed(id));
    // Both were among those shown, so 31 falls to 29, although many hidden players are waiting.
    EXPECT_EQ(mediator.getPlayers().size(), 29u);
    // Of the 200 players 197 are left. Applying a setting anew counts the hero within its limit:
    // 30 for setting 1, himself alone for 2, and 50 for 0.
    for (auto [setting, shown] : {std::pair{1, 30u}, {2, 1u}, {1, 30u}, {0, 50u}})
    {
        show(setting);
        EXPECT_EQ(mediator.getPlayers().size(), shown) << setting;
        EXPECT_EQ(mediator.getHidePlayers().size(), 197 - shown);
        EXPECT_TRUE(mediator.findPlayer(HeroId));
    }
    // The walk and the new clothes of player 2 arrived while he was hidden and must have been kept
    // for his return.
    EXPECT_EQ(mediator.findPlayer(2)->getPosition(), (Point{700, 220}));
    EXPECT_EQ(mediator.findPlayer(2)->getPartList(), std::vector{21204});
    EXPECT_FALSE(mediator.findPlayer(3));
}

TEST_F(Mediator, WhoIsShownAgainStandsWhereHeWentAndAFightHidesNobody)
{
    for (auto type : {Map::Town, Map::WorldBossHall, Map::SiegeHall})
    {
        enter(type);
        addTownsman(HeroId);
        addTownsman(OtherId);
        receive(NetNotice::Walk, typed(OtherId, char(0), short(700), short(500), char(6), SceneId));
        show(2);
        EXPECT_FALSE(mediator.findPlayer(OtherId));
        show(0);
        // He returns at the end of his walk, not at 300, 120 where he was created.
        EXPECT_EQ(mediator.findPlayer(OtherId)->getPosition(), (Point{700, 220}));
    }

    enter(Map::NewFight);
    addPlayer(HeroId, {400, 100});
    addPlayer(OtherId, {500, 100});
    show(2);
    EXPECT_TRUE(mediator.findPlayer(OtherId));
    // The setting lives in the World, so it is put back for the tests that follow.
    show(0);
}

TEST_F(Mediator, ANewLookLeavesTheHeroHisPlaceAndHisHealth)
{
    enter(Map::SiegeHall);
    player().playerAttribute.hp = 500;
    player().playerAttribute.mp = 60;
    addTownsman(HeroId);
    Player::getLocalPlayer()->setPosition(500, 100);
    receive(NetNotice::PlayerLook, typed(HeroId, 21204, 0, 0, 0));
    // The hero is fetched again after the new look instead of being kept from before. His place
    // must be the one set by hand, not the one he was created at.
    const Player* hero = Player::getLocalPlayer();
    EXPECT_EQ(hero->getPosition(), (Point{500, 100}));
    EXPECT_EQ(std::pair(hero->getHP(), hero->getMP()), std::pair(500, 60));
}

TEST_F(Mediator, TheBlowsOfOneWhoLeavesStillCount)
{
    enter(Map::NewFight);
    const Player* hero = addPlayer(HeroId, {400, 100});
    Player* other = addPlayer(OtherId, {700, 100});
    // While this walk lasts, the cast and the hurts pushed below wait in line, so the hero's
    // health is untouched at first.
    other->move(SynchTargetMove{.endX = 500, .endY = 100});
    other->pushPreActionData(Player::RemoteCast, 0, std::make_shared<AttackSynch>());   // when he is there
    HurtSynch hits;
    hits.syncDatas = {{.attackerId = OtherId, .hurterId = HeroId, .hurtValue = 10}};
    other->pushPreActionData(Player::Hurts, 0, std::make_shared<HurtSynch>(hits));
    EXPECT_EQ(hero->getHP(), FullHp);
    // Removing the attacker must carry out his waiting hurts, or the 10 points would be lost with
    // him.
    receive(NetNotice::RemovePlayer, typed(OtherId));
    EXPECT_EQ(hero->getHP(), FullHp - 10);
}

TEST_F(Mediator, StoriesShowTheHeroInHisNewClothes)
{
    enter(Map::Town);
    addTownsman(HeroId);
    receive(NetNotice::PlayerLook, typed(HeroId, 21204, 31204, 0, 0));
    // The zeros in the look stand for empty parts and do not enter the list.
    EXPECT_EQ(player().bodyIdList, std::vector({21204, 31204}));
}

TEST_F(Mediator, AHeroInAWallGoesToTheMiddle)
{
    enter(Map::Town);
    addTownsman(HeroId, 100, 5);
    // The place told, 100 and 5, is 100, 715 on the map and cannot be walked on.
    EXPECT_EQ(Player::getLocalPlayer()->getPosition(), (Point{810, 275}));
    receive(NetNotice::CorrectPosition, typed(short(100), short(200)));
    // A correction is taken as it is, without turning y over.
    EXPECT_EQ(Player::getLocalPlayer()->getPosition(), (Point{100, 200}));
}

TEST_F(Mediator, WalksOfAnotherSceneAreDropped)
{
    enter(Map::Town);
    addTownsman(OtherId);
    // The first walk names a foreign scene and leaves him at 300; the second names this one and
    // takes him to 400.
    for (auto [sceneId, x] : {std::pair{SceneId + 1, 300}, {SceneId, 400}})
    {
        receive(NetNotice::Walk, typed(OtherId, char(0), short(400), short(600), char(6), sceneId));
        steps(30);
        EXPECT_EQ(mediator.findPlayer(OtherId)->getPosition(), (Point{float(x), 120}));
    }
}

TEST_F(Mediator, EachBannerBringsItsOwnWave)
{
    enter(Map::Waves);
    hearWave(11);
    steps(30);
    hearWave(12);
    // Wave 11 is now 80 steps old and has arrived, wave 12 is 50 steps old and has not. Thirty
    // steps later it has its 80 as well.
    steps(50);
    ASSERT_TRUE(mediator.findMonster(11));
    EXPECT_FALSE(mediator.findMonster(12));
    steps(30);
    ASSERT_TRUE(mediator.findMonster(12));
    EXPECT_EQ(mediator.findMonster(12)->getMaxHP(), 40);
}

TEST_F(Mediator, AWaveThatComesLateDoesNotFollowTheHeroIntoTheTown)
{
    enter(Map::Town);
    hearWave(11);
    EXPECT_FALSE(mediator.findMonster(11));
}

TEST_F(Mediator, TheResultWaitsForTheSlowMotionAndItsStoryPlaysOnce)
{
    enter(Map::StoryDungeon);
    put(World::getInstance()->getScene(), TimeSlowly::create(0.4f, 0.2f, 1.12f, {801, 100}))
        .tag(TimeSlowly::Tag);
    EXPECT_EQ(map->getAnchorPoint(), (Point{1, 0}));
    receive(NetNotice::ResultStory, typed(55));
    // The story id stays pending for as long as the map is enlarged. Fifteen steps later the slow
    // motion is over, the map has its size back and the id is cleared.
    steps(110);
    EXPECT_EQ(mediator.GetRevStoryID(), 55);
    EXPECT_EQ(map->getScale(), 1.12f);
    steps(15);
    EXPECT_EQ(mediator.GetRevStoryID(), 0);
    EXPECT_EQ(map->getScale(), 1);
}

TEST_F(Mediator, LeavingInSlowMotionGivesTheTimeBack)
{
    enter(Map::StoryDungeon);
    put(World::getInstance()->getScene(), TimeSlowly::create(0.4f, 0.2f, 1.12f, {}));
    enter(Map::Waves);
    hearWave(11);
    // Eighty steps are enough for a wave at normal speed, as in the test of the banners. If time
    // still ran slowly, the monster would be missing.
    steps(80);
    EXPECT_TRUE(mediator.findMonster(11));
}

TEST_F(Mediator, OneQuestHasAnNpcsIcon)
{
    enter(Map::Town);
    addNpc(9, 0);
    // A notice about the quest already shown always counts, even with state -1. Another quest
    // takes the icon only if its state ranks higher: 4 displaces 1, but 2, -1 and an equal 1 do
    // not.
    const struct
    {
        int quest, state, shownQuest, shownState;
    } notices[] = {{1, 0, 1, 0}, {1, 1, 1, 1}, {2, 2, 1, 1}, {2, -1, 1, 1},
                   {2, 1, 1, 1}, {2, 4, 2, 4}, {1, 1, 2, 4}, {2, -1, 2, -1}};
    for (const auto& row : notices)
    {
        NpcQuestState state{9, row.state, row.quest};
        notify(SceneNotice::NpcState, 0, state);
        const Npc* npc = mediator.FindNpc(9);
        EXPECT_EQ(
            std::pair(npc->getLastTaskId(), npc->getLastTaskState()),
            std::pair(row.shownQuest, row.shownState))
            << &row - notices;
    }
}

TEST_F(Mediator, AnotherStatueReplacesTheOld)
{
    enter(Map::Town);
    proto::InitScene::InitScene update;
    auto& statue = *update.add_npclist();
    statue.set_id(10);
    statue.set_functionid(Npc::Statue);
    statue.add_partlist(30005);
    receive(UiNotice::StatueNpc, update.SerializeAsString());
    // Without an old statue to replace, the update adds nobody.
    EXPECT_TRUE(mediator.getNpcs().empty());

    addNpc(9, Npc::Statue);
    receive(UiNotice::StatueNpc, "");
    // An empty body names no new statue, so the old one has to stay.
    EXPECT_TRUE(mediator.FindNpc(9));
    receive(UiNotice::StatueNpc, update.SerializeAsString());
    EXPECT_FALSE(mediator.FindNpc(9));
    EXPECT_EQ(mediator.getSculptureID(), 10);
}
