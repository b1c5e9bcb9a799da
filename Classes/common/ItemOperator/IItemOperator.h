#pragma once

class CReadNetData;

enum ItemOperatorType
{
    ItemOperatorType_None,
    ItemOperatorType_Server,
    ItemOperatorType_Local
};

// Unused.
// What the player does with the items of the bag: requests, and what comes of them, a CReadNetData each. In
// the game that is the work of net/requests/ItemRequests.h and World::Replies.
class IItemOperator
{
public:
    explicit IItemOperator(ItemOperatorType type) : m_type(type) {}
    virtual ~IItemOperator() = default;

    virtual void requestTidyBackpack() = 0;
    virtual void requestUseItem(int id, int idKind) = 0;
    virtual void requestGetDropItem(int dropId) = 0;
    virtual void requestDestroyItem(int playerItemId) = 0;
    virtual void requestMoveToBackpack(int playerItemId, int position) = 0;

    virtual void onGetAddItem(const CReadNetData& packet, int) = 0;
    virtual void onGetTidyBackpack(const CReadNetData& packet, int) = 0;
    virtual void onGetMoveItemPosition(const CReadNetData& packet, int) = 0;
    virtual void onGetDestroyItem(const CReadNetData& packet, int) = 0;
    virtual void onGetItemModify(const CReadNetData& packet, int) = 0;
    virtual void onGetItemUse(const CReadNetData& packet, int) = 0;
    virtual void onGetItemSwap(const CReadNetData& packet, int) = 0;
    virtual void onGetDropItem(const CReadNetData& packet, int) = 0;
    virtual void onGetDropItemNotify(const CReadNetData& packet, int) = 0;

    ItemOperatorType getOperatorType() const { return m_type; }

private:
    const ItemOperatorType m_type;
};
