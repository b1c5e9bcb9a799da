#pragma once

#include "ui/widgets/buttons/UIGButton.h"

class ItemFrame;

// A kind of items in its slot, with how many of them lie in the bag, which it keeps up to date. A tap opens
// its tooltip. Its place is that of its lower left corner.
//
//     put(this, BagItemButton::create(Ink)).at(662, 487);
class BagItemButton : public UIGButton
{
public:
    // Which gets the id, after the tooltip.
    static BagItemButton* create(int itemId, Handler<int> tapped = {});
    bool init(int itemId, Handler<int> tapped);

    int getItemId() const { return m_itemId; }

private:
    void onTap();
    void recountSoon()
    {
        scheduleOnce(&BagItemButton::recount, 0);
    }   // what goes is still there at its notice
    void recount();

    int m_itemId = 0;
    ItemFrame* m_frame = nullptr;
    Handler<int> m_tapped;
};
