/*
 * Checks what the net_ functions report of a fight: walks, attacks, hits and the health of
 * monsters. What goes out depends on the current map, since the same call may send a plain
 * request, a protobuf message or nothing. The fixture therefore enters a map first and then
 * registers monsters with the mediator, which the functions read. Heights are sent from the other
 * edge, as 640 minus y.
 */
#include "net/FightSync.h"

#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/skills/BaseSkill.h"
#include "proto/NewFightProto.pb.h"
#include "tests/SentRequests.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;
using namespace std::string_literals;

namespace
{
// new leaves one reference and the RefPtr adds another. Releasing the first makes the RefPtr the
// sole owner.
template <class T>
RefPtr<T> owned(T* object)
{
    RefPtr<T> reference = object;
    object->release();
    return reference;
}

struct FightSync : testing::Test
{
    SentRequests& sent = SentRequests::get();
    GameMediator::Monsters& monsters = GameMediator::getInstance()->getMonsters();
    RefPtr<Map> map;
    RefPtr<Player> hero = owned(new Player(3, {}, {}, true, false));
    std::vector<RefPtr<Monster>> all;

    ~FightSync() override
    {
        // The mediator outlives the test and holds bare pointers, so they have to go before the
        // monsters do.
        monsters.clear();
        map = nullptr;
        drainPool();   // the map goes
    }

    void enter(int type)
    {
        map = Map::create(1, Map::EMapType(type), 77);
        map->setContentSize({3000, 640});
    }
    Monster* addMonster(int id, int hp)
    {
        all.push_back(owned(new Monster(id, {}, {})));
        // Registers the monster without owning it; the vector keeps it alive.
        monsters[id] = all.back().get();
        all.back()->setMaxHP(hp);
        all.back()->setHP(hp);
        return all.back();
    }
};
}

TEST_F(FightSync, WalksTakeTheirTime)
{
    hero->setPosition(100, 500.5);
    // The time is distance over speed: 300 at 200 a second are 1500 ms. A speed of 0 gives 0
    // instead of a division. In the last row 70000 - 65536 leaves 4464, while the time still comes
    // from the full 69900.
    struct
    {
        float speed, x;
        short endX;
        double endTime;
        char direction;
    } cases[] = {
        {200, 400, 400, 1500, 6},
        {200, 100, 100, 0, 2},
        {0, 400, 400, 0, 6},
        {69900, 70000, 4464, 1000, 6},   // the server gets 16 bits
    };
    enter(Map::Room);
    for (auto& [speed, x, endX, endTime, direction] : cases)
    {
        hero->setSpeed(speed);
        net_walkSynchWithTime(hero, {x, 500.5}, true, false);
        // 640 - 500.5 is 139.5, cut to 139.
        const short y = 139;
        const std::string walk =
            requestOf(MessageId::TimedWalk, short(100), y, 0.0, endX, y, endTime, direction, char(1), 0, 77);
        EXPECT_THAT(sent.take(), ElementsAre(walk)) << x;
    }
}

TEST_F(FightSync, DuelsSpeakProtobuf)
{
    enter(Map::NewFight);
    hero->setPosition(100, 500);
    net_walkSynchWithTime(hero, {50, 500}, false, false);
    BaseSkill skill(1201, hero, hero->getAvatar());
    net_attackSynch(hero, &skill);
    // Sends nothing in this kind of map; hits go through the protobuf call below.
    net_hurtSynch(1201, hero, 1, 50, 0, 0, {});

    proto::newFight::HurtSync hits;
    // Without a single hit in it the message isn't sent.
    net_hurtSyncWithProtoBuffer(1201, hero, hits);
    hits.add_syncdatas()->set_hurterid(7);
    net_hurtSyncWithProtoBuffer(1201, hero, hits);
    // The call has written the attacker into the caller's message, so serializing it again gives
    // the bytes that were sent.
    EXPECT_EQ(hits.attackerid(), 3);
    EXPECT_THAT(
        sent.take(),
        ElementsAre(
            StartsWith(requestOf(MessageId::WalkSync)), StartsWith(requestOf(MessageId::AttackSync)),
            requestOf(MessageId::HurtSync) + hex(hits.SerializeAsString())));
}

TEST_F(FightSync, HitsNeedNeitherAttackerNorMapNorPlayer)
{
    Monster* monster = addMonster(7, 50);
    auto hit = [&] {
        net_hurtSynch(1201, monster, 4, 20, 0.5, 9, {});
        return sent.take();
    };
    // The flag is 0 without an attacker and 30 with the hero, whose id is 3. The 0, 640 in front
    // is the monster's place at the origin.
    auto report = [](const std::string& flag) {
        return requestOf(
            75, 7, 2, 0, 640, 2, 4, 20, 0, 0, 0, 0, 0,
            R"({"bufferId":9,"flagId":)" + flag + R"(,"hurtTime":0.5})" + "\n");
    };
    EXPECT_THAT(hit(), IsEmpty());
    enter(Map::Room);
    EXPECT_THAT(hit(), ElementsAre(report("0")));
    monster->setAttacker(hero);
    EXPECT_THAT(hit(), ElementsAre(report("30")));

    // Alone in a dungeon only deaths count.
    enter(0);
    EXPECT_THAT(hit(), IsEmpty());
    monster->setHP(0);
    EXPECT_THAT(hit(), ElementsAre(requestOf(MessageId::MonsterKilled, 7, 0, 1, 0, 1)));
    // The last number tells whether no monster is left alive: 1 before, 0 now that another one
    // with 50 health stands there.
    addMonster(8, 50);
    EXPECT_THAT(hit(), ElementsAre(requestOf(MessageId::MonsterKilled, 7, 0, 1, 0, 0)));
    hero = nullptr;
    EXPECT_THAT(hit(), IsEmpty());
}

TEST_F(FightSync, TellsTheMonstersThatFitIntoAFrame)
{
    enter(Map::Room);
    net_allMonsterHP();
    EXPECT_THAT(sent.take(), IsEmpty());
    addMonster(12, 300);
    addMonster(7, 0);
    net_allMonsterHP();
    // Sorted by id although 12 was added first, and the dead one is listed too.
    EXPECT_THAT(sent.take(), ElementsAre(requestOf(MessageId::MonstersHp, "7,0#12,300#"s, 1)));

    std::string text = "7,0#12,300#";
    for (int id = 1000; id < 2000; ++id) addMonster(id, 50);
    // Entries such as "1000,50#" take 8 characters. After the first 11 there is room for 508 of
    // them up to 4080, which ends at id 1507 with 4075 characters. The others are left out and not
    // sent in a second request.
    for (int id = 1000; text.size() + 8 <= 4080; ++id) text += std::to_string(id) + ",50#";
    net_allMonsterHP();
    EXPECT_THAT(sent.take(), ElementsAre(requestOf(MessageId::MonstersHp, text, 1)));
}
