/*
 * Carries out on the running map what the server tells of others' walks, casts, hits and
 * recoveries. Each handler reads its packet into a record, finds the player or monster by id and
 * checks the type told with it. Monsters act at once, while most deeds of players go into their
 * queue of actions, some with a start time. The records are shared pointers, because a queue may
 * keep them after the handler has returned. Heights count from the top in most packets and are
 * turned over before use.
 */
#include "common/Saturated.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Cooldowns.h"
#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/playerState/AttackState.h"
#include "game/records/SyncRecords.h"
#include "game/scene/OnMap.h"
#include "game/scene/SceneEffects.h"
#include "game/skills/BaseSkill.h"
#include "game/world/OwnPlayer.h"
#include "proto/GetItemCDList.pb.h"
#include "proto/NewFightProto.pb.h"

using namespace onMap;

namespace
{
template <class Record>
std::shared_ptr<Record> readTyped(const CReadNetData& packet)
{
    CDecoderStandard body;
    body.initWithString(packet.getBody());
    auto record = std::make_shared<Record>();
    record->parser(body);
    return record;
}

template <class Record, class Message>
std::shared_ptr<Record> readEither(bool isProtobuf, const CReadNetData& packet)
{
    // Both forms fill the same record, so the handlers needn't care which one came.
    if (!isProtobuf) return readTyped<Record>(packet);
    auto record = std::make_shared<Record>();
    record->parser(packet.parse<Message>());
    return record;
}

// Players' moves may still come from the scene that the hero has just left.
bool happensHere(const auto& move, const Map& map)
{
    // A monster's move passes whatever scene it names.
    return move.moverType == Actor::MonsterType || move.sceneId == map.GetSceneID();
}

void turnOver(short& y, const Map& map)
{
    // Changes the record itself, so it must be called just once for each value: on a map 800 high
    // 300 becomes 500, and a second call would make it 300 again.
    y = short(map.getMapHeight() - y);
}

int changed(int value, int change)
{
    // Two ints can't overflow in 64 bits: 2147483647 + 1 is still right when it is narrowed.
    return saturated(int64_t(value) + change);
}

void showOn(Player* player, int effect)
{
    EffectFactory::GetInstance()->CreateEffect(EffectOnFloor, player, effect, {});
}

void replay(Player* player, const std::shared_ptr<AttackSynch>& attack)
{
    if (attack->attackerId <= 0) return player->skill(attack->skillId, attack->dir);   // no client: a robot
    if (isHero(attack->attackerId)) return player->pushPreActionData(Player::CastEcho, 0, attack);
    auto stop = std::make_shared<SynchTargetMove>();
    // Another player is first brought to where he cast, then casts. Both steps have the same start
    // time, so the walk has to be pushed before the cast.
    stop->copyData(attack.get());
    player->pushPreActionData(Player::SynchWalk, attack->startTime, stop);
    player->pushPreActionData(Player::RemoteCast, attack->startTime, attack);
}
}

// Walks

void GameMediator::_onUnsynchTargetMove(const CReadNetData& packet)
{
    const auto move = readTyped<UnsynchTargetMove>(packet);
    const Map* map = Map::getRunningInstance();
    if (!map || !happensHere(*move, *map)) return;
    const int id = move->moverId;

    if (Monster* monster = findMonster(id); monster && move->moverType == Actor::MonsterType)
        monster->moveWithFindPath(map->flipped(move->x, move->y));
    // The hero's own walk is dropped when it comes back.
    if (move->moverType != Actor::PlayerType || isHero(id)) return;
    Player* player = findPlayer(id);
    const auto hidden = m_hiddenPlayers.find(id);
    if (!player && hidden == m_hiddenPlayers.end()) return;

    // The record keeps the server's y, so it must be filled before turnOver() changes the move.
    // Hidden players have nothing but this record, and their walk ends here.
    ScenePlayer& record = player ? player->getScenePlayer() : hidden->second;   // he may be hidden later
    record.movex = move->x;
    record.movey = move->y;
    if (!player) return;
    turnOver(move->y, *map);
    player->pushPreActionData(Player::UnsynchMove, 0, move);
}

void GameMediator::_onSynchTargetMove(int isProtobuf, const CReadNetData& packet)
{
    const auto move = readEither<SynchTargetMove, proto::newFight::WalkSync>(isProtobuf, packet);
    logLine("<<<<<<<<<<<<<<<<<<_onSynchTargetMove>>>>>>>>>>>>>>>,flag =====%d", move->flag);
    const Map* map = Map::getRunningInstance();
    // A protobuf move isn't checked for its scene.
    if (!map || !(isProtobuf || happensHere(*move, *map))) return;
    turnOver(move->startY, *map);
    turnOver(move->endY, *map);
    const int id = move->moverId;

    if (Monster* monster = findMonster(id); monster && move->moverType == Actor::MonsterType)
        monster->move(Point{float(move->endX), float(move->endY)});
    if (Player* player = findPlayer(id); player && move->moverType == Actor::PlayerType && !isHero(id))
        player->pushPreActionData(Player::SynchWalk, move->startTime, move);
}

void GameMediator::_onAdjustCharacterPosition(const CReadNetData& packet)
{
    short x = 0, y = 0;   // unlike other places, counted from the lower edge
    Player* player = Player::getLocalPlayer();
    if (!player || !packet.read(x, y)) return;
    // The y isn't turned over, so no map is needed. The skill is told afterwards, when the hero
    // already stands at the new place.
    player->setPosition(x, y);
    const AttackState* cast = player->getAttackState();
    if (BaseSkill* skill = cast ? cast->getCurrSkill() : nullptr) skill->onCorrected();
}

// Fights

void GameMediator::_onAttackSynch(int isProtobuf, const CReadNetData& packet)
{
    const auto attack = readEither<AttackSynch, proto::newFight::AttackSync>(isProtobuf, packet);
    logLine("<<<<<<<<<<<<<<<<<<_onAttackSync>>>>>>>>>>>>>>>,flag =====%d", attack->flag);
    const int id = attack->attackerId, type = attack->attackerType;
    // The same id is looked up among players and monsters alike; only the type tells whose it is.
    if (Player* player = findPlayer(id); player && type == Actor::PlayerType) replay(player, attack);
    if (Monster* monster = findMonster(id); monster && type == Actor::MonsterType)
        monster->attack(attack->dir, attack->skillId);
}

void GameMediator::_onHurtSynch(int isProtobuf, const CReadNetData& packet)
{
    const auto hits = readEither<HurtSynch, proto::newFight::HurtSync>(isProtobuf, packet);
    Player* attacker = hits->attackerType == Actor::PlayerType ? findPlayer(hits->attackerId) : nullptr;
    // In a new fight the hits join the attacker's casts in his queue. Elsewhere, or when the
    // attacker isn't found, they are dealt at once.
    if (attacker && isOnMap(Map::NewFight)) return attacker->pushPreActionData(Player::Hurts, 0, hits);
    dealHits(*hits);
}

void GameMediator::dealHits(HurtSynch& hits)
{
    // Goes along with players' hits only; a monster's remaining health counts on every map.
    const bool remainingHpCounts = !isOnMap(Map::Siege) && !isOnMap(Map::NewFight);
    for (HurtSyncData& hit : hits.syncDatas)
    {
        if (Player* player = findPlayer(hit.hurterId); player && hit.hurterType == Actor::PlayerType)
            player->hurtByNetSynch(&hit, remainingHpCounts);
        if (Monster* monster = findMonster(hit.hurterId); monster && hit.hurterType == Actor::MonsterType)
            monster->hurtByNetSynch(&hit, true);
    }
}

void GameMediator::_onHpUpdate(const CReadNetData& packet)
{
    const auto update = readTyped<UpdateHp>(packet);
    Player* player = findPlayer(update->playerId);
    // A change that arrives after death is dropped, without an effect. Mana below is treated
    // alike.
    if (!player || player->isDeath()) return;
    player->setHP(changed(player->getHP(), update->change));
    showOn(player, SceneEffect::Healing);
}

void GameMediator::_onMpUpdate(const CReadNetData& packet)
{
    const auto update = readTyped<UpdateMp>(packet);
    Player* player = findPlayer(update->playerId);
    if (!player || player->isDeath()) return;
    player->setMP(changed(player->getMP(), update->change));
    showOn(player, SceneEffect::Mana);
}

void GameMediator::_onPlayerRevive(const CReadNetData& packet)
{
    constexpr int Revived = 1;
    int id = 0, result = 0, freeRevivals = 0;
    packet.read(id, result, freeRevivals);
    if (result != Revived) return;
    // Must stand before the next declaration, after which `player` names the pointer and hides the
    // function player(). The count is kept even if the hero isn't found on the map; a negative one
    // becomes 0.
    if (isHero(id)) player().resurrectionCount = std::max(freeRevivals, 0);
    Player* player = findPlayer(id);
    if (!player) return;
    player->revive();
    showOn(player, SceneEffect::Mana);
    showOn(player, SceneEffect::Healing);
}

void GameMediator::_onUpdateItemCd(const CReadNetData& packet)
{
    const auto list = packet.parse<proto::getItemCDList::GetItemCDList>();
    for (const auto& cooldown : list.itemcd())
        Cooldowns::Items.begin(cooldown.cdgroup(), -double(cooldown.times()));
}
