/*
 * Declares the operator that forwards requests and replies, and serves as the base of the local
 * one, which replaces the destroying of items and inherits the rest.
 */
#pragma once

#include "common/ItemOperator/IItemOperator.h"

class CReadNetData;

// Unused.
// Leaves it all to the server.
class ItemOperatorFromServer : public IItemOperator
{
public:
    // The local operator passes its own type through the inherited constructor instead, so
    // getOperatorType tells the two apart.
    ItemOperatorFromServer() : IItemOperator(ItemOperatorType_Server) {}

    void requestTidyBackpack() override;
    void requestUseItem(int id, int idKind) override;
    void requestGetDropItem(int dropId) override;
    void requestDestroyItem(int playerItemId) override;
    void requestMoveToBackpack(int playerItemId, int position) override;

    void onGetAddItem(const CReadNetData& packet, int) override;
    void onGetTidyBackpack(const CReadNetData& packet, int) override;
    void onGetMoveItemPosition(const CReadNetData& packet, int) override;
    void onGetDestroyItem(const CReadNetData& packet, int) override;
    void onGetItemModify(const CReadNetData& packet, int) override;
    // This reply changes nothing, also in the local operator, which doesn't override it.
    void onGetItemUse(const CReadNetData&, int) override {}
    void onGetItemSwap(const CReadNetData& packet, int) override;
    void onGetDropItem(const CReadNetData&, int) override {}
    void onGetDropItemNotify(const CReadNetData& packet, int) override;

protected:
    using IItemOperator::IItemOperator;
};
