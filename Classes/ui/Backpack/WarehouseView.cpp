/*
 * Passes items between warehouse and bag by requests. A choice made here asks for a move into the
 * bag, and a choice announced by the bag asks for the way back; neither handler touches the cells.
 */
#include "ui/Backpack/WarehouseView.h"

#include "common/Texts.h"
#include "engine/base/MessageBox.h"
#include "game/items/ItemAttribute.h"
#include "net/requests/ItemRequests.h"
#include "ui/Backpack/BackpackTexts.h"
#include "ui/widgets/buttons/UIGButton.h"

WarehouseView* WarehouseView::create()
{
    return created(new WarehouseView);
}

bool WarehouseView::init()
{
    if (!StorageView::init(StorageRules::Warehouse, {0, 0, 422, 484})) return false;
    addTouchChild(
        put(this, createTidyButton(BackpackText::TidyWarehouse)).anchor(0.5f, 0.5f).at(211, 24), Widgets);
    listen(BackpackNotice::ItemChosen, &WarehouseView::onChosenInBag);
    return true;
}

void WarehouseView::onAddCapacity()
{
    tellQuietly(MessageId::UnlockWarehouse, 1);
}

void WarehouseView::onChosen(ITEM_ATTRIBUTE& item)
{
    NET_MoveInBackpack(item.playerItemId);
}

// The notice must carry an item, since its id is read without a check.
void WarehouseView::onChosenInBag(const ITEM_COMMUNICATIONS& chosen)
{
    NET_MoveInWarehouse(chosen.item->playerItemId);
}

void WarehouseView::onCellTaken()
{
    showNativeMessageBox(text(BackpackText::WarehouseCellTaken), text(BackpackText::WarehouseError));
}
