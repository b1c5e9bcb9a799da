/*
 * Plays fights with a real PlayerController and checks how stick, keys, skill buttons and potions
 * act on the hero. begin fills the setting slots, enters a map and adds the hero, whose controller
 * the tests then use; it can be called again to go on to the next room. Input comes through the
 * touch and key dispatchers, server news through notices or routed replies. What the buttons show
 * is read back as texts: stack sizes and seconds of cooldown. Bag and cooldown records belong to
 * singletons and outlast a room, which some tests rely on.
 */
#include "ui/Battle/PlayerController.h"

#include "game/Story/StoryManager.h"
#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/SceneNotices.h"
#include "game/tables/ItemTables.h"
#include "game/tables/Table.h"
#include "game/world/OwnPlayer.h"
#include "net/MessageIds.h"
#include "net/ReplyRoutes.h"
#include "net/Timer.h"
#include "proto/GetPlayerItemProto.pb.h"
#include "proto/GetPlayerSettingProto.pb.h"
#include "tests/FightStage.h"
#include "tests/Packets.h"
#include "tests/SentRequests.h"
#include "tests/Shown.h"
#include "ui/Battle/AttributeAdditionUI.h"
#include "ui/widgets/notices/PendingReply.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
using enum PlayerController::Direction;

// begin teaches the hero the first two; the third can stand in a slot but is no skill of his.
constexpr int Slash = 10101, Rush = 10102, Unlearnt = 10106;
constexpr int Healing = 2010101, StrongHealing = 2010102;

struct PlayerControllerTest : FightStage
{
    PlayerControllerTest()
    {
        // The world and the timer are shared by all tests, so what an earlier one left there has
        // to go first.
        world.getPlayerItemsMap().clear();
        Timer::getInstance()->clearRecordTime("skillCd");
        setAgo("itemCd", 1, 1.8e12);   // as it reads without a record, on a real server's clock
        for (int id : {Healing, StrongHealing})
        {
            World::getBasePropertyMap().add(id);
            BaseProperty_Data* potion = getBasePropData(id);
            potion->cd = 10;
            // Both potions share a group, so drinking one cools the other as well.
            potion->cdGroup = 1;
            potion->fuction = "addhp,300";
        }
    }

    // The settings are those of the positions from 1 on; 0 leaves one empty.
    void begin(Map::EMapType type, const std::vector<int>& settings = {Slash, Rush})
    {
        std::vector<PlayerSetting>& slots = world.getPlayerSetting();
        // Emptied first, so that no setting of an earlier room remains behind a shorter list.
        slots.assign(8, {});
        // The index is one less than the position: settings[6] is the slot at position 7, where
        // the tests put their potion.
        for (int i = 0; i < std::ssize(settings); ++i)
            slots[i] = {.settingId = settings[i], .position = i + 1};
        SkillInfo slash, rush;
        slash.id = Slash;
        rush.id = Rush;
        rush.cd = 8;
        rush.mpConsume = 40;
        enter(type);
        hero = addPlayer(HeroId, {400, 100}, {slash, rush});
        controller = hero->getPlayerController();
    }
    static void setAgo(const std::string& group, int key, double milliseconds)
    {
        // A negative offset puts the record into the past. The key is a skill's id for "skillCd"
        // and a potion's group for "itemCd".
        Timer::getInstance()->recordTime(group, std::to_string(key), -milliseconds);
    }
    // A positive code presses the key and the same code negated releases it. A key that is not
    // released stays held, also into the next room.
    static void key(int code) { KeyDispatcher::get().deliver(code); }
    ITEM_ATTRIBUTE* addStack(int itemId, int number)
    {
        auto& items = world.getPlayerItemsMap();
        // Unique as long as the test removes nothing before it adds more.
        const int id = int(items.size()) + 1;
        // The map owns the item; the returned pointer ends with its entry.
        ITEM_ATTRIBUTE* item = (items[id] = std::make_unique<ITEM_ATTRIBUTE>()).get();
        item->playerItemId = id;
        item->itemId = itemId;
        item->itemPlace = EItemPlace::Bag;
        item->itemNumber = number;
        return item;
    }
    static void receive(int id, const google::protobuf::Message& message)
    {
        // Packed and routed like a reply of the server, so the message handlers do the work and
        // not the test.
        CReadNetData packet = packetOf(id, message.SerializeAsString());
        routeReply(packet);
    }
    std::vector<std::string> shown() { return shownTexts(controller); }

    World& world = *World::getInstance();
    Player* hero = nullptr;
    PlayerController* controller = nullptr;
};
}

TEST_F(PlayerControllerTest, TheStickHasEightDirections)
{
    // Angles grow clockwise, so Down is positive. Each direction spans an eighth of the circle
    // around its axis, and a border belongs to the sector that begins there: -0.3927 is still
    // Right, while 0.3927 is already Right and Down.
    const std::pair<float, int> cases[]{
        {0, Right},      {-0.3927f, Right}, {0.3927f, Right | Down}, {1.5f, Down}, {2.7f, Left | Down},
        {2.7489f, Left}, {-3, Left},        {-2.7f, Left | Up},      {-1.5f, Up},  {-0.4f, Right | Up}};
    for (const auto& [angle, direction] : cases)
        EXPECT_EQ(PlayerController::getDirectionOfStick(angle), direction) << angle;
}

TEST_F(PlayerControllerTest, KeysWalkTheHeroWithAndWithoutAStick)
{
    for (Map::EMapType type : {Map::Town, Map::StoryDungeon})
    {
        begin(type);
        key(AndroidKey::Right);
        wait(2);
        EXPECT_GT(hero->getPositionX(), 400 + 450) << "beyond the first segment";
        key(AndroidKey::Up);
        // Keys of different axes add up. Of two opposite ones the later wins, as Left does next,
        // and the earlier counts again once that one is released.
        EXPECT_EQ(controller->getJoyStickDir(), Right | Up);
        key(AndroidKey::Left);
        EXPECT_EQ(controller->getJoyStickDir(), Left | Up);
        key(-AndroidKey::Left);
        wait(0.1f);
        EXPECT_EQ(controller->getJoyStickDir(), Right | Up) << "Right is still held";
        key(-AndroidKey::Right);
        const Point released = hero->getPosition();
        key(-AndroidKey::Up);
        wait(0.5f);
        EXPECT_EQ(hero->getState(), StateId::Idle);
        // After the last key he finishes his step, at most 25 points upwards and no further than
        // the map lets him go.
        EXPECT_EQ(hero->getPosition(), map->findFarPoint(released, released + Point{0, 25}));
    }
}

TEST_F(PlayerControllerTest, ATouchOfTheStickWithoutAMoveLeavesTheHeroWhereHeIs)
{
    begin(Map::StoryDungeon);
    press(200, 200);
    for (float x : {225, 250}) slide(x, 200);
    wait(0.2f);
    lift(250, 200);
    // Long enough for the last step to end, or the place noted below would still change without
    // the tap.
    wait(1);
    const Point place = hero->getPosition();
    EXPECT_GT(place.x, 400);
    tap(200, 200);
    wait(1);
    EXPECT_EQ(hero->getPosition(), place);
}

TEST_F(PlayerControllerTest, AHeroWhoIsSteeredIntoAWallFacesItAndStays)
{
    begin(Map::StoryDungeon);
    // Aimed far beyond the left edge, so the result is the last point on which he can stand.
    const Point middle = map->findFarPoint({400, 100}, {-400, 100});   // of the last cell
    // Three points off the middle he is just as close to the wall, and must not be pulled back to
    // the middle either.
    for (const float x : {middle.x, middle.x - 3})
    {
        hero->setPosition({x, middle.y});
        // Turned away from the wall first, so that facing Left afterwards comes from the key.
        hero->getAvatar()->playAnimate(Avatar::Right);
        key(AndroidKey::Left);
        wait(0.2f);
        key(-AndroidKey::Left);
        wait(0.5f);
        EXPECT_EQ(hero->getPosition(), Point(x, middle.y));
        EXPECT_EQ(hero->getAvatar()->getDirection(), Avatar::Left);
    }
}

TEST_F(PlayerControllerTest, AKeyThatIsReleasedWhileTheHeroReelsIsNotHeldAfterwards)
{
    begin(Map::StoryDungeon);
    key(AndroidKey::Right);
    strike(hero, hitOf(2));
    ASSERT_EQ(hero->getState(), StateId::Hurt);
    key(-AndroidKey::Right);
    timeInState(hero);
    key(AndroidKey::Up);
    // Up alone: had the release of Right been lost during the blow, this would be Right and Up.
    EXPECT_EQ(controller->getJoyStickDir(), Up);
    key(-AndroidKey::Up);
}

TEST_F(PlayerControllerTest, AKeyThatIsHeldCountsAsSoonAsTheHeroCanObey)
{
    begin(Map::StoryDungeon);
    strike(hero, hitOf(2));
    key(AndroidKey::Right);
    ASSERT_EQ(hero->getState(), StateId::Hurt);
    timeInState(hero);
    wait(0.1f);
    EXPECT_EQ(hero->getState(), StateId::Walk);

    player().level = 15;
    begin(Map::StoryDungeon);   // the next one, where a story and the banners come first
    Node* story = put(map->getParent(), StoryManager::create(11, {}, nullptr)).tag(StoryManager::TagInScene);
    wait(0.5f);
    story->removeFromParent();
    Node* banner = put(map->getParent(), AttributeAdditionUI::create(DungeonEntry::Wait));
    wait(0.5f);
    // Right has been held since before this room began, yet neither under the story nor under the
    // banner has he left his starting point.
    EXPECT_EQ(hero->getPositionX(), 400);
    banner->removeFromParent();
    wait(0.5f);
    EXPECT_GT(hero->getPositionX(), 400);
    key(-AndroidKey::Right);

    key(AndroidKey::A);
    // The first blow has to end, so that the state checked below belongs to a second one, struck
    // because the key is still down.
    timeInState(hero);
    wait(0.3f);
    EXPECT_EQ(hero->getState(), StateId::Attack) << "again";

    key(AndroidKey::L1);   // together they cast a skill, of which he has none there
    timeInState(hero);
    wait(0.5f);
    EXPECT_EQ(hero->getState(), StateId::Idle);
    key(-AndroidKey::L1);
    key(-AndroidKey::A);
}

TEST_F(PlayerControllerTest, ACastCostsManaAndCoolsItsButton)
{
    begin(Map::StoryDungeon);
    OperateButton* rush = controller->getOperateButtonBySkillId(Rush);
    double delay = 1500;
    // The skill's 8 seconds and the delay of 1500 ms make 9.5, shown as 9. The cast takes 40 of
    // 100 mana.
    notify(BattleNotice::SkillCooldown, Rush, delay);
    EXPECT_EQ(hero->getMP(), 60);
    EXPECT_THAT(shown(), ElementsAre("9"));
    EXPECT_FALSE(rush->isEnableTouch());
    wait(2.1f);
    EXPECT_THAT(shown(), ElementsAre("7"));

    // The second cast leaves 20 mana, less than the 40 that a third would need, so the button
    // turns grey.
    notify(BattleNotice::SkillCooldown, Rush, 0);
    EXPECT_TRUE(rush->isGray());
    wait(8.1f);
    EXPECT_THAT(shown(), IsEmpty());
    // The cooldown is over, but the mana is still short. Exactly 40 is enough, as the next lines
    // show.
    EXPECT_FALSE(controller->onOperateButtonClick(rush));
    hero->setMP(40);
    EXPECT_FALSE(rush->isGray());
}

TEST_F(PlayerControllerTest, AButtonRestsUntilItIsNeitherGreyNorCooling)
{
    begin(Map::StoryDungeon);
    OperateButton* rush = controller->getOperateButtonBySkillId(Rush);
    notify(BattleNotice::SkillCooldown, Rush, 0);
    // During the cooldown the button stays shut whether the mana is short or plentiful.
    for (int mana : {10, 100})
    {
        hero->setMP(mana);
        EXPECT_FALSE(rush->isEnableTouch()) << mana;
    }
    hero->setMP(10);
    // Now the cooldown has ended and grey alone keeps the button shut; more mana opens it.
    wait(8.1f);
    EXPECT_FALSE(rush->isEnableTouch());
    hero->setMP(100);
    EXPECT_TRUE(rush->isEnableTouch());
}

TEST_F(PlayerControllerTest, CooldownsGoOnInTheNextRoom)
{
    addStack(Healing, 3);
    // After 3500 ms the potion has 6.5 of its 10 seconds left, shown as 7, and Rush 4.5 of 8,
    // shown as 5. After 900 ms the potion shows 10 but Rush no number. After 12000 both are over.
    // The large value with 3500 added would look like 3500 if it were cut to 32 bits.
    const std::pair<double, std::vector<std::string>> cases[]{
        {3500, {"3", "7", "5"}},      {900, {"3", "10"}}, {12000, {"3"}}, {1.8e12, {"3"}},
        {4294967296.0 + 3500, {"3"}}, {0, {"3"}}};   // as it reads until the server has told its time
    for (const auto& [ago, expected] : cases)
    {
        setAgo("skillCd", Rush, ago);
        setAgo("itemCd", 1, ago);
        begin(Map::StoryDungeon, {Slash, Rush, 0, 0, 0, 0, Healing});
        EXPECT_EQ(shown(), expected) << ago;
    }
}

TEST_F(PlayerControllerTest, ASkillThatTheHeroLacksLeavesOnlyItsOwnPlaceEmpty)
{
    addStack(Healing, 3);
    begin(Map::StoryDungeon, {Slash, Unlearnt, Rush, 0, 0, 0, Healing});
    EXPECT_NE(controller->getOperateButtonBySkillId(Slash), nullptr);
    EXPECT_EQ(controller->getOperateButtonBySkillId(Unlearnt), nullptr);
    // Rush comes after the skill he lacks, so the gap must not end the filling of the later slots.
    EXPECT_NE(controller->getOperateButtonBySkillId(Rush), nullptr);
    EXPECT_THAT(shown(), ElementsAre("3"));
    EXPECT_EQ(controller->onPSPOprateButtonClick(3), 0);
}

TEST_F(PlayerControllerTest, SkillsAndPotionsMayComeAfterTheFightHasBegun)
{
    begin(Map::StoryDungeon, {});
    proto::getPlayerSetting::GetPlayerSetting slots;
    for (const auto& [position, setting] : {std::pair{1, Slash}, {7, Healing}})
    {
        auto& slot = *slots.add_playersetting();
        slot.set_position(position);
        slot.set_settingid(setting);
        slot.set_level(1);   // learnt
    }
    receive(MessageId::SkillSlots, slots);
    EXPECT_TRUE(controller->getOperateButtonBySkillId(Slash));
    // The slot at position 7 names the potion, but the bag holds none yet, so there is no number
    // to show.
    EXPECT_THAT(shown(), IsEmpty());

    proto::getplayeritem::GetPlayerItem items;
    auto& potion = *items.add_playeritem();
    potion.set_playeritemid(1);
    potion.set_itemid(Healing);
    potion.set_itemplace(int(EItemPlace::Bag));
    potion.set_itemnumber(3);
    receive(MessageId::Items, items);
    EXPECT_THAT(shown(), ElementsAre("3"));
}

TEST_F(PlayerControllerTest, PotionsFollowTheBag)
{
    ITEM_ATTRIBUTE *small = addStack(Healing, 3), *strong = addStack(StrongHealing, 1);
    begin(Map::StoryDungeon, {Slash, 0, 0, 0, 0, 0, Healing, StrongHealing});

    notify(UiNotice::ItemGone, 0, *small);   // it has only moved
    // The buttons look at the bag again a little after the notice. The stack is still in it, so
    // its number stays.
    steps(2);
    EXPECT_THAT(shown(), ElementsAre("3", "1"));
    small->itemNumber = 5;
    notify(UiNotice::ItemModified, 0, *small);
    EXPECT_THAT(shown(), ElementsAre("5", "1"));
    // One fewer than before means that one was drunk, and the cooldown starts. The rise from 3 to
    // 5 above started none.
    small->itemNumber = 4;
    notify(UiNotice::ItemModified, 0, *small);
    EXPECT_THAT(shown(), ElementsAre("4", "10", "1", "10")) << "one group";

    begin(Map::StoryDungeon, {Slash, 0, 0, 0, 0, 0, Healing, StrongHealing});
    EXPECT_THAT(shown(), ElementsAre("4", "1"));
    notify(UiNotice::ItemGone, 0, *strong);
    // Removed only after the notice. The same notice as for the stack that had merely moved now
    // finds the bag without it.
    world.removeItemById(strong->playerItemId);
    steps(2);
    // The number of the strong potion is gone, and the 10 belongs to the other one.
    EXPECT_THAT(shown(), ElementsAre("4", "10")) << "the last one cools its group, too";
}

TEST_F(PlayerControllerTest, TheAnswerToOnePotionLeavesTheOtherWaiting)
{
    SentRequests& sent = SentRequests::get();
    BaseProperty_Data* mana = getBasePropData(StrongHealing);
    // Made a mana potion with a group of its own, so that neither kind nor cooldown ties it to the
    // healing one.
    mana->fuction = "addmp,300";
    mana->cdGroup = 2;
    ITEM_ATTRIBUTE* healing = addStack(Healing, 3);
    addStack(StrongHealing, 3);
    begin(Map::StoryDungeon, {Slash, 0, 0, 0, 0, 0, Healing, StrongHealing});
    notify(BattleNotice::UseHpItem);
    notify(BattleNotice::UseMpItem);
    healing->itemNumber = 2;
    // The smaller stack and the reply settle the healing potion; the mana potion has had no answer
    // of its own.
    notify(UiNotice::ItemModified, 0, *healing);
    PendingReply::onReply(MessageId::UseItem, 0);
    // Takes away the earlier requests, so that the check below sees just what the last notice
    // sends.
    sent.take();
    notify(BattleNotice::UseMpItem);
    EXPECT_THAT(sent.take(), IsEmpty());
}

TEST_F(PlayerControllerTest, TheAutoFightDrinksWhatIsReady)
{
    SentRequests& sent = SentRequests::get();
    addStack(Healing, 3);
    for (Map::EMapType type : {Map::StoryDungeon, Map::WorldBoss})
    {
        begin(type, {Slash, 0, 0, 0, 0, 0, Healing});
        sent.take();
        notify(BattleNotice::UseMpItem);
        notify(BattleNotice::UseHpItem);
        // The comparison serves as the count: one request in the story dungeon, none against the
        // world boss. The notice for mana sends nothing in either, as no such potion is set.
        EXPECT_EQ(
            sent.take(), std::vector(type == Map::StoryDungeon, requestOf(MessageId::UseItem, Healing, 1)));
    }
}
