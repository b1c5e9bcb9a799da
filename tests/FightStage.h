#pragma once

#include "game/actors/Player.h"
#include "game/records/SceneRecords.h"
#include "game/records/SyncRecords.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/world/World.h"
#include "tests/WidgetStage.h"

// The sample's arena as a map of any type, and warriors to put on it. It is walkable from (140, 20) to
// (1460, 280). The camp has fences and a hut besides. The server's clock stands at 0.
class FightStage : public WidgetStage
{
protected:
    static constexpr int ArenaMap = 80001, CampMap = 20102041, SceneId = 77, FullHp = 1000;
    static constexpr int HeroId = 1, OtherId = 2;

    ~FightStage() override { GameMediator::getInstance()->cleanup(); }

    void enter(Map::EMapType type, int mapId = ArenaMap)
    {
        Node* root = World::getInstance()->transformScene();
        step();
        map = put(root, Map::create(mapId, type, SceneId)).visible(false);   // drawing it takes long
    }

    // With the record that the map's type calls for. HeroId is the local hero.
    Player* addPlayer(
        int id, Point place, const std::vector<SkillInfo>& skills = {}, int hp = FullHp, bool async = false)
    {
        const bool local = id == HeroId;
        Player* player = !map->isBattleMode() ? Player::create(recordOf<ScenePlayer>(id), local, async)
                         : map->IsPVP()       ? Player::create(fighterOf<PKPlayer>(id, skills), local)
                                        : Player::create(fighterOf<BattlePlayer>(id, skills), local, async);
        player->setMaxHP(FullHp);
        player->setHP(hp);
        player->setMaxMP(100);
        player->setMP(100);
        player->setPosition(place);
        GameMediator::getInstance()->getPlayers()[id] = player;
        return put(map, player);
    }

    // A hit from the left, as the server tells of it.
    static HurtSyncData hitOf(int kinds, int damage = 10, float time = 300)
    {
        return {
            .attackerId = 9,
            .attackerType = Actor::MonsterType,
            .skillId = 1,
            .hurtValue = damage,
            .hurtType = kinds,
            .dir = Avatar::Left,
            .hurtTime = time};
    }
    static bool strike(Combatant* victim, HurtSyncData hit) { return victim->hurtByNetSynch(&hit, false); }

    // How many seconds pass until an actor is in another state, at most ten.
    float timeInState(const Actor* actor)
    {
        int frames = 0;
        for (const int state = actor->getState(); actor->getState() == state && frames < 600; ++frames)
            step();
        return frames / 60.f;
    }

    Map* map = nullptr;

private:
    template <class Record>
    static Record recordOf(int id)
    {
        Record record;
        record.playerBaseId = id;
        record.occupation = 1;
        record.partList = {21104, 21105};
        return record;
    }
    template <class Record>
    static Record fighterOf(int id, const std::vector<SkillInfo>& skills)
    {
        auto record = recordOf<Record>(id);
        record.camp = id;
        record.battleAttribute = {
            .occupation = 1, .hp = FullHp, .physicalAttack = 100, .hit = 100000, .level = 10};
        record.skillList = skills;
        return record;
    }
};
