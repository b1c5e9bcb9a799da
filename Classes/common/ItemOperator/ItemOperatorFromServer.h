#pragma once

#include "common/ItemOperator/IItemOperator.h"

// Leaves it all to the server.
class ItemOperatorFromServer : public IItemOperator
{
public:
    ItemOperatorFromServer() : IItemOperator(ItemOperatorType_Server) {}

    void requestTidyBackpack() override;
    void requestUseItem(int id, int idKind) override;
    void requestGetDropItem(int dropId) override;
    void requestDestroyItem(int playerItemId) override;
    void requestMoveToBackpack(int playerItemId, int position) override;

    void onGetAddItem(void* packet, int) override;
    void onGetTidyBackpack(void* packet, int) override;
    void onGetMoveItemPosition(void* packet, int) override;
    void onGetDestroyItem(void* packet, int) override;
    void onGetItemModify(void* packet, int) override;
    void onGetItemUse(void*, int) override {}
    void onGetItemSwap(void* packet, int) override;
    void onGetDropItem(void*, int) override {}
    void onGetDropItemNotify(void* packet, int) override;

protected:
    using IItemOperator::IItemOperator;
};
