#pragma once

#include "common/ItemOperator/ItemVector.h"

class SimulateServerListener
{
public:
    virtual ~SimulateServerListener() = default;
    virtual void notifyDeleteItem(int playerItemId) = 0;
};

// Unused.
// Plays the server with a copy of the bag.
class SimulateServer
{
public:
    explicit SimulateServer(SimulateServerListener* listener);

    void destroyItem(int playerItemId);

private:
    ItemVector m_backpack{72};
    SimulateServerListener* const m_listener;
};
