/*
 * Copies the bag once, then destroys items in the copy and tells the listener.
 */
#include "common/ItemOperator/SimulateServer.h"

#include "game/world/World.h"

SimulateServer::SimulateServer(SimulateServerListener* listener) : m_listener(listener)
{
    World::Items items;
    World::getInstance()->getItemsByPlace(EItemPlace::Bag, items);
    for (const ITEM_ATTRIBUTE* item : items) m_backpack.insertItem(*item, item->itemPosition);
}

void SimulateServer::destroyItem(int playerItemId)
{
    m_backpack.deleteItemByPlayerItemId(playerItemId);
    // The listener is told even if the copy lacks the item.
    m_listener->notifyDeleteItem(playerItemId);
}
