/*
 * Passes requests on to the network functions and incoming packets on to the world, each under its
 * own MessageId. It keeps no state, so a request changes nothing here; what comes of it arrives
 * later as a packet through one of the onGet methods.
 */
#include "common/ItemOperator/ItemOperatorFromServer.h"

#include "game/world/World.h"
#include "net/requests/ItemRequests.h"

void ItemOperatorFromServer::requestTidyBackpack()
{
    NET_TidyBackpack();
}

void ItemOperatorFromServer::requestUseItem(int id, int idKind)
{
    NET_UseItem(id, idKind, 1);
}

void ItemOperatorFromServer::requestGetDropItem(int dropId)
{
    NET_GetDropItem(dropId);
}

void ItemOperatorFromServer::requestDestroyItem(int playerItemId)
{
    // ItemOperatorFromLocal calls this first and then destroys the item itself, without waiting
    // for the reply.
    NET_DestroyItem(playerItemId);
}

void ItemOperatorFromServer::requestMoveToBackpack(int playerItemId, int position)
{
    NET_MoveToBackpack(playerItemId, position);
}

void ItemOperatorFromServer::onGetAddItem(const CReadNetData& packet, int)
{
    // The packet is handed on unread, and the unnamed number is dropped, here as in the handlers
    // below.
    World::getInstance()->translateMessage(MessageId::ItemsAdded, packet);
}

void ItemOperatorFromServer::onGetTidyBackpack(const CReadNetData& packet, int)
{
    World::getInstance()->translateMessage(MessageId::TidyBackpack, packet);
}

void ItemOperatorFromServer::onGetMoveItemPosition(const CReadNetData& packet, int)
{
    World::getInstance()->translateMessage(MessageId::ItemMoved, packet);
}

void ItemOperatorFromServer::onGetDestroyItem(const CReadNetData& packet, int)
{
    World::getInstance()->translateMessage(MessageId::DestroyItem, packet);
}

void ItemOperatorFromServer::onGetItemModify(const CReadNetData& packet, int)
{
    World::getInstance()->translateMessage(MessageId::ItemChanged, packet);
}

void ItemOperatorFromServer::onGetItemSwap(const CReadNetData& packet, int)
{
    World::getInstance()->translateMessage(MessageId::ItemsSwapped, packet);
}

void ItemOperatorFromServer::onGetDropItemNotify(const CReadNetData& packet, int)
{
    World::getInstance()->translateMessage(MessageId::DropPickedUp, packet);
}
