/*
 * Names the numbers by which text() finds the texts of the auction house. The enum is unscoped and
 * based on int, so a name can be passed straight to int parameters such as those of addCaption and
 * informOfLimit. The numbers have gaps and jumps, so each name needs its value written out.
 */
#pragma once

#include "common/Texts.h"

// The texts of the auction house.
namespace AuctionText
{
enum : int
{
    Title = 1108,
    EquipmentTab = 171,
    PropsTab = 1895,
    SalesTab = 1110,
    BidsTab = 1111,

    // Searching
    Search = 940,
    NamePlaceholder = 1058,
    Level = 1059,
    Quality = 1060,
    Reset = 1061,
    AnyLevel = 1062,
    UpTo30 = 1063,
    UpTo60 = 1064,
    UpTo90 = 1065,
    UpTo120 = 1066,
    Above120 = 1067,
    AnyQuality = 1068,
    WhiteQuality = 1069,
    GreenQuality = 1070,
    BlueQuality = 1071,
    PurpleQuality = 1072,
    GoldQuality = 1073,
    // Stands apart from the other qualities, which run from 1069 to 1073, so it can't be reckoned
    // from them.
    RedQuality = 3192,

    // Buying
    Hint = 1074,
    Buy = 1075,
    Price = 1076,
    BuyOut = 1077,
    OwnOffer = 1078,
    Bought = 1079,
    NotBought = 1080,
    BidPlaced = 1081,
    BidFailed = 1082,
    Seller = 1083,
    TimeLeft = 1084,
    // Also the caption of the second price field in the selling form.
    BuyOutPrice = 1085,
    LeastBid = 1086,
    YourBid = 1087,
    AmountPlaceholder = 1088,
    Bid = 1089,
    BidOutOfRange = 1090,
    BidTooLow = 1091,
    BidTooHigh = 1092,

    // The player's own sales and bids
    ItemColumn = 1093,
    SellerColumn = 1094,
    TimeColumn = 1095,
    PriceColumn = 1096,
    NoBid = 1097,
    TimeSample = 1098,   // as wide as a time usually is
    Time = 1099,
    StateColumn = 1100,
    SellEquipment = 1101,
    SellProps = 3136,
    Withdraw = 1102,
    HasBid = 1103,
    WithdrawQuestion = 1104,
    WithdrawQuestionEnd = 1105,
    Withdrawn = 1106,
    NotWithdrawn = 1107,

    // Selling
    EquipmentOnSale = 1112,
    PropOnSale = 3252,
    StartPrice = 1114,
    BuyOutPlaceholder = 1115,
    Duration = 1116,
    Fee = 1117,
    Start = 1118,
    Sales = 1119,
    Back = 1120,
    TooManySales = 1122,
    BuyOutOutOfRange = 1123,
    StartOutOfRange = 1124,
    StartTooLow = 1125,
    BuyOutTooLow = 1126,
    // Ends the notice that informOfLimit puts together, after the words and the amount.
    AfterAmount = 783,
    NoSilver = 333,
    PropsNote = 3137,
    HowMany = 3253,
};
}
