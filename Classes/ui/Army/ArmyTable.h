#pragma once

#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/texts/Caption.h"

class UIGButton;

// A framed list under a bar of headings, by the window's own coordinates:
//
//     m_table = put(this, ArmyTable::create({25, 30, 760, 425}, headings));
//     m_list = m_table->addList<ArmyMyApplyData>({30, 34, 730}, {760, 55}, {this, &ArmyMyApply::fillRow});
class ArmyTable : public Node
{
public:
    struct Heading
    {
        int caption;
        float gap;   // behind the heading before it, or in front of the first one
    };
    struct Place   // of the list, from its lower left corner up to the bar
    {
        float x, y, width;
        float gap = 4;   // under the bar of headings
        bool scrollBar = true;
    };

    static ArmyTable*
    create(const Rect& frame, const std::vector<Heading>& headings, TextStyle style = {18, Amber});
    bool init(const Rect& frame, const std::vector<Heading>& headings, TextStyle style);
    void setClick(const Handler<int>& click);   // gets the column of a heading

    template <class Record>
    RecordList<Record>* addList(
        const Place& place, Size row, typename RecordList<Record>::Fill fill,
        typename RecordList<Record>::IdOf idOf = {})
    {
        m_listX = place.x;
        m_listWidth = place.width;
        const ListLayout layout{
            .view = {place.width, m_bar.y - place.gap - place.y}, .row = row, .bar = place.scrollBar};
        return put(this, RecordList<Record>::create(layout, std::move(fill), std::move(idOf)))
            .at(place.x, place.y);
    }

    // Fills a row of the list. The first cell begins where its heading does. The others, and the buttons in
    // the last column, are centred under theirs, or further left where the row ends.
    std::vector<Node*> putCells(
        ListRow* row, const std::vector<std::string>& cells, TextStyle style = {18},
        const std::vector<Node*>& buttons = {}) const;
    Rect getColumn(int index) const;   // the room of its heading, in a row

private:
    Rect m_bar;
    std::vector<UIGButton*> m_headings;
    float m_listX = 0, m_listWidth = 0;
};
