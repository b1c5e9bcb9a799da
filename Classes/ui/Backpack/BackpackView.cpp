/*
 * Shows the bag with buttons that depend on the panel it is attached to, and decides what
 * choosing, dropping and tidying mean there. A running view is moved from panel to panel by
 * create, so attach must renew whatever depends on m_type. In the character panel a usable prop is
 * used, while other kinds, and all items beside other panels, are announced by a notice. Tidying
 * hides the cooldowns until it ends or fails, or the view is destroyed.
 */
#include "ui/Backpack/BackpackView.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/tables/ItemTables.h"
#include "net/requests/ItemRequests.h"
#include "ui/Backpack/BackpackTexts.h"
#include "ui/Backpack/BatchUseFrame.h"
#include "ui/Backpack/StorageWindows.h"
#include "ui/Tooltip/Tooltip.h"
#include "ui/Tooltip/TooltipButtons.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/items/ItemFrameHelper.h"
#include "ui/widgets/items/ItemGrid.h"
#include "ui/widgets/notices/CheckChain.h"

namespace
{
constexpr int CellsOnPage = 25;

// Doesn't keep the view alive, so it is tested before each use.
WeakPtr<BackpackView> shared;

void showCooldowns(bool shown)
{
    ItemFrameHelper::getInstance()->setCanNotifyCDItem(shown);
}

// Each item is followed by a comma, the last one too: 2 of A and 1 of B read "2 A,1 B," before the
// closing words.
std::string askToUseUp(const BaseProperty_Data& record)
{
    std::string question = text(BackpackText::UsesUp);
    for (const auto& [itemId, count] : record.consume)
        question += std::to_string(count) + " " + getItemNameById(itemId) + ",";
    return question + text(BackpackText::ToUse) + record.name + "?";
}
}

BackpackView* BackpackView::create(ATTATCH_TYPE type)
{
    if (shared && shared->isRunning())
    {
        // Keeps the view alive while it has no parent. The caller must add it to a new one before
        // the autorelease takes effect.
        shared->retain();
        shared->autorelease();
        shared->removeFromParent(false);   // the time of its locked cell goes on
    }
    else
        shared = created(new BackpackView);
    shared->attach(type);
    return shared.get();
}

BackpackView::~BackpackView()
{
    // The switch lies in the shared ItemFrameHelper, so without this the cooldowns would stay
    // hidden after the view is gone.
    if (m_tidying.isPending()) showCooldowns(true);
}

bool BackpackView::init()
{
    if (!StorageView::init(StorageRules::Backpack, {0, 48, 422, 435})) return false;
    put(this, m_buttons = Node::create()).at(211, 24);
    m_tidying.onFailure({this, [] { showCooldowns(true); }});
    listen(BackpackNotice::GoodsDropped, &BackpackView::onGoodsDropped);
    return true;
}

void BackpackView::closeBackpackView()
{
    if (shared && shared->m_type == InCharacterPanel && shared->getParent())
        shared->getParent()->removeFromParent();
}

// Gives nothing if the item isn't in the first 25 cells, and an empty rectangle if it is there but
// its frame isn't shown.
std::optional<Rect> BackpackView::getItemRect(int itemId) const
{
    const int cell = getGrid()->find([=](ItemFrame* frame) { return frame->getItemId() == itemId; });
    if (cell == ItemGrid::None || cell >= CellsOnPage) return {};
    const ItemFrame* frame = getGrid()->getFrame(cell);
    return frame->isShown() ? getViewRect(frame) : Rect();
}

// Its buttons

void BackpackView::attach(ATTATCH_TYPE type)
{
    m_type = type;
    m_buttons->removeAllChildren();
    type == InCharacterPanel ? onPlayerPanel() : offPlayerPanel();
}

void BackpackView::addButton(UIGButton* button, float x)
{
    addTouchChild(put(m_buttons, button).anchor(0.5f, 0.5f).at(x, 0), Widgets);
}

void BackpackView::onPlayerPanel()
{
    constexpr Size Small{132, 46};
    addButton(textButton(text(BackpackText::Store), {this, &BackpackView::onOpenShop}, {}, Small), -127);
    addButton(createTidyButton(BackpackText::Tidy, Small), 0);
    addButton(
        textButton(text(BackpackText::Warehouse), {this, &BackpackView::onOpenWarehouse}, {}, Small), 127);
}

void BackpackView::offPlayerPanel()
{
    addButton(createTidyButton(BackpackText::Tidy), 0);
    tutorial().AddUI(this, m_type == BesideStore ? GuideWindow::BagView : GuideWindow::Bag);
}

void BackpackView::onOpenShop()
{
    // Removing the panel may release this view, so nothing after this line may touch its members.
    closeBackpackView();
    ShowShopWithBackpack(GeneralStoreId);
}

void BackpackView::onOpenWarehouse()
{
    closeBackpackView();
    ShowWarehouseWithBackpack();
}

// Its items

TOOLTIP_NOTIFY_TYPE BackpackView::getTooltipType() const
{
    if (m_type == InCharacterPanel) return TOOLTIP_NOTIFY_BAG;
    return m_type == BesideStore ? TOOLTIP_NOTIFY_BAG_TO_SHOP : TOOLTIP_NOTIFY_BAG_TO_WAREHOUSE;
}

void BackpackView::tipButton(Tooltip* tooltip)
{
    const ITEM_ATTRIBUTE* item = tooltip->getItemAttribute();
    if (!item) return;
    const TOOLTIP_BUTTON_TYPE button = tooltip->getCurrentTooltipButtonType();
    // Any button but selling and the blacksmith's counts as a choice. Gem conversion goes by the
    // kind of item and so takes itemId; the other works need the single item.
    if (button == TOOLTIP_BUTTON_SELL)
        NET_SellItem(item->playerItemId);
    else if (const std::optional<BlacksmithShopTag> work = getBlacksmithTag(button))
        ShowBlacksmith(*work, work == BlacksmithShopTag::GemConversion ? item->itemId : item->playerItemId);
    else
        choose(tooltip);
}

void BackpackView::onChosen(ITEM_ATTRIBUTE& item)
{
    if (m_type != InCharacterPanel || item.itemType != EItemType::Property)
        notify(BackpackNotice::ItemChosen, 0, {&item});
    else if (isPropCanUse(item.itemId))
        disposeItemUse(item);
}

// Batch use comes first. Otherwise one is used, after a question if the record lists items to
// consume. The last step keeps the id and not the item, which may be gone by the time the player
// answers.
void BackpackView::disposeItemUse(ITEM_ATTRIBUTE& item)
{
    constexpr int OfTheBag = 0;
    if (isItemCanBatchUse(&item))
        ShowBatchUse(&item);
    else if (const BaseProperty_Data* record = getBasePropData(item.itemId))
        CheckChain(this)
            .confirmIf(!record->consume.empty(), askToUseUp(*record))
            .then([id = item.playerItemId] { NET_UseItem(id, OfTheBag, 1); });
}

void BackpackView::onGoodsDropped(UIDragButton& goods)
{
    // The whole view takes the drop, not just a cell, and the middle of the dragged picture
    // decides.
    if (getViewRect(this).contains(getNodeMidPoint(goods.getShadowSpr())))
        notify(BackpackNotice::GoodsInBag, 0, goods);
}

void BackpackView::onCellTaken()
{
    logLine("%s", text(BackpackText::CellTaken).c_str());
}

void BackpackView::onItemsChanged()
{
    tutorial().ReciveMsg(ConditionType_Enum::ElementsChanged);
}

void BackpackView::tidy()
{
    // If begin refuses, the cooldowns aren't hidden, as no end or failure of this call would bring
    // them back.
    if (!m_tidying.begin(MessageId::TidyBackpack)) return;
    showCooldowns(false);
    StorageView::tidy();
}

void BackpackView::onTidied()
{
    // Tidying moves items to other cells, so the stored cells are cleared before the cooldowns may
    // show again.
    ItemFrameHelper::getInstance()->clearAllCDItemCellList();
    showCooldowns(true);
    StorageView::onTidied();
    tutorial().ReciveMsg(ConditionType_Enum::BagTidied);
}
