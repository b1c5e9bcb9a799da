/*
 * Reports the local player's walks and attacks, hits on actors and the monsters' health to the
 * server. Each net_ function first asks the running map whether it applies and returns silently if
 * not; nothing is kept here between calls. In new fight mode timed walks, attacks and hits go out
 * as protobuf messages, in the other modes as plain arguments to tell(). The two hurt functions
 * divide the maps by that mode, so at most one of them sends anything on a given map.
 */
#include "net/FightSync.h"

#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/scene/CopyGateView.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/skills/BaseSkill.h"
#include "net/Requests.h"
#include "net/Timer.h"
#include "net/common/PackingData.h"
#include "proto/NewFightProto.pb.h"

#include <json/writer.h>

namespace
{
namespace newFight = proto::newFight;

// A place as the server has it: from the top, and not more than 16 bits of it.
struct Place
{
    // The subtraction comes before the fraction is dropped: on a map 640 high, a y of 100.5 gives
    // 539.5 and is sent as 539.
    Place(Point point, const Map& map) : x(int(point.x)), y(int(map.getMapHeight() - point.y)) {}
    short x, y;
};

void send(MessageId::Id id, const google::protobuf::MessageLite& report)
{
    NetMediator::getInstance()->sendProtoPack(id, report.SerializeAsString(), false);
}

// The map on which the server wants to hear of this actor's walks, or null.
const Map* mapForWalk(const Actor* actor)
{
    const Map* map = Map::getRunningInstance();
    if (!map || !map->IsSendMove() || actor != Player::getLocalPlayer()) return nullptr;
    // The gate matters in a Room alone: once it is triggered there, walks are no longer reported.
    return map->getMapType() == Map::Room && CopyGateView::isTriggetCopyGate() ? nullptr : map;
}

bool areAllMonstersDead()
{
    // Entries without a monster count as dead, and so does an empty list, for which all_of yields
    // true.
    const auto& monsters = GameMediator::getInstance()->getMonsters();
    return std::all_of(monsters.begin(), monsters.end(), [](auto& entry) {
        return !entry.second || entry.second->isDeath();
    });
}
}

// Sends only the end of the walk, without times, and does so through tell() in new fight mode as
// well.
void net_walkSynch(Actor* actor, const Point& target)
{
    const Map* map = mapForWalk(actor);
    if (!map) return;
    const Place end(target, *map);
    tell(MessageId::Walk, end.x, end.y, char(actor->getAvatar()->getDirection()), map->GetSceneID());
}

void net_walkSynchWithTime(Actor* actor, const Point& target, bool stop, bool)
{
    const Map* map = mapForWalk(actor);
    if (!map) return;
    const double startTime = Timer::getInstance()->getServerTime();
    // Asked for the same moment that the report carries as its start, so that place and time
    // belong together.
    const Point from = actor->getLastSyncPoint(startTime);
    const Place start(from, *map), end(target, *map);
    const float speed = actor->getSpeed();
    // In milliseconds: 300 units at a speed of 150 take 2000. A speed of zero would divide by
    // zero, so without speed the walk ends when it starts.
    const float duration = speed > 0 ? distance(actor->getPosition(), target) / speed * 1000 : 0;
    const double endTime = startTime + duration;
    const int flag = Player::getLocalPlayer()->getSyncWalkFlag();

    if (map->IsNewFightMode())
    {
        newFight::WalkSync walk;
        walk.set_walkerid(actor->getId());
        walk.set_walertype(newFight::Player);
        walk.set_starttime(startTime);
        walk.set_startx(start.x);
        walk.set_starty(start.y);
        walk.set_endtime(endTime);
        walk.set_endx(end.x);
        walk.set_endy(end.y);
        walk.set_direction(actor->getAvatar()->getDirection());
        walk.set_stop(stop);
        walk.set_sceneid(map->GetSceneID());
        walk.set_flag(flag);
        send(MessageId::WalkSync, walk);
        return;
    }
    // Taken from the course of the walk, not from the avatar as above; a walk straight up or down
    // counts as left.
    const char direction = target.x > from.x ? Avatar::Right : Avatar::Left;
    tell(
        MessageId::TimedWalk, start.x, start.y, startTime, end.x, end.y, endTime, direction, char(stop), flag,
        map->GetSceneID());
}

void net_attackSynch(Actor* actor, BaseSkill* skill)
{
    const Map* map = Map::getRunningInstance();
    if (!map || !map->isBattleMode() || actor != Player::getLocalPlayer()) return;
    SkillInfo info;
    skill->getSkillInfo(&info);
    const int stage = skill->getNextStage();
    // y from the map's lower edge, unlike a walk's: other clients take it as it is.
    const int x = actor->getPositionX(), y = actor->getPositionY();
    const double startTime = skill->getNextCastTime();
    // The play time is in seconds: 0.8 puts the end 800 after the start.
    const double endTime = startTime + skill->getSkillPlayTime(-1) * 1000;

    if (map->IsNewFightMode())
    {
        newFight::AttackSync attack;
        attack.set_skillid(skill->getId());
        attack.set_stage(stage);
        attack.set_dir(skill->getPreDir());
        attack.set_mpcost(info.mpConsume);
        attack.set_x(x);
        attack.set_y(y);
        attack.set_starttime(startTime);
        attack.set_endtime(endTime);
        attack.set_flag(Player::getLocalPlayer()->getSyncWalkFlag());
        // Without an effect the field stays unset, which the receiver can tell apart from an
        // effect with zeros.
        if (const SkillEffectSyncData effect = skill->getEffectSyncData(stage); effect.isPresent)
        {
            attack.mutable_effectparam()->set_starttime(startTime + effect.delay * 1000);
            attack.mutable_effectparam()->set_zorder(effect.zOrder);
        }
        send(MessageId::AttackSync, attack);
        return;
    }
    // Outside new fight mode attacks are reported on these three kinds of map alone, and with the
    // end time only.
    const int type = map->getMapType();
    if (type == Map::Room || type == Map::WorldBoss || type == Map::Siege)
        tell(MessageId::Attack, skill->getId(), stage, skill->getPreDir(), info.mpConsume, x, y, endTime);
}

// Reports in one of two ways: on a multi copy map each hit in full, on a single copy map just the
// kills.
void net_hurtSynch(
    int, Actor* hurtActor, int hurtType, int hurtValue, float hurtTime, int buffId, const Point&)
{
    const Map* map = Map::getRunningInstance();
    if (!map || map->IsNewFightMode()) return;
    if (map->IsMultiCopyMode())
    {
        const Actor* attacker = hurtActor->getAttacker();
        Json::Value details;
        details["hurtTime"] = hurtTime;
        details["bufferId"] = buffId;
        // Packs id and type into one number: id 123 with type 2 becomes 1232, and 0 means no
        // attacker. The product is made in 64 bits so that it cannot overflow an int on the way.
        details["flagId"] = attacker ? int(int64_t(attacker->getId()) * 10 + attacker->getActorType()) : 0;
        Json::StreamWriterBuilder compact;
        // An empty indentation keeps the JSON on one line, so the newline added at the end is the
        // only one.
        compact["indentation"] = "";

        // On a PVP map every victim goes out as 1, whatever its type.
        const bool isPlayer = hurtActor->getActorType() == Actor::PlayerType || map->IsPVP();
        // Unlike an attack's, this y counts from the map's upper edge: the server expects it so.
        const int x = hurtActor->getPositionX(), y = map->getMapHeight() - hurtActor->getPositionY();
        tell(
            MessageId::Hurt, hurtActor->getId(), isPlayer ? 1 : 2, x, y, int(hurtActor->getHurtDir()),
            hurtType, hurtValue, int(hurtActor->isDeath()), Player::getMaxHitCount(), 0, 0, 0,
            Json::writeString(compact, details) + '\n');
        return;
    }
    const Player* player = Player::getLocalPlayer();
    // A hit that the monster survives, or one on a player, sends nothing here.
    const bool isKill = hurtActor->getActorType() == Actor::MonsterType && hurtActor->isDeath();
    if (player && isKill && map->IsSingleCopyMode())
        tell(
            MessageId::MonsterKilled, hurtActor->getId(), Player::getMaxHitCount(), player->getHP(),
            player->getMP(), int(areAllMonstersDead()));
}

// Fills in the head of the caller's message in place; without hits it is left untouched and
// unsent. The attacker's type is cast by number, so both enums have to agree in their values.
void net_hurtSyncWithProtoBuffer(int skillId, Actor* attacker, newFight::HurtSync& hits)
{
    const Map* map = Map::getRunningInstance();
    if (!map || !map->IsNewFightMode() || hits.syncdatas().empty()) return;
    hits.set_attackerid(attacker->getId());
    hits.set_attackertype(newFight::ActorType(attacker->getActorType()));
    hits.set_skillid(skillId);
    hits.set_hitcount(Player::getMaxHitCount());
    send(MessageId::HurtSync, hits);
}

void net_allMonsterHP()
{
    const Map* map = Map::getRunningInstance();
    const Player* player = Player::getLocalPlayer();
    if (!map || !map->isBattleMode() || !player) return;

    // "id,hp#id,hp#", as many as fit with the player's number behind them
    constexpr int HeadOfText = 3, Number = 5;
    std::string text;
    for (auto& [id, monster] : GameMediator::getInstance()->getMonsters())
    {
        if (!monster) continue;
        const std::string entry = std::to_string(id) + ',' + std::to_string(monster->getHP()) + '#';
        // Stops at the first entry that would not fit whole, so none is cut in half. Monsters 7
        // and 9 with 120 and 0 left make "7,120#9,0#".
        if (text.size() + entry.size() > CPackingData::MaxBody - HeadOfText - Number) break;
        text += entry;
    }
    if (!text.empty()) tell(MessageId::MonstersHp, text, player->getHP());
}
