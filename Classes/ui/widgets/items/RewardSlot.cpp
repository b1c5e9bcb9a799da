/*
 * Shows rewards as item slots, alone or laid out in a grid. A slot is its own click listener, so a
 * tap comes back to its onClick, which opens the tooltip that suits what the frame holds. The grid
 * makes its slots from the reward list once, while it is initialised, and sizes itself around
 * them.
 */
#include "ui/widgets/items/RewardSlot.h"

#include "game/items/ItemInfo.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/texts/Caption.h"

RewardSlot* RewardSlot::create(int itemId, int count, TooltipCount tooltipCount)
{
    RewardSlot* slot = created(new RewardSlot);
    slot->m_tooltipCount = tooltipCount;
    if (itemId != 0) slot->resetItemFrame(itemId, count);
    return slot;
}

RewardSlot* RewardSlot::create(ITEM_ATTRIBUTE* item)
{
    RewardSlot* slot = created(new RewardSlot);
    slot->resetItemFrame(item);
    return slot;
}

bool RewardSlot::init()
{
    if (!ItemBox::init()) return false;
    setAnchorPoint({0, 0});
    setEnableDrag(false);
    setTapsAtOnce(true);
    setListener(this);
    return true;
}

void RewardSlot::onClick(ItemFrame* frame)
{
    // A frame that holds a particular item shows that one's tooltip, and m_tooltipCount has no
    // say.
    if (ITEM_ATTRIBUTE* item = frame->getItemAttribute())
    {
        ShowTooltip(frame->getTouchPoint(), item);
        return;
    }
    const int itemId = frame->getItemId();
    const bool withCount = m_tooltipCount == TooltipCount::Always ||
                           (m_tooltipCount == TooltipCount::OfSpecialItems && isSpecialProp(itemId));
    ShowTooltipByItemId(
        frame->getTouchPoint(), itemId, TOOLTIP_NOTIFY_NONE, {}, withCount ? frame->getItemCount() : 0);
}

RewardGrid* RewardGrid::create(const std::vector<_ComRewardInfo>& rewards, const RewardLayout& layout)
{
    return created(new RewardGrid, rewards, layout);
}

bool RewardGrid::init(const std::vector<_ComRewardInfo>& rewards, const RewardLayout& layout)
{
    const int count = layout.slots > 0 ? layout.slots : int(rewards.size());
    // With no columns the row count below would divide by zero.
    if (count == 0) return true;
    const int columns = layout.columns > 0 ? std::min(layout.columns, count) : count;
    // Rounds up: 7 slots in 3 columns take (7 + 2) / 3 = 3 rows.
    const int rows = (count + columns - 1) / columns;
    for (int i = 0; i < count; ++i)
    {
        const _ComRewardInfo reward = i < int(rewards.size()) ? rewards[i] : _ComRewardInfo{};
        RewardSlot* slot = RewardSlot::create(reward.id, reward.count, layout.tooltipCount);
        const Point step{
            slot->getContentSize().width + layout.gap.width,
            slot->getContentSize().height + layout.gap.height};
        // y grows upward, so the first row gets the greatest y. With 3 columns and 3 rows, slot 4
        // lands in column 1 at (3 - 1 - 1) = 1 step up.
        m_slots.push_back(put(this, slot).at(i % columns * step.x, (rows - 1 - i / columns) * step.y));
    }
    // The last slot of the first row reaches farthest right and up, so no gap is counted behind
    // it.
    const Rect upperRight = m_slots[columns - 1]->boundingBox();
    setContentSize({upperRight.right(), upperRight.top()});
    return true;
}

void RewardGrid::setTouchPriority(int priority)
{
    for (RewardSlot* slot : m_slots) slot->setTouchPriority(priority);
}

Label* itemNameLabel(int itemId, int fontSize)
{
    return label(getItemNameById(itemId), fontSize, getEItemQualityColor(getItemQualityById(itemId)));
}
