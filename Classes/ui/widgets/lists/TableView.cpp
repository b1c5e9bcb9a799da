/*
 * Wraps a RowTable whose cells are filled by the owner's factory, and keeps the index of the
 * selected one. Touches arrive here and are handed on to the inner table. When one ends as a tap,
 * the table calls back tableCellTouched, which moves the selection, and only then do the click and
 * the double click go out with the new index.
 */
#include "ui/widgets/lists/TableView.h"

#include "common/MessageSystem.h"
#include "engine/base/Stopwatch.h"
#include "ui/widgets/lists/RowTable.h"
#include "ui/widgets/lists/UIScrollBar.h"
#include "ui/widgets/lists/UISimpleScrollBar.h"

TableView::TableView(int cellCount, Size viewSize, Size cellSize, int direction)
    : m_cellCount(cellCount),
      m_cellSize(cellSize),
      m_vertical(direction == Vertical)
{
    // This must be set before init, which gives the inner table the same size.
    setContentSize(viewSize);
}

bool TableView::init()
{
    put(this, m_table = created(new RowTable, this, getContentSize(), nullptr));
    m_table->setDirection(m_vertical ? ScrollView::Vertical : ScrollView::Horizontal);
    m_table->setFromTop(true);
    m_table->setDelegate(this);
    m_table->setTouchEnabled(false);   // it gets them from here
    // Asks for the first cells at once, so the owner and the factory must be in place before init,
    // as create sees to.
    m_table->reload();
    takeTouches(-1, false);
    return true;
}

// Cells

TableCell* TableView::tableCellAtIndex(ScrollTable* table, int index)
{
    TableCell* cell = table->takeFreeCell();
    if (!cell) cell = TableCell::create();
    // A reused cell still holds the content of its former index.
    cell->removeAllChildren();
    // The factory may hold a plain pointer to the owner, so it is not called once the owner is
    // gone, and the cell stays empty.
    if (m_owner) put(cell, m_factory(index, index == m_selected));
    return cell;
}

void TableView::tableCellTouched(ScrollTable*, TableCell* cell)
{
    m_tapped = true;
    // The selection moves before the two cells are made anew, since the factory is told whether
    // its index is the selected one.
    const int before = std::exchange(m_selected, cell->getIndex());
    if (before == m_selected) return;
    UpdataCellAtIndex(before);
    UpdataCellAtIndex(m_selected);
}

void TableView::UpdataCell()
{
    m_table->reload();
}

void TableView::SetMsgCommonderEnable(bool enable, const char* busName)
{
    // Leaves the former bus first, so that a second call moves the table to another bus and does
    // not leave it listening to both.
    if (m_bus) MessageSystem::getInstance(*m_bus)->removeObserver(this);
    m_bus.reset();
    if (!enable || !busName) return;
    m_bus = busName;
    MessageSystem::getInstance(*m_bus)->addObserver(TableNotice::Refresh, this, &TableView::commonderForUI);
}

void TableView::commonderForUI(int order)
{
    if (order == TableNotice::AllCells) UpdataCell();
}

// Scroll bars

bool TableView::SetShowScrollBar(bool show, int x, int y, int priority)
{
    if (!m_vertical) return false;
    if (show && priority < 0) m_table->setTouchPriority(priority + UIScrollBar::Lead);
    replaceBar(m_bar, show ? UIScrollBar::create(m_table) : nullptr, {float(x), float(y)});
    return true;
}

bool TableView::SetShowScrollBarEx(bool show, const char* barImage, const char* lumpImage, int x, int y)
{
    if (!m_vertical) return false;
    Node* bar = show ? UISimpleScrollBar::create(m_table, barImage, lumpImage) : nullptr;
    replaceBar(m_simpleBar, bar, {float(x), float(y)});
    return true;
}

void TableView::replaceBar(Node*& place, Node* bar, Point at)
{
    if (place) place->removeFromParent();
    // With cells 718 wide, a place of (0, 0) becomes (720, 0), just right of them.
    place = put(this, bar).anchor(0, 0).at(at == Point{} ? Point{m_cellSize.width + 2, 0} : at);
}

// Touches

void TableView::setTouchPriority(int priority)
{
    Layer::setTouchPriority(priority);
    m_table->setTouchPriority(priority);   // which the bar stays ahead of
}

bool TableView::touchBegan(Touch* touch)
{
    // The inner table is asked first, so it can follow the touch even when this one would claim it
    // anyway.
    return isShown() && (m_table->touchBegan(touch) || m_eatsTouches);
}

void TableView::touchMoved(Touch* touch)
{
    m_table->touchMoved(touch);
}

void TableView::touchEnded(Touch* touch)
{
    // Cleared before the call below, during which tableCellTouched may set it. A gesture without a
    // tap, such as a drag, forgets the first click, so taps before and after it make no pair.
    m_tapped = false;
    m_table->touchEnded(touch);
    m_click(m_selected);
    if (m_tapped)
        countClick();
    else
        m_firstClick.reset();
}

void TableView::countClick()
{
    const int64_t now = stopwatchMilliseconds();
    // Both taps must hit the same cell. With a limit of 500 ms, taps at 1000 and 1400 make a pair,
    // while one at 1600 counts as a first click again.
    const bool isSecond =
        m_firstClick && m_firstClick->index == m_selected &&
        (m_doubleClickMilliseconds < 0 || now - m_firstClick->milliseconds <= m_doubleClickMilliseconds);
    if (isSecond)
        m_doubleClick(m_selected);
    else
        m_firstClick = {m_selected, now};
}
