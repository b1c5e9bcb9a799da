#pragma once

#include "ui/widgets/texts/Line.h"

class UIGButton;

struct PagerStyle
{
    struct Arrow   // pointing to the right
    {
        std::string normal, pressed, disabled;
    };

    float gap = 2;
    float pitch = 0;   // of the pieces' middles, if that is what is fixed
    Line::Across across = Line::AtMiddle;
    TextStyle text = {18};
    std::string frame = "pageFrame.png";
    Arrow next = {"nomralNextPage.png", "selectedNextPage.png", "disableNextPage.png"};
    Arrow last = {"nomralLastPage.png", "selectedLastPage.png", "disableLastPage.png"};
    Arrow previous = {}, first = {};   // these point to the left; without them the others are mirrored
};

// "3/7" between buttons for the first, previous, next and last page. A button only asks the click handler for
// its page, from 1. Whoever shows that page, now or with the server's reply, says so:
//
//     m_pager = put(this, Pager::create()).anchor(0.5f, 0).at(480, 40).click(this, &RankView::showPage);
//     m_pager->setPage(page, Pager::countPages(rows.size(), 20));
class Pager : public Line
{
public:
    static Pager* create(const PagerStyle& style = {});
    bool init(const PagerStyle& style);
    void setClick(Handler<int> click) { m_click = std::move(click); }

    void setPage(int page, int count);   // 1/1 at first; a button that leads nowhere is disabled
    int getPage() const { return m_page; }
    Label* getLabel() const { return m_label; }   // in the middle of its frame
    void setTouchPriority(int priority);          // unused

    static int countPages(std::size_t rows, std::size_t rowsOfAPage);   // at least 1

private:
    enum Step
    {
        First,
        Previous,
        Next,
        Last
    };

    void addPiece(Node* piece);
    void addButton(Step step, const PagerStyle::Arrow& own, const PagerStyle::Arrow& mirrored = {});
    int getTarget(Step step) const;

    float m_pitch = 0;
    UIGButton* m_buttons[4] = {};
    Label* m_label = nullptr;
    int m_page = 1, m_count = 1;
    Handler<int> m_click;
};
