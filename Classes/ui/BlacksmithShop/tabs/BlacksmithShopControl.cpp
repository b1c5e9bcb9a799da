#include "ui/BlacksmithShop/tabs/BlacksmithShopControl.h"

#include "common/Notices.h"
#include "game/items/ItemAttribute.h"
#include "net/Requests.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopContent.h"
#include "ui/BlacksmithShop/tabs/InlayJewelFrame.h"

namespace
{
void post(NetNotice::Id notice, std::initializer_list<int> values)
{
    CEncoderStandard body;
    for (int value : values) body.write(value);
    notify(notice, 0, &body);
}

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

void BlacksmithShopControl::onItemModify(int, void* data)
{
    const auto* item = static_cast<ITEM_ATTRIBUTE*>(data);
    if (!item) return;
    if (item->itemType == EItemType::Equipment) m_content->onModifyEquip(*item);
    recount(*item, false);
}

void BlacksmithShopControl::onItemAdd(int, void* data)
{
    if (const auto* item = static_cast<ITEM_ATTRIBUTE*>(data)) recount(*item, false);
}

void BlacksmithShopControl::onItemDelete(int, void* data)
{
    const auto* item = static_cast<ITEM_ATTRIBUTE*>(data);
    if (!item) return;
    if (item->itemType == EItemType::Equipment) m_content->onDeleteEquip(item->playerItemId);
    recount(*item, true);
}

void BlacksmithShopControl::recount(const ITEM_ATTRIBUTE& item, bool isGoing)
{
    if (const auto stack = m_model.recount(item, isGoing)) m_content->onModifyProp(*stack);
}

// Requests

void BlacksmithShopControl::_strongEquip(int playerItemId, int stones, int autoBuy)
{
    post(NetNotice::StrengthenEquip, {playerItemId, stones, autoBuy});
}

void BlacksmithShopControl::_drillEquip(int playerItemId, int hole)
{
    if (isHole(hole)) post(NetNotice::DrillHole, {playerItemId, hole});
}

void BlacksmithShopControl::_inlayJewel(int playerItemId, int hole, int jewelId)
{
    if (isHole(hole)) post(NetNotice::InlayJewel, {playerItemId, hole, jewelId});
}

void BlacksmithShopControl::_removeJewel(int playerItemId, int hole)
{
    if (isHole(hole) && playerItemId) post(NetNotice::RemoveJewel, {playerItemId, hole});
}

void BlacksmithShopControl::_xilianLockAdditionalProperty(int playerItemId, int property, bool lock)
{
    post(NetNotice::LockProperty, {playerItemId, property, lock});
}
