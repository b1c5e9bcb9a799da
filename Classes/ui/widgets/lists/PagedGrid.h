#pragma once

#include "ui/widgets/lists/UIGPageView.h"

// Cards in the order of reading, on as many pages as they take.
class PagedGrid : public UIGPageView
{
public:
    struct Layout
    {
        Size page;
        int columns, rows;
        Point first;   // the lower left corner of the first card
        Size step;
    };

    static PagedGrid* create(const Layout& layout);
    bool init(const Layout& layout);

    void addCard(Node* card);
    void showCard(int index) { jumpToPage(index / getCardsOnPage()); }

private:
    int getCardsOnPage() const { return m_layout.columns * m_layout.rows; }

    Layout m_layout{};
    int m_cards = 0;
};
