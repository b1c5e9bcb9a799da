/*
 * Runs one open store: it lists the goods and what the player has sold, and turns taps, drags and
 * tooltip buttons into requests to buy, sell and buy back. init must find the store and its kind
 * first, since the other methods use both without a check. A purchase goes from
 * selectAndPrepareSellItem to getPurchaseNumToBuy, through a number picker unless it is equipment;
 * a sale goes through sellItems. The list of sold items changes with the repurchase notices, not
 * when a request is sent.
 */
#include "ui/Store/ShopPanel.h"

#include "common/Saturated.h"
#include "common/Texts.h"
#include "common/platform/DeviceChecks.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/tables/ItemTables.h"
#include "game/tables/StoreTable.h"
#include "game/world/World.h"
#include "net/requests/ItemRequests.h"
#include "ui/Backpack/BackpackNotices.h"
#include "ui/Store/StoreKinds.h"
#include "ui/Store/StoreTexts.h"
#include "ui/Tooltip/Tooltip.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/NumScrollBox.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr int PickerOkElement = 801, GoodsElement = 802;
constexpr int GuidedMerchant = 100012;
constexpr int OverTheBag = 1000, BeforeTheBag = -1000;
constexpr Rect DropArea{38, 40, 447, 443};

// A currency without a table row leaves the price as a bare number.
std::string purchaseQuestion(const ArticleContent& goods)
{
    const BaseProperty_Data* currency = getBasePropData(goods.exchangeItemId);
    const std::string price = std::to_string(goods.exchangePrice) + (currency ? " " + currency->name : "");
    return text(StoreText::Spend) + price + "\n" + text(Text::Buy) + " " + goods.name +
           text(StoreText::QuestionEnd);
}

// Empty for an item in which the player has invested nothing.
std::string saleQuestion(const ITEM_ATTRIBUTE* item)
{
    if (!item) return "";
    const PlayerEquipProp& equipment = item->playerEquipProp;
    const bool isStrengthened = equipment.strongLevel > 0;
    // An inlay whose id is 0 counts as no jewel.
    const bool hasJewels = std::ranges::any_of(equipment.inlayPropertyList, &PlayerEquipInlay::inlayId);
    if (!isStrengthened && !hasJewels) return "";
    // An item that is both strengthened and jewelled is only called strengthened.
    return item->name + text(StoreText::Is) +
           text(isStrengthened ? StoreText::Strengthened : StoreText::HasJewels) +
           text(StoreText::SellAnyway);
}
}

ShopPanel* ShopPanel::create(int storeId)
{
    return created(new ShopPanel, storeId);
}

bool ShopPanel::init(int storeId)
{
    m_store = getStoreData(storeId);
    m_kind = m_store ? getStoreKind(m_store->storeType) : nullptr;
    // Fails for an unknown id, and for a store type without a kind, before any child or listener
    // has been added.
    if (!m_kind) return false;

    putBox(this, {38, 81, 447, 445});
    addLists();
    m_kind->putPurse(this);
    addToTutorial();

    m_tabs = TabRow::create(
        {text(StoreText::Goods), text(StoreText::BuyBack)}, {.gap = 23, .caption = {25, Pale, Pale, 7, 0}});
    put(this, m_tabs).at(451, 562).click(this, &ShopPanel::onActiveNotify);

    listen(BackpackNotice::ItemDraggedOut, &ShopPanel::get_bag_drag_item);
    listen(BackpackNotice::ItemChosen, &ShopPanel::get_bag_sell_item);
    listen(BackpackNotice::GoodsInBag, &ShopPanel::get_shop_out_sell_item);
    listen(UiNotice::RepurchaseItemAdded, &ShopPanel::get_shop_repurchase_add);
    listen(UiNotice::RepurchaseItemRemoved, &ShopPanel::get_shop_repurchase_del);
    scheduleUpdate();
    return true;
}

void ShopPanel::addLists()
{
    m_goodsRows.setOwner(this);
    m_goods = put(this, ArticleBox::create()).at(38, 82);
    m_goods->setController(&m_goodsRows);
    for (auto& article : m_kind->getGoods(*m_store)) m_goods->AddItem(std::move(article));
    m_goods->updateTableView();

    m_soldRows.setOwner(this);
    m_sold = put(this, ArticleBox::create()).at(38, 82).visible(false);
    m_sold->setController(&m_soldRows);
    m_sold->setReverse(true);
    World::Items items;
    World::getInstance()->getItemsByPlace(EItemPlace::BuyBack, items);
    // addSoldItem needs m_sold to exist and leaves the update to its caller, so the whole batch
    // costs one.
    for (ITEM_ATTRIBUTE* item : items) addSoldItem(item);
    m_sold->updateTableView();
}

int ShopPanel::getStoreType() const
{
    return m_store->storeType;
}

void ShopPanel::onActiveNotify(int tab)
{
    // Both lists lie at the same place, so one must be hidden when the other shows.
    m_goods->setVisible(tab == Goods);
    m_sold->setVisible(tab == BuyBack);
    if (tab == BuyBack)
        tutorial().AddUI(this, GuideWindow::StoreTab);
    else
        tutorial().RemoveUIByEnum(GuideWindow::StoreTab);
}

void ShopPanel::tipButton1(Tooltip* tooltip)
{
    // Goods are looked up by item id, sold items by the player's own item id, because two sold
    // items can share an item id.
    const ITEM_ATTRIBUTE* item = tooltip->getItemAttribute();
    if (tooltip->getCurrentTooltipButtonType() == TOOLTIP_BUTTON_BUY)
        m_goodsRows.touchAtContent(m_goods->getContentByItemId(tooltip->getItemId()));
    else if (tooltip->getCurrentTooltipButtonType() == TOOLTIP_BUTTON_BUY_BACK && item)
        m_soldRows.touchAtContent(m_sold->getContentByPlayerItemId(item->playerItemId));
}

// The tutorial

int ShopPanel::getGuideWindow() const
{
    // The sum is made in 64 bits, so a large store id can't overflow before the result becomes an
    // int again.
    return saturated(int64_t(GuideWindow::FirstStore) + m_store->id);
}

void ShopPanel::addToTutorial()
{
    const int window = getGuideWindow();
    tutorial().TransferShopIDForShop(m_store->id);
    tutorial().AddUI(this, window);
    tutorial().AddUIElement(
        this, this, Rect{896, 567, 46, 46}, ElementKind::Marker, window, GuideElement::Close);
    tutorial().AddUIElement(this, this, Rect{38, 79, 420, 442}, ElementKind::Marker, window, GoodsElement);
}

void ShopPanel::onExit()
{
    // Leaving counts as a click on Close for the tutorial, however the store was closed. The shop
    // id that addToTutorial handed over is then set back to 0.
    tutorial().SetClickUIElement(getGuideWindow(), GuideElement::Close);
    tutorial().TransferShopIDForShop(0);
    Node::onExit();
}

// Buying

void ShopPanel::selectAndPrepareSellItem(ArticleContent* goods)
{
    // Equipment is bought singly, so it skips the picker. For other goods a second tap does
    // nothing while a picker is open.
    if (getStoreType() == StoreKind::Samsung && !isSamsungUser())
        ShowTexttip(text(StoreText::SamsungOnly), Red);
    else if (goods->kind == int(EItemType::Equipment))
        getPurchaseNumToBuy(*goods, 1);
    else if (!m_picker)
        openPicker(*goods);
}

// The picker lies in the window, over the bag too, and so goes with both.
void ShopPanel::openPicker(const ArticleContent& goods)
{
    m_picker = NumScrollBox::create();
    put(getParent(), m_picker.get()).z(OverTheBag).priority(BeforeTheBag);
    if (!m_picker) return;
    m_picker->setCancelButtonHandler(this, &ShopPanel::closePicker);
    // The handler keeps its own copy of the goods, since the answer comes after this method, and
    // the reference, has ended.
    m_picker->setOkButtonHandler(this, [this, goods] {
        getPurchaseNumToBuy(goods, m_picker->getNumValue());
        if (m_store->npc == GuidedMerchant) tutorial().SetClickUIElement(getGuideWindow(), PickerOkElement);
        // Comes last: the number has to be read while the picker is still there.
        closePicker();
    });
}

void ShopPanel::closePicker()
{
    if (m_picker) m_picker->removeFromParent();
    m_picker = nullptr;
    put(this, DoubleTapGuard::create());   // the goods' buttons lie under the picker's
}

void ShopPanel::getPurchaseNumToBuy(const ArticleContent& goods, int count)
{
    // A silver store sends the item's own type, the others the number of their kind: equipment
    // from a Special store goes out as 3.
    const bool forSilver = getStoreType() == StoreData::Normal;
    const int kind = forSilver ? goods.kind : m_kind->purchaseKind;
    // The question comes only before equipment is paid for in another currency than silver. The
    // request captures plain values, so it doesn't depend on the article while the player thinks.
    CheckChain(this)
        .confirmIf(!forSilver && goods.kind == int(EItemType::Equipment), purchaseQuestion(goods))
        .then([itemId = goods.itemId, kind, count] { NET_BuyItem(itemId, kind, count); });
}

void ShopPanel::get_shop_out_sell_item(UIDragButton& goods)
{
    m_goodsRows.onDragButtonDoubleClick(&goods);
}

// Selling

void ShopPanel::get_bag_drag_item(const ITEM_COMMUNICATIONS& dragged)
{
    if (!dragged.item || !dragged.node) return;
    // Both boxes are compared in world coordinates, and any overlap counts as a drop. With the
    // panel unscaled at the origin, DropArea spans x from 38 to 485: a picture whose left edge is
    // at 480 overlaps by 5 and is sold, one at 485 isn't.
    const auto [width, height] = dragged.node->getContentSize();
    const Rect picture = dragged.node->getWorldTransform().box({0, 0, width, height});
    const Rect overlap = picture.cutBy(getWorldTransform().box(DropArea));
    if (overlap.width > 0 && overlap.height > 0) sellItems(dragged.item->playerItemId);
}

void ShopPanel::get_bag_sell_item(const ITEM_COMMUNICATIONS& chosen)
{
    if (!chosen.item) return;
    if (isItemCanSell(chosen.item->itemId))
        sellItems(chosen.item->playerItemId);
    else
        ShowTexttip(text(StoreText::NotForSale), Red);
}

void ShopPanel::sellItems(int playerItemId)
{
    // 0 stands for no item.
    if (playerItemId == 0) return;
    // An item that isn't found gives an empty question, as does one without strength or jewels,
    // and the request then needs no answer.
    const std::string question = saleQuestion(World::getInstance()->getItemById(playerItemId));
    CheckChain(this).confirmIf(!question.empty(), question, {text(StoreText::SaleTitle)}).then([=] {
        NET_SellItem(playerItemId);
    });
}

// Buying back

void ShopPanel::addSoldItem(ITEM_ATTRIBUTE* item)
{
    auto article = articleOf(item->itemId);
    // An item of a type other than equipment or property, or without a table row, gets no row
    // here.
    if (!article) return;
    // This id, not the item id, later finds the row for buying back and for removal.
    article->playerItemId = item->playerItemId;
    article->count = item->itemNumber;
    article->item = item;
    m_sold->AddItem(std::move(article));
}

void ShopPanel::get_shop_repurchase_add(ITEM_ATTRIBUTE& item)
{
    // Brings the sold items into view, so the player sees where the item went.
    m_tabs->select(BuyBack);
    addSoldItem(&item);
    m_sold->updateTableView();
}

void ShopPanel::repurchaseItems(int playerItemId)
{
    // Kept until the removal notice arrives, which is how get_shop_repurchase_del tells a purchase
    // that was asked for from another removal.
    m_repurchasedId = playerItemId;
    NET_RepurchaseItem(playerItemId);
}

void ShopPanel::get_shop_repurchase_del(const ITEM_ATTRIBUTE& item)
{
    // Copied first, so that the comparison below doesn't need the item after its row is gone.
    const int playerItemId = item.playerItemId;
    m_sold->DelItem(m_sold->getContentByPlayerItemId(playerItemId));
    if (playerItemId != m_repurchasedId) return;
    m_repurchasedId = 0;
    ShowTexttip(text(StoreText::BoughtBack), Green, ConfirmationTip);
}
