/*
 * Destroying an item asks the server and then m_server, which calls back notifyDeleteItem before
 * the request returns.
 */
#include "common/ItemOperator/ItemOperatorFromLocal.h"

#include "common/Notices.h"
#include "game/world/World.h"

void ItemOperatorFromLocal::requestDestroyItem(int playerItemId)
{
    ItemOperatorFromServer::requestDestroyItem(playerItemId);
    m_server.destroyItem(playerItemId);
}

void ItemOperatorFromLocal::notifyDeleteItem(int playerItemId)
{
    ITEM_ATTRIBUTE* item = World::getInstance()->getItemById(playerItemId);
    if (!item) return;
    // The posts carry a reference to the item, so they come before its removal.
    notify(UiNotice::BackpackItemRemoved, 0, *item);
    notify(UiNotice::ItemGone, 0, *item);
    World::getInstance()->removeItemById(playerItemId);
}
