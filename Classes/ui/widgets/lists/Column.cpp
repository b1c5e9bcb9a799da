/*
 * Stacks the visible children of a node from top to bottom, and puts content into a vertical
 * scroll view. The column takes its size from its rows first, then places them from that height
 * downward. The scroll functions measure from the view's minimum offset, at which the top of the
 * content is in sight.
 */
#include "ui/widgets/lists/Column.h"

#include "ui/widgets/lists/UIScrollBar.h"

Column* Column::create(float gap, Align align)
{
    return created(new Column, gap, align);
}

bool Column::init(float gap, Align align)
{
    m_gap = gap;
    m_align = align;
    return true;
}

void Column::append(Node* row)
{
    put(this, row);
    layOut();
}

void Column::layOut()
{
    std::vector<RefPtr<Node>> rows = getChildren();
    std::erase_if(rows, [](const Node* row) { return !row->isVisible(); });
    // Starting at minus one gap leaves gaps only between rows: three rows of 20 with a gap of 6
    // give -6 + 3 * 26 = 72.
    Size size{0, rows.empty() ? 0 : -m_gap};
    for (Node* row : rows)
        size = {
            std::max(size.width, row->boundingBox().width), size.height + m_gap + row->boundingBox().height};
    setContentSize(size);

    const float share = m_align == Align::Left ? 0 : m_align == Align::Center ? 0.5f : 1;
    float top = size.height;
    for (Node* row : rows)
    {
        const Rect box = row->boundingBox();
        const Point corner{(size.width - box.width) * share, top - box.height};
        // Shifts the row by how far its box is from the wanted corner, so its anchor doesn't
        // matter.
        row->setPosition(row->getPosition() + corner - Point{box.x, box.y});
        top = corner.y - m_gap;
    }
}

ScrollView* putScrolling(Node* parent, const Rect& view, Node* content, bool withBar)
{
    ScrollView* scrolling =
        put(parent, ScrollView::create({view.width, view.height}, content)).at(view.x, view.y);
    scrolling->setDirection(ScrollView::Vertical);
    scrolling->setTouchPriority(-30);   // a drag may begin on a button, and on a link, which is asked early
    showTop(scrolling);
    if (withBar) put(parent, UIScrollBar::create(scrolling));
    return scrolling;
}

void showTop(ScrollView* view)
{
    view->setContentOffset({0, view->getMinOffset().y});
}

void setContentHeight(ScrollView* view, float height)
{
    if (height == view->getContentSize().height) return;
    const float fromTop = view->getContentOffset().y - view->getMinOffset().y;
    view->setContentSize({view->getContentSize().width, height});
    const float top = view->getMinOffset().y;
    // Shorter content may not reach as far down. At offset -500 over a minimum of -600 the view is
    // 100 from the top; if the new minimum is -50, that is cut to 50 and the offset becomes 0.
    view->setContentOffset({0, top + std::clamp(fromTop, 0.0f, std::max(0.0f, -top))});
}
