/*
 * Makes a button whose picture is an item slot, and writes the number of such items in the bag on
 * its icon. Notices about items added, changed or gone schedule a recount, and a tap opens the
 * tooltip before it calls the handler.
 */
#include "ui/widgets/items/BagItemButton.h"

#include "common/Notices.h"
#include "game/world/World.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/items/ItemBox.h"

BagItemButton* BagItemButton::create(int itemId, Handler<int> tapped)
{
    return created(new BagItemButton, itemId, std::move(tapped));
}

bool BagItemButton::init(int itemId, Handler<int> tapped)
{
    ItemBox* slot = ItemBox::create(itemId, 0);
    if (!UIGButton::init(slot, nullptr, nullptr)) return false;
    m_itemId = itemId;
    m_tapped = std::move(tapped);
    setAnchorPoint({0, 0});
    setTouchScale(1);
    setClick({this, &BagItemButton::onTap});

    m_frame = slot->getItemFrame();
    m_iconCorner = slot->getIconCorner();
    // Without an icon the button still takes taps, but it listens to no notices, so recount() can
    // rely on m_frame.
    if (!m_frame) return true;
    // Leaves the tap to the button around the icon.
    m_frame->setEnableTouch(false);
    m_frame->setDisplayItemCount(true);
    recount();
    for (auto notice : {UiNotice::ItemAdded, UiNotice::ItemModified, UiNotice::ItemGone})
        listen(notice, &BagItemButton::recountSoon);
    return true;
}

void BagItemButton::recount()
{
    m_frame->setItemCount(World::getInstance()->getBackpackItemNum(m_itemId));
}

void BagItemButton::onTap()
{
    ShowTooltipByItemId(toWorldSpace({20, 15}), m_itemId);
    m_tapped(m_itemId);
}

BagItemButton* putBagItem(Node* parent, Point iconCorner, int itemId, Handler<int> tapped)
{
    BagItemButton* button = put(parent, BagItemButton::create(itemId, std::move(tapped)));
    // An icon corner at {5, 5} in the slot, wanted at {665, 490}, puts the button at {660, 485}.
    if (button) button->setPosition(iconCorner - button->getIconCorner());
    return button;
}
