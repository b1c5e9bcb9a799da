#pragma once

#include "ui/widgets/items/MultiSelect.h"

struct ITEM_ATTRIBUTE;

// Asks how many items of a kind the player wants to use at once.
class BatchUseFrame : public MultiSelect
{
public:
    static BatchUseFrame* create(const ITEM_ATTRIBUTE* item);   // null without one
    bool init(const ITEM_ATTRIBUTE* item);
};

bool isItemCanBatchUse(const ITEM_ATTRIBUTE* item);
BatchUseFrame* ShowBatchUse(const ITEM_ATTRIBUTE* item);
