/*
 * Checks how buffs are read, kept, timed and ended, and how they change attributes, skills and
 * hits. Tests write records into the shared buff table, add buffs by id to the manager of a player
 * or monster, and read the sums it then yields. Adding a buff takes a flag that tells whether it
 * is worked out here or is the server's word, and some effects hold only in the first case.
 * Talisman tests go one step further: worn items add buffs when the hero's HP falls. The table,
 * the worn talismans and the switch for fighting alone outlast a test, so the fixtures clear them.
 */
#include "game/buffs/BufferManager.h"

#include "common/Notices.h"
#include "common/files/Json.h"
#include "engine/base/Stopwatch.h"
#include "game/buffs/BuffNotices.h"
#include "game/buffs/ItemBuffList.h"
#include "game/playerState/HurtParams.h"
#include "game/tables/BuffTable.h"
#include "game/tables/Table.h"
#include "game/talismans/TalismanModel.h"
#include "proto/GetPlayerMagicWeapon.pb.h"
#include "tests/Notices.h"
#include "tests/SkillStage.h"

#include <gmock/gmock.h>

namespace
{
class BufferManagerTest : public SkillStage
{
protected:
    BufferManagerTest()
    {
        enter(Map::StoryDungeon);
        hero = addPlayer(HeroId, {500, 150}, {infoOf(SkillId::Slash)});
        buffs = hero->getBufferManager();
    }
    ~BufferManagerTest() override { World::getBuffDataMap() = {}; }

    static BufferEffect* effectOf(std::string json)
    {
        // Single quotes keep the records below readable in C++ strings; the parser needs double
        // ones.
        std::ranges::replace(json, '\'', '"');
        return createBuffFromJson(parseJson(json));
    }

    // A buff that is kept for two seconds, in a slot of its own.
    static BuffData& define(int id, std::initializer_list<const char*> effects)
    {
        BuffData& data = *World::getBuffDataMap().add(id);
        // The buffType is the slot, so giving two ids the same one makes them compete. The record
        // is returned by reference so that a test can alter it further.
        data.id = data.buffType = id;
        data.buffTime = 2000;
        data.ifDeBuff = BuffData::Kept;
        for (const char* effect : effects) data.effects.emplace_back(effectOf(effect));
        return data;
    }

    // Without buffs the hero's sum is 100, so Quarter makes it 125 and Ten makes it 110.
    int attack() const
    {
        BattleAttribute sum;
        buffs->updateActorAttribute(sum);
        return sum.physicalAttack;
    }

    static constexpr const char* Quarter = "{'type':15,'param':{'changeAttribute':7,'changeValue':25}}";
    static constexpr const char* Ten = "{'type':16,'param':{'changeAttribute':7,'changeValue':10}}";
    // The poison works every 500 milliseconds and takes a tenth of the hit that brought it. A buff
    // of two seconds thus works four times: a hit of 500 costs 4 * 50.
    static constexpr const char* Poison = "{'type':11,'param':{'overTime':500,'lossHpOverTime':10}}";
    static constexpr const char* Poisons = "{'type':10,'param':{'skillId':10101,'prob':100,'ChildBuff':2}}";

    Player* hero;
    BufferManager* buffs;
};

TEST_F(BufferManagerTest, AnEffectNeedsAKindAndItsKeys)
{
    // In turn: no object, no type, an unknown type, no param, a missing prob, and a cd that is no
    // number. Each gives null and no half-filled effect.
    for (const char* unsound :
         {"7", "{}", "{'type':19,'param':{}}", "{'type':15}", "{'type':7,'param':{'skillId':1,'stun':5}}",
          "{'type':3,'param':{'skillId':1,'cd':[]}}"})
        EXPECT_FALSE(effectOf(unsound)) << unsound;
    // The range keys of this kind may be left out.
    EXPECT_TRUE(effectOf("{'type':4,'param':{'skillId':1}}"));
    EXPECT_EQ(effectOf(Quarter)->getAttrType(), 7);
    EXPECT_EQ(effectOf(Quarter)->getEffectValue(), 25);
}

TEST_F(BufferManagerTest, ASlotHoldsOneBuffWhoseBonusEndsWithIt)
{
    define(1, {Quarter});
    define(2, {Ten}).buffType = 1;
    define(3, {Ten}).ifDeBuff = BuffData::OneShot;
    buffs->AddBuffer(1, true, 0);
    // Adding the same buff again returns the same object with a new time, and the bonus stays 125
    // instead of doubling. A time of 0 stands for the full time of the record, as the 2000 below
    // shows.
    BufferBase* first = buffs->AddBuffer(1, true, 300);
    EXPECT_EQ(attack(), 125);
    EXPECT_EQ(first->GetLeftTime(), 300);
    EXPECT_EQ(buffs->AddBuffer(1, false, 0), first);   // the server's word for the same one
    EXPECT_EQ(first->GetLeftTime(), 2000);

    // Buff 2 claims slot 1, so Quarter goes and Ten comes. The one-shot buff 3 gives its bonus too
    // but returns null because nothing is kept, which makes 100 + 10 + 10.
    buffs->AddBuffer(2, true, 0);
    EXPECT_FALSE(buffs->AddBuffer(3, true, 0));
    EXPECT_FALSE(buffs->AddBuffer(99, true, 0));
    EXPECT_EQ(attack(), 120);

    HeardNotices heard{"UI"};
    buffs->update(2);
    // The kept buff has run out after its two seconds, while the bonus of the one-shot buff stays.
    EXPECT_EQ(attack(), 110);
    EXPECT_THAT(heard.take(), testing::ElementsAre(noticeOf(BuffNotice::Changed)));
}

TEST_F(BufferManagerTest, WhatHoldsOnlyWhereItIsWorkedOutComesAndGoesWithThat)
{
    define(1, {"{'type':2,'param':{'skillId':10101,'baseHurt':10}}", Ten});
    for (const bool first : {true, false})
    {
        // The same buff is added by turns as worked out here and as told by the server. Its hurt
        // bonus must follow the flag each time, and its attack bonus must be counted once
        // throughout. The outer loop makes the removal happen after either kind.
        for (const bool local : {first, !first, first, !first})
        {
            buffs->AddBuffer(1, local, 0);
            EXPECT_EQ(buffs->alterSkillHurtValue(SkillId::Slash, 100), local ? 110 : 100) << first;
            EXPECT_EQ(attack(), 110);
        }
        buffs->RemoveBuffer(buffs->findBufferByType(1));
        EXPECT_EQ(buffs->alterSkillHurtValue(SkillId::Slash, 100), 100) << first;
        EXPECT_EQ(attack(), 100);
    }
}

TEST_F(BufferManagerTest, PassiveSkillsShapeTheSkillsThatAreCast)
{
    define(
        1, {"{'type':1,'param':{'skillId':10101,'seniorHurt':50}}",
            "{'type':2,'param':{'skillId':10101,'baseHurt':10}}",
            "{'type':3,'param':{'skillId':10101,'cd':1500}}",
            "{'type':4,'param':{'skillId':10101,'range':12.9,'rangex':-12.9}}",
            "{'type':7,'param':{'skillId':10101,'prob':100,'stun':800}}",
            "{'type':5,'param':{'skillId':10101,'stun':200}}"})
        .ifDeBuff = BuffData::OneShot;
    SkillInfo passive, info;
    passive.type = 2;
    passive.buffer = 1;
    buffs->initBuffer({passive});
    // Apart from the id the info is left as it is, so the values read back come from the effects.
    // Fractions are cut towards zero: a cd of 1500 milliseconds becomes 1 second, 12.9 becomes 12
    // and -12.9 becomes -12.
    info.id = SkillId::Slash;
    buffs->updateSkillInfo(info);
    EXPECT_EQ(
        std::tuple(info.seniorHurt, info.baseHurt, info.cd, info.range, info.rangex),
        std::tuple(50, 10, 1, 12, -12));
    EXPECT_EQ(buffs->alterSkillHurtValue(SkillId::Slash, 100), 160);

    const BaseSkill* skill = hero->getAttackState()->getSkill(SkillId::Slash);
    EXPECT_EQ(buffs->alterSkillHurtType(skill), HurtKind::Stun);
    // The stun of 800 is lengthened by the 200 of the other effect. Two kinds combined match
    // neither, so their time is 0.
    EXPECT_EQ(buffs->getControlTime(skill, HurtKind::Stun), 1000);
    EXPECT_EQ(buffs->getControlTime(skill, HurtKind::Stun | HurtKind::Frozen), 0);
}

TEST_F(BufferManagerTest, PoisonTakesItsShareOfTheHitOnlyWhereTheHitWasWorkedOut)
{
    define(1, {Poisons});
    define(2, {Poison}).ifCycle = 1;
    for (Player* caster : {hero, addPlayer(OtherId, {400, 150})})
    {
        Monster* foe = addMonster({600, 150});
        caster->getBufferManager()->AddBuffer(1, false, 0);
        // The call returns the id of the buff that was passed on, here the poison. It does so for
        // the other player too, although his poison takes no HP on this side.
        EXPECT_EQ(caster->getBufferManager()->addBuffForEnemy(SkillId::Slash, foe, {500}), 2);
        wait(2.2f);
        EXPECT_EQ(Ample - foe->getHP(), caster == hero ? 4 * 50 : 0);
        EXPECT_TRUE(foe->getBufferManager()->getBufferMap().empty());
    }

    // In a new fight nobody else hears of this poison: a player who died of it here would fight on for all
    // others. A robot is seen by the hero alone.
    for (const auto& [id, left] : {std::pair{OtherId, FullHp}, {-1, FullHp - 4 * 50}})
    {
        enter(Map::NewFight);
        hero = addPlayer(HeroId, {500, 150}, {infoOf(SkillId::Slash)});
        Player* opponent = addPlayer(id, {600, 150});
        hero->getBufferManager()->AddBuffer(1, false, 0);
        EXPECT_EQ(hero->getBufferManager()->addBuffForEnemy(SkillId::Slash, opponent, {500}), 2);
        wait(2.2f);
        EXPECT_EQ(opponent->getHP(), left) << id;
    }
}

TEST_F(BufferManagerTest, ALastStandWorksOnceEvenWhenThePoisonThatCallsItIsWhatItRemoves)
{
    struct Talisman : Object, IActorHandler
    {
        // Runs whenever the HP changes, so also in the middle of a poison's work. The buff added
        // here removes slot 2, and with it the very poison that is being worked off.
        void onActorChangeHP(Actor* actor) override { actor->getBufferManager()->AddBuffer(3, true, 0); }
    } talisman;
    define(1, {Poisons});
    define(2, {Poison}).ifCycle = 1;
    define(3, {"{'type':18,'param':{'lossHp':80,'addHp':50,'changeAttribute':2}}"});
    BufferManager* monsters = addMonster({600, 150})->getBufferManager();
    monsters->AddBuffer(1, true, 0);
    monsters->addBuffForEnemy(SkillId::Slash, hero, {3000});
    hero->addActorHandler(&talisman);
    // A tenth of 3000 is 300 each time, so the first dose leaves 700 of 1000, less than the 80
    // percent that call for the last stand. It sets the HP to half, and with the poison gone no
    // second dose follows.
    wait(1);
    EXPECT_EQ(hero->getHP(), FullHp / 2);
    EXPECT_FALSE(buffs->findBufferByType(2));

    hero->setHP(10);
    // At 10 HP the condition is met again, but the effect has been spent.
    wait(1.2f);
    EXPECT_EQ(hero->getHP(), 10);
}

// One talisman heals the hero to three tenths of his HP, and another shields him for three seconds.
struct TalismanTest : BufferManagerTest
{
    TalismanTest()
    {
        define(10002, {"{'type':18,'param':{'lossHp':5,'addHp':30,'changeAttribute':10002}}"});
        define(10001, {"{'type':17,'param':{'lossHp':50,'overTime':3000,'changeAttribute':10001}}"});
    }
    ~TalismanTest() override
    {
        Player::setFightsAlone(false);
        model.clear();
    }
    void wear(std::initializer_list<int> buffs)
    {
        proto::magicWeapon::MagicWeapon talisman;
        talisman.set_weaponid(1);
        talisman.set_isequip(1);
        for (const int buff : buffs) talisman.mutable_weaponbaseinfo()->add_buffs()->set_buffid(buff);
        model.parse(talisman);
    }

    TalismanModel& model = *World::getInstance()->getTalismanModel();
};

TEST_F(TalismanTest, SavesTheHeroAloneAndNotFromWhatOthersHaveSeen)
{
    wear({10002});
    // The blow is as large as the full HP and thus deadly. The hero is lifted to 300, except where
    // the server tells of it in a new fight; the other player is not saved, as the talisman is not
    // his.
    const struct
    {
        Map::EMapType type;
        int victim;
        bool isTold;   // by the server
        int left;
    } cases[] = {
        {Map::Room, HeroId, false, 300},
        {Map::Room, HeroId, true, 300},
        {Map::Room, OtherId, true, 0},
        {Map::NewFight, HeroId, false, 300},   // by a robot
        {Map::NewFight, HeroId, true, 0}};
    for (const auto& [type, id, isTold, left] : cases)
    {
        enter(type);
        addPlayer(HeroId, {500, 150}, {}, 40);
        addPlayer(OtherId, {600, 150});
        Player::setFightsAlone(true);
        notify(UiNotice::Talismans, 1);   // which may come in a fight, and concerns him alone
        Player* victim = GameMediator::getInstance()->findPlayer(id);
        isTold ? strike(victim, hitOf(HurtKind::Stiff, FullHp))
               : victim->hurt(nullptr, FullHp, HurtKind::Stiff, Avatar::Left, 300, false);
        EXPECT_EQ(victim->getHP(), left) << type << " " << id << isTold;
        // His death ends the automatic fight. If he is saved, or if another player is struck, it
        // goes on.
        EXPECT_EQ(Player::fightsAlone(), id != HeroId || left > 0);
    }
}

TEST_F(TalismanTest, ShieldsHimAlsoWhileTheBlowThatCalledItThrowsHim)
{
    wear({10001});
    enter(Map::Room);
    hero = addPlayer(HeroId, {500, 150});
    // The blow of 600 leaves 400 of 1000, below the half at which the shield comes. He is thrown
    // at the same time, and the end of that state must not make him hurtable early.
    strike(hero, hitOf(HurtKind::Float, 600));
    // The checks run from 0 to 2.8 seconds, all within the three seconds of the shield.
    for (int tenth = 1; tenth < 30; ++tenth)
    {
        EXPECT_FALSE(hero->isHurtable()) << tenth;
        wait(0.1f);
    }
}

TEST_F(TalismanTest, BothOfThemSaveHimFromTheNextBlowToo)
{
    // The shield now comes below 20 percent, and the healed 300 lies above that. It must therefore
    // answer to what the blow left and not to the HP after healing, or the second blow would kill
    // him.
    World::getBuffDataMap().find(10001)->effects = {
        effectOf("{'type':17,'param':{'lossHp':20,'overTime':3000,'changeAttribute':10001}}")};
    wear({10001, 10002});
    enter(Map::Room);
    hero = addPlayer(HeroId, {500, 150});
    for (int blow = 0; blow < 2; ++blow)
        hero->hurt(nullptr, FullHp, HurtKind::Stiff, Avatar::Left, 300, false);
    EXPECT_EQ(hero->getHP(), 300);
}

TEST_F(BufferManagerTest, AnItemBuffIsShownUntilTheServerEndsIt)
{
    define(1, {Quarter});
    define(2, {Ten});
    const int64_t earlier = stopwatchMilliseconds() - 5000;
    // Each entry has a length and a starting time five seconds back. The first, of 5000
    // milliseconds, is over and not added; the second has 60000 of its 65000 left.
    buffs->initBuffer(std::map<int, ItemBuffData>{{1, {1, 5000, earlier}}, {2, {2, 65000, earlier}}});
    EXPECT_FALSE(buffs->findBufferByType(1));
    EXPECT_NEAR(buffs->findBufferByType(2)->GetLeftTime(), 60000, 1000);
    // Ten is listed but adds nothing to the attack, because an item buff is only shown here.
    EXPECT_EQ(attack(), 100);

    HeardNotices heard{"UI"};
    // A time left of 3000 brings buff 1 back, and 0 ends buff 2. Each of them is announced once.
    for (ItemBuffData told : {ItemBuffData{1, 3000}, ItemBuffData{2, 0}}) notify(UiNotice::ItemBuff, 0, told);
    EXPECT_EQ(buffs->findBufferByType(1)->GetLeftTime(), 3000);
    EXPECT_FALSE(buffs->findBufferByType(2));
    EXPECT_THAT(heard.take(), testing::Contains(noticeOf(BuffNotice::Changed)).Times(2));
}
}
