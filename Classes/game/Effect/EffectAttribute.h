#pragma once

#include "game/Effect/EffectInfo.h"

#include <memory>

class Effect;

// The timers of effects drop the fraction of every frame.
inline int wholeMilliseconds(float seconds)
{
    return int(seconds * 1000);
}

// One thing that an effect does over time. An effect's attributes are a chain: each starts the next after its
// delay, or when it completes. One that still waits for that is updated all the same.
class EffectAttribute
{
public:
    static std::unique_ptr<EffectAttribute> create(Effect* effect, const EffectAttributeInfo& info);
    EffectAttribute(Effect* effect, const EffectAttributeInfo& info) : m_effect(effect), m_info(info) {}
    virtual ~EffectAttribute() = default;

    void Enter();
    void Update(float seconds);
    void Exit() { m_state = State::Finished; }   // the actions that it has started run on

    EffectAttributeType GetType() const { return m_info.type; }
    bool isFinished() const { return m_state == State::Finished; }
    void SetNextInfo(EffectAttribute* next) { m_next = next; }
    void enterNext();   // if that one still waits

protected:
    virtual void onEnter() {}
    virtual void onUpdate(float seconds) {}
    void complete();

    Effect* const m_effect;   // which owns it
    const EffectAttributeInfo m_info;

private:
    enum class State
    {
        Waiting,
        Running,
        Finished,
    };

    bool isNextWaiting() const { return m_next && m_next->m_state == State::Waiting; }

    EffectAttribute* m_next = nullptr;
    State m_state = State::Waiting;
    int m_elapsed = 0;
};
