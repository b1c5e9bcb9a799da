#include "ui/Army/ArmyTable.h"

#include "common/Texts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr float BarHeight = 50, ScrollBarWidth = 22;

float anchorOf(std::size_t column)
{
    return column == 0 ? 0 : 0.5f;
}
}

ArmyTable* ArmyTable::create(Size size, std::vector<Heading> headings, TextStyle style)
{
    return created(new ArmyTable, size, std::move(headings), style);
}

bool ArmyTable::init(Size size, std::vector<Heading> headings, TextStyle style)
{
    m_headings = std::move(headings);
    m_listSize = {size.width - 2 * Rim - ScrollBarWidth, size.height - 2 * Rim - BarHeight};
    setContentSize(size);
    putBox(this, {0, 0, size.width, size.height});
    putBox(this, {Rim, Rim + m_listSize.height, size.width - 2 * Rim, BarHeight}, "BottomBoard2.png");
    for (std::size_t column = 0; column < m_headings.size(); ++column)
    {
        const auto [caption, x] = m_headings[column];
        UIGButton* heading = put(this, UIGButton::create(label(text(caption), style.fontSize, style.color)))
                                 .anchor(anchorOf(column), 0.5f)
                                 .at(Rim + x, size.height - Rim - BarHeight / 2)
                                 .click(this, [=, this] { m_click(int(column)); });
        heading->setTouchScale(1);
    }
    return true;
}

void ArmyTable::putCells(ListRow* row, const std::vector<std::string>& cells, TextStyle style) const
{
    for (std::size_t column = 0; column < cells.size(); ++column)
        put(row, label(cells[column], style.fontSize, style.color))
            .anchor(anchorOf(column), 0.5f)
            .at(m_headings[column].x, row->getContentSize().height / 2);
}

void ArmyTable::putButtons(ListRow* row, const std::vector<Node*>& buttons) const
{
    put(row, Line::create(buttons))
        .anchor(0.5f, 0.5f)
        .at(m_headings.back().x, row->getContentSize().height / 2);
}
