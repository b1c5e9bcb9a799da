/*
 * Fills the rows of a store's two lists. For each list a controller first builds a cell's price
 * and button through decorate, and later writes an article's values into it, finding the labels
 * again by their tags. A touched article goes back to the owning ShopPanel, which starts the
 * purchase or the buying back. The owner must therefore be set before the first row is made.
 */
#include "ui/Store/StoreRows.h"

#include "common/Texts.h"
#include "engine/base/Log.h"
#include "game/items/ItemAttribute.h"
#include "game/tables/StoreTable.h"
#include "ui/Backpack/BackpackNotices.h"
#include "ui/Store/ShopPanel.h"
#include "ui/Store/StoreKinds.h"
#include "ui/Store/StoreTexts.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/Button.h"
#include "ui/widgets/items/ItemBox.h"

namespace
{
// A label gets its tag when the cell is created and is found by it when the cell is filled, so
// both steps must use the same one.
enum CellTag
{
    Count = 111,
    Price = 129
};

constexpr int OverFrame = 5;

// Null when the cell has no such child. The cast is unchecked, so these tags may be given to
// labels only.
Label* labelIn(TableCell* cell, CellTag tag)
{
    return static_cast<Label*>(cell->getChildByTag(tag));
}

ItemBox* slotIn(TableCell* cell)
{
    return static_cast<ItemBox*>(cell->getChildByTag(ArticleBox::ItemSlot));
}

template <class Carried>
Carried* carriedBy(UIDragButton* button)
{
    return button ? static_cast<Carried*>(button->getUserData()) : nullptr;
}
}

void StoreRows::decorate(ArticleBox* box, TableCell* cell, const std::string& currencyIcon, int buttonText)
{
    // The price starts at the icon's right edge as measured after placing, so icons of different
    // widths need no positions of their own.
    const float priceX = putPicture(cell, "PublicResource/CurrencyIcon/" + currencyIcon, {30, 30})
                             .at(105, 9)
                             .z(OverFrame)
                             ->boundingBox()
                             .right();
    put(cell, label("", 18, Yellow)).anchor(0, 0).at(priceX, 9).tag(Price).z(OverFrame);

    Button* button = CreateNormalButton({131, 47}, text(buttonText));
    put(cell, button).anchor(0, 0).at(280, 4).z(OverFrame).tag(ArticleBox::ActionButton);
    // A priority one below the box's lets the button take a touch before the list does, and
    // swallowing keeps the list from getting it too.
    button->setSwallowTouch(true);
    button->setTouchPriority(box->getTouchPriority() - 1);
    // Given in world coordinates, so it stays put while rows scroll: from y 82 to 525, the height
    // of the list. A button scrolled beyond that can't be pressed.
    button->setWorldTouchRect({298, 82, 165, 443});
    button->setHandleTarget(box, &ArticleBox::helperCallTouchAtCell);
}

// Goods

void TradeBoxController::touchAtContent(ArticleContent* article)
{
    // tipButton1 passes on whatever its lookup gave, so null must be harmless here.
    if (article) m_owner->selectAndPrepareSellItem(article);
}

void TradeBoxController::extCreateTableViewCell(ArticleBox* box, TableCell* cell)
{
    decorate(box, cell, m_owner->getKind().priceIcon, Text::Buy);
    // Goods of other stores get no count label, which is why extSetTableViewCell tests for it.
    if (m_owner->getStoreType() == StoreData::WarSoul)
        put(cell, label("", 18, White)).anchor(1, 0).at(84, 12).tag(Count).z(OverFrame);
}

void TradeBoxController::extSetTableViewCell(ArticleBox*, TableCell* cell, ArticleContent* article)
{
    // Everything that depends on the article is written here, not at creation, so a cell can be
    // filled again for another article.
    slotIn(cell)->resetItemFrame(article->itemId, 0);
    const bool forSilver = m_owner->getStoreType() == StoreData::Normal;
    labelIn(cell, Price)->setText(std::to_string(forSilver ? article->buyPrice : article->exchangePrice));
    if (Label* count = labelIn(cell, Count)) count->setText(std::to_string(article->count));
    updateCell(cell, article);
}

void TradeBoxController::updateCell(TableCell* cell, ArticleContent* article)
{
    // ShopPanel::update has the cells updated continually, so the colour follows what the player
    // owns. With 40 owned, a price of 50 is red; with 50 it turns yellow. Silver stores have no
    // getOwned, so their prices stay yellow.
    const auto getOwned = m_owner->getKind().getOwned;
    labelIn(cell, Price)->setColor(getOwned && getOwned() < article->exchangePrice ? Red : Yellow);
}

void TradeBoxController::onDragButtonClick(UIDragButton* button)
{
    if (const ArticleContent* article = carriedBy<ArticleContent>(button))
        ShowTooltipByItemId(
            button->getTouchPoint(), article->itemId, TOOLTIP_NOTIFY_STORE_BUY,
            everyButton({m_owner, &ShopPanel::tipButton1}));
}

void TradeBoxController::onDragButtonDoubleClick(UIDragButton* button)
{
    touchAtContent(carriedBy<ArticleContent>(button));
}

void TradeBoxController::onDragButtonDragEnd(UIDragButton* button)
{
    notify(BackpackNotice::GoodsDropped, 0, *button);
}

// What was sold

void RepurchaseBoxController::touchAtContent(ArticleContent* article)
{
    if (article) m_owner->repurchaseItems(article->playerItemId);
}

void RepurchaseBoxController::extCreateTableViewCell(ArticleBox* box, TableCell* cell)
{
    // Items are bought back for silver in every store, so the icon comes from the Normal kind and
    // not from the owner's.
    decorate(box, cell, getStoreKind(StoreData::Normal)->priceIcon, StoreText::BuyBack);
}

void RepurchaseBoxController::extSetTableViewCell(ArticleBox*, TableCell* cell, ArticleContent* article)
{
    // The frame is drawn from the player's own item, not just its id. The price shown is the sell
    // price, not the price in the store.
    slotIn(cell)->resetItemFrame(article->item.get());
    labelIn(cell, Price)->setText(std::to_string(article->sellPrice));
}

void RepurchaseBoxController::onDragButtonClick(UIDragButton* button)
{
    if (ITEM_ATTRIBUTE* item = carriedBy<ITEM_ATTRIBUTE>(button))
        ShowTooltip(
            button->getTouchPoint(), item, TOOLTIP_NOTIFY_BUY_BACK,
            everyButton({m_owner, &ShopPanel::tipButton1}));
}

bool compareByItemAttribut(const ArticleContent* article, const ITEM_ATTRIBUTE* item)
{
    if (article && item) return article->item && article->item->itemId == item->itemId;
    logLine("compareByItemAttribut content or data is NULL");
    return false;
}
