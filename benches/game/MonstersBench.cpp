/*
 * Measures frames of a dungeon scene full of monsters against moving sprites. The function given
 * to Bench enters the map, creates the hero and then the pack from the records that wolf fills in,
 * and returns a comparison whose steering runs before each frame. The hero has to exist before
 * that, as the steering holds on to him and to the map.
 */
#include "benches/game/BenchScene.h"
#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/records/PlayerData.h"
#include "game/scene/GameMediator.h"
#include "game/world/OwnPlayer.h"

// Forty monsters who all track a hero. He walks to and fro, and is faster than they are; their skill is never
// in reach, so that they go on testing it and planning their way.
namespace
{
constexpr int Dungeon = 20102011, HeroId = 1, Pack = 40;

BattleMonster wolf(int id, Point place)
{
    SkillInfo bite;
    bite.id = 29001;
    bite.rangetype = 1;
    bite.rangetargetx = 9000;
    bite.action = 21;

    BattleMonster record;
    record.id = id;
    record.partList = {20002};
    record.skillList = {bite};
    record.x = int(place.x);
    record.y = int(place.y);
    record.hp = 100;
    record.quality = Monster::General;
    record.type = Monster::Active;
    record.movevelocity = 15;
    record.moverangeMin = 40;
    record.moverangeMax = 120;
    record.monsterAttribute = {.hp = 100};
    record.range = 5000;
    record.invadeType = Monster::Charging;
    record.listenAttackProp = 100;
    // The rule refers to the skill by its id, the same one that skillList holds.
    record.monsterAiList = {
        {.id = 1, .action = {MonsterRule::UseSkill, 1, bite.id}, .condition = {{MonsterRule::WarnRange, 1}}}};
    return record;
}

Bench monsters("monsters", 3, Bench::Last, [] {
    Map* map = enterBenchScene(Dungeon, Map::StoryDungeon);
    // The two ends of his walk, 100 points from either side of the map, or what findNearPoint
    // gives for them.
    const Point left = map->findNearPoint({100, 150}),
                right = map->findNearPoint({map->getMapWidth() - 100.f, 150});
    GameMediator* mediator = GameMediator::getInstance();

    BattlePlayer record;
    // Both get the same id before createPlayer, so that the record is the own player's, whom
    // getLocalPlayer is asked for below.
    record.playerBaseId = player().playerBaseId = HeroId;
    record.partList = {21104, 21105};
    record.hp = record.maxHp = 100;
    mediator->createPlayer(record, false);
    Player* hero = Player::getLocalPlayer();
    hero->setPosition(left);

    Monster::setRunLocalAI(true);
    for (int id = 1; id <= Pack; ++id)
    {
        // Spreads the pack over the walk in five rows. If it runs from 100 to 1900, id 1 asks for
        // (145, 90) and id 40 for (1900, 50).
        const Point place = map->findNearPoint({left.x + (right.x - left.x) * id / Pack, 50.f + id % 5 * 40});
        mediator->createMonster(wolf(id, map->flipped(place.x, place.y)));
    }
    // Captures by value, since this runs long after the function has returned.
    return frameAgainstSprites([=] {
        // A new path is planned only once he stands still, so most of his frames add no search of
        // their own.
        if (hero->getState() == StateId::Walk) return;
        std::list<Point> path;
        // In the left half he is sent right, otherwise left: with right.x at 1900, the turn is at
        // 950.
        map->findPath(hero->getPosition(), hero->getPositionX() < right.x / 2 ? right : left, path);
        hero->move(path);
    });
});
}
