#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class NumWheels;
struct ITEM_ATTRIBUTE;

// Asks how many items of a kind the player wants to use at once.
class BatchUseFrame : public DialogFrame
{
public:
    static BatchUseFrame* create(const ITEM_ATTRIBUTE* item);   // null without one
    bool init(const ITEM_ATTRIBUTE* item);

private:
    void addItem(const ITEM_ATTRIBUTE& item);
    void onWheels();
    void onUse();
    void onUseAll() { use(m_owned); }
    void use(int count);

    int m_playerItemId = 0;
    int m_owned = 0;   // in all stacks of the bag
    NumWheels* m_wheels = nullptr;
    UIGButton *m_use = nullptr, *m_useAll = nullptr;
};

bool isItemCanBatchUse(const ITEM_ATTRIBUTE* item);
BatchUseFrame* ShowBatchUse(const ITEM_ATTRIBUTE* item);
