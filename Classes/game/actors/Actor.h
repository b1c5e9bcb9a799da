#pragma once

#include "engine/scene/Layer.h"
#include "game/actors/Avatar.h"

// Whoever fights on a map.
class Actor : public Layer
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

    Actor(EActorType type, int id) : m_type(type), m_id(id) {}

    EActorType getActorType() const { return m_type; }
    int getId() const { return m_id; }   // the server's

    virtual void setHP(int hp);
    void setMaxHP(int hp) { m_maxHp = hp; }
    int getHP() const { return m_hp; }
    int getMP() const { return m_mp; }
    bool isDeath() const { return m_hp <= 0; }

    void setSpeed(float speed) { m_speed = speed; }
    float getSpeed() const { return m_speed; }   // points per second

    void setAttacker(Actor* attacker) { m_attacker = attacker; }
    Actor* getAttacker() const { return m_attacker.get(); }   // the last one
    Avatar::EDirection getHurtDir() const { return m_hurtDir; }

    virtual Avatar* getAvatar() = 0;
    virtual Point getLastSyncPoint(double time) { return getPosition(); }

private:
    const EActorType m_type;
    const int m_id;
    int m_hp = 1, m_maxHp = 1;
    int m_mp = 0;
    float m_speed = 0;
    WeakPtr<Actor> m_attacker;
    Avatar::EDirection m_hurtDir = Avatar::Left;
};
