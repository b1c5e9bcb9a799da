/*
 * Shows the articles it owns as rows of a table, which asks back for a cell whenever it needs one.
 * getArticle() turns a row into an article, and the controller fills in what the box leaves open,
 * such as the icon in the slot. A second tap or a row's button leads to choose(), which hands the
 * article to the controller. The focus and the waiting tap point into the owned list, so DelItem()
 * clears them along with the article.
 */
#include "ui/widgets/items/ArticleBox.h"

#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "game/tables/ItemTables.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/ItemBox.h"
#include "ui/widgets/lists/RowTable.h"
#include "ui/widgets/lists/UIScrollBar.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr float DoubleTapSeconds = 0.3f;
constexpr Point NamePlace{108, 50};
constexpr int NameSize = 25;

// Equipment and other items are looked up in separate tables by the same kind of id. An id that
// its table lacks counts as quality 0.
EItemQuality qualityOf(const ArticleContent& article)
{
    int quality = 0;
    if (article.kind == int(EItemType::Equipment))
    {
        if (const BaseEquip_Data* equip = getBaseEquipData(article.itemId)) quality = equip->quality;
    }
    else if (const BaseProperty_Data* property = getBasePropData(article.itemId))
        quality = property->quality;
    return EItemQuality(quality);
}
}

ArticleBox* ArticleBox::create()
{
    return created(new ArticleBox);
}

bool ArticleBox::init()
{
    setContentSize({447, 443});
    m_table = put(this, created(new RowTable, this, getContentSize(), nullptr));
    m_table->setDelegate(this);
    m_table->setFromTop(true);
    put(this, UIScrollBar::create(m_table));
    takeTouches(0);
    return true;
}

// Touches go to the list first, then to the icons and buttons in its rows, and at last to the box.
void ArticleBox::setTouchPriority(int priority)
{
    // A priority of -10 gives -12 to the list and -11 to icons and buttons. Icons of cells made
    // later get theirs in createCell().
    Layer::setTouchPriority(priority);
    m_table->setTouchPriority(priority - 2);
    for (auto& cell : m_table->getCells())
    {
        static_cast<ItemBox*>(cell->getChildByTag(ItemSlot))->setTouchPriority(priority - 1);
        if (auto* button = dynamic_cast<Layer*>(cell->getChildByTag(ActionButton)))
            button->setTouchPriority(priority - 1);
    }
}

// The articles

void ArticleBox::AddItem(std::unique_ptr<ArticleContent> article)
{
    m_articles.push_back(std::move(article));
}

void ArticleBox::DelItem(const ArticleContent* article)
{
    // Both pointers are cleared before the article is destroyed. It is found by its address alone,
    // so one that isn't in the list changes nothing, and the table is not reloaded.
    if (m_focus == article) m_focus = nullptr;
    if (m_tapped == article) m_tapped = nullptr;
    if (std::erase_if(m_articles, [=](auto& other) { return other.get() == article; })) m_table->reload();
}

ArticleContent* ArticleBox::getArticle(int row) const
{
    // Of 5 articles in reverse, row 0 is at place 4. Row 5 would be at -1, which wraps to a huge
    // unsigned number and so fails the check below, as a negative row does.
    const std::size_t place = m_reverse ? m_articles.size() - 1 - row : row;
    return place < m_articles.size() ? m_articles[place].get() : nullptr;
}

ArticleContent* ArticleBox::getContentByPlayerItemId(int id) const
{
    // Takes the first in the order of adding, whatever the order of the rows.
    auto found = std::ranges::find(m_articles, id, [](auto& article) { return article->playerItemId; });
    return found == m_articles.end() ? nullptr : found->get();
}

ArticleContent* ArticleBox::getContentByItemId(int id) const
{
    auto found = std::ranges::find(m_articles, id, [](auto& article) { return article->itemId; });
    return found == m_articles.end() ? nullptr : found->get();
}

// The rows

TableCell* ArticleBox::createCell()
{
    TableCell* cell = TableCell::create();
    const auto [width, height] = cellSizeForTable(m_table);
    put(cell, Creat9Sprite("FrameUnselect.png", width, height));
    put(cell, Creat9Sprite("FrameSelect.png", width, height)).tag(SelectFrame).z(2);
    ItemBox* slot = put(cell, ItemBox::create()).anchor(0, 0).at(8, 5).tag(ItemSlot).z(3);
    slot->setEnableDrag(false);
    slot->setTouchPriority(getTouchPriority() - 1);
    slot->setListener(this);
    put(cell, label("", NameSize, White)).anchor(0, 0).at(NamePlace).tag(Name).z(5);
    // Called last, so that the controller finds the slot and the name in place.
    call(m_controller, &IArticleBoxController::extCreateTableViewCell, this, cell);
    return cell;
}

TableCell* ArticleBox::tableCellAtIndex(ScrollTable* table, int row)
{
    ArticleContent* article = getArticle(row);
    if (!article) return nullptr;
    // A reused cell still shows its former article, so everything that depends on the article has
    // to be set again below.
    TableCell* cell = table->takeFreeCell();
    if (!cell) cell = createCell();
    auto* name = static_cast<Label*>(cell->getChildByTag(Name));
    // Set back first, so that the new name is fitted from the full size and not from that of the
    // name before.
    name->setFontSize(NameSize);
    name->setText(article->name);
    // 425 - 5 - 108 leaves 312 for the name.
    fitted(name, cellSizeForTable(table).width - 5 - NamePlace.x);
    name->setColor(getEItemQualityColor(qualityOf(*article)));
    if (Node* frame = cell->getChildByTag(SelectFrame)) frame->setVisible(article == m_focus);
    call(m_controller, &IArticleBoxController::extSetTableViewCell, this, cell, article);
    return cell;
}

void ArticleBox::updateCells()
{
    // Goes through a copy, so that a controller may change the table's cells during the loop.
    for (auto& cell : std::vector(m_table->getCells()))
        if (ArticleContent* article = getArticle(cell->getIndex()))
            call(m_controller, &IArticleBoxController::updateCell, cell.get(), article);
}

// Choices

void ArticleBox::setTouchFocusAtItem(const ArticleContent* article)
{
    m_focus = article;
    // Switches the frames of present cells without a reload; other rows get theirs in
    // tableCellAtIndex(). The test for null matters, as a row without an article would otherwise
    // equal "no article" and light up.
    for (auto& cell : m_table->getCells())
        if (Node* frame = cell->getChildByTag(SelectFrame))
            frame->setVisible(article && getArticle(cell->getIndex()) == article);
}

void ArticleBox::choose(ArticleContent* article)
{
    // Done before the call, in which the controller may delete the article.
    forgetTap();
    call(m_controller, &IArticleBoxController::touchAtContent, article);
}

void ArticleBox::tableCellTouched(ScrollTable*, TableCell* cell)
{
    ArticleContent* article = getArticle(cell->getIndex());
    if (!article) return;
    setTouchFocusAtItem(article);
    if (m_tapped == article) return choose(article);
    if (!m_tapped)
    {
        // A timer may still run from a pair of taps that was completed early. After taps at 0 and
        // 0.1 s it would fire at 0.3 s and forget a new tap made at 0.2 s.
        unschedule(&ArticleBox::forgetTap);
        scheduleOnce(&ArticleBox::forgetTap, DoubleTapSeconds);
    }
    m_tapped = article;
}

void ArticleBox::helperCallTouchAtCell(Node* button)
{
    // The button must be a direct child of its cell.
    const auto* cell = static_cast<TableCell*>(button->getParent());
    if (ArticleContent* article = getArticle(cell->getIndex())) choose(article);
}

void ArticleBox::onClick(ItemFrame* frame)
{
    if (ITEM_ATTRIBUTE* item = frame->getItemAttribute())
        ShowTooltip(frame->getTouchPoint(), item);
    else
        ShowTooltipByItemId(frame->getTouchPoint(), frame->getItemId());
}
