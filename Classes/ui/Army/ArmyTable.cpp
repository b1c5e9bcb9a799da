/*
 * Lays out a bar of clickable headings and then uses their positions as the columns for the rows
 * below. init() places the headings, addList() notes where the list lies, and putCells() fits each
 * row's content between its neighbours. The order matters: getColumn() needs the list's offset, so
 * rows can be filled only after addList() has stored it.
 */
#include "ui/Army/ArmyTable.h"

#include "common/Texts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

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
    // Shrinks the gaps by just as much as the headings overrun the bar. With a bar of 700,
    // headings of 600 and gaps of 200 the excess is 100 and the share 1 - 100/200 = 0.5. The clamp
    // keeps gaps from growing or turning negative.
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
    // From the table's coordinates to those of a row, which starts at the list's left edge.
    column.x -= m_listX;
    return column;
}

// Needs no more cells than there are headings, and at least two headings when there are buttons,
// as the column before the last is read.
std::vector<Node*> ArmyTable::putCells(
    ListRow* row, const std::vector<std::string>& cells, TextStyle style,
    const std::vector<Node*>& buttons) const
{
    constexpr float Gap = 5;
    const int last = int(m_headings.size()) - 1;
    const float y = row->getContentSize().height / 2;
    float end = std::min(row->getContentSize().width, m_listWidth);
    // By the middle of its column, but not beyond `end`.
    auto putUpTo = [&](Node* piece, float middle) {
        // For a piece 100 wide with `end` at 700, a middle of 680 is pulled back to 650.
        const float half = piece->boundingBox().width / 2;
        return put(row, piece).anchor(0.5f, 0.5f).at(std::min(middle, end - half), y);
    };
    // Buttons come first because they move `end` to the left, which limits the room of the cells.
    if (!buttons.empty())
    {
        Line* line = FittedLine::create(end - getColumn(last - 1).right() - 2 * Gap, buttons);
        end = putUpTo(line, getColumn(last).middle().x)->boundingBox().x - Gap;
    }

    std::vector<Node*> shown;
    float free = getColumn(0).x;
    for (const std::string& cell : cells)
    {
        const int index = int(shown.size());
        const Rect column = getColumn(index);
        float room = end - free;
        // Except in the last column, a cell must also stop short of the next heading.
        if (index < last) room = std::min(room, getColumn(index + 1).x - column.x - Gap);
        Label* words = label(cell, style.fontSize, style.color);
        // True for an empty cell too, since nothing other than a digit is found in it.
        const bool isSum = cell.find_first_not_of("0123456789") == std::string::npos;
        Node* piece = isSum ? FittedLine::create(room, {words}) : static_cast<Node*>(fitted(words, room));
        if (index == 0)
            put(row, piece).anchor(0, 0.5f).at(column.x, y);
        else
            putUpTo(piece, column.middle().x);
        // The next cell's room is counted from here, so a wide cell leaves less for its neighbour.
        free = piece->boundingBox().right() + Gap;
        shown.push_back(piece);
    }
    return shown;
}
