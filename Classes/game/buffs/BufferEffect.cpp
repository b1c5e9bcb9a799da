/*
 * Turns the effects in a buff's definition into changes on an actor. `createBuffFromJson` makes an
 * effect and `parse` fills `m_param` with the numbers its kind needs; later `onEffect` looks up
 * the kind, checks its scope and runs its action on a short-lived `Use`. Actions that keep sums
 * write to the target's `BufferManager`, with a sign that lets the same code apply and take back.
 * Others, such as a tick of damage, act on the actor at once and ignore the sign.
 */
#include "game/buffs/BufferEffect.h"

#include "common/Saturated.h"
#include "common/files/Json.h"
#include "game/actors/Actor.h"
#include "game/buffs/BuffTexts.h"
#include "game/buffs/BufferManager.h"
#include "game/playerState/HurtParams.h"
#include "ui/widgets/notices/texttip.h"

#include <climits>

// One use of an effect on an actor, and all that a kind may do in it.
struct BufferEffect::Use
{
    BufferEffect& effect;
    Actor& target;
    BufferManager& sums;
    // May be null for kinds in the scope `AllBuffs`; those in `LocalBuffs` run only with a buff
    // that is local.
    BufferBase* buff;
    int sign;

    int skillId() const { return effect.integer("skillId"); }
    // With a sign of -1 this is the exact opposite of what was added, which is how a buff's end
    // restores the sums.
    float change(std::string_view key) const { return sign * effect.number(key); }
    void add(int& sum, std::string_view key) const { sum = saturated(float(sum) + change(key)); }
    void addChance(int& sum) const { sum = saturated(sum + int64_t(sign) * effect.integer("prob")); }

    void addSeniorHurt() const { sums.hurtIncreases[skillId()].seniorHurt += change("seniorHurt"); }
    void addBaseHurt() const { add(sums.hurtIncreases[skillId()].baseHurt, "baseHurt"); }
    void addCooldown() const { add(sums.cooldowns[skillId()], "cd"); }

    void addRange() const
    {
        SkillRangeParam& range = sums.ranges[skillId()];
        range.rangex += change("rangex");
        range.rangey += change("rangey");
        range.rangetargetx += change("rangetargetx");
        range.rangetargety += change("rangetargety");
        range.attackHeight += change("attackHeight");
        range.attackHeightOffset += change("attackHeightOffset");
        range.range += change("range");
        range.flyBurstRange += change("flyBurstRange");
    }

    void addControlTime(HurtKind::Kind kind, std::string_view key) const
    {
        add(sums.controlTimes[skillId()][kind], key);
    }
    void addStunTime() const { addControlTime(HurtKind::Stun, "stun"); }
    void addFrozenTime() const { addControlTime(HurtKind::Frozen, "frozen"); }

    void addControlChance(HurtKind::Kind kind, std::string_view key) const
    {
        const int time = effect.integer(key);
        auto& chances = sums.controlChances[skillId()];
        // The entry starts with this effect's own time, because starting from 0 would make the
        // minimum below always 0.
        SkillConType& control = chances.try_emplace(kind, SkillConType{0, time}).first->second;
        addChance(control.chance);
        // The shortest time wins: after 2000 and 1500 it is 1500. Only the chance depends on the
        // sign, so taking an effect back leaves the time as it is.
        control.time = std::min(control.time, time);
    }
    void addStunChance() const { addControlChance(HurtKind::Stun, "stun"); }
    void addFrozenChance() const { addControlChance(HurtKind::Frozen, "frozen"); }

    void addChildBuff(BufferManager::SkillBuff& chances) const
    {
        addChance(chances[effect.integer("ChildBuff")]);
    }
    void addSelfBuff() const { addChildBuff(sums.selfBuffs[skillId()]); }
    void addEnemyBuff() const { addChildBuff(sums.enemyBuffs[skillId()]); }

    void dealDamage() const
    {
        // Only a cycle buff carries the damage of the hit that brought it; for the others the base
        // value is 0.
        if (buff->GetBaseType() != BufferBase::CycleBuffer) return;
        // A hit of 250 with `lossHpOverTime` at 12 costs 30 HP in each tick.
        const int damage = float(buff->getBaseValue()) * effect.number("lossHpOverTime") / 100.0;
        doBuffHurt(buff->GetSourceActor(), &target, damage);
    }

    void addAttributeShare() const
    {
        BattleAttribute own;
        // Read from the same record that `updateActorAttribute` uses as its base, so one buff's
        // share doesn't grow with another's bonus.
        target.getBattleAttributeFromEncode(own);
        sums.alterAttributeWithInc(own, effect.getAttrType(), change("changeValue"));
    }

    void addAttribute() const
    {
        sums.alterAttributeWithValue(effect.getAttrType(), saturated(change("changeValue")));
    }

    void shield() const
    {
        // `overTime` is in milliseconds and the call gets seconds: 3000 becomes 3.
        target.UnHurtableWithTime(effect.integer("overTime") / 1000.0);
        ShowTexttip(text(BuffText::GodMode), Green);
    }

    void regenerate() const
    {
        // The HP become this percentage of the maximum: `addHp` adds nothing.
        target.setHP(int(float(target.getMaxHP()) * effect.integer("addHp") / 100.0));
        ShowTexttip(text(BuffText::Regenerated), Green);
    }

    // Shared by the two effects that save a dying player. `rescue` runs at most once until
    // `setUsedState` clears the mark, but the buff in the named slot is removed whether or not it
    // ran.
    void makeLastStand(void (Use::*rescue)() const) const
    {
        // With `lossHp` at 20 the ratio must be below 0.2; exactly a fifth of the HP is not low
        // enough.
        const bool isLow = target.getHPRatio() < float(effect.integer("lossHp") / 100.0);
        if (!effect.m_used && target.getActorType() == Actor::PlayerType && isLow)
        {
            effect.m_used = true;   // first: a player whose HP is set gets this buff again
            (this->*rescue)();
        }
        // For these kinds `changeAttribute` names a buff's slot, not an attribute. An empty slot
        // gives null, which `RemoveBuffer` ignores. The slot is emptied before the buff's exit
        // runs, so an exit that leads back here finds nothing more to remove.
        sums.RemoveBuffer(sums.findBufferByType(effect.integer("changeAttribute")));
    }
    void shieldOnce() const { makeLastStand(&Use::shield); }
    void regenerateOnce() const { makeLastStand(&Use::regenerate); }
};

// What one type of effect needs from the JSON, where it counts and what it does.
struct BufferEffect::Kind
{
    enum Scope
    {
        // Runs only for a buff whose effects this client works out, so that damage and control
        // aren't counted on several clients.
        LocalBuffs,
        // Runs for any buff, local or not.
        AllBuffs,
    };

    Scope scope;
    // `parse` fails when one of these is missing, while a missing optional key becomes 0.
    std::vector<const char*> keys;
    // Null for kinds that are read but do nothing here; their `overTime` still sets the period of
    // a cycle buff.
    void (Use::*action)() const = nullptr;
    std::vector<const char*> optionalKeys = {};
};

// Each `EffectType` must have an entry in the table, because `at` throws for one that hasn't.
// `parse` and `onEffect` both rely on it, so the keys that are demanded and the action that reads
// them stand side by side.
const BufferEffect::Kind& BufferEffect::getKind() const
{
    using enum Kind::Scope;
    // clang-format off
    static const std::map<EffectType, Kind> kinds = {
        {BuffSeniorHurt,       {LocalBuffs, {"skillId", "seniorHurt"}, &Use::addSeniorHurt}},
        {BuffBaseHurt,         {LocalBuffs, {"skillId", "baseHurt"}, &Use::addBaseHurt}},
        {BuffCoolDown,         {AllBuffs,   {"skillId", "cd"}, &Use::addCooldown}},
        {BuffSkillRange,       {AllBuffs,   {"skillId"}, &Use::addRange,
                                            {"rangex", "rangey", "rangetargetx", "rangetargety", "attackHeight",
                                             "attackHeightOffset", "range", "flyBurstRange"}}},
        {BuffStunContinue,     {AllBuffs,   {"skillId", "stun"}, &Use::addStunTime}},
        {BuffFrozenContinue,   {AllBuffs,   {"skillId", "frozen"}, &Use::addFrozenTime}},
        {BuffSkillStun,        {LocalBuffs, {"skillId", "prob", "stun"}, &Use::addStunChance}},
        {BuffSkillFrozen,      {LocalBuffs, {"skillId", "prob", "frozen"}, &Use::addFrozenChance}},
        {BuffSelfBuff,         {AllBuffs,   {"skillId", "prob", "ChildBuff"}, &Use::addSelfBuff}},
        {BuffHurterBuff,       {AllBuffs,   {"skillId", "prob", "ChildBuff"}, &Use::addEnemyBuff}},
        {BuffHpDot,            {LocalBuffs, {"overTime", "lossHpOverTime"}, &Use::dealDamage}},
        {BuffMpDot,            {LocalBuffs, {"overTime", "lossMpOverTime"}}},
        {BuffHpHot,            {LocalBuffs, {"overTime", "AddHpOverTime"}}},
        {BuffMpHot,            {LocalBuffs, {"overTime", "AddMpOverTime"}}},
        {BuffSkillChangeMine1, {AllBuffs,   {"changeAttribute", "changeValue"}, &Use::addAttributeShare}},
        {BuffSkillChangeMine2, {AllBuffs,   {"changeAttribute", "changeValue"}, &Use::addAttribute}},
        {GodModeEffect,        {AllBuffs,   {"overTime", "lossHp", "changeAttribute"}, &Use::shieldOnce}},
        {RegeneratesHpEffect,  {AllBuffs,   {"lossHp", "addHp", "changeAttribute"}, &Use::regenerateOnce}},
    };
    // clang-format on
    return kinds.at(m_type);
}

bool BufferEffect::parse(const Json::Value& param)
{
    const Kind& kind = getKind();
    for (const char* key : kind.keys)
    {
        const std::optional<double> value = jsonNumber(param, key);
        // The keys read before this one stay in `m_param`, so an effect that failed must be
        // dropped, as `createBuffFromJson` does.
        if (!value) return false;
        m_param[key] = *value;
    }
    for (const char* key : kind.optionalKeys) m_param[key] = jsonNumber(param, key).value_or(0);
    return true;
}

float BufferEffect::number(std::string_view key) const
{
    const auto found = m_param.find(key);
    return found == m_param.end() ? 0 : float(found->second);
}

int BufferEffect::integer(std::string_view key) const
{
    const auto found = m_param.find(key);
    // Clamped because casting a double beyond the range of int is undefined. The lower bound is
    // -INT_MAX, so that the negated value still fits in an int.
    return found == m_param.end() ? 0 : int(std::clamp<double>(found->second, -INT_MAX, INT_MAX));
}

void BufferEffect::onEffect(Actor* target, BufferBase* buff, int sign)
{
    const Kind& kind = getKind();
    const bool isInScope = kind.scope == Kind::AllBuffs || (buff && buff->isLocal());
    BufferManager* sums = getBufferManager(target);
    // A null target has no manager, so this test also guards `*target`.
    if (kind.action && isInScope && sums) (Use{*this, *target, *sums, buff, sign}.*kind.action)();
}

int BufferEffect::getOverTime() const
{
    return m_type == GodModeEffect ? 0 : integer("overTime");   // there it is how long the shield lasts
}

int BufferEffect::getCoolDownTime() const
{
    return integer("cd");
}

int BufferEffect::getSkillId() const
{
    return m_type == BuffCoolDown ? integer("skillId") : 0;
}

int BufferEffect::getAttrType() const
{
    // Without `changeValue` the key `changeAttribute` is a slot, as in the effects that save a
    // player, so it must not be given out as an attribute.
    return m_param.contains("changeValue") ? integer("changeAttribute") : 0;
}

int BufferEffect::getEffectValue() const
{
    return integer("changeValue");
}

BufferEffect* createBuffFromJson(const Json::Value& effect)
{
    const int type = jsonInt(effect, "type").value_or(0);
    // Checked before the cast, so that `getKind` finds an entry. A missing type counts as 0 and is
    // refused here too.
    if (type < BufferEffect::BuffSeniorHurt || type > BufferEffect::RegeneratesHpEffect) return nullptr;
    auto* made = new BufferEffect(BufferEffect::EffectType(type));
    // Handed to the pool before parsing, so an effect that fails to parse is released as well.
    made->autorelease();
    return made->parse(jsonObject(effect, "param")) ? made : nullptr;
}
