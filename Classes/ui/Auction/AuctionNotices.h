#pragma once

#include "common/Notices.h"

// What the parts of the auction house tell each other.
namespace AuctionNotice
{
constexpr UiNotice::Id Chosen{275}, ChoiceClosed{276};   // the value: the row of a drop-down list
constexpr UiNotice::With<int> CategoryChosen{277};       // for an AuctionFilter: its type, and its detail
constexpr UiNotice::Id CategoryClosed{278};
constexpr UiNotice::Id SellEquipment{282}, SellProps{283}, SellClosed{284};
constexpr UiNotice::Id BuyOpened{296}, BuyClosed{297};

// The panel has changed its lists. The value of the first three: the reply's result.
constexpr UiNotice::Id Withdrawn{280}, BoughtOut{288}, BidPlaced{289}, SaleAdded{290};
}
