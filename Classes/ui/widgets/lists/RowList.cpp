#include "ui/widgets/lists/RowList.h"

#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/lists/RowTable.h"
#include "ui/widgets/lists/UIScrollBar.h"

void ListRow::addFrame(const std::string& picture, const std::string& whenChosen)
{
    put(this, gen9Sprite(picture, getContentSize())).center().z(-1);
    if (!whenChosen.empty())
        showWhenChosen(put(this, gen9Sprite(whenChosen, getContentSize())).center().z(-1));
}

void ListRow::showWhenChosen(Node* child)
{
    m_marks.push_back(child);
}

void ListRow::setChosen(bool chosen)
{
    for (const WeakPtr<Node>& mark : m_marks)
        if (mark) mark->setVisible(chosen);
}

// Knows the record that a finger came down on, which may be elsewhere when it lifts. Without ids the place
// counts, since a line may hold several cards.
//
// A row that has just moved takes a touch where the last one was: whoever clears a list from the top, tap by
// tap, means the one that moves up.
class RowList::Table : public RowTable
{
public:
    explicit Table(RowList* list) : m_list(list) {}

private:
    ListRow* getRowUnder(const Touch* touch) const
    {
        for (ListRow* row : m_list->getRows())
            if (touch->isOn(row)) return row;
        return nullptr;
    }
    void taken(const Touch* touch) override
    {
        const ListRow* row = getRowUnder(touch);
        m_touched = row ? m_list->idAt(row->getTag()) : std::nullopt;
    }
    bool isSettled(const Touch* touch) const override
    {
        if (m_list->m_secondsUnseen <= 0) return true;
        const ListRow* row = getRowUnder(touch);
        if (!row || row->getTag() < m_list->m_firstMoved) return true;
        const float way = distance(touch->getLocation(), m_lastTouch.getLocation());
        return way <= m_list->m_samePlace && m_lastTouch.isOn(row);
    }
    bool touchBegan(Touch* touch) override
    {
        if (!RowTable::touchBegan(touch)) return false;
        if (isSettled(touch)) m_lastTouch.moveTo(touch->getLocation());
        return true;
    }
    void rowTapped(const Touch* touch) override
    {
        if (ListRow* row = m_touched ? m_list->getRow(*m_touched) : getRowUnder(touch)) m_list->onTap(row);
    }

    RowList* const m_list;   // which it is a part of
    std::optional<int> m_touched;
    Touch m_lastTouch{0, {}};   // of a settled row
};

bool RowList::init(const ListLayout& layout)
{
    m_layout = layout;
    m_layout.columns = std::max(layout.columns, 1);
    setContentSize(layout.view);
    // The table is asked just before its rows' buttons, and swallows no touch: a drag may begin on them.
    put(this, m_table = created(new Table(this), this, layout.view, nullptr)).priority(-1);
    m_table->setFromTop(true);
    m_table->reload();
    if (layout.bar) put(this, UIScrollBar::create(m_table)).at(layout.view.width + layout.barShift, 0);
    return true;
}

// Rows

int RowList::numberOfCellsInTableView(ScrollTable*)
{
    return (getCount() + m_layout.columns - 1) / m_layout.columns;
}

TableCell* RowList::tableCellAtIndex(ScrollTable* table, int line)
{
    TableCell* cell = table->takeFreeCell();
    if (!cell) cell = TableCell::create();
    cell->removeAllChildren();
    const auto [width, height] = m_layout.row;
    const int first = line * m_layout.columns, end = std::min(first + m_layout.columns, getCount());
    for (int index = first; index < end; ++index)
    {
        ListRow* row =
            put(cell, created(new ListRow)).size(width, height).at((index - first) * width, 0).tag(index);
        fill(row, index);
        row->setChosen(m_chosen && idAt(index) == m_chosen);
    }
    return cell;
}

std::vector<ListRow*> RowList::getRows() const
{
    std::vector<ListRow*> rows;
    for (TableCell* cell : m_table->getCells())
        for (Node* row : cell->getChildren()) rows.push_back(static_cast<ListRow*>(row));
    return rows;
}

ListRow* RowList::getRow(int id) const
{
    for (ListRow* row : getRows())
        if (idAt(row->getTag()) == id) return row;
    return nullptr;
}

int RowList::indexOf(int id) const
{
    for (int index = 0; index < getCount(); ++index)
        if (idAt(index) == id) return index;
    return -1;
}

void RowList::guardMovedRows(float samePlace)
{
    m_guardsMovedRows = true;
    m_samePlace = samePlace;
}

void RowList::recordsChanged()
{
    if (m_chosen && indexOf(*m_chosen) < 0) m_chosen.reset();
    const float scrolled = m_table->getScrolled();
    redraw();
    if (m_guardsMovedRows) noteMoves(std::abs(m_table->getScrolled() - scrolled) > 1);
}

// What comes into an empty list moves nothing. One that was scrolled to its end slides when it gets shorter,
// and moves all its rows.
void RowList::noteMoves(bool hasScrolled)
{
    std::vector<int> ids;
    for (int index = 0; index < getCount(); ++index) ids.push_back(*idAt(index));
    const auto changed = std::ranges::mismatch(ids, m_guardedIds).in1;
    const int first = hasScrolled ? 0 : int(changed - ids.begin());
    const bool wasEmpty = std::exchange(m_guardedIds, ids).empty();
    if (wasEmpty || first == getCount()) return;
    m_firstMoved = m_secondsUnseen > 0 ? std::min(m_firstMoved, first) : first;
    m_secondsUnseen = DoubleTapGuard::ReadingTime;
    schedule(&RowList::countDown);
}

void RowList::countDown(float seconds)
{
    m_secondsUnseen -= DoubleTapGuard::secondsSeen(seconds);
    if (m_secondsUnseen <= 0) unschedule(&RowList::countDown);
}

void RowList::redraw()
{
    m_table->reload();
}

void RowList::scrollToTop()
{
    showTop(m_table);
}

void RowList::scrollTo(int id)
{
    const int index = indexOf(id);
    if (index < 0) return;
    const float height = m_layout.row.height;
    const float atTop = m_table->getMinOffset().y + index / m_layout.columns * height;
    const float atBottom = atTop + height - m_layout.view.height;
    m_table->setContentOffset({0, std::min(std::max(m_table->getContentOffset().y, atBottom), atTop)});
}

// The choice. It leaves the rows standing: an icon in one still waits for the end of the same touch.

void RowList::onTap(const ListRow* row)
{
    const int index = row->getTag();   // the row may go with the choice
    m_chosen = idAt(index);
    showChoice();
    tapped(index);
}

void RowList::choose(int id)
{
    m_chosen = indexOf(id) < 0 ? std::nullopt : std::optional(id);
    showChoice();
}

void RowList::clearChoice()
{
    m_chosen.reset();
    showChoice();
}

void RowList::showChoice()
{
    for (ListRow* row : getRows()) row->setChosen(m_chosen && idAt(row->getTag()) == m_chosen);
}
