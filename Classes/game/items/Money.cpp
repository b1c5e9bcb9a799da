/*
 * Pairs the icon of each currency with a function that reads how much of it the player has. The
 * amount is fetched at each call of owned, so a Money that is kept for long still gives the
 * present amount.
 */
#include "game/items/Money.h"

#include "game/world/OwnPlayer.h"
#include "game/world/World.h"

Money Money::gold()
{
    return {"zijin_iocn.png", [] { return player().gold; }};
}

Money Money::boundGold()
{
    return {"lijin_icon.png", [] { return player().bindGold; }};
}

Money Money::anyGold()
{
    // Widening one side first makes the sum 64 bits wide.
    return {boundGold().icon, [] { return int64_t(player().bindGold) + player().gold; }};
}

Money Money::silver()
{
    return {"goldIcon.png", [] { return player().silver; }};   // despite its name it shows silver
}

Money Money::starStones()
{
    return {"Star/Icon.png", [] { return player().starStone; }};
}

Money Money::skillPoints()
{
    return {"zhanhuenIcon.png", [] { return player().techPoint; }};
}

Money Money::items(int itemId)
{
    // The id is captured by value because the function outlives this call. The icon stays empty;
    // withIcon can supply one.
    return {"", [=] { return World::getInstance()->getBackpackItemNum(itemId); }};
}
