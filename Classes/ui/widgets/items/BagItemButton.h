#pragma once

#include "ui/widgets/buttons/UIGButton.h"

class ItemFrame;

// A kind of items in its slot, with how many of them lie in the bag, which it keeps up to date. A tap opens
// its tooltip. It is placed by its icon's lower left corner, around which its slot lies:
//
//     putBagItem(this, {665, 490}, Ink);
class BagItemButton : public UIGButton
{
public:
    // `tapped` gets the item's id, once the tooltip is open.
    static BagItemButton* create(int itemId, Handler<int> tapped = {});
    bool init(int itemId, Handler<int> tapped);

    Point getIconCorner() const { return m_iconCorner; }   // in its slot

private:
    void onTap();
    // When a notice tells that an item goes, the item still lies in the bag.
    void recountSoon() { scheduleOnce(&BagItemButton::recount, 0); }
    void recount();

    int m_itemId = 0;
    ItemFrame* m_frame = nullptr;
    Point m_iconCorner;
    Handler<int> m_tapped;
};

BagItemButton* putBagItem(Node* parent, Point iconCorner, int itemId, Handler<int> tapped = {});
