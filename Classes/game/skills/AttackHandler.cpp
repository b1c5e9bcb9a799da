/*
 * Decides from a table who hurts whom: the type of the running map and the kind of attacker select
 * the rules, and each branch of a rule names the targets and the harm. For each branch a Strike
 * walks the candidates, leaves out those already hit or outside the zone, works out the hit,
 * applies it, adds buffs and reports the damage. The skill keeps the list of those it has hit,
 * which all branches share. At the end the last one hit shows his head display, and a monster is
 * heard.
 */
#include "game/skills/AttackHandler.h"

#include "game/actors/CityWarTower.h"
#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/actors/WorldBoss.h"
#include "game/buffs/BufferManager.h"
#include "game/playerState/HurtState.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/skills/BaseSkill.h"
#include "game/skills/HurtMeasure.h"
#include "game/world/Music.h"
#include "game/world/World.h"
#include "net/FightSync.h"
#include "proto/NewFightProto.pb.h"

namespace
{
namespace newFight = proto::newFight;

enum class Targets
{
    Monsters,
    Players,
    Foes,   // the players of other camps
    Hero,
    Bosses,
    Towers,
    HostileTowers,
};

// With None and Reaction no damage is worked out and nothing is reported from here. The other
// kinds do both, through the same steps in Strike::hit.
enum class Harm
{
    None,       // the server will tell; until then he only shows the hit's effect
    Reaction,   // only buffs and the hit's effect; another client works out the rest
    Full,
    HeroOnly,     // full; other players' clients see to theirs
    NumberOnly,   // bosses and towers don't reel
    ShareOfHp,
};

// Bits that a Branch joins with |, so a new one has to be the next power of two.
enum Extra : unsigned
{
    CountsForSeries = 1,
    BuffsOnDamage = 2,
    BuffsAlways = 4,
    HidesCritical = 8,   // from the number, not from the server
    MeetsTheDead = 16,
};

// What one kind of attacker does to one kind of target.
struct Branch
{
    Targets targets;
    Harm harm;
    unsigned extras = 0;
};

constexpr Branch PlayerAttackMonster{Targets::Monsters, Harm::Full, CountsForSeries | BuffsOnDamage};
constexpr Branch PlayerAttackCharacter{Targets::Foes, Harm::Full, BuffsOnDamage};
constexpr Branch PlayerAttackWorldBoss{Targets::Bosses, Harm::NumberOnly};
constexpr Branch PlayerAttackTower{Targets::HostileTowers, Harm::NumberOnly};
constexpr Branch CharacterAttackMonster{Targets::Monsters, Harm::Reaction, BuffsAlways};
constexpr Branch CharacterAttackPlayer{Targets::Foes, Harm::None};
constexpr Branch CharacterAttackTower{Targets::Towers, Harm::None};
constexpr Branch RobotAttackPlayer{Targets::Foes, Harm::Full, BuffsAlways | HidesCritical};
constexpr Branch MonsterAttackPlayer{Targets::Players, Harm::HeroOnly, BuffsAlways};
constexpr Branch DungeonMonsterAttackPlayer{Targets::Players, Harm::HeroOnly, BuffsAlways | MeetsTheDead};
constexpr Branch WorldBossAttackPlayer{Targets::Hero, Harm::ShareOfHp};

enum class Attacker
{
    Hero,
    Character,   // another player
    Robot,       // an opponent who has no client of his own
    Monster,
    WorldBoss,
    Other,
};

struct Rule
{
    // A reference, not a copy, so the list has to live as long as the table.
    const std::vector<Map::EMapType>& maps;
    Attacker attacker;
    std::vector<Branch> branches;
};

const std::vector<Map::EMapType> Dungeons = {
    Map::StoryDungeon,   Map::Room,
    Map::SoloBattle,     Map::Waves,
    Map::Tutorial,       Map::GoldDungeon,
    Map::StarDungeon,    Map::Skirmish,
    Map::Hunt,           Map::JewelDungeon,
    Map::LectionDungeon, Map::ExperienceDungeon,
    Map::ChapterDungeon, Map::NightmareDungeon,
    Map::SpecialDungeon, Map::Invasion,
};
// The rules for these differ from those for the dungeons in one point: monsters here pass over the
// dead.
const std::vector<Map::EMapType> Duels = {Map::PlainDuel, Map::PeakDuel, Map::TimedDuel, Map::WesternJourney};
const std::vector<Map::EMapType> BossFight = {Map::WorldBoss}, Siege = {Map::Siege},
                                 NewFight = {Map::NewFight};

// A pair of map and attacker that is not listed hurts nobody, which is how Attacker::Other stays
// harmless. The branches of a rule run in the order given, so in a siege the hero's hit goes to
// players, then monsters, then towers.
const Rule Rules[] = {
    {Dungeons, Attacker::Hero, {PlayerAttackMonster}},
    {Dungeons, Attacker::Character, {CharacterAttackMonster}},
    {Dungeons, Attacker::Monster, {DungeonMonsterAttackPlayer}},
    {Duels, Attacker::Hero, {PlayerAttackMonster}},
    {Duels, Attacker::Character, {CharacterAttackMonster}},
    {Duels, Attacker::Monster, {MonsterAttackPlayer}},
    {BossFight, Attacker::Hero, {PlayerAttackWorldBoss}},
    {BossFight, Attacker::WorldBoss, {WorldBossAttackPlayer}},
    {Siege, Attacker::Hero, {PlayerAttackCharacter, PlayerAttackMonster, PlayerAttackTower}},
    {Siege, Attacker::Character, {CharacterAttackMonster, CharacterAttackTower}},
    {Siege, Attacker::Monster, {MonsterAttackPlayer}},
    {NewFight, Attacker::Hero, {PlayerAttackCharacter}},
    {NewFight, Attacker::Robot, {RobotAttackPlayer}},
    {NewFight, Attacker::Character, {CharacterAttackPlayer}},
};

Attacker kindOf(const Actor& attacker, const Map& map)
{
    switch (attacker.getActorType())
    {
    case Actor::PlayerType:
        if (attacker.isLocalPlayer()) return Attacker::Hero;
        // In a new fight a player with the id 0 or -3 is a robot and one with 17 is somebody
        // else's hero. On other maps the id doesn't matter.
        return map.IsNewFightMode() && attacker.getId() < 1 ? Attacker::Robot : Attacker::Character;
    case Actor::MonsterType:
        return Attacker::Monster;
    case Actor::WorldBossType:
        return attacker.isDeath() ? Attacker::Other : Attacker::WorldBoss;   // its last stones may still fall
    default:
        return Attacker::Other;
    }
}

// Held, because a hit may take somebody out of the table.
template <class T, class Test>
std::vector<RefPtr<Actor>> pick(const GameMediator::ById<T>& table, Test isWanted)
{
    std::vector<RefPtr<Actor>> picked;
    picked.reserve(table.size());
    // The test sees the table's own type, but the list keeps plain actors. Whoever needs the type
    // later has to cast back, and relies on the branch to know it.
    for (const auto& [id, actor] : table)
        if (actor && isWanted(*actor)) picked.emplace_back(actor.get());
    return picked;
}

// Under Harm::None it keeps these defaults.
struct Hit
{
    int damage = 0;
    bool critical = false;
    int kinds = HurtKind::None;
    int direction = 0;
    float time = 0;
    int buffId = 0;
};

// One branch of one hit phase: the walk over its targets, and the batch that reports them.
class Strike
{
public:
    // Keeps references and bare pointers, so it must not outlive the hit for which it is made.
    Strike(
        const Branch& branch, const Map& map, Actor* attacker, BaseSkill* skill,
        std::vector<Actor*>* hurtList)
        : m_branch(branch),
          m_map(map),
          m_attacker(attacker),
          m_skill(skill),
          m_hurtList(hurtList)
    {}

    void walk(Point origin);
    void hit(Actor* target);
    void sendBatch() { net_hurtSyncWithProtoBuffer(m_skill->getId(), m_attacker, m_batch); }

private:
    bool has(Extra extra) const { return m_branch.extras & extra; }
    bool dealsDamage() const { return m_branch.harm != Harm::None && m_branch.harm != Harm::Reaction; }
    std::vector<RefPtr<Actor>> getCandidates() const;
    int campOf(Player& player) const;
    Hit measure(Actor* target) const;
    bool apply(const Hit& hit, Actor* target) const;
    void appendHurtSyncData(const Hit& hit, Actor* target);

    const Branch& m_branch;
    const Map& m_map;
    Actor* const m_attacker;
    BaseSkill* const m_skill;
    std::vector<Actor*>* const m_hurtList;
    newFight::HurtSync m_batch;
};

int Strike::campOf(Player& player) const
{
    // The two modes keep the camp in different records of the player.
    return m_map.IsNewFightMode() ? player.getPKPlayer().camp : player.getBattlePlayer().camp;
}

std::vector<RefPtr<Actor>> Strike::getCandidates() const
{
    GameMediator* scene = GameMediator::getInstance();
    const auto all = [](const Actor&) { return true; };
    const auto isFoe = [&](Player& player) {
        // The attacker is cast without a test, so Targets::Foes may stand only in rules for the
        // hero, a character or a robot, which kindOf finds among players alone. He shares his own
        // camp, and so is not his own foe.
        return campOf(player) != campOf(static_cast<Player&>(*m_attacker));
    };
    switch (m_branch.targets)
    {
    case Targets::Monsters:
        return pick(scene->getMonsters(), all);
    case Targets::Players:
        return pick(scene->getPlayers(), all);
    case Targets::Foes:
        return pick(scene->getPlayers(), isFoe);
    case Targets::Hero:
        return pick(scene->getPlayers(), std::mem_fn(&Actor::isLocalPlayer));
    case Targets::Bosses:
        return pick(scene->getWorldBossMap(), all);
    case Targets::Towers:
        return pick(scene->getCityWarTowerMap(), all);
    case Targets::HostileTowers:
        return pick(scene->getCityWarTowerMap(), std::not_fn(&CityWarTower::isFriend));
    }
    return {};
}

void Strike::walk(Point origin)
{
    for (Actor* target : getCandidates())
    {
        if (target->isDeath() && !has(MeetsTheDead)) continue;
        // Somebody hit by an earlier frame or branch is left out until the skill clears its list.
        if (m_skill->hasHurter(target) || !m_skill->isInAttackZoom(origin, target)) continue;
        // He is noted before the hit is tried. If he then withstands it, later frames of the cast
        // don't try him again.
        m_skill->addHurter(target);
        target->setAttacker(m_attacker);
        // The others are noted and learn who attacked them, but their harm is left to their own
        // clients.
        if (m_branch.harm != Harm::HeroOnly || target->isLocalPlayer()) hit(target);
    }
}

void Strike::hit(Actor* target)
{
    Hit hit = measure(target);
    // A refused hit leaves no trace: no entry in the list, no count, no buff and no report.
    if (!apply(hit, target)) return;
    if (m_hurtList) m_hurtList->push_back(target);
    // Counts targets, not swings: three monsters under one blow add 3. The cast holds because only
    // a branch of the hero's has this bit.
    if (has(CountsForSeries)) static_cast<Player*>(m_attacker)->addHitCount(1);

    BufferManager* buffs = getBufferManager(m_attacker);
    // BuffsAlways also works with a damage of 0, as under Harm::Reaction. The buff has to be added
    // before the reports below, which carry its id.
    if (buffs && (has(BuffsAlways) || (has(BuffsOnDamage) && hit.damage > 0)))
        hit.buffId = buffs->addBuffForEnemy(m_skill->getId(), target, {hit.damage});
    // What follows tells others about damage, so it is for those branches that deal some.
    if (!dealsDamage()) return;
    appendHurtSyncData(hit, target);
    net_hurtSynch(m_skill->getId(), target, hit.kinds, hit.damage, hit.time, hit.buffId, {});
}

Hit Strike::measure(Actor* target) const
{
    Hit hit;
    if (m_branch.harm == Harm::None) return hit;
    // A share of HP counts as critical, whatever the target.
    hit.critical = m_branch.harm == Harm::ShareOfHp;
    if (m_branch.harm == Harm::ShareOfHp)
        hit.damage = target->getMaxHP() * static_cast<WorldBoss*>(m_attacker)->getHurtRatio(m_skill->getId());
    else if (dealsDamage())
        hit.damage = getHurtValue(m_attacker, target, m_skill, hit.critical);
    // Under Harm::Reaction the damage stays 0, but kind, direction and time are still needed to
    // make the target reel. The kind comes before the time, which depends on it.
    hit.kinds = getHurtType(m_skill, m_attacker, target);
    hit.direction = getHurtDir(m_attacker, m_skill, target);
    hit.time = getHurtTime(m_skill, hit.kinds, m_attacker);
    return hit;
}

bool Strike::apply(const Hit& hit, Actor* target) const
{
    switch (m_branch.harm)
    {
    case Harm::None:
        // Counts as a hit although nothing was done, so the target still gets into the caller's
        // list.
        return true;
    case Harm::Reaction:
        return target->hurtOnlyAction(hit.kinds, hit.direction, hit.time);
    case Harm::NumberOnly:
        return target->hurtOnlyNumber(hit.damage, hit.direction, hit.critical);
    // Full, HeroOnly and ShareOfHp come here. They differ in whom they reach and how the damage is
    // found, not in how it is taken.
    default:
        return target->hurt(
            m_skill, hit.damage, hit.kinds, hit.direction, hit.time, hit.critical && !has(HidesCritical));
    }
}

void describeReaction(newFight::HurtParam& param, const HurtState& state)
{
    param.set_hurttime(state.getHurtTime());
    param.set_flyheight(state.getFloatHeight());
    param.set_secondflyheight(state.getSecondFloatHeight());
    param.set_targetx(state.getAwayTargetPos().x);
    param.set_targety(state.getAwayTargetPos().y);
}

// Only a new fight sends the batch, and only players are in one.
void Strike::appendHurtSyncData(const Hit& hit, Actor* target)
{
    if (!m_map.IsNewFightMode()) return;
    const auto* player = static_cast<const Player*>(target);
    // Filled in after the hit has been applied, so place, death and state are those it has led to.
    newFight::HurtSyncData& entry = *m_batch.add_syncdatas();
    entry.set_hurterid(player->getId());
    entry.set_hurtertype(newFight::Player);
    entry.set_hurtposx(player->getPositionX());
    entry.set_hurtposy(player->getPositionY());
    entry.set_hurtvalue(hit.damage);
    entry.set_hurttype(hit.kinds);
    entry.set_isdead(player->isDeath());
    entry.set_buffid(hit.buffId);
    entry.set_dir(player->getHurtDir());
    entry.set_iscritical(hit.critical);
    entry.set_flag(player->getSyncWalkFlag());
    // The details of reeling mean something only while he reels. In any other state the entry goes
    // without them.
    if (player->getState() == StateId::Hurt)
        describeReaction(*entry.mutable_param(), *player->getHurtState());
}

void playHurtSound(Monster& monster)
{
    Music* music = World::getInstance()->getMusic();
    const BattleMonster& record = monster.getBattleMonster();
    // The first part decides the sound, so a monster without parts is silent.
    if (!music || record.partList.empty()) return;
    // The hit has been applied by now, so a killing blow gives the sound of death instead of that
    // of a hit.
    if (monster.isDeath())
        music->playMonsterDeathMusic(record.partList.front());
    else
        music->playMonsterHitMusic(record.partList.front(), record.monsterAttribute.occupation);
}

void showHpBarWithLastHurter(Actor* actor)
{
    const bool isMonster = actor->getActorType() == Actor::MonsterType;
    // World bosses and towers are left out here and get neither display nor sound.
    if (isMonster || actor->getActorType() == Actor::PlayerType) actor->showHead();
    if (isMonster) playHurtSound(static_cast<Monster&>(*actor));
}
}

AttackHandler* AttackHandler::getInstance()
{
    static AttackHandler instance;
    return &instance;
}

void AttackHandler::handleAttack(
    Actor* attacker, BaseSkill* skill, Point origin, std::vector<Actor*>* hurtList)
{
    const Map* map = Map::getRunningInstance();
    // Between two maps there is nobody to hit, so a late frame or shot ends here.
    if (!map || !attacker || !skill) return;
    const Attacker kind = kindOf(*attacker, *map);
    for (const Rule& rule : Rules)
    {
        // The search goes on after a match, so a second rule for the same map and attacker would
        // add its branches.
        if (rule.attacker != kind || !std::ranges::count(rule.maps, map->getMapType())) continue;
        for (const Branch& branch : rule.branches)
        {
            // A new Strike for each branch starts with an empty batch, so targets are not reported
            // twice.
            Strike strike(branch, *map, attacker, skill, hurtList);
            strike.walk(origin);
            strike.sendBatch();
        }
    }
    // The list may hold targets from before this call, and then its last one need not be from this
    // hit. A caller who passes no list gets neither display nor sound.
    if (hurtList && !hurtList->empty()) showHpBarWithLastHurter(hurtList->back());
}

void AttackHandler::_onTowerAttackPlayer(
    Actor* tower, BaseSkill* skill, Actor* player, std::vector<Actor*>* hurtList)
{
    if (const Map* map = Map::getRunningInstance())
        Strike(MonsterAttackPlayer, *map, tower, skill, hurtList).hit(player);
}
