/*
 * Fills pages with cards, starting a new page whenever the last one is full.
 */
#include "ui/widgets/lists/PagedGrid.h"

PagedGrid* PagedGrid::create(const Layout& layout)
{
    return created(new PagedGrid, layout);
}

bool PagedGrid::init(const Layout& layout)
{
    if (!UIGPageView::init(layout.page)) return false;

    m_layout = layout;
    setAnchorPoint({0, 0});
    setIndexIcon(Sprite::create("1.png"), Sprite::create("2.png"));
    setLevelTouchPriority(-1);   // it gets the finger that a card gives up
    return true;
}

void PagedGrid::addCard(Node* card)
{
    const int place = m_cards++ % getCardsOnPage();
    if (place == 0) addPage(Node::create());
    // Rows go downward from the first card. With 3 columns and 2 rows, the fifth card has place 4:
    // column 1, one step down.
    const Point offset{
        m_layout.step.width * (place % m_layout.columns), -m_layout.step.height * (place / m_layout.columns)};
    put(getPage(getPageCount() - 1), card).anchor(0, 0).at(m_layout.first + offset);
}
