/*
 * Shows a long list with few cells: those that leave the view are put aside, and the source can
 * take them back for rows that come in. No row appears until reload has asked the source for the
 * count and the cell size. From then on scrolling reaches didScroll, where fill frees and shows
 * cells before the delegate hears of it.
 */
#include "engine/widgets/ScrollTable.h"

TableCell* TableCell::create()
{
    return created(new TableCell);
}

ScrollTable* ScrollTable::create(TableSource* source, Size viewSize, Node* container)
{
    return created(new ScrollTable, source, viewSize, container);
}

ScrollTable::ScrollTable()
{
    setDirection(Vertical);
}

bool ScrollTable::init(TableSource* source, Size viewSize, Node* container)
{
    m_source = source;
    return ScrollView::init(viewSize, container);
}

void ScrollTable::setDelegate(TableDelegate* delegate)
{
    m_delegate = delegate;
    ScrollView::setDelegate(delegate);
}

void ScrollTable::reload()
{
    while (!m_cells.empty()) free(m_cells.size() - 1);
    // Has to be read before resize, because with m_fromTop it is measured against the old content
    // height. The first load starts at 0.
    float scrolled = std::exchange(m_loaded, true) ? getScrolled() : 0;
    int count = 0;
    if (TableSource* source = m_source.get())
    {
        count = std::max(0, source->numberOfCellsInTableView(this));
        m_cellSize = source->cellSizeForTable(this);
    }
    Point before = getContentOffset();
    resize(count, scrolled);
    // resize moves the container without calling didScroll, so that is made up for here. At an
    // unchanged offset the cells still need filling, but the delegate has nothing to hear.
    if (getContentOffset() == before)
        fill();
    else
        didScroll();
}

bool ScrollTable::isVertical() const
{
    return getDirection() != Horizontal;
}

float ScrollTable::getScrolled() const
{
    Point offset = getContentOffset();
    if (!isVertical()) return -offset.x;
    return m_fromTop ? offset.y - getMinOffset().y : -offset.y;
}

void ScrollTable::resize(int count, float scrolled)
{
    m_count = count;
    Point offset = getContentOffset();
    if (isVertical())
    {
        setContentSize({getViewSize().width, m_cellSize.height * count});
        scrolled = std::clamp(scrolled, 0.0f, std::max(0.0f, -getMinOffset().y));
        // With 10 rows of 50 in a view of 200 the least offset is -300, which puts row 0 at the
        // top when scrolled is 0. With 2 rows it is 100, and the short content hangs from the top
        // edge.
        offset.y = m_fromTop ? getMinOffset().y + scrolled : -scrolled;
    }
    else
    {
        setContentSize({m_cellSize.width * count, getViewSize().height});
        offset.x = -std::clamp(scrolled, 0.0f, std::max(0.0f, -getMinOffset().x));
    }
    if (Node* container = getContainer()) container->setPosition(offset);
}

Point ScrollTable::getCorner(int index) const
{
    if (!isVertical()) return {index * m_cellSize.width, 0};
    return {0, (m_fromTop ? m_count - 1 - index : index) * m_cellSize.height};
}

int ScrollTable::getIndexAt(Point corner) const
{
    float place = isVertical() ? corner.y / m_cellSize.height : corner.x / m_cellSize.width;
    if (isVertical() && m_fromTop) place = m_count - 1 - place;
    float row = std::floor(place + 0.01f);   // a corner that was rounded is still its row's
    return row >= 0 && row < m_count ? int(row) : TableCell::NoRow;
}

void ScrollTable::fill()
{
    const float length = isVertical() ? getViewSize().height : getViewSize().width;
    const float step = isVertical() ? m_cellSize.height : m_cellSize.width;
    int first = 0, end = 0;
    if (step > 0)
    {
        auto limited = [&](float row) { return int(std::clamp(row, 0.0f, float(m_count))); };
        // With rows of 50, a view of 200 and 120 scrolled, this and the next line give 2 and 7:
        // rows 2 to 6 are kept, the outer two partly visible.
        first = limited(std::floor(getScrolled() / step));
        end = limited(std::ceil((getScrolled() + length) / step));
    }

    // Goes backwards, since free erases from m_cells. Freeing comes before showing, so the source
    // can reuse these cells at once.
    for (std::size_t place = m_cells.size(); place-- > 0;)
        if (int index = m_cells[place]->getIndex(); index < first || index >= end) free(place);
    for (int index = first; index < end; ++index)
        if (!getCell(index)) show(index);
    // A source that never takes a free cell must not pile them up.
    if (m_freeCells.size() > m_cells.size()) m_freeCells.resize(m_cells.size());
}

void ScrollTable::show(int index)
{
    TableSource* source = m_source.get();
    if (!source) return;
    CallGuard guard(source);
    // takeFreeCell gives a reused cell this row before the source fills it.
    m_filling = index;
    TableCell* cell = source->tableCellAtIndex(this, index);
    if (!cell) return;
    cell->setIndex(index);
    cell->setPosition(getCorner(index));
    m_cells.push_back(cell);
    addChild(cell);
}

void ScrollTable::free(std::size_t place)
{
    RefPtr<TableCell> cell = m_cells[place];
    m_cells.erase(m_cells.begin() + place);
    m_freeCells.push_back(cell);
    cell->removeFromParent(false);
}

TableCell* ScrollTable::takeFreeCell()
{
    if (m_freeCells.empty()) return nullptr;
    TableCell* cell = m_freeCells.back();
    // Popping drops the list's reference; retain and autorelease keep the cell alive for the
    // caller.
    cell->retain();
    cell->autorelease();
    m_freeCells.pop_back();
    cell->setIndex(m_filling);
    return cell;
}

TableCell* ScrollTable::getCell(int index) const
{
    for (auto& cell : m_cells)
        if (cell->getIndex() == index) return cell;
    return nullptr;
}

void ScrollTable::reloadCell(int index)
{
    for (std::size_t place = 0; place < m_cells.size(); ++place)
        if (m_cells[place]->getIndex() == index)
        {
            free(place);
            return show(index);
        }
}

void ScrollTable::didScroll()
{
    fill();
    ScrollView::didScroll();
}

void ScrollTable::tapped(const Touch* touch)
{
    TableDelegate* delegate = m_delegate.get();
    Node* container = getContainer();
    if (!delegate || !container) return;
    Point corner = container->toNodeSpace(touch);
    // getIndexAt expects a row's lower left corner. With 10 rows of 50 a tap at 470 becomes 420,
    // which is place 8.4, and 9 - 8.4 = 0.6 is row 0; unshifted it would be -0.4 and no row.
    if (isVertical() && m_fromTop) corner.y -= m_cellSize.height;
    TableCell* cell = getCell(getIndexAt(corner));
    if (!cell) return;
    CallGuard guard(delegate);
    delegate->tableCellTouched(this, cell);
}
