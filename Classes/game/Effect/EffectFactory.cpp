/*
 * Turns effect ids into nodes on the screen and loads their pictures beforehand. Init fills
 * m_infos from the definitions file, and the other calls look their ids up there, so it has to
 * come first. CreateEffect is the one place where nodes are made: putEffectOnMap and
 * CreateUattackEffect both end in it. The preloading calls collect ids from skills or fixed lists
 * and pass the animation paths to EffectCopy.
 */
#include "game/Effect/EffectFactory.h"

#include "engine/base/Missing.h"
#include "game/Effect/EffectCopy.h"
#include "game/Effect/EffectIds.h"
#include "game/Effect/EffectNodes.h"
#include "game/actors/Actor.h"
#include "game/scene/Map.h"
#include "game/skills/BaseSkill.h"
#include "game/skills/SkillIds.h"
#include "game/tables/SkillTable.h"
#include "game/tables/Table.h"
#include "game/world/World.h"

namespace
{
// What a skill's code shows beyond the effects of its record.
const std::map<int, std::vector<int>> ExtraEffects = {
    {SkillId::Slash, {10008, 10009, 10078, 10079, 10080, 10081, 10082, 10083, 10084, 10085}},
    {SkillId::ThunderRush, {10088, 10089}},
    {SkillId::Whirlwind, {10094, 10095}},
    {SkillId::Thunderclap, {10092, 10093, 10022, 10023, 10020, 10021, 10226, 10227, 10170, 10171}},
    {SkillId::EnergyBolt, {10198, 10199, 10200, 10201, 10202, 10203}},
    {SkillId::LightningOrb, {10110, 10111}},
    {SkillId::MeteorShower, {10074, 10075, 10076, 10077, 10112, 10113}},
    {SkillId::Shot, {10052, 10053, 10054, 10055, 10056, 10057}},
    {SkillId::ArrowRain, {10044, 10045, 10112, 10113}},
    {SkillId::GroundSpikes, {10156, 10157}},
    {SkillId::Ray, {10170, 10171}},
    {SkillId::Pillars, {10216, 10217}},
    {SkillId::Eruption, {10176, 10177, 10178, 10179}},
    {SkillId::Blink, {10222, 10223}},
    {SkillId::Fist, {10234, 10236}},
    {SkillId::Stones, {10242, 10240}},
    {SkillId::Fog, {10238}},
};

// A template because SkillData and SkillInfo both serve as the source; each needs the id and the
// ten effect fields under these names. An id of 0 is ignored by AddImageCache.
template <class Skill>
void preloadEffectsOf(const Skill& skill)
{
    EffectFactory* factory = EffectFactory::GetInstance();
    for (int id :
         {skill.attackOneselfEffect_L, skill.attackOneselfEffect_R, skill.trajectoryEffect_L,
          skill.trajectoryEffect_R, skill.uattackFloorEffect_L, skill.uattackFloorEffect_R,
          skill.uattackOneselfEffect_L, skill.uattackOneselfEffect_R, skill.attackFloorEffect_L,
          skill.attackFloorEffect_R})
        factory->AddImageCache(id, EffectFactory::Kept);
    if (const auto extras = ExtraEffects.find(skill.id); extras != ExtraEffects.end())
        for (int id : extras->second) factory->AddImageCache(id, EffectFactory::Kept);
}

Effect* createNode(const EffectInfo& info, Effect::Setup setup, int z)
{
    switch (info.type)
    {
    case EffectType::Picture:
        return EffectTextures::create(setup, info.filename);
    case EffectType::Emitter:
        return EffectXMLParticle::create(setup, info);
    default:
        // Only animated effects let the caller's order replace the record's, and 0 means that the
        // caller has no wish. The setup is a copy, so the change ends here.
        if (z != 0) setup.z = z;
        return EffectXML::create(setup, info.xml, info.filename, info.loop);
    }
}

// Gives the order among the parent's children. An effect above a caster or target comes one step
// before it: with z 40 it gets 41. Types not listed get 0.
int zOrderOf(const Effect& effect, int z)
{
    switch (effect.getChildType())
    {
    case EffectOnWindow:
    case EffectOnHero:
    case EffectOnActor:
        return effect.GetZ();
    case EffectOnAvatar:
    case EffectOnMap:
    case EffectOnFloor:
        return z;
    case EffectAboveCaster:
    case EffectAboveTarget:
        return z + 1;
    default:
        return 0;
    }
}

struct HitEffects   // 0 for none
{
    int floor = 0, body = 0;
    bool isBodyAtFeet = false;
};

// Skills with their own rule are handled first, and the ids of the record serve all others. The
// order matters, since Shot and EnergyBolt fall through to the record unless their stage is 3.
HitEffects hitEffectsOf(const BaseSkill& skill, bool isLeft)
{
    constexpr int ChargedStage = 3;
    const SkillInfo& info = skill.getSkillInfo();
    const int floor = isLeft ? info.uattackFloorEffect_L : info.uattackFloorEffect_R;
    const int body = isLeft ? info.uattackOneselfEffect_L : info.uattackOneselfEffect_R;
    const int id = skill.getId(), stage = skill.getStage();

    using namespace EffectId;
    // Each stage moves two ids on: a body effect of 100 gives 100, 102 and 104 for stages 1 to 3.
    // Later stages and an id of 0 show nothing.
    if (id == SkillId::Slash) return {.body = stage <= 3 && body != 0 ? body + 2 * (stage - 1) : 0};
    if (id == SkillId::Shot && stage == ChargedStage)
        return {.body = isLeft ? ChargedShotHitL : ChargedShotHitR};
    if (id == SkillId::EnergyBolt && stage == ChargedStage)
        return {.body = isLeft ? ChargedBoltHitL : ChargedBoltHitR};
    if (id == SkillId::FrostSeal || id == SkillId::GroundSpikes) return {};
    if (id == SkillId::IceArrow) return {.body = isLeft ? IceArrowHitL : IceArrowHitR, .isBodyAtFeet = true};
    // Beside a floor effect the body effect is placed at the feet too; without one it goes to the
    // hurt point.
    return {floor, body, floor != 0};
}
}

EffectFactory* EffectFactory::GetInstance()
{
    static auto& instance = *new EffectFactory;
    return &instance;
}

void EffectFactory::Init()
{
    // Clears first, so definitions that have left the file do not linger. Pointers from
    // GetEffectInfo are invalid from here on.
    Release();
    LoadEffectFromXml();
}

void EffectFactory::Release()
{
    m_infos.clear();
}

void EffectFactory::LoadEffectFromXml()
{
    readEffectInfos("Effect/Effect.xml", m_infos);
}

// The pointer leads into m_infos and stays valid until Release or Init, even when other entries
// are added.
const EffectInfo* EffectFactory::GetEffectInfo(int effectId) const
{
    const auto info = m_infos.find(effectId);
    return info == m_infos.end() ? nullptr : &info->second;
}

Effect* EffectFactory::CreateEffect(
    EffectChildType type, Node* parent, int effectId, Point position, int z, Actor* owner, BaseSkill* skill)
{
    const EffectInfo* info = GetEffectInfo(effectId);
    // Only a positive id is reported as missing; 0 and below quietly give null.
    if (!info && effectId > 0) reportMissing("effect", effectId);
    if (!info || !parent) return nullptr;
    Effect* effect = createNode(
        *info, {type, owner, skill, effectId, info->z, info->next, info->delay, info->removenext}, z);
    if (!effect) return nullptr;

    // Attributes, position and parent are all in place before Active, so whatever starts there
    // finds the effect complete. The tag is given by addChild and must exist before the skill
    // notes it below.
    effect->AddEffectAttribute(info->attributeInfos);
    effect->setPosition(position);
    parent->addChild(effect, zOrderOf(*effect, z), m_nextTag++);
    effect->Active();
    // Restricted to effects whose parent is an actor; one put on the map is neither noted by the
    // skill nor changed in speed.
    if (skill && dynamic_cast<Actor*>(parent))
    {
        skill->appendEffectTag(effect->getTag());
        effect->setEffectPlaySpeed(skill->getSkillPlaySpeedMuti());
    }
    return effect;
}

void EffectFactory::CreateUattackEffect(
    const std::vector<Actor*>& targets, BaseSkill* skill, int direction, Actor* attacker)
{
    if (!skill) return;
    // May be null when no map runs; CreateEffect then returns null for each target.
    Map* map = Map::getRunningInstance();
    const auto [floor, body, isBodyAtFeet] = hitEffectsOf(*skill, direction == Avatar::Left);
    for (Actor* target : targets)
    {
        const Point feet = target->getPosition();
        // An offset from the feet: with feet at (200, 100) and a hurt point of (0, 60), the body
        // effect appears at (200, 160). A target without an avatar gets it at the feet.
        const Point hurtPoint =
            isBodyAtFeet || !target->getAvatar() ? Point() : target->getAvatar()->getHurtPoint();
        if (floor != 0) CreateEffect(EffectOnFloor, map, floor, feet, 0, attacker, skill);
        if (body != 0)
            CreateEffect(
                EffectAboveTarget, map, body, feet + hurtPoint, target->getZOrder(), attacker, skill);
    }
}

void EffectFactory::AddImageCache(int effectId, int level)
{
    const EffectInfo* info = effectId != 0 ? GetEffectInfo(effectId) : nullptr;
    // Pictures are left out because createNode builds them from a file name and not from an
    // animation file.
    if (info && info->type != EffectType::Picture)
        EffectCopy::GetInstance()->AddTextureCacheFile(info->xml, level);
}

void EffectFactory::AddSkillEffectImageCacheByID(int skillId)
{
    // An id that the skill table lacks loads nothing.
    if (const SkillData* skill = World::getSkillPropMap().find(skillId)) preloadEffectsOf(*skill);
}

void EffectFactory::AddSkillEffectImageCache(const SkillInfo& skill)
{
    preloadEffectsOf(skill);
}

void EffectFactory::AddSceneCommonEffect()
{
    using namespace EffectId;
    for (int id : {QuestTaken, QuestDone, LevelUp, Busy, MenuHighlight, FightingCapacityFire})
        AddImageCache(id, Kept);
}

// Drops the parsed records only; cached textures and the list of used packs remain.
void EffectFactory::RemoveEffectCopy()
{
    EffectCopy::GetInstance()->RemoveAllXmlDatas();
}

Effect* putEffectOnMap(EffectChildType type, int effectId, Point place, int z, Actor* owner, BaseSkill* skill)
{
    Map* map = Map::getRunningInstance();
    if (!map || effectId == 0) return nullptr;
    return EffectFactory::GetInstance()->CreateEffect(type, map, effectId, place, z, owner, skill);
}
