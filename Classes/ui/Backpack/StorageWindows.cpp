/*
 * Opens a full-screen window with the bag at its right, then fills the free side with a shop or
 * the warehouse. Both functions share one helper and one scene tag, so neither window opens over
 * the other or over another feature's panel.
 */
#include "ui/Backpack/StorageWindows.h"

#include "common/Texts.h"
#include "game/tables/StoreTable.h"
#include "ui/Backpack/BackpackTexts.h"
#include "ui/Backpack/BackpackView.h"
#include "ui/Backpack/WarehouseView.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/Store/ShopPanel.h"
#include "ui/widgets/frames/ScreenFrame.h"

namespace
{
// Null behind another panel, which then keeps its bag.
ScreenFrame* openWithBackpack(int title, BackpackView::ATTATCH_TYPE type)
{
    if (isWindowOpen(SceneTag::FeaturePanel)) return nullptr;
    ScreenFrame* window =
        created(new ScreenFrame, text(title), TextStyle{30, Yellow}, CloseCorner{79, 90, {0, 0}});
    Placed(window->getTitle()).anchor(0, 0).at(48, 576);
    put(window, BackpackView::create(type)).at(498, 41);
    return openInScene(window, SceneTag::FeaturePanel) ? window : nullptr;
}
}

void ShowShopWithBackpack(int storeId)
{
    // Checked first, because an unknown store would otherwise leave a window with only the bag in
    // it.
    if (!getStoreData(storeId)) return;
    if (ScreenFrame* window = openWithBackpack(BackpackText::Store, BackpackView::BesideStore))
        put(window, ShopPanel::create(storeId));
}

void ShowWarehouseWithBackpack()
{
    if (ScreenFrame* window = openWithBackpack(BackpackText::Warehouse, BackpackView::BesideWarehouse))
        put(window, WarehouseView::create()).at(41, 41);
}
