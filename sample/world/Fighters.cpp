/*
 * Makes the fighters and monsters of which a fight is built. The hero and other players share
 * makeFighter for attributes, hit points and place; then the hero's name, look and skills come
 * from his own record, and another player's from his data, class and level. A monster starts from
 * its row in the table, from which its attributes are worked out and its habits copied. Monsters
 * and drops are numbered by two counters that run on from fight to fight, so that an old id isn't
 * met again in a new one.
 */
#include "sample/server/Values.h"
#include "sample/world/Fights.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Skills.h"
#include "sample/world/Tables.h"

namespace sample
{
namespace
{
// Both are raised before use, so the first monster is 10001 and the first drop 1. No drop has the
// id 0, with which pickUp starts out before it reads the body.
int lastMonsterId = 10000, lastDropId = 0;

Fighter
makeFighter(int occupation, int level, const proto::playerbase::PlayerAttribute& attributes, Spot spot)
{
    Fighter fighter;
    // Fields are matched by name. Class and level are set afterwards, so that the copy can't
    // overwrite them.
    copyByName(attributes, *fighter.mutable_battleattribute());
    fighter.mutable_battleattribute()->set_occupation(occupation);
    fighter.mutable_battleattribute()->set_level(level);
    fighter.set_occupation(occupation);
    // He begins with full hit points and MP, whatever an earlier fight left him.
    fighter.set_hp(attributes.hp());
    fighter.set_maxhp(attributes.hp());
    fighter.set_mp(attributes.mp());
    fighter.set_maxmp(attributes.mp());
    fighter.set_x(spot.x);
    fighter.set_y(spot.fromTop());
    return fighter;
}

void setAttributes(Foe& monster)
{
    // Level, quality and class must have been set by now, as the values are worked out from them.
    const int level = monster.level(), quality = monster.quality();
    auto& values = *monster.mutable_monsterattribute();
    values.set_level(level);
    values.set_occupation(monster.occupation());
    // At level 10 the base is 650. Quality 1 or less keeps it, quality 2 doubles it to 1300, and
    // quality 3 gives four times as much, 2600.
    values.set_hp((150 + 50 * level) * std::max(1, 2 * quality - 2));
    values.set_mp(1000);
    // Level 10 and quality 1 give 25 + 10 + 90 = 125, for both kinds of attack.
    values.set_physicalattack(25 + 10 * quality + 9 * level);
    values.set_magicattack(values.physicalattack());
    values.set_physicaldefend(3 * level);
    values.set_magicdefend(3 * level);
    values.set_hit(20 + 5 * level);
    monster.set_hp(values.hp());
    monster.set_mp(values.mp());
    monster.set_initendure(quality > 1 ? 30 : 0);
}

// It notices the hero, closes in, and uses its one skill as often as it may.
void setHabits(Foe& monster, const Row& row)
{
    monster.set_type(row.number("type"));
    monster.set_move(row.number("move"));
    monster.set_movevelocity(row.number("movevelocity"));
    monster.set_range(row.number("range"));
    monster.set_moverangemin(row.number("moverange") / 3);
    monster.set_moverangemax(row.number("moverange"));
    monster.set_minwaittime(row.number("minWaittime"));
    monster.set_maxwaittime(row.number("maxWaittime"));
    monster.set_minresponsetime(row.number("minResponsetime"));
    monster.set_maxresponsetime(row.number("maxResponsetime"));
    monster.set_minrecovertime(row.number("minRecovertime"));
    monster.set_maxrecovertime(row.number("maxRecovertime"));
    monster.set_aitype(row.number("ai"));
    monster.set_invadetype(1);
    // The comparison gives 1 for a reach of more than 200 along x, otherwise 0.
    monster.set_attackrangetype(row.number("uattackRangeX") > 200);
    monster.set_listenattackprop(100);

    *monster.add_skilllist() = skillInfoOf(row.number("skillId"));
    auto& rule = *monster.add_monsterailist();
    rule.set_id(1);
    rule.set_cd(2000);
    // The id goes into the JSON as the table spells it, so the cell must hold a plain number. It
    // is the same skill that was just put on the list.
    rule.set_action(R"({"type":2001,"param":{"level":1,"skillId":)" + row.text("skillId") + "}}");
    rule.set_condition(R"([{"type":1002,"keepDistance":600}])");
}
}

Fighter heroAsFighter(Spot spot)
{
    const auto& base = hero().base;
    Fighter fighter = makeFighter(base.occupation(), base.level(), base.playerattribute(), spot);
    fighter.set_playerbaseid(hero().id());
    fighter.set_name(base.nickname());
    fighter.set_sex(base.sex());
    fighter.set_viplevel(base.playervip().level());
    fighter.set_armyname(base.armyname());
    fighter.set_rank(hero().militaryRank);
    fighter.set_camp(HerosCamp);
    fighter.set_recovertime(3);
    *fighter.mutable_partlist() = base.bodyidlist();
    *fighter.mutable_effectlist() = base.effectlist();
    hero().state<LearntSkills>().addTo(fighter);
    return fighter;
}

Fighter asFighter(const OtherPlayer& player, Spot spot, int camp)
{
    Fighter fighter = makeFighter(player.occupation, player.level, attributesAt(player.level), spot);
    fighter.set_playerbaseid(player.id);
    fighter.set_name(player.name);
    fighter.set_sex(player.sex);
    fighter.set_viplevel(player.vipLevel);
    fighter.set_camp(camp);
    for (int part : lookOf(player.occupation, player.sex)) fighter.add_partlist(part);
    // Nobody keeps another player's skills, so they are worked out here from class and level and
    // thrown away afterwards.
    LearntSkills(player.occupation, player.level).addTo(fighter);
    return fighter;
}

void makeSure(Fighter& fighter)
{
    // Call this on a finished fighter: makeFighter copies whole attributes in and would undo it.
    // Hit points and skills stay as they are.
    fighter.mutable_battleattribute()->set_hit(100000);
    fighter.mutable_battleattribute()->set_critical(-1);
}

Foe makeMonster(int kind, Spot spot, int level)
{
    Foe monster;
    monster.set_id(++lastMonsterId);
    monster.set_monsterid(kind);
    monster.set_x(spot.x);
    monster.set_y(spot.fromTop());
    monster.set_camp(OtherCamp);
    const Row* row = table("config/baseMonster").find(kind);
    // An unknown kind still gives a monster with id, place and camp, but no level, hit points or
    // skill has been set.
    if (!row) return monster;

    monster.set_name(row->text("name"));
    monster.add_partlist(row->number("part"));
    monster.set_headmodule(row->number("head"));
    monster.set_level(level > 0 ? level : row->number("level"));
    monster.set_quality(row->number("quality"));
    monster.set_occupation(row->number("occupation"));
    // Only now, after level, quality and class, which it reads.
    setAttributes(monster);
    setHabits(monster, *row);
    return monster;
}

void addDrop(Foe& monster, int itemKind, int number)
{
    // Add drops before the monster is handed to startFight or addWave, because the fight keeps a
    // copy of its own.
    auto& drop = *monster.add_droplist();
    drop.set_id(++lastDropId);
    drop.set_itemid(itemKind);
    drop.set_number(number);
}
}
