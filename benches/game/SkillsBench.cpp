#include "benches/game/BenchScene.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/records/PlayerData.h"
#include "game/scene/GameMediator.h"
#include "game/skills/SkillIds.h"
#include "game/world/OwnPlayer.h"
#include "sample/world/Skills.h"

// Thirty monsters who reel in a whirlwind that never ends. Beside its own sparks and numbers a hundred
// effects are alive, each renewed as it ends.
namespace
{
constexpr int Dungeon = 20102011, HeroId = 1, Pack = 30, Ample = 2000000000;
constexpr int Sparks[] = {10003, 10005, 10055, 10203};
constexpr Point Middle{480, 150};

BattlePlayer warrior()
{
    BattlePlayer record;
    record.playerBaseId = player().playerBaseId = HeroId;
    record.partList = {21104, 21105};
    record.hp = record.maxHp = 100;
    record.battleAttribute = {.physicalAttack = 100, .hit = 100000, .level = 10};
    SkillInfo& whirlwind = record.skillList.emplace_back();
    whirlwind.parser(sample::skillInfoOf(SkillId::Whirlwind));
    whirlwind.knockBackLength = 0;   // they stay in it
    return record;
}

BattleMonster wolf(int id, Point place)
{
    BattleMonster record;
    record.id = id;
    record.partList = {20002};
    record.headModule = 20002;
    record.x = int(place.x);
    record.y = int(place.y);
    record.hp = record.monsterAttribute.hp = Ample;
    record.quality = Monster::General;
    return record;
}

Bench skills("skills", 3, Bench::Last, [] {
    Map* map = enterBenchScene(Dungeon, Map::StoryDungeon);
    EffectFactory::GetInstance()->Init();
    GameMediator* mediator = GameMediator::getInstance();
    mediator->createPlayer(warrior(), false);
    Player* hero = Player::getLocalPlayer();
    hero->setPosition(Middle);
    Monster::setRunLocalAI(false);
    for (int id = 0; id < Pack; ++id)
        mediator->createMonster(
            wolf(id, map->flipped(Middle.x - 125 + id % 6 * 50, Middle.y - 50 + id / 6 * 25)));

    return frameAgainstSprites([=, effects = std::vector<WeakPtr<Effect>>(100)]() mutable {
        hero->skill(SkillId::Whirlwind);
        for (int i = 0; i < int(effects.size()); ++i)
            if (!effects[i])
                effects[i] = EffectFactory::GetInstance()->CreateEffect(
                    EffectAboveTarget, map, Sparks[i % 4], Middle + Point{i * 3.f - 150, i % 10 * 15.f},
                    500 + i);
    });
});
}
