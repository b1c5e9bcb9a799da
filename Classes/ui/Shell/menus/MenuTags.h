#pragma once

// The buttons of the main screen's two bars. Within a row they stand in the order of their tags.

namespace BottomTag
{
enum ButtonMenuTag : int
{
    Character = 1,   // the first row
    Skills,
    Quests,
    Enhancement,
    Blacksmith,
    Runes,
    StarSigns,
    Inscriptions,
    Auction,
    Friends,
    Army,
    Talismans,
    Main = 20,
    Territory = 21,   // the second row
    OnHook,
    GameGuide,
    CustomerService = 31,   // the third row
    Mail = 30,              // the column
    Settings = 40,
    WorldMap = 50,
    Rankings = 60,
};
}

namespace TopTag
{
enum TopMenuButtonTag : int
{
    CumulativeRecharge = 41,   // the top row
    DailyFirstRecharge,
    FirstRecharge,
    Welfare,
    BattleHall,
    Holiday = 49,
    AutoTask = 50,
    DailyTasks = 51,   // the column below it
    SecretShop = 61,   // the column at the left edge
    SpecialActivities,
    Mall,
    Assistant,
    SaleGifts,
};
}
