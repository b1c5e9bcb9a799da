/*
 * Plays what others do in the current fight: walks, casts, hits, assaults and departures. A deed
 * finds its actor, works out places and times from the server's copy of the fight, and goes out as
 * protobuf in a new fight or as a typed body in the other kinds. The server's copy follows: a walk
 * moves the actor, and a hit is passed on to takeHit. An assault is made of the simpler deeds, a
 * walk first and then, timed by its length, a cast and a hit.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/NewFightProto.pb.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Fights.h"

// What others do in a fight. A new fight has messages of its own for it, which carry each player's flag: his
// client and all others drop what he did before his last reaction.
namespace sample
{
namespace
{
namespace newFight = proto::newFight;

// WalkSpeed is distance per second and CastTime milliseconds; the other two are distances along x.
constexpr int WalkSpeed = 360, CastTime = 600, SlideWidth = 60, ArmsLength = 110;

// With an overload for each kind of actor, the generic lambdas below serve fighters and monsters
// alike.
int typeOf(const Fighter&)
{
    return newFight::Player;
}

int typeOf(const Foe&)
{
    return newFight::Monster;
}

// Actors keep y as fromTop gives it, so it has to be turned back before it is used as a Spot.
Spot placeOf(const auto& actor)
{
    return Spot::fromWire(actor.x(), actor.y());
}

// Needs a current fight, because currentFight may give null; the callers ask from within
// withActor.
bool isNewFight()
{
    return currentFight()->type == Map::NewFight;
}

struct Target
{
    int id = 0;   // 0: all who are against him have fallen
    Spot place;
};

Target findNearestFoe(const auto& actor)
{
    const Spot here = placeOf(actor);
    Target nearest;
    const auto consider = [&](int id, const auto& other) {
        const Spot there = placeOf(other);
        // This also rules out the actor himself, who is of his own camp.
        if (other.hp() <= 0 || other.camp() == actor.camp()) return;
        // Only the distance along x counts, not the depth. For an actor at 400, a foe at 300 is
        // nearer than one at 540. Of two equally near, the one considered first stays: the hero,
        // then the other fighters, then the monsters.
        if (!nearest.id || std::abs(there.x - here.x) < std::abs(nearest.place.x - here.x))
            nearest = {id, there};
    };
    consider(currentFight()->hero.playerbaseid(), currentFight()->hero);
    for (const Fighter& other : currentFight()->others) consider(other.playerbaseid(), other);
    for (const Foe& monster : currentFight()->monsters) consider(monster.id(), monster);
    return nearest;
}

double secondsFor(Spot from, Spot to)
{
    // Depth counts double: 180 along x takes half a second, and so does 90 in y.
    return std::hypot(to.x - from.x, 2 * (to.y - from.y)) / WalkSpeed;
}

int facingTowards(Spot from, Spot to)
{
    return to.x < from.x ? FacingLeft : FacingRight;
}

// The start is the moment at which the value is made, in milliseconds. The end is worked out from
// it, so both times in a message belong together.
struct Walk
{
    int id, type;
    Spot from, to;
    double start = wallClockMilliseconds();

    double end() const { return start + secondsFor(from, to) * 1000; }
};

std::string typedWalk(const Walk& walk)
{
    // The type and the coordinates are cast because this body is made of chars and shorts; passed
    // as they are, they would reach typed with other types.
    const char facing = facingTowards(walk.from, walk.to), stops = 1;
    return typed(
               walk.id, char(walk.type), short(walk.from.x), short(walk.from.fromTop()), walk.start,
               short(walk.to.x)) +
           typed(short(walk.to.fromTop()), walk.end(), facing, stops, 0, currentFight()->sceneId);
}

newFight::WalkSync newWalk(const Walk& walk)
{
    newFight::WalkSync message;
    message.set_walkerid(walk.id);
    message.set_starttime(walk.start);
    message.set_startx(walk.from.x);
    message.set_starty(walk.from.fromTop());
    message.set_endtime(walk.end());
    message.set_endx(walk.to.x);
    message.set_endy(walk.to.fromTop());
    message.set_direction(facingTowards(walk.from, walk.to));
    message.set_stop(true);
    // The flag is the walker's present count of reactions, which newHit raises and hearHits takes
    // over from the client.
    message.set_flag(currentFight()->reels[walk.id]);
    return message;
}

newFight::AttackSync newCast(int id, int skill, int facing, Spot at)
{
    newFight::AttackSync message;
    message.set_attackerid(id);
    message.set_skillid(skill);
    message.set_dir(facing);
    message.set_x(at.x);
    message.set_y(at.y);
    message.set_starttime(wallClockMilliseconds());
    // Based on the start in the message and not on a second look at the clock, so the two are
    // exactly CastTime apart.
    message.set_endtime(message.starttime() + CastTime);
    message.set_flag(currentFight()->reels[id]);
    message.set_castsuccess(true);
    return message;
}

// What both forms of the message need, gathered by sendHit. An hpLeft of 0 stands for death in
// either form.
struct Hit
{
    int id = 0, type = 0;
    Spot at{};
    int from = 0;   // the side from which it comes: FacingLeft or FacingRight
    int skill = 0, damage = 0, hpLeft = 0;
    Blow blow{};

    // He slides away from the blow: hit from the left at 400 he ends at 460, hit from the right at
    // 340.
    int slideEnd() const { return at.x + (from == FacingLeft ? SlideWidth : -SlideWidth); }
};

std::string typedHit(const Hit& hit)
{
    // flagId joins the attacker's id and his kind in one number, the id times ten plus the type.
    const std::string more = R"({"hurtTime":300,"skillId":)" + std::to_string(hit.skill) + R"(,"bufferId":)" +
                             std::to_string(hit.blow.buff) + R"(,"flagId":)" +
                             std::to_string(hit.blow.attacker * 10 + newFight::Player) + "}";
    // This body counts types one higher than typeOf does, as the one for Attack in sendCast does
    // too.
    return typed(
               hit.id, hit.type + 1, hit.at.x, hit.at.y, hit.from, hit.blow.kinds, hit.damage,
               int(hit.hpLeft == 0)) +
           typed(hit.slideEnd(), hit.at.y, 0, hit.hpLeft, more);
}

newFight::HurtSync newHit(const Hit& hit)
{
    int& reels = currentFight()->reels[hit.id];
    // Raised before the flag is written, so that the hit itself carries the new count and earlier
    // deeds of the one who was hit are out of date. A blow without kinds that leaves him alive
    // interrupts nothing, and the count stays. The reference writes straight into the fight.
    if (hit.blow.kinds || hit.hpLeft == 0) ++reels;
    newFight::HurtSync message;
    message.set_attackerid(hit.blow.attacker);
    message.set_skillid(hit.skill);
    newFight::HurtSyncData& wound = *message.add_syncdatas();
    wound.set_hurterid(hit.id);
    wound.set_hurtposx(hit.at.x);
    wound.set_hurtposy(hit.at.y);
    wound.set_hurtvalue(hit.damage);
    wound.set_hurttype(hit.blow.kinds);
    wound.set_isdead(hit.hpLeft == 0);
    wound.set_buffid(hit.blow.buff);
    wound.set_dir(hit.from);
    wound.set_flag(reels);
    wound.mutable_param()->set_hurttime(300);
    wound.mutable_param()->set_targetx(hit.slideEnd());
    wound.mutable_param()->set_targety(hit.at.y);
    return message;
}
}

void sendWalk(Connection& client, int id, Spot to)
{
    withActor(id, [&](auto& actor) {
        const Walk walk{id, typeOf(actor), placeOf(actor), to};
        isNewFight() ? client.send(MessageId::WalkSync, newWalk(walk))
                     : client.send(MessageId::TimedWalk, typedWalk(walk));
        // The server has him at the goal at once, while the client still shows him walking. A
        // second walk sent meanwhile starts from that goal.
        actor.set_x(to.x);
        actor.set_y(to.fromTop());
    });
}

void sendCast(Connection& client, int id, int skill)
{
    withActor(id, [&](const auto& actor) {
        // The dead don't cast, and without a skill there would be no first one to fall back on
        // below.
        if (actor.hp() <= 0 || actor.skilllist().empty()) return;
        const Spot at = placeOf(actor);
        const int facing = facingTowards(at, findNearestFoe(actor).place), stage = 0;
        if (!skill) skill = actor.skilllist(0).id();
        if (isNewFight()) return client.send(MessageId::AttackSync, newCast(id, skill, facing, at));
        const double end = wallClockMilliseconds() + CastTime;
        client.send(MessageId::Attack, typed(id, typeOf(actor) + 1, skill, stage, facing, at.x, at.y, end));
    });
}

void sendHit(Connection& client, int id, int damage, Blow blow)
{
    Hit hit{.id = id, .damage = damage, .blow = blow};
    withActor(id, [&](const auto& actor) {
        const Fighter* attacker = findFighter(blow.attacker);
        hit.type = typeOf(actor);
        hit.at = placeOf(actor);
        // findFighter knows the hero and the other players but no monsters. A blow from a monster,
        // or from nobody, therefore comes from the left and with skill 0.
        hit.from = attacker ? facingTowards(hit.at, placeOf(*attacker)) : FacingLeft;
        hit.skill = attacker ? attacker->skilllist(0).id() : 0;
        hit.hpLeft = std::max(actor.hp() - damage, 0);
        isNewFight() ? client.send(MessageId::HurtSync, newHit(hit))
                     : client.send(MessageId::Hurt, typedHit(hit));
    });
    // Comes after the message, because a death can set off calls that start another scene, and
    // then this fight is no longer the current one.
    takeHit(client, id, damage, hit.hpLeft == 0);
}

void sendAssault(Connection& client, int id, int damage)
{
    constexpr double Windup = 0.3;
    withActor(id, [&](const auto& actor) {
        const Target foe = findNearestFoe(actor);
        if (actor.hp() <= 0 || !foe.id) return;
        // A copy taken before sendWalk moves the actor to his goal, so the delays below still
        // measure the whole way.
        const Spot from = placeOf(actor);
        // He stops short on the side from which he comes: for a foe at 300 he goes from 500 to
        // 410, or from 100 to 190.
        const Spot to{foe.place.x + (foe.place.x < from.x ? ArmsLength : -ArmsLength), foe.place.y};
        sendWalk(client, id, to);
        laterInScene(client, secondsFor(from, to), [=, &client] { sendCast(client, id); });
        if (id < 1) return;   // the hero's client works out a robot's hits
        // The foe was chosen before the walk and is hit even if somebody else is nearer by now.
        laterInScene(client, secondsFor(from, to) + Windup, [=, &client] {
            sendHit(client, foe.id, damage, {.attacker = id});
        });
    });
}

void sendLeave(Connection& client, int id)
{
    if (!currentFight()) return;
    // He is taken out without a death: no kill is counted and onCleared isn't called, even if he
    // was the last foe.
    std::erase_if(currentFight()->others, [&](const Fighter& other) { return other.playerbaseid() == id; });
    client.send(MessageId::RemovePlayer, typed(id));
}
}
