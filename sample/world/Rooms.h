#pragma once

// The hero's entries to the rooms' dungeons, which rooms and sweeps share.
namespace sample
{
struct DailyEntries
{
    static constexpr int Purchases = 3;   // a day

    int left = 3, purchasesLeft = Purchases;
};
DailyEntries& entriesTo(int dungeonId);
int priceOfEntry(int dungeonId, int purchase = 0);   // which counts from 0 each day
}
