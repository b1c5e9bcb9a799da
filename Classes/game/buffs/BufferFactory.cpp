/*
 * Makes the three kinds of buff and decides how each uses its clock. An attribute buff applies its
 * effects on entering and takes them back on leaving; a cycle buff applies them from `advance`,
 * again and again; a server buff runs none and only counts time. The factory picks the class from
 * the definition, and `withTimeLeft` sets where the clock starts once `onEnter` is called.
 */
#include "game/buffs/BufferFactory.h"

#include "game/tables/BuffTable.h"

namespace
{
// Its effects hold while it lasts.
class BufferAttri : public BufferBase
{
public:
    BufferAttri(const BuffData* data, Actor* target, Actor* source)
        : BufferBase(AttributeBuffer, data, target, source)
    {}

    void onEnter() override
    {
        BufferBase::onEnter();
        applyEffects(1);
    }
    void onEnterAgain() override
    {
        m_elapsed = 0;
        // `AddBuffer` has called `onExit` before this, so the effects must be added anew, now
        // under the changed local flag.
        applyEffects(1);
    }
    void onExit() override { applyEffects(-1); }
};

// Its effects come in its first frame, and then once in the period that the last of them gives.
class BufferCycle : public BufferBase
{
public:
    BufferCycle(const BuffData* data, Actor* target, Actor* source, const BufferParam* param)
        : BufferBase(CycleBuffer, data, target, source),
          m_period(data->effects.empty() ? Never : data->effects.back()->getOverTime())
    {
        if (param && GetEffectType() == BufferEffect::BuffHpDot) m_baseValue = param->damage;
    }

    int getBaseValue() const override { return m_baseValue; }

    void onEnter() override
    {
        // Starts with a full period gathered, so the first frame that adds a whole millisecond
        // ticks.
        m_gathered = m_period;
        BufferBase::onEnter();
    }
    // What has been gathered stays, so coming again brings no extra tick.
    void onEnterAgain() override { m_elapsed = 0; }

    void map(const BufferBase& newer) override
    {
        if (newer.GetBaseType() == CycleBuffer) m_baseValue = newer.getBaseValue();
    }

    bool advance(float seconds) override
    {
        if (!BufferBase::advance(seconds)) return false;
        // Elsewhere only the clock runs; the ticks are left to the client that works them out.
        if (!isLocal()) return true;
        m_gathered = int(float(m_gathered) + seconds * 1000.0);
        if (m_gathered > m_period)
        {
            // The rest is carried over: with a period of 1000, 1016 ticks and leaves 16. After a
            // long frame the ticks that are due come one per frame.
            m_gathered -= m_period;
            applyEffects(1);
        }
        return true;
    }

private:
    static constexpr int Never = 999999;

    const int m_period;
    int m_gathered = 0;
    int m_baseValue = 0;
};

// Only keeps the time of what the server applies.
class BufferServer : public BufferBase
{
public:
    BufferServer(const BuffData* data, Actor* target) : BufferBase(ServerBuffer, data, target, target) {}

    void map(const BufferBase& newer) override
    {
        m_elapsed = GetLifeTime() - std::max(GetLeftTime(), newer.GetLeftTime());
    }
};

BufferBase* withTimeLeft(BufferBase* buff, int64_t remaining)
{
    // With a life of 10000 and 4000 remaining the clock starts at 6000; with 15000 remaining it
    // starts at -5000. A buff that lasts for ever has no end to count from, so it ignores the time
    // remaining.
    if (remaining > 0 && buff->GetLifeTime() >= 0) buff->setInitStart(buff->GetLifeTime() - remaining);
    buff->autorelease();
    return buff;
}
}

BufferFactory* BufferFactory::GetInstance()
{
    static BufferFactory instance;
    return &instance;
}

BufferBase* BufferFactory::CreateBuffer(
    int id, int64_t remaining, Actor* target, Actor* source, const BufferBase::BufferParam* param)
{
    const BuffData* data = getBuffData(id);
    if (!data) return nullptr;
    if (data->ifCycle) return withTimeLeft(new BufferCycle(data, target, source, param), remaining);
    return withTimeLeft(new BufferAttri(data, target, source), remaining);
}

BufferBase* BufferFactory::CreateServerBuffer(int id, int64_t remaining, Actor* target)
{
    const BuffData* data = getBuffData(id);
    return data ? withTimeLeft(new BufferServer(data, target), remaining) : nullptr;
}
