#pragma once

#include "engine/base/Object.h"

#include <vector>

namespace Json
{
class Value;
}
class Actor;
class BufferBase;

// Something that a buff does to an actor. It belongs to the buff's definition, so all who have that share it.
class BufferEffect : public Object
{
public:
    enum EffectType : int
    {
        BuffSeniorHurt = 1,
        BuffBaseHurt,
        BuffCoolDown,
        BuffSkillRange,
        BuffStunContinue,
        BuffFrozenContinue,
        BuffSkillStun,
        BuffSkillFrozen,
        BuffSelfBuff,
        BuffHurterBuff,
        BuffHpDot,
        BuffMpDot,
        BuffHpHot,
        BuffMpHot,
        BuffSkillChangeMine1,   // an attribute, in per cent
        BuffSkillChangeMine2,   // by an amount
        GodModeEffect,
        RegeneratesHpEffect,
    };

    BufferEffect(EffectType type, std::vector<double> values) : m_type(type), m_values(std::move(values)) {}

    EffectType getType() const { return m_type; }
    void onEffect(Actor* target, BufferBase* buff, int sign = 1);   // -1 takes it back

    // Each is 0 for a kind that has none.
    int getOverTime() const;   // milliseconds between two ticks
    int getCoolDownTime() const;
    int getSkillId() const;   // whose cooldown it changes
    int getAttrType() const;
    int getEffectValue() const;   // by which it changes that attribute

    bool getUseState() const { return m_used; }   // a last stand works once
    void setUsedState(bool used) { m_used = used; }

    double get(std::string_view key) const;   // one of its parameters

private:
    const EffectType m_type;
    const std::vector<double> m_values;   // in the order of its kind's keys
    bool m_used = false;
};

// From {"type": ..., "param": ...}; null when it is none. The pool lets it go unless it is kept.
BufferEffect* createBuffFromJson(const Json::Value& effect);
