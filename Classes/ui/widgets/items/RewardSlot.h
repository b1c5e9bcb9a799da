#pragma once

#include "common/text/NumberText.h"
#include "ui/widgets/items/ItemBox.h"

enum class TooltipCount   // when the tooltip of a reward is told its count
{
    Always,
    OfSpecialItems,   // money and the like
    Never
};

// An item that can be won or bought, in its slot: a tap opens its tooltip, and it can't be dragged. Its place
// is that of its lower left corner. An id of 0 leaves it empty, and a count of 0 shows none.
//
//     put(this, RewardSlot::create(reward.id, reward.count)).at(20, 6);
class RewardSlot : public ItemBox, public IItemFrameListener
{
public:
    static RewardSlot* create(int itemId, int count, TooltipCount tooltipCount = TooltipCount::Always);
    static RewardSlot* create(ITEM_ATTRIBUTE* item);   // a particular one, with its holes and properties
    bool init() override;

    void onClick(ItemFrame* frame) override;

private:
    TooltipCount m_tooltipCount = TooltipCount::Always;
};

struct RewardLayout
{
    int columns = 0;   // 0: all in one row
    Size gap = {};
    int slots = 0;   // exactly so many, the last ones empty; 0: one for each reward
    TooltipCount tooltipCount = TooltipCount::Always;
};

// Reward slots in the order of reading, as large as they are together:
//
//     put(this, RewardGrid::create(GetRewardInfo(day.goods), {.gap = {15, 0}, .slots = 4})).center();
class RewardGrid : public Node
{
public:
    static RewardGrid* create(const std::vector<_ComRewardInfo>& rewards, const RewardLayout& layout = {});
    bool init(const std::vector<_ComRewardInfo>& rewards, const RewardLayout& layout);

    const std::vector<RewardSlot*>& getSlots() const { return m_slots; }
    void setTouchPriority(int priority);   // unused

private:
    std::vector<RewardSlot*> m_slots;
};

// An item's name in the colour of its quality; empty for one that no table knows.
Label* itemNameLabel(int itemId, int fontSize = 18);
