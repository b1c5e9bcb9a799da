/*
 * Scales a line down to its room and repeats this at each visit, because its pieces may have
 * changed. fittedLines decides just once, and takes a column when the scale would be below 0.7.
 */
#include "ui/widgets/texts/FittedLine.h"

#include "ui/widgets/lists/Column.h"

FittedLine* FittedLine::create(float room, const std::vector<Node*>& pieces, float gap)
{
    return created(new FittedLine, room, pieces, gap);
}

bool FittedLine::init(float room, const std::vector<Node*>& pieces, float gap)
{
    if (!Line::init(pieces, gap)) return false;
    m_room = room;
    fit();
    return true;
}

void FittedLine::fit()
{
    const float width = getContentSize().width;
    setScale(width > m_room && m_room > 0 ? m_room / width : 1);
}

void FittedLine::visit()
{
    if (isVisible())
    {
        layOut();
        fit();
    }
    Node::visit();
}

Node* fittedLines(float room, const std::vector<Node*>& pieces, float gap)
{
    constexpr float SmallestScale = 0.7f;
    FittedLine* line = FittedLine::create(room, pieces, gap);
    if (line->getScale() >= SmallestScale) return line;

    Column* lines = Column::create();
    // Works on a copy, since removing a piece changes the children; its references keep the pieces
    // alive between two parents.
    for (const RefPtr<Node>& piece : std::vector(line->getChildren()))
    {
        piece->removeFromParent();
        lines->append(FittedLine::create(room, {piece}));
    }
    return lines;
}
