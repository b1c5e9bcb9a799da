#pragma once

#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/texts/Caption.h"

class UIGButton;

// A framed list under a bar of headings:
//
//     m_table = put(this, ArmyTable::create({760, 425}, {{ArmyText::Name, 25}, {ArmyText::Level, 300}}));
//     m_list = m_table->addList<Applicant>(50, {this, &ArmyApply::fillRow});
class ArmyTable : public Node
{
public:
    // The first column begins at its x, and the others have their middle there.
    struct Heading
    {
        int caption;
        float x;
    };

    static ArmyTable* create(Size size, std::vector<Heading> headings, TextStyle style = {18, Amber});
    bool init(Size size, std::vector<Heading> headings, TextStyle style);
    void setClick(Handler<int> click) { m_click = std::move(click); }   // gets the column of a heading

    template <class Record>
    RecordList<Record>* addList(
        float rowHeight, typename RecordList<Record>::Fill fill, typename RecordList<Record>::IdOf idOf = {})
    {
        const ListLayout layout{m_listSize, {m_listSize.width, rowHeight}};
        return put(this, RecordList<Record>::create(layout, std::move(fill), std::move(idOf))).at(Rim, Rim);
    }

    // For the list's rows. The buttons stand side by side in the last column.
    void putCells(ListRow* row, const std::vector<std::string>& cells, TextStyle style = {18}) const;
    void putButtons(ListRow* row, const std::vector<Node*>& buttons) const;

private:
    static constexpr float Rim = 4;

    std::vector<Heading> m_headings;
    Size m_listSize;
    Handler<int> m_click;
};
