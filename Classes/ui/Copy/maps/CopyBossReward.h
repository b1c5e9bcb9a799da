#pragma once

#include "ui/Copy/maps/RewardDialog.h"

// What the box of a dungeon's boss holds, or that of the whole area, with a button that opens it.
class CopyBossReward : public RewardDialog
{
public:
    static CopyBossReward* create(int copyId);   // or the area's id; null when the table has neither
    bool init(int copyId);

private:
    bool isOfArea() const;
    bool canOpen() const;
    void onOpen();
    void onOpened();

    int m_copyId = 0;
};
