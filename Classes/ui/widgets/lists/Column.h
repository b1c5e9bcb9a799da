#pragma once

#include "engine/text/Label.h"

class ScrollView;

// Rows of any height, each under the one before. It is as large as they are together:
//
//     Column* lines = Column::create(6);
//     for (const Answer& answer : answers) lines->append(paragraph(answer.text, 500));
//     putScrolling(this, {40, 40, 500, 400}, lines);
class Column : public Node
{
public:
    static Column* create(float gap = 0, Align align = Align::Left);
    bool init(float gap, Align align);

    void append(Node* row);   // passes over null
    void layOut();            // after a row has changed its size, hidden or gone

private:
    float m_gap = 0;
    Align m_align = Align::Left;
};

// Shows a content in a rectangle of the parent, in which it scrolls up and down, from its top. The bar stands
// to the right of that.
ScrollView* putScrolling(Node* parent, const Rect& view, Node* content, bool withBar = true);
void showTop(ScrollView* view);                          // also after its content has changed its size
void setContentHeight(ScrollView* view, float height);   // what is seen stays, as far from the top
