/*
 * Turns the tutorial's terms into entries and builds the tip that shows one. A term is cut at its
 * numbers and at '#', and an area at the end of a text is split off. The tip consists of a bubble,
 * put together from three columns of a picture, and an animated frame. Both are built once in
 * init; afterwards follow asks the target finder for the rectangle at every visit and pointAt
 * moves the tip and stretches the frame to fit.
 */
#include "game/guide/ArrowTip.h"

#include "common/nodes/NodeEffects.h"
#include "common/text/ToInt.h"
#include "engine/actions/Actions.h"
#include "engine/text/Label.h"

#include <cmath>

namespace
{
constexpr float Gap = 20, Padding = 70, BobbingWay = 15;
constexpr char Digits[] = "0123456789";

struct FrameShape
{
    int animatype;
    const char* name;
    Size size;
};
constexpr FrameShape Shapes[] = {
    {100, "square", {470, 470}},
    {101, "circle", {150, 150}},
    {103, "littlerectangle", {210, 60}},
    {104, "littlesquare", {210, 60}},
};
// Stands in for an animatype that Shapes doesn't list.
constexpr FrameShape LargeRectangle{0, "rectangle", {600, 240}};

// The next run of digits; the position ends behind it.
std::optional<int> nextNumber(const std::string& text, std::size_t& position)
{
    // Whatever stands before the digits is skipped, a minus sign too, so the numbers are never
    // negative. When there is none, the position stays where it was.
    const std::size_t first = text.find_first_of(Digits, position);
    if (first == std::string::npos) return {};
    // Digits that reach the end of the text give npos, which is brought down to the text's size.
    // In "12,6" the first call answers 12 and leaves the position at 2, on the comma.
    position = std::min(text.find_first_not_of(Digits, first), text.size());
    return ToInt(text.substr(first, position - first));
}

void cutOffArea(ArrowTipsData& entry)
{
    const std::size_t at = entry.text.rfind("area(");
    // The closing bracket has to be the text's last character; otherwise the words belong to the
    // text and stay.
    if (at == std::string::npos || entry.text.find(')', at) != entry.text.size() - 1) return;
    entry.area = parseArea(entry.text.substr(at));
    // The character before "area(" goes too. "Tap here,area(10,20,30,40)" has it at 9 and is cut
    // to 8 characters, "Tap here". With fewer than four numbers the text is left whole.
    if (entry.area) entry.text.resize(at > 0 ? at - 1 : 0);
}

// A column of a bubble's picture, stretched to a width.
void putSlice(Node* bubble, const char* picture, Rect slice, float x, float width, bool mirrored = false)
{
    Sprite* sprite = put(bubble, Sprite::create(picture, slice)).anchor(0, 0).at(x, 0);
    if (!sprite) return;
    sprite->setScaleX(width / slice.width);
    sprite->setFlipX(mirrored);
}

float stretchedWidth(float whole, float fixed)
{
    // Rounds up to a whole width, so that the two sides and the fixed part leave no gap. For a
    // whole of 170 and a fixed part of 69 it gives 51, and 51 + 69 + 51 = 171 covers the 170.
    return std::trunc((whole - fixed) / 2 + 1);
}
}

std::optional<Rect> parseArea(const std::string& text)
{
    std::size_t position = 0;
    Rect area;
    for (float* side : {&area.x, &area.y, &area.width, &area.height})
    {
        const std::optional<int> number = nextNumber(text, position);
        if (!number) return {};
        *side = *number;
    }
    return area;
}

std::vector<ArrowTipsData> parseTerm(const std::string& term)
{
    std::vector<ArrowTipsData> entries;
    for (std::size_t position = 0;;)
    {
        ArrowTipsData entry;
        for (int* field : {&entry.value, &entry.dir, &entry.animatype})
        {
            // "3,6,101,Tap#4,2,0" gives 3, 6, 101 with "Tap", then 4, 2, 0 without a text.
            // nextNumber passes over '#', so an entry needs all its three numbers, or it takes
            // those of the next one. An entry cut short by the end of the term is dropped.
            const std::optional<int> number = nextNumber(term, position);
            if (!number) return entries;
            *field = *number;
        }
        const std::size_t end = std::min(term.find('#', position), term.size());
        // The + 1 leaves out the character behind the third number, the comma.
        if (end > position) entry.text = term.substr(position + 1, end - position - 1);
        position = end;
        cutOffArea(entry);
        entries.push_back(std::move(entry));
    }
}

ArrowTip* ArrowTip::create(const ArrowTipsData& data, TargetFinder target)
{
    return created(new ArrowTip, data, std::move(target));
}

bool ArrowTip::init(const ArrowTipsData& data, TargetFinder target)
{
    // The keypad's corners point sideways.
    m_direction = data.dir == 1 || data.dir == 7 ? Left : data.dir == 3 || data.dir == 9 ? Right : data.dir;
    m_target = std::move(target);
    // m_direction has to be set by now. A direction that isn't one of the four has no way to the
    // target and gets no bubble, just the frame.
    if (!data.text.empty() && getWayToTarget() != Point{}) addBubble(data.text);
    addFrame(data.animatype);
    // Comes last, because pointAt needs the sizes that the bubble and the frame have set.
    follow();
    return true;
}

// Only now everything stands where this frame shows it.
void ArrowTip::visit()
{
    follow();
    Node::visit();
}

void ArrowTip::follow()
{
    const std::optional<Rect> target = m_target();
    setVisible(target.has_value());
    if (target) pointAt(*target);
}

Point ArrowTip::getWayToTarget() const
{
    switch (m_direction)
    {
    case Down:
        return {0, -1};
    case Left:
        return {-1, 0};
    case Right:
        return {1, 0};
    case Up:
        return {0, 1};
    default:
        return {};
    }
}

void ArrowTip::pointAt(const Rect& target)
{
    // Puts the middle of the bubble on that of the target. A target at x 100 with width 60 and a
    // bubble 170 wide give 45, and both middles lie at 130.
    const float middleX = target.x + (target.width - m_bubble.width) / 2;
    const float middleY = target.y + (target.height - m_bubble.height) / 2;
    switch (m_direction)
    {
    case Down:
        // The bubble stands on the side opposite to its direction: one that points down is above
        // the target.
        setPosition(middleX, target.top() + Gap);
        break;
    case Left:
        setPosition(target.right() + Gap, middleY);
        break;
    case Right:
        setPosition(target.x - m_bubble.width - Gap, middleY);
        break;
    case Up:
        setPosition(middleX, target.y - m_bubble.height - Gap);
        break;
    }
    if (!m_frame) return;
    // The frame is a child of the tip, so the tip's own place is taken off. This has to follow the
    // switch, which may just have changed that place.
    m_frame->setPosition(target.middle() - getPosition());
    m_frame->setScaleX(target.width / m_frameSize.width);
    m_frame->setScaleY(target.height / m_frameSize.height);
}

void ArrowTip::addBubble(const std::string& text)
{
    Label* label = Label::create(text, "Arial", 18, {.outline = 1});
    Node* bubble = put(this, Node::create());
    const bool upright = m_direction == Down || m_direction == Up;
    const Size size = label->getContentSize();
    const Point place = upright ? addUprightSlices(bubble, size) : addSidewaysSlices(bubble, size);
    put(bubble, label).anchor(0, 0).at(place + Point{3, 2}).color({249, 249, 220});

    // Half a second towards the target and half a second back. The way of 15 is shorter than the
    // Gap of 20, so the bubble keeps at least 5 away from the target.
    const Point way = getWayToTarget() * BobbingWay;
    bubble->runAction(
        act::repeatForever(act::sequence({act::moveBy(0.5f, way), act::moveBy(0.5f, way * -1)})));
}

// The bubble points from its middle, between two stretched sides. Returns where the label goes.
Point ArrowTip::addUprightSlices(Node* bubble, Size label)
{
    constexpr float Side = 50, Height = 99;
    const bool down = m_direction == Down;
    const char* picture = down ? "EffectPlayerGuide/ps1.png" : "EffectPlayerGuide/ps2.png";
    const float point = down ? 69 : 49;
    // A label narrower than the point doesn't shrink the bubble further, so the sides always have
    // room.
    m_bubble = {std::max(label.width, point) + Padding, Height};

    const float side = stretchedWidth(m_bubble.width, point);
    putSlice(bubble, picture, {0, 0, Side, Height}, 0, side);
    putSlice(bubble, picture, {Side, 0, point, Height}, side, point);
    putSlice(bubble, picture, {Side + point, 0, Side, Height}, side + point, side);
    return {(m_bubble.width - label.width) / 2, down ? 55.0f : 26.0f};
}

// The picture points to the right. Returns where the label goes.
Point ArrowTip::addSidewaysSlices(Node* bubble, Size label)
{
    constexpr float Half = 74, PointWidth = 45, Height = 72;
    constexpr char Picture[] = "EffectPlayerGuide/ps0.png";
    const bool left = m_direction == Left;
    m_bubble = {label.width + Padding + PointWidth, Height};

    const float half = stretchedWidth(m_bubble.width, PointWidth);
    // For the left the columns are mirrored one by one and also change their order, with the point
    // first. A label 100 wide gives halves of 86: the point lies at 0, the second half at 45 and
    // the first at 131.
    putSlice(bubble, Picture, {0, 0, Half, Height}, left ? PointWidth + half : 0, half, left);
    putSlice(bubble, Picture, {Half, 0, Half, Height}, left ? PointWidth : half, half, left);
    putSlice(bubble, Picture, {2 * Half, 0, PointWidth, Height}, left ? 0 : 2 * half, PointWidth, left);
    // Centres the label on the seam between the two halves, leaving the point out of account.
    return {(left ? PointWidth : 0) + half - label.width / 2, (Height - label.height) / 2};
}

void ArrowTip::addFrame(int animatype)
{
    const FrameShape* shape = std::ranges::find(Shapes, animatype, &FrameShape::animatype);
    if (shape == std::end(Shapes)) shape = &LargeRectangle;

    const std::string name = shape->name;
    // pointAt divides by this size: a square of 470 over a target 94 wide is scaled to 0.2.
    m_frameSize = shape->size;
    m_frame =
        put(this, createAnimWithFile("EffectPlayerGuide/" + name + "/" + name + "%d.png", 0, 10, 10, true))
            .anchor(0.5f, 0.5f);
}
