/*
 * Names the numbers by which text() finds the texts of the bag and the warehouse.
 */
#pragma once

namespace BackpackText
{
enum : int
{
    // askToUseUp puts the items to be consumed between this and ToUse.
    UsesUp = 66,
    ToUse = 141,
    UnlockTitle = 1129,
    CellTaken = 1130,    // logged
    NoSuchCell = 1132,   // logged
    Store = 1133,
    Tidy = 1134,
    Warehouse = 1135,
    BeforeCellCount = 1143,
    Bag = 1144,
    AfterCellCount = 1145,
    TimeToWait = 1146,
    PriceInBoundGold = 1148,
    PriceInGold = 1149,
    WaitIsOver = 1150,
    Days = 1151,
    WarehouseCellTaken = 2628,
    WarehouseError = 2629,
    TidyWarehouse = 2630,
};
}
