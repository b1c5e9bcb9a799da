#include "ui/widgets/texts/FittedLine.h"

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
