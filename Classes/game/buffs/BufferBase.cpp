/*
 * Holds what all kinds of buff share: the definition, the clock and the way to run the effects.
 * `onEnter` sets the clock, `advance` moves it on until it reports the end, and subclasses decide
 * when `applyEffects` is called. `m_data` is read without a check, so it must not be null.
 */
#include "game/buffs/BufferBase.h"

#include "common/MessageSystem.h"
#include "game/actors/Actor.h"
#include "game/buffs/BuffNotices.h"
#include "game/tables/BuffTable.h"

BufferBase::BufferBase(BufferBaseType type, const BuffData* data, Actor* target, Actor* source)
    : m_type(type),
      m_data(data),
      m_target(target),
      m_source(source)
{}

BufferBase::~BufferBase() = default;

int BufferBase::GetBaseID() const
{
    return m_data->id;
}

int BufferBase::GetFlag() const
{
    return m_data->buffType;
}

int BufferBase::GetEffectType() const
{
    if (m_type == ServerBuffer) return -1;
    return m_data->effects.empty() ? 0 : m_data->effects.front()->getType();
}

int BufferBase::GetIconID() const
{
    return m_data->buffIcon;
}

int BufferBase::GetBufferKind() const
{
    return m_data->ifDeBuff;
}

int BufferBase::GetLifeTime() const
{
    return m_data->buffTime;
}

Actor* BufferBase::GetSourceActor() const
{
    return m_source.get();
}

bool BufferBase::advance(float seconds)
{
    const int life = GetLifeTime();
    // A standing buff has no running clock, so it is never posted and ends only when its
    // definition gives no life.
    if (m_data->buffTimeType == BuffData::Standing) return life > 0;
    if (life < 0) return true;
    m_elapsed = int64_t(double(m_elapsed) + seconds * 1000.0);
    // With a life of 3000, a buff at 2990 ends in a frame of 16 milliseconds.
    if (m_elapsed >= life) return false;
    if (m_target) notify(BuffNotice::GoesOn, m_target->getId(), *this);
    return true;
}

void BufferBase::applyEffects(int sign)
{
    for (BufferEffect* effect : m_data->effects)
        if (m_target) effect->onEffect(m_target.get(), this, sign);
}
