#pragma once

#include "ui/Backpack/StorageView.h"

// The player's warehouse, which stands beside the bag and takes what is chosen there.
class WarehouseView : public StorageView
{
public:
    static WarehouseView* create();
    bool init() override;

    void onAddCapacity();   // buys one more cell, without a question; unused

private:
    TOOLTIP_NOTIFY_TYPE getTooltipType() const override { return TOOLTIP_NOTIFY_WAREHOUSE; }
    void onChosen(ITEM_ATTRIBUTE& item) override;
    void onChosenInBag(const ITEM_COMMUNICATIONS& chosen);
    void onCellTaken() override;
};
