#pragma once

#include "ui/Copy/maps/RewardDialog.h"
#include "ui/widgets/notices/PendingReply.h"

// The dungeon that was chosen on a map: what it may bring, and the buttons that enter and sweep it.
class CopyShowTip : public RewardDialog
{
public:
    // The score is a CopyScore. Null for a dungeon that the table lacks.
    static CopyShowTip* create(int copyId, int score);
    bool init(int copyId, int score);

private:
    void enter();
    void sweep();

    int m_copyId = 0, m_score = 0;
    UIGButton* m_enter = nullptr;
    PendingReply m_entry;
};
