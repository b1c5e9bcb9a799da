#pragma once

#include "common/text/NumberText.h"
#include "ui/widgets/frames/DialogFrame.h"

class RewardGrid;

// The dialog in which a map shows what a dungeon or a box holds: a name over a frame with a heading.
class RewardDialog : public DialogFrame
{
protected:
    static constexpr float Width = 510;
    static constexpr int Slots = 4;

    bool init(int copyId, int headingText);   // false for a dungeon that the table lacks
    // Under the heading, from so far on the left.
    RewardGrid* addRewards(const std::vector<_ComRewardInfo>& rewards, int slots, float left);

private:
    float m_rewardsTop = 0;
};
