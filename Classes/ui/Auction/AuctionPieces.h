#pragma once

#include "ui/Auction/AuctionTexts.h"
#include "ui/widgets/texts/Caption.h"

class InputTextField;

// What the pages and dialogs of the auction house have in common.
namespace auction
{
constexpr Size PageSize{880, 487};
constexpr Color3 Heading{224, 159, 21}, Cell{244, 229, 158};

void showResult(int result, int success, int failure);   // in a box, by one of the two texts

// A box of 190 x 40 to type a price into, with the currency's icon beside it. The place is the middle of its
// left edge.
InputTextField*
putPriceField(Node* parent, Point place, int placeholder, int digits, const std::string& icon);
}
