#pragma once

#include "engine/base/Object.h"

class Actor;
struct BuffData;

// A buff that somebody has. While its clock runs it is posted in every frame on the bus "Buffer", with the id
// of its target. Times are in milliseconds.
class BufferBase : public Object
{
public:
    enum BufferBaseType : int
    {
        ServerBuffer,      // only shown: the server applies it
        AttributeBuffer,   // its effects hold while it lasts
        CycleBuffer,       // its effects come again and again
    };
    struct BufferParam
    {
        int damage = 0;   // of the hit that brought it
    };

    BufferBase(BufferBaseType type, const BuffData* data, Actor* target, Actor* source);
    ~BufferBase() override;

    int GetID() const { return m_id; }   // 0 for an item's
    void SetID(int id) { m_id = id; }
    BufferBaseType GetBaseType() const { return m_type; }
    const BuffData* GetData() const { return m_data; }
    int GetBaseID() const;       // of its definition; unused
    int GetFlag() const;         // its slot: an actor has one buff in each
    int GetEffectType() const;   // of its first effect; -1 for one of the server
    int GetIconID() const;
    int GetBufferKind() const;   // a BuffData::Kind
    int GetLifeTime() const;     // negative: for ever
    int64_t GetLeftTime() const { return GetLifeTime() - m_elapsed; }
    void setInitStart(int64_t elapsed) { m_initialElapsed = elapsed; }
    Actor* GetSourceActor() const;
    bool isLocal() const { return m_local; }   // this client works out what it does
    void setLocal(bool local) { m_local = local; }
    virtual int getBaseValue() const { return 0; }   // of which damage over time is a share

    virtual void onEnter() { m_elapsed = m_initialElapsed; }
    virtual void onEnterAgain() {}   // after its exit, when `isLocal` has changed
    virtual void onExit() {}
    virtual void map(const BufferBase& newer) {}   // takes over from one of its kind that came again
    virtual bool advance(float seconds);           // false when its time is over

protected:
    void applyEffects(int sign);

    int64_t m_elapsed = 0;   // below 0 while it has more than its life left

private:
    const BufferBaseType m_type;
    const BuffData* const m_data;
    const WeakPtr<Actor> m_target, m_source;
    int m_id = 0;
    int64_t m_initialElapsed = 0;
    bool m_local = false;
};
