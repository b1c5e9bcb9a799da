#pragma once

#include "engine/base/Object.h"

#include <map>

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
        BuffSkillChangeMine2,   // an attribute, by an amount
        GodModeEffect,
        RegeneratesHpEffect,
    };

    explicit BufferEffect(EffectType type) : m_type(type) {}
    bool parse(const Json::Value& param);   // false when a key is missing

    EffectType getType() const { return m_type; }
    void onEffect(Actor* target, BufferBase* buff, int sign = 1);   // -1 takes it back

    // Each is 0 for a kind that has none.
    int getOverTime() const;       // milliseconds between two ticks
    int getCoolDownTime() const;   // unused
    int getSkillId() const;        // whose cooldown it changes; unused
    int getAttrType() const;
    int getEffectValue() const;   // by which it changes that attribute

    bool getUseState() const { return m_used; }   // what saves a dying player works once
    void setUsedState(bool used) { m_used = used; }

private:
    struct Kind;
    struct Use;

    const Kind& getKind() const;
    float number(std::string_view key) const;   // 0 when it has none such
    int integer(std::string_view key) const;

    const EffectType m_type;
    std::map<std::string, double, std::less<>> m_param;
    bool m_used = false;
};

// From {"type": ..., "param": ...}; null when it is none. The pool lets it go unless it is kept.
BufferEffect* createBuffFromJson(const Json::Value& effect);
