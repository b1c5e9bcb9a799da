#pragma once

#include "engine/scene/Layer.h"
#include "game/actors/Avatar.h"
#include "game/playerState/BaseState.h"

class Actor;
class BaseSkill;
class BufferManager;
struct BattleAttribute;

// Hears what happens to an actor. It must be an Object, and is held weakly.
class IActorHandler
{
public:
    virtual ~IActorHandler() = default;

    virtual void onActorChangeHP(Actor* actor) {}
    virtual void onActorChangeMP(Actor* actor) {}
    virtual void onActorChangeMaxHP(Actor* actor) {}
    virtual void onActorChangeMaxMP(Actor* actor) {}
    virtual void onActorDeath(Actor* actor) {}   // its HP was set to 0, and no handler has raised it again
};

// Whoever fights on a map. It stands on the ground; the y of its avatar is its height above it.
class Actor : public Layer, public IFSMController
{
public:
    enum EActorType : int   // as the server knows them
    {
        PlayerType,
        MonsterType,
        PetType,
        WorldBossType,
        TowerType,
    };

    Actor(EActorType type, int id);
    bool init() override { return true; }   // unlike other layers it has no size

    EActorType getActorType() const { return m_type; }
    int getId() const { return m_id; }   // the server's
    bool isLocalPlayer() const;

    void addActorHandler(IActorHandler* handler);      // until the actor leaves the scene
    void removeActorHandler(IActorHandler* handler);   // unused

    // A new maximum leaves the value as it is.
    virtual void setHP(int hp);
    void setMP(int mp);
    void setMaxHP(int hp);
    void setMaxMP(int mp);
    int getHP() const { return m_hp; }
    int getMP() const { return m_mp; }
    int getMaxHP() const { return m_maxHp; }
    int getMaxMP() const { return m_maxMp; }
    float getHPRatio() const { return m_maxHp > 0 ? float(m_hp) / m_maxHp : 0; }
    float getMPRatio() const { return m_maxMp > 0 ? float(m_mp) / m_maxMp : 0; }
    int getOldHP() const { return m_oldHp; }               // before the last change; unused
    float getOldHPRatio() const { return m_oldHpRatio; }   // unused
    bool isDeath() const { return m_hp <= 0; }

    void setSpeed(float speed) { m_speed = speed; }
    float getSpeed() const { return m_speed; }   // points per second
    void setBodyRadius(int radius) { m_bodyRadius = radius; }
    float getBodyRadius() const { return m_bodyRadius; }

    void setHurtable(bool hurtable) { m_hurtable = hurtable; }
    bool isHurtable() const { return m_hurtable && m_safeSeconds <= 0; }
    void UnHurtableWithTime(float seconds);   // for so long at least, half transparent meanwhile
    void setInitEndure(int endure) { m_initEndure = endure; }
    virtual int getInvincibility() { return m_initEndure; }   // a weaker hit makes no impression

    // Each answers whether the hit was taken. The kinds are HurtKinds, the time is in milliseconds.
    // `hurtOnlyAction` only notes the hit's side and time; `hurtOnlyNumber` has no reaction but to fall dead.
    virtual bool hurt(BaseSkill* skill, int damage, int kinds, int direction, float time, bool critical)
    {
        return false;
    }
    bool hurtOnlyAction(int kinds, int direction, float time);
    virtual bool hurtOnlyNumber(int damage, int direction, bool critical);

    // The last hit
    void setAttacker(Actor* attacker) { m_attacker = attacker; }
    Actor* getAttacker() const { return m_attacker.get(); }
    void setHurtDir(int direction) { m_hurtDir = direction == Avatar::Left ? Avatar::Left : Avatar::Right; }
    Avatar::EDirection getHurtDir() const { return m_hurtDir; }   // the side that it came from
    void setHurtTime(float time) { m_hurtTime = time; }
    float getHurtTime() const { return m_hurtTime; }   // unused

    int getState() const { return m_machine.getCurrentState(); }   // a StateId, or FSMMachine::NoState
    FSMState* getStatePtr() const { return getStatePtr(getState()); }
    FSMState* getStatePtr(int id) const { return m_machine.getStatePtr(id); }
    void onStateTransform(int leftId) override {}

    virtual Avatar* getAvatar() = 0;
    virtual Node* getShadow() { return nullptr; }
    virtual Point getHurtPosition() { return getPosition(); }   // where hits look for it
    virtual Point getLastSyncPoint(double time) { return getPosition(); }
    virtual void showHead() {}                               // at the top of the screen
    virtual void adjustHeadLabel(bool preferBodyHeight) {}   // to the height of the picture, or of the body

    // Null, or nothing, for an actor that has none.
    virtual BufferManager* getBufferManager() { return nullptr; }
    virtual void getBattleAttributeFromEncode(BattleAttribute& out) {}   // what counts in hits, without buffs

    void onExit() override;

protected:
    template <class State>
    void addState(int id)
    {
        m_machine.registerState(std::make_unique<State>(id, &m_machine, this, getAvatar()));
    }

    void loseHP(int damage);
    // A number that flies off its head, or off a place on the map; for no damage the word for a miss.
    void showDamage(int damage, bool critical);
    void showDamage(int damage, bool critical, Point place, int zOrder);
    void flash();         // red for a moment, unless it is frozen
    void sortByDepth();   // in front of those who stand higher on the map

    FSMMachine m_machine{this};
    EActorType m_type;

private:
    virtual bool isFrozen() const { return false; }
    void callHandlers(void (IActorHandler::*change)(Actor*));
    void passSafety(float seconds);
    void _onHurtOver();

    const int m_id;
    std::vector<WeakPtr<IActorHandler>> m_handlers;
    int m_hp = 1, m_maxHp = 1, m_oldHp = 0;
    float m_oldHpRatio = 1;
    int m_mp = 0, m_maxMp = 1;
    int m_bodyRadius = 36;
    float m_speed = 0;
    int m_initEndure = 0;
    bool m_hurtable = true;
    float m_safeSeconds = 0;   // still to come
    WeakPtr<Actor> m_attacker;
    Avatar::EDirection m_hurtDir = Avatar::Left;
    float m_hurtTime = 0;
};
