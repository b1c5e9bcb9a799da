/*
 * Lays out one or more tooltips as columns in a scrolling box, with a frame behind each and its
 * buttons beneath. init joins the columns into one content node, adds the button panels and then
 * sizes the frames to hold both. When the box leaves the scene it gives notice that the tooltip
 * has closed.
 */
#include "ui/Tooltip/TooltipScrollBox.h"

#include "common/Notices.h"
#include "engine/scene/NineSlice.h"
#include "ui/Tooltip/Tooltip.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/ItemFrame.h"

namespace
{
constexpr float Margin = 10, MostHeight = 500;
// A frame is wider than its tooltip by a margin on either side, so adjoining frames leave 20
// between the tooltips.
constexpr float ColumnStep = Tooltip::Width + 2 * Margin;

Node* sideBySide(const std::vector<Tooltip*>& columns)
{
    float height = 0;
    for (const Tooltip* column : columns) height = std::max(height, column->getContentSize().height);
    Node* content = Node::create();
    content->setContentSize({columns.size() * Tooltip::Width, height});
    // Columns are aligned at the top; a shorter one leaves its spare room below.
    for (std::size_t i = 0; i < columns.size(); ++i)
        put(content, columns[i]).anchor(0, 1).at(i * ColumnStep, height);
    return content;
}

Node* createFrames(std::size_t count, float height)
{
    Node* frames = Node::create();
    frames->setContentSize({count * ColumnStep, height});
    for (std::size_t i = 0; i < count; ++i)
        put(frames, Creat9Sprite("tips/9SpriteTIPS.png", ColumnStep, height)).at(i * ColumnStep, 0);
    return frames;
}
}

TooltipScrollBox* TooltipScrollBox::create(Point touch, const std::vector<Tooltip*>& columns)
{
    return created(new TooltipScrollBox, touch, columns);
}

bool TooltipScrollBox::init(Point touch, const std::vector<Tooltip*>& columns)
{
    if (!ScrollBox::init(touch)) return false;
    Node* content = sideBySide(columns);
    // The outer margins are left out of the view. Content 640 high shows 500 at a time and
    // scrolls.
    const Size view{
        columns.size() * ColumnStep - 2 * Margin, std::min(content->getContentSize().height, MostHeight)};
    // The panels hang on the box itself, so they stay in place while the content scrolls. Their
    // height is needed below for the frames and the container's offset.
    const float buttonsHeight = addButtons(columns);

    setContentSize(view);
    setBoxContainer(content);
    setBackGround(createFrames(columns.size(), view.height + buttonsHeight + 2 * Margin));
    setContainerExtOffset(Margin, buttonsHeight + Margin);
    setScrollDirection(ScrollView::Vertical);
    setTouchPriority(Tooltip::Touches);
    return true;
}

float TooltipScrollBox::addButtons(const std::vector<Tooltip*>& columns)
{
    // The tallest panel decides; a column without one adds nothing.
    float height = 0;
    for (std::size_t i = 0; i < columns.size(); ++i)
        if (Node* panel = put(this, columns[i]->getExternButton()).at(Margin + i * ColumnStep, Margin).z(1))
            height = std::max(height, panel->getContentSize().height);
    return height;
}

void TooltipScrollBox::associationFrame(ItemFrame* frame)
{
    if (frame) frame->addMessageByTooltip();
}

void TooltipScrollBox::onExit()
{
    notify(TooltipNotice::Closed);
    ScrollBox::onExit();
}
