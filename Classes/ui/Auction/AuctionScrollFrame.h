#pragma once

#include "game/records/Enumerations.h"
#include "ui/widgets/frames/DialogFrame.h"
#include "ui/widgets/items/ItemFrame.h"

class ItemGrid;
class NumWheels;
class Tooltip;

// The items of one kind that the player may sell. He chooses one by a double tap, by its tooltip, or by
// dragging it to the slot; of a stack he is asked how many.
class AuctionScrollFrame : public Node, public IItemFrameListener
{
public:
    using Choose = Handler<ITEM_ATTRIBUTE*, int>;   // with the count

    static AuctionScrollFrame* create(GameWindow* window, EItemType kind, Node* slot, Choose choose);
    bool init(GameWindow* window, EItemType kind, Node* slot, Choose choose);
    void setLock(int playerItemId, bool locked);

    void onClick(ItemFrame* frame) override;
    void onDoubleClick(ItemFrame* frame) override;
    void onDragEnd(ItemFrame* frame) override;

private:
    void tipButton1(Tooltip* tooltip);

    GameWindow* m_window = nullptr;
    Node* m_slot = nullptr;
    ItemGrid* m_grid = nullptr;
    Choose m_choose;
};

// Asks how many of a stack are to be sold. It goes when the stack does.
class AuctoiinScrollFramePutNum : public DialogFrame
{
public:
    static AuctoiinScrollFramePutNum* create(const ITEM_ATTRIBUTE& item, AuctionScrollFrame::Choose choose);
    bool init(const ITEM_ATTRIBUTE& item, AuctionScrollFrame::Choose choose);

private:
    void eventCallback();
    void ensureSelect();
    void onItemGone(const ITEM_ATTRIBUTE& item);

    int m_playerItemId = 0;
    AuctionScrollFrame::Choose m_choose;
    NumWheels* m_count = nullptr;
    UIGButton* m_ok = nullptr;
};
