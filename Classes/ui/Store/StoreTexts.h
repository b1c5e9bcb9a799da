/*
 * Names the ids of the stores' texts; being plain ints, they can be passed to text() and decorate
 * without a cast.
 */
#pragma once

namespace StoreText
{
enum : int
{
    Spend = 2187,
    ArenaShop = 2254,
    Warrior = 2255,
    Wizard = 2256,
    Archer = 2257,
    Goods = 2258,
    BuyBack = 2259,
    QuestionEnd = 2260,
    NotForSale = 2263,
    BoughtBack = 2264,
    LaierHint = 2267,
    SaleTitle = 2869,
    HasJewels = 2887,
    Is = 2938,
    Strengthened = 2939,
    SellAnyway = 2941,
    SamsungOnly = 3269,
};
}
