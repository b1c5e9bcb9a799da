#pragma once

#include "ui/Backpack/StorageView.h"
#include "ui/widgets/notices/PendingReply.h"

// The player's bag, 422 x 483. There is at most one on the screen. What a double tap or a drop beside it
// means is up to the panel that it stands beside: see BackpackNotices.h.
//
//     put(this, BackpackView::create(BackpackView::InCharacterPanel)).at(498, 40);
class BackpackView : public StorageView
{
public:
    enum ATTATCH_TYPE
    {
        BesideStore = 1,
        BesideWarehouse,
        InCharacterPanel,   // which must be its parent: it closes that for the store and the warehouse
    };

    static BackpackView* create(ATTATCH_TYPE type);   // takes the one on the screen out of its window
    ~BackpackView() override;
    bool init() override;

    static void closeBackpackView();   // the character panel, if the bag stands in it

    ATTATCH_TYPE getAttatchType() const { return m_type; }   // unused
    std::optional<Rect>
    getItemRect(int itemId) const;   // on the first page, in the world; 0 x 0 while hidden

private:
    void attach(ATTATCH_TYPE type);
    void addButton(UIGButton* button, float x);
    void onPlayerPanel();
    void offPlayerPanel();
    void onOpenShop();
    void onOpenWarehouse();

    TOOLTIP_NOTIFY_TYPE getTooltipType() const override;
    void tipButton(Tooltip* tooltip) override;
    void onChosen(ITEM_ATTRIBUTE& item) override;
    void disposeItemUse(ITEM_ATTRIBUTE& item);
    void onGoodsDropped(UIDragButton& goods);

    void onCellTaken() override;
    void onItemsChanged() override;
    void tidy() override;
    void onTidied() override;

    ATTATCH_TYPE m_type = InCharacterPanel;
    Node* m_buttons = nullptr;
    PendingReply m_tidying;
};
