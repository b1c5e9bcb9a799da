/*
 * Passes item notices on to the open tab. A changed piece of equipment goes to the content as it
 * is and a lost one as its id, while materials go through the model, which answers with the stack
 * they now make. The constructor hooks up the listeners, and the content is called without a null
 * check, so it must exist as long as notices can arrive. The static functions touch none of this
 * state and only send requests.
 */
#include "ui/BlacksmithShop/tabs/BlacksmithShopControl.h"

#include "common/Notices.h"
#include "game/items/ItemAttribute.h"
#include "net/Requests.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopContent.h"
#include "ui/BlacksmithShop/tabs/InlayJewelFrame.h"

namespace
{
// With four holes, 1 to 4 pass, while 0 and 5 are refused.
bool isHole(int hole)
{
    return hole >= 1 && hole <= InlayJewelFrame::Holes;
}
}

BlacksmithShopControl::BlacksmithShopControl(const BlacksmithShopModel& model, BlacksmithShopContent* content)
    : m_model(model),
      m_content(content)
{
    listen(UiNotice::ItemModified, &BlacksmithShopControl::onItemModify);
    listen(UiNotice::ItemAdded, &BlacksmithShopControl::onItemAdd);
    listen(UiNotice::ItemGone, &BlacksmithShopControl::onItemDelete);
}

void BlacksmithShopControl::onItemModify(const ITEM_ATTRIBUTE& item)
{
    if (item.itemType == EItemType::Equipment) m_content->onModifyEquip(item);
    recount(item, false);
}

// New equipment doesn't reach the tab from here, as the model's recount answers only for
// materials.
void BlacksmithShopControl::onItemAdd(const ITEM_ATTRIBUTE& item)
{
    recount(item, false);
}

void BlacksmithShopControl::onItemDelete(const ITEM_ATTRIBUTE& item)
{
    // Only the id is handed over, so the tab has to find its own slot by it.
    if (item.itemType == EItemType::Equipment) m_content->onDeleteEquip(item.playerItemId);
    recount(item, true);
}

void BlacksmithShopControl::recount(const ITEM_ATTRIBUTE& item, bool isGoing)
{
    if (const auto stack = m_model.recount(item, isGoing)) m_content->onModifyProp(*stack);
}

// Requests

void BlacksmithShopControl::_strongEquip(int playerItemId, int stones, int autoBuy)
{
    tell(MessageId::StrengthenEquip, playerItemId, stones, autoBuy);
}

void BlacksmithShopControl::_drillEquip(int playerItemId, int hole)
{
    if (isHole(hole)) tell(MessageId::DrillHole, playerItemId, hole);
}

void BlacksmithShopControl::_inlayJewel(int playerItemId, int hole, int jewelId)
{
    if (isHole(hole)) tell(MessageId::InlayJewel, playerItemId, hole, jewelId);
}

void BlacksmithShopControl::_removeJewel(int playerItemId, int hole)
{
    // An item id of 0 sends nothing either.
    if (isHole(hole) && playerItemId) tell(MessageId::RemoveJewel, playerItemId, hole);
}

void BlacksmithShopControl::_xilianLockAdditionalProperty(int playerItemId, int property, bool lock)
{
    tell(MessageId::LockProperty, playerItemId, property, int(lock));
}
