#pragma once

#include "common/ItemOperator/ItemOperatorFromServer.h"
#include "common/ItemOperator/SimulateServer.h"

// Unused.
// Asks the server too, but destroys items at once.
class ItemOperatorFromLocal : public ItemOperatorFromServer, public SimulateServerListener
{
public:
    ItemOperatorFromLocal() : ItemOperatorFromServer(ItemOperatorType_Local) {}

    void requestDestroyItem(int playerItemId) override;
    void notifyDeleteItem(int playerItemId) override;

private:
    SimulateServer m_server{this};
};
