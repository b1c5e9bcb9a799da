#pragma once

#include "game/buffs/BufferAttribute.h"
#include "game/buffs/BufferBase.h"

class BaseSkill;
struct ItemBuffData;

// The buffs of one actor, and the sum of what they do. Without an actor it only keeps time for their icons.
class BufferManager : public Object, public BufferAttribute
{
public:
    using BufferMap = std::map<int, RefPtr<BufferBase>>;   // by slot

    static BufferManager* getNewInstance(Actor* actor);   // the pool lets it go unless it is kept
    void setActor(Actor* actor);

    // Each starts anew: with the passive skills and the hero's item buffs, or with item buffs to be shown.
    void initBuffer(const std::vector<SkillInfo>& skills);
    void initBuffer(const std::map<int, ItemBuffData>& itemBuffs);

    // They answer the buff that is kept, if one is. With nothing remaining a buff has its full life.
    BufferBase* AddBuffer(Actor* source, int id, bool local, int remaining = 0);
    BufferBase* AddBuffer(int id, bool local, int remaining = 0)
    {
        return AddBuffer(nullptr, id, local, remaining);
    }
    BufferBase* AddBuffer(BufferBase* buff, bool local);
    void AddServerBuffer(const ItemBuffData& itemBuff);

    void RemoveBuffer(BufferBase* buff);
    void RemoveAllBuffer();
    BufferBase* findBufferByType(int slot) const;
    const BufferMap& getBufferMap() const { return m_buffs; }
    void update(float seconds) override;   // its actor calls it

    bool canCastLocalBuffer(Actor* other) const;
    void updateActorAttribute(BattleAttribute& sum) const;
    int alterSkillHurtType(const BaseSkill* skill) const;
    int alterSkillHurtValue(int skillId, int value) const;              // unused
    float getControlTime(const BaseSkill* skill, int hurtType) const;   // milliseconds

    // They roll the dice for the buffs that a skill may bring.
    void addBuffForSelf(int skillId);
    int addBuffForEnemy(int skillId, Actor* target, const BufferBase::BufferParam& param);   // its id, or 0

private:
    void applyItemBuff(const ItemBuffData& itemBuff);
    void showItemBuff(int id, int64_t remaining);
    void exit(int slot);
    void announce() const;

    WeakPtr<Actor> m_actor;
    BufferMap m_buffs;
    bool m_initialised = false;
    bool m_hearsOfItemBuffs = false;
};

BufferManager* getBufferManager(Actor* actor);
bool isLocalPlayer(const Actor* actor);
void doBuffHurt(Actor* source, Actor* target, int damage);   // without a reaction
