#include "ui/Army/ArmyTable.h"

#include "common/Texts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/Line.h"

ArmyTable* ArmyTable::create(const Rect& frame, const std::vector<Heading>& headings, TextStyle style)
{
    return created(new ArmyTable, frame, headings, style);
}

bool ArmyTable::init(const Rect& frame, const std::vector<Heading>& headings, TextStyle style)
{
    putBox(this, frame);
    m_bar = putHeadings(this, frame)->boundingBox();

    float gaps = 0, excess = -m_bar.width;   // of long headings: the gaps give way
    for (const auto& [caption, gap] : headings)
    {
        UIGButton* heading = put(this, UIGButton::create(label(text(caption), style.fontSize, style.color)));
        heading->setTouchScale(1);
        m_headings.push_back(heading);
        gaps += gap;
        excess += gap + heading->getContentSize().width;
    }
    const float share = gaps > 0 ? std::clamp(1 - excess / gaps, 0.0f, 1.0f) : 1;
    float end = m_bar.x;
    for (std::size_t i = 0; i < headings.size(); ++i)
        end = Placed(m_headings[i])
                  .anchor(0, 0.5f)
                  .at(end + share * headings[i].gap, m_bar.middle().y)
                  ->boundingBox()
                  .right();
    return true;
}

void ArmyTable::setClick(const Handler<int>& click)
{
    for (int column = 0; UIGButton * heading : m_headings)
        heading->setClick({this, [click, column = column++] { click(column); }});
}

Rect ArmyTable::getColumn(int index) const
{
    Rect column = m_headings[index]->boundingBox();
    column.x -= m_listX;
    return column;
}

std::vector<Label*>
ArmyTable::putCells(ListRow* row, const std::vector<std::string>& cells, TextStyle style) const
{
    std::vector<Label*> labels;
    for (const std::string& cell : cells)
    {
        const int index = int(labels.size());
        const Rect column = getColumn(index);
        const float share = labels.empty() ? 0 : 0.5f;
        const float room = index + 1 < int(m_headings.size())
                               ? getColumn(index + 1).x - column.x - 5
                               : 2 * (row->getContentSize().width - column.middle().x);
        labels.push_back(put(row, fitted(label(cell, style.fontSize, style.color), room))
                             .anchor(share, 0.5f)
                             .at(column.x + share * column.width, row->getContentSize().height / 2));
    }
    return labels;
}

void ArmyTable::putButtons(ListRow* row, const std::vector<Node*>& buttons) const
{
    const Rect column = getColumn(int(m_headings.size()) - 1);
    const Rect line = put(row, Line::create(buttons))
                          .anchor(0.5f, 0.5f)
                          .at(column.middle().x, row->getContentSize().height / 2)
                          ->boundingBox();
    for (Node* cell : row->getChildren())
        if (auto* shown = dynamic_cast<Label*>(cell); shown && shown->boundingBox().right() > line.x)
            fitted(shown, 2 * (line.x - 5 - shown->boundingBox().middle().x));
}
