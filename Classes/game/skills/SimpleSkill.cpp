/*
 * Casts the monster skills that need no class of their own, telling them apart by id. At the
 * attack frame it strikes first and then shows effects: the attack type chooses between the blow
 * and the shot effects, and a switch on the id chooses within each. Nothing is kept between casts.
 */
#include "game/skills/SimpleSkill.h"

#include "game/actors/Actor.h"
#include "game/scene/Map.h"
#include "game/skills/SkillIds.h"

namespace
{
using namespace SkillId;

// The switches below have a case for each of these, which places its effects at the attack frame
// instead.
constexpr int WithoutBeginEffects[] = {Spit,  GroundSpikes, Bite,        Breath,    Volley,
                                       Blast, FirstSmash,   SecondSmash, ThirdSmash};
constexpr EffectPair Spikes{10156, 10157};

struct PillarRow
{
    int count;
    int behind;   // so far behind the caster the row begins; its first pillar stands one gap ahead
};
constexpr PillarRow PillarsByLevel[] = {{1, 0}, {4, 480}, {6, 720}, {8, 720}};
constexpr int PillarGap = 240;
}

void SimpleSkill::showBeginEffects()
{
    if (!std::ranges::count(WithoutBeginEffects, getId())) AnimatedSkill::showBeginEffects();
}

void SimpleSkill::onAttackFrame()
{
    strike();
    // Clearing after the strike lets the next attack frame hit the same targets again.
    if (getId() == Flurry) clearHurter();
    if (getAttackType() == Rectangle || getAttackType() == Circle)
        showBlowEffects();
    else
        showHurtingEffects();
}

Point SimpleSkill::getAttackPoint()
{
    return getActor()->getPosition() + getEffectOffset(getAttackDir());
}

void SimpleSkill::showBlowEffects()
{
    // A blow whose id has no case shows nothing more here.
    switch (getId())
    {
    case FirstSmash:
    case SecondSmash:
    case ThirdSmash:
        showOnMap(EffectOnActor, getCasterEffect(), getAttackPoint());
        showOnMap(EffectOnMap, getFloorEffect(), getAttackPoint());
        break;
    case Bite:
        showOnCaster(getCasterEffect(), getEffectOffset(getAttackDir()));
        break;
    }
}

void SimpleSkill::showHurtingEffects()
{
    // Cases that return replace the trajectory effect; those that break, and ids without a case,
    // go on to it.
    switch (getId())
    {
    case Spit:
    case Breath:
    case Eruption:
    case Blast:
        return showAtWeaponAndFeet();
    case Pillars:
        return raisePillars();
    case GroundSpikes:
        return showOnMap(EffectOnMap, Spikes, getActor()->getPosition());
    case Barrage:
        showOnMap(EffectAboveTarget, getTargetEffect(), getAttackPoint());
        break;
    case Volley:
        showAtWeaponAndFeet();
        break;
    }
    showOnMap(EffectAboveCaster, getTrajectoryEffect(), getAttackPoint());
}

void SimpleSkill::showAtWeaponAndFeet()
{
    showOnMap(EffectOnActor, getCasterEffect(), getAttackPoint());
    showOnMap(EffectOnMap, getFloorEffect(), getActor()->getPosition());
}

void SimpleSkill::raisePillars()
{
    const Map* map = Map::getRunningInstance();
    if (!map) return;
    const unsigned level = getSkillInfo().level;
    // Level 0 and levels past the table use the first row, a single pillar 240 ahead.
    const PillarRow row = PillarsByLevel[level < std::size(PillarsByLevel) ? level : 0];
    const Point caster = getActor()->getPosition();
    // The higher the caster stands on the map, the lower the z, so the pillars are drawn behind
    // what stands further down.
    const int z = map->getMapHeight() - caster.y;
    for (int pillar = 1; pillar <= row.count; ++pillar)
    {
        // At level 1 the row begins 480 behind, so its four pillars fall at -240, 0, 240 and 480.
        const int ahead = pillar * PillarGap - row.behind;
        const Point place{std::trunc(caster.x + (getFacing() == Avatar::Left ? -ahead : ahead)), caster.y};
        // The place of the caster himself stays free, so level 1 shows three pillars at most, and
        // those beyond the map's sides are dropped.
        if (ahead == 0 || place.x < 0 || place.x > map->getMapWidth()) continue;
        showOnMap(EffectAboveTarget, getTargetEffect(), place, z);
        showOnMap(EffectOnFloor, getTargetFloorEffect(), place, z);
    }
}
