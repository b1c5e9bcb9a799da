#pragma once

#include "game/actors/Monster.h"

// Unused.
// A monster that keeps to its owner.
class Pet : public Monster
{
public:
    static Pet* create(int id, const std::vector<int>& parts, const std::vector<int>& effects, Actor* owner)
    {
        return created(new Pet(id, parts, effects, owner));
    }

    Actor* GetParentActor() const { return m_owner.get(); }   // null when he is gone

private:
    Pet(int id, const std::vector<int>& parts, const std::vector<int>& effects, Actor* owner)
        : Monster(id, parts, effects),
          m_owner(owner)
    {
        m_type = PetType;
    }

    const WeakPtr<Actor> m_owner;
};
