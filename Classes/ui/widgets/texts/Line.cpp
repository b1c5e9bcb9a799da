/*
 * Sets nodes side by side and keeps them so while they change. New pieces, new columns and the
 * visit before each drawing all lead to layOut(), which works from the present boxes of the
 * children alone and so may run as often as wanted. The two functions at the end build ready lines
 * from labels and from pictures of digits.
 */
#include "ui/widgets/texts/Line.h"

#include "common/text/Format.h"

Line* Line::create(const std::vector<Node*>& pieces, float gap, Across across)
{
    return created(new Line, pieces, gap, across);
}

bool Line::init(const std::vector<Node*>& pieces, float gap, Across across)
{
    m_gap = gap;
    m_across = across;
    for (Node* piece : pieces) put(this, piece);
    layOut();
    return true;
}

void Line::append(Node* piece)
{
    put(this, piece);
    layOut();
}

void Line::setColumns(std::vector<float> columns)
{
    m_columns = std::move(columns);
    layOut();
}

void Line::layOut()
{
    std::vector<RefPtr<Node>> pieces = getChildren();
    // Hidden pieces don't count for m_columns either: with columns {0, 100, 200} and the second
    // piece hidden, the third one takes the column at 100.
    std::erase_if(pieces, [](const Node* piece) { return !piece->isVisible(); });
    const float height = pieces.empty() ? 0 : pieces.front()->boundingBox().height;
    float right = 0;
    for (std::size_t i = 0; i < pieces.size(); ++i)
    {
        Node* piece = pieces[i];
        const Rect box = piece->boundingBox();
        // With a gap of 5 after a piece that ends at 30, the next one stands at 35; a column at 50
        // moves it on to 50, and one at 20 leaves it at 35.
        const float next = i == 0 ? 0 : right + m_gap, column = i < m_columns.size() ? m_columns[i] : 0;
        const Point corner{std::max(next, column), m_across == AtFoot ? 0 : (height - box.height) / 2};
        const Point way = corner - Point{box.x, box.y};
        // Moving by the difference between the boxes works with any anchor of the piece. Tiny
        // differences are left alone, so a line at rest isn't moved in each frame.
        if (distance(way, {}) > 0.01f) piece->setPosition(piece->getPosition() + way);
        right = corner.x + box.width;
    }
    if (getContentSize() != Size{right, height}) setContentSize({right, height});
}

void Line::visit()
{
    if (isVisible()) layOut();
    Node::visit();
}

Label* captionedValue(
    Node* parent, Point place, const std::string& caption, const std::string& value, int fontSize,
    Color3 valueColor, Color3 captionColor)
{
    Label* shown = label(value, fontSize, valueColor);
    put(parent, Line::create({label(caption, fontSize, captionColor), shown})).at(place);
    return shown;
}

Line* digitPictures(long long number, const std::string& fileFormat, float gap)
{
    std::vector<Node*> pictures;
    for (char digit : std::to_string(number))
        if (digit != '-') pictures.push_back(Sprite::create(formatText(fileFormat, digit - '0')));
    return Line::create(pictures, gap);
}
