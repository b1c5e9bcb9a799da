#pragma once

#include "engine/base/WeakPtr.h"

#include <map>

class Monster;

// Turns the server's scenes into running ones, and knows who is in them.
class GameMediator
{
public:
    static GameMediator* getInstance();

    void cleanup();   // the old scene's actors are gone

    using Monsters = std::map<int, WeakPtr<Monster>>;   // by their ids
    Monsters& getMonsters() { return m_monsters; }

private:
    Monsters m_monsters;
};
