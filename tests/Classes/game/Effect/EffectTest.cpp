#include "game/Effect/EffectFactory.h"

#include "engine/render/TextureCache.h"
#include "game/Effect/EffectIds.h"
#include "game/skills/BaseSkill.h"
#include "game/skills/SkillIds.h"
#include "tests/Assets.h"
#include "tests/FightStage.h"

namespace
{
constexpr int First = 1, Second = 2;
constexpr int Spark = 10002;   // of the sample, 250 ms long

// The sample's pictures and animations under definitions of a test's own.
class EffectTest : public FightStage
{
protected:
    EffectTest()
    {
        enter(Map::Siege);
        factory.Init();
    }

    void define(const std::string& effects)
    {
        const Assets own;
        own.write("Effect/Effect.xm", "<Effects>" + effects + "</Effects>");
        factory.LoadEffectFromXml();
        Files::get().setAssetsFolder("assets");
    }
    static std::string picture(int id, const std::string& attributes, const std::string& follower = "")
    {
        return "<Effect type='1' id='" + std::to_string(id) + "' filename='shawd_body.png' z='3' " +
               follower + ">" + attributes + "</Effect>";
    }
    std::string emitter(int id, const std::string& pattern)
    {
        const EffectInfo* spark = factory.GetEffectInfo(Spark);
        return "<Effect type='2' id='" + std::to_string(id) + "' filename='" + spark->filename + "' xml='" +
               spark->xml + "' loop='true' " + pattern + "/>";
    }

    WeakPtr<Effect> start(int id, Point place = {}, Actor* owner = nullptr, BaseSkill* skill = nullptr)
    {
        return factory.CreateEffect(EffectOnMap, map, id, place, 0, owner, skill);
    }
    int framesOf(const WeakPtr<Effect>& effect)   // until it has ended, at most 200
    {
        int frames = 0;
        for (; effect && frames < 200; ++frames) step();
        return frames;
    }
    std::vector<Point> placesOf(int id)
    {
        std::vector<RefPtr<Node>> children = map->getChildren();
        std::vector<Point> places;
        for (Node* child : children)
            if (auto* effect = dynamic_cast<Effect*>(child); effect && effect->getEffectId() == id)
                places.push_back({std::round(effect->getPositionX()), std::round(effect->getPositionY())});
        return places;
    }

    // A skill whose effects also hit whoever they nearly touch.
    static RefPtr<BaseSkill> shotOf(Actor* caster, int id = SkillId::MagicArrow)
    {
        RefPtr<BaseSkill> skill = new BaseSkill(id, caster, caster->getAvatar());
        skill->release();
        SkillInfo info;
        info.id = id;
        info.baseHurt = 10;
        info.uattackOneselfEffect_R = Spark;
        skill->setSkillInfo(info);
        skill->setAttackDir(Avatar::Right);
        skill->setAttackRect({0, 0, 20, 20});
        skill->setAttackHeight(200);
        return skill;
    }

    EffectFactory& factory = *EffectFactory::GetInstance();
};
}

TEST_F(EffectTest, TheFirstAttributesOfADefinitionCountOnlyInTheirOrder)
{
    define(
        R"(<Effect id="1" type="1" z="4" loop="True"><a delay="5" type="3" velocity="12.9"/><a/><a type="10"/>
                <a type="9" delay="500"/></Effect>
              <Effect id="2"/> <Effect type="3" id="2"/>)");
    const EffectInfo* info = factory.GetEffectInfo(First);
    ASSERT_TRUE(info);
    EXPECT_EQ(std::tuple(info->type, info->z, info->loop), std::tuple(EffectType::Animation, 0, true));
    ASSERT_EQ(info->attributeInfos.size(), 2u);
    const EffectAttributeInfo& move = info->attributeInfos[0];
    EXPECT_EQ(std::tuple(move.type, move.delay, move.velocity), std::tuple(EffectAttributeType::Move, 5, 12));
    EXPECT_EQ(info->attributeInfos[1].delay, 0);
    EXPECT_FALSE(factory.GetEffectInfo(Second));
}

TEST_F(EffectTest, ItsPlacementDecidesTheZOrder)
{
    define(picture(First, ""));
    const struct
    {
        int type, id, z, expected;
    } cases[] = {{EffectOnWindow, Spark, 0, 1},      {EffectOnActor, Spark, 5, 5},
                 {EffectOnHero, First, 5, 3},        {EffectOnFloor, First, -1, -1},
                 {EffectAboveTarget, First, 10, 11}, {9, Spark, 10, 0}};
    for (auto [type, id, z, expected] : cases)
        EXPECT_EQ(factory.CreateEffect(EffectChildType(type), map, id, {}, z)->getZOrder(), expected) << type;
}

TEST_F(EffectTest, EndsWhenItsAttributesAreDone)
{
    constexpr int Never = 200;
    const std::pair<const char*, int> cases[] = {
        {"<a type='3' sustained='1000'/>", 63},   // a frame counts 16 ms
        {"<a type='3' sustained='-1'/>", Never},
        {"<a type='0' velocity='10000' disX='900'/>", 1},
        {"<a type='0' velocity='600' disX='-95'/> <a type='4' spacetime='100'/>", 10},
        {"<a type='2' delay='9000' time='90'/> <a type='8' time='90'/>", 12},
        {"<a type='1' time='100' rotate='90' loop='true'/>", Never},
        {"<a type='7' flipx='true'/> <a type='8' time='100'/>", Never},
        {"<a type='7' delay='9000'/> <a type='3' sustained='0'/>", 1},   // which still waits
    };
    for (auto [attributes, frames] : cases)
    {
        define(picture(First, attributes));
        EXPECT_EQ(framesOf(start(First)), frames) << attributes;
    }
    EXPECT_NEAR(framesOf(start(Spark)), 16, 1);
}

TEST_F(EffectTest, AnAnimationFadesInAndKeepsItsDepth)
{
    const EffectInfo* spark = factory.GetEffectInfo(Spark);
    define(
        "<Effect id='1' filename='" + spark->filename + "' xml='" + spark->xml +
        "' loop='true'><a type='2' time='200'/><a type='9'/></Effect>");
    const WeakPtr<Effect> effect = start(First, {0, 200});
    const Node* sprite = effect->getChildren()[0]->getChildren()[0];
    EXPECT_EQ(sprite->getOpacity(), 0);
    wait(0.3f);
    EXPECT_EQ(sprite->getOpacity(), 255);
    EXPECT_EQ(effect->getZOrder(), map->getMapHeight() - 200);
}

TEST_F(EffectTest, ItsFollowerComesAfterTheDelayOrAtItsEnd)
{
    define(picture(First, "", "next='2' delay='300'") + picture(Second, ""));
    const WeakPtr<Effect> lasting = start(First, {10, 0}), brief = start(First, {20, 0});
    int ends = 0;
    brief->SetRemoveCallBack({map, [&] {
                                  ++ends;
                                  brief->RemoveOwen();
                              }});
    brief->RemoveOwen();
    steps(18);
    EXPECT_EQ(placesOf(Second), (std::vector<Point>{{20, 0}}));
    step();
    lasting->RemoveOwen();
    EXPECT_EQ(placesOf(Second), (std::vector<Point>{{20, 0}, {10, 0}}));
    EXPECT_EQ(ends, 1);
}

TEST_F(EffectTest, ARingOfFollowersWithoutDelayIsCut)
{
    define(picture(First, "", "next='2'") + picture(Second, "", "next='1'"));
    start(First);
    start(Second);
    EXPECT_EQ(placesOf(First).size() + placesOf(Second).size(), 3u);   // one of the two keeps its follower
}

TEST_F(EffectTest, TakesItsOwnFollowerAlongAndNoStranger)
{
    define(picture(First, "", "next='2' delay='100' removenext='true'") + picture(Second, ""));
    const WeakPtr<Effect> leader = start(First);
    start(Second, {50, 0});   // with the next tag
    wait(0.2f);
    ASSERT_EQ(placesOf(Second).size(), 2u);
    leader->RemoveOwen();
    EXPECT_EQ(placesOf(Second), (std::vector<Point>{{50, 0}}));
}

TEST_F(EffectTest, AnEmitterStrewsAGrowingCross)
{
    define(emitter(First, "time='1000' spacetime='100' radius='300'") + emitter(Second, "time='1000'"));
    EXPECT_FALSE(start(Second));
    EXPECT_EQ(framesOf(start(First)), 64);
    const std::vector<Point> cross{{0, 0},    {-100, 0}, {0, 50},  {100, 0},  {0, -50},
                                   {-200, 0}, {0, 100},  {200, 0}, {0, -100}, {-300, 0}};
    EXPECT_TRUE(std::ranges::is_permutation(placesOf(First), cross));
}

TEST_F(EffectTest, AMeteorIsThrownFromBehindAndLeavesACrater)
{
    Player* mage = addPlayer(OtherId, {100, 100});
    define(emitter(EffectId::MeteorsL, "time='50' spacetime='100'"));
    start(EffectId::MeteorsL, {1000, 400}, mage, shotOf(mage));
    wait(0.3f);
    EXPECT_TRUE(placesOf(EffectId::MeteorsL).empty());
    for (int id : {EffectId::MeteorBlastL, EffectId::MeteorFloorL})
        EXPECT_EQ(placesOf(id), (std::vector<Point>{{850, 150}}));
}

TEST_F(EffectTest, TheLastStepOfAFlightStillHitsAndEndsItOnce)
{
    Player *archer = addPlayer(HeroId, {100, 100}), *foe = addPlayer(OtherId, {700, 100});
    define(picture(First, "<a type='0' velocity='9000' disX='590'/><a type='5' removeowen='true'/>"));
    const WeakPtr<Effect> arrow = start(First, {100, 100}, archer, shotOf(archer));
    int ends = 0;
    arrow->SetRemoveCallBack({map, [&] { ++ends; }});
    EXPECT_EQ(framesOf(arrow), 4);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(foe->getAttacker(), archer);
    EXPECT_EQ(placesOf(Spark), (std::vector<Point>{foe->getPosition() + foe->getAvatar()->getHurtPoint()}));
}

struct Wounds : Object, IActorHandler
{
    void onActorChangeHP(Actor*) override { ++count; }
    int count = 0;
};

TEST_F(EffectTest, AFollowerThatFliesAlongHitsNobodyASecondTime)
{
    Wounds wounds;
    Player *archer = addPlayer(HeroId, {100, 100}), *foe = addPlayer(OtherId, {500, 100});
    foe->addActorHandler(&wounds);
    const std::string flight = "<a type='0' velocity='900' disX='590'/><a type='5'/>";
    define(picture(First, flight, "next='2'") + picture(Second, flight, "next='3'") + picture(3, flight));
    const RefPtr<BaseSkill> skill = shotOf(archer);
    start(First, {100, 100}, archer, skill);
    wait(0.1f);
    start(First, {100, 100}, archer, skill);                 // a shot of its own
    start(First, {100, 100}, archer, skill)->update(0.6f);   // and one that makes up for a late start
    wait(1);
    EXPECT_EQ(wounds.count, 3);
}

TEST_F(EffectTest, ASecondFlightOfOneEffectHitsAgain)
{
    Wounds wounds;
    Player *archer = addPlayer(HeroId, {100, 100}), *foe = addPlayer(OtherId, {100, 100});
    foe->addActorHandler(&wounds);
    define(picture(First, "<a type='5' delay='500'/><a type='5'/><a type='3' sustained='2000'/>"));
    start(First, {100, 100}, archer, shotOf(archer));
    wait(0.4f);
    EXPECT_EQ(wounds.count, 1);
    wait(0.4f);
    EXPECT_EQ(wounds.count, 2);
}

TEST_F(EffectTest, HitsWithoutItsPictureToo)
{
    Player *archer = addPlayer(HeroId, {100, 100}), *foe = addPlayer(OtherId, {700, 100});
    for (const char* look : {"type='1' filename='missing.png'", "type='0' filename='1' xml='missing.xml'"})
    {
        define(
            std::string("<Effect id='1' ") + look +
            "><a type='0' velocity='9000' disX='590'/><a type='5' removeowen='true'/></Effect>");
        foe->setAttacker(nullptr);
        EXPECT_FALSE(start(First));
        EXPECT_LT(framesOf(start(First, {100, 100}, archer, shotOf(archer))), 200);
        EXPECT_EQ(foe->getAttacker(), archer) << look;
    }
}

TEST_F(EffectTest, KeepsItsOwnerAndSkillWhileItIsInTheScene)
{
    const WeakPtr<Actor> archer = addPlayer(OtherId, {100, 100});
    define(picture(First, "<a type='3' sustained='100'/><a type='4' spacetime='20'/>"));
    const WeakPtr<Effect> arrow = start(First, {}, archer.get(), shotOf(archer.get()));
    archer->removeFromParent();
    step();
    EXPECT_TRUE(arrow->GetActor() && arrow->GetSkill());
    framesOf(arrow);
    EXPECT_FALSE(archer);
}

TEST_F(EffectTest, WhatAHitShowsDependsOnSkillStageAndSide)
{
    Player *hero = addPlayer(HeroId, {100, 100}), *foe = addPlayer(OtherId, {700, 100});
    const Point feet{700, 100}, chest = feet + foe->getAvatar()->getHurtPoint();
    ASSERT_NE(feet, chest);
    const struct
    {
        int skill, stage, direction, effect;
        std::vector<Point> places;
    } cases[] = {
        {SkillId::Slash, 2, Avatar::Right, Spark + 2, {chest}},
        {SkillId::Slash, 4, Avatar::Right, Spark + 6, {}},
        {SkillId::Shot, 3, Avatar::Left, EffectId::ChargedShotHitL, {chest}},
        {SkillId::IceArrow, 0, Avatar::Right, EffectId::IceArrowHitR, {feet}},
        {SkillId::FrostSeal, 0, Avatar::Right, Spark, {}},
        {SkillId::Shot, 1, Avatar::Left, Spark, {}},
        {SkillId::Shot, 1, Avatar::Right, Spark, {chest}}};
    for (const auto& [id, stage, direction, effect, places] : cases)
    {
        const RefPtr<BaseSkill> skill = shotOf(hero, id);
        skill->setStage(stage);
        factory.CreateUattackEffect({foe}, skill, direction, hero);
        EXPECT_EQ(placesOf(effect), places) << id << " in stage " << stage;
    }
}

TEST_F(EffectTest, APreloadedSkillsEffectsNeedNoFile)
{
    start(Spark);   // the first one reads the indexes
    SkillInfo shot;
    shot.id = SkillId::Shot;
    shot.trajectoryEffect_R = EffectId::IceArrowHitR;
    factory.AddSkillEffectImageCache(shot);
    TextureCache::get().removeUnused();
    const Assets none;
    for (int id : {EffectId::ChargedShotHitL, EffectId::IceArrowHitR})
        EXPECT_GT(start(id)->getContentSize().width, 0);
}

TEST_F(EffectTest, BoundOnesFollowTheirPartsOfAnAvatar)
{
    define(picture(First, ""));
    Avatar* avatar = put(map, Avatar::create({21104}));
    avatar->loadAnimation(Avatar::Stand, true);
    avatar->setBindEffectIds({First, 77777, First}, 2);
    avatar->playAnimate(Avatar::Stand);
    std::vector<Point> shown;
    for (Node* child : avatar->getChildren())
        if (dynamic_cast<Effect*>(child) && child->isVisible()) shown.push_back(child->getPosition());
    const auto [width, height] = avatar->getContentSize();
    EXPECT_EQ(
        shown,
        (std::vector{avatar->getAnimation(0)->getSprite()->getPosition() + Point{width / 2, height / 2}}));
}

TEST_F(EffectTest, EveryEffectOfTheSampleCanBeMade)
{
    std::unordered_map<int, EffectInfo> infos;
    readEffectInfos("Effect/Effect.xml", infos);
    EXPECT_FALSE(infos.empty());
    for (const auto& [id, info] : infos) EXPECT_TRUE(start(id)) << id;
    map->removeAllChildren();
}
