/*
 * Reads the wait and the price of each cell from a table and reckons with them from the server's
 * last answer. Cells wait one after another, so the cost of one includes those of all waiting
 * cells before it. The functions keep no state of their own: the caller supplies the open cells,
 * the lock time and the present moment.
 */
#include "ui/Backpack/LockFrameHelper.h"

#include "common/Saturated.h"
#include "game/tables/CParseData.h"

void BackpackTime::parse(const xmlNode* row)
{
    logOthers(readAttributes(row, FIELDS(place, time, bindgold)), "Not such BasepackTime type");
    // The file's value is multiplied by 60 to get seconds, in 64 bits so that the product can't
    // overflow.
    time = saturated(int64_t(time) * 60);
}

const std::vector<BackpackTime>& getBackpackTimes()
{
    // Parsed at the first call and never freed, so references and row pointers stay valid until
    // the program ends.
    static const auto& times = *new std::vector<BackpackTime>([] {
        const CParseData file("config/backPackTime.xml", "BackpackTime", "BackpackTime xml file is empty");
        std::vector<BackpackTime> rows;
        for (const xmlNode* group : childrenOf(file.root, "Backpack")) parseRows(group, "prop", rows);
        return rows;
    }());
    return times;
}

const BackpackTime* LockFrameHelper::getBackpackTimeByPosition(int position) const
{
    const auto cell = std::ranges::find(table, position, &BackpackTime::place);
    return cell == table.end() ? nullptr : &*cell;
}

int LockFrameHelper::getRunningCell() const
{
    return saturated(int64_t(openCells) + lockTime.canOpenGrid + 1);
}

int LockFrameHelper::getProgressByTimeAndPosition(int secondsLeft, int position) const
{
    const BackpackTime* cell = getBackpackTimeByPosition(position);
    if (!cell || cell->time <= 0) return -1;
    return int(float(cell->time - std::clamp(secondsLeft, 0, cell->time)) / cell->time * 100);
}

LockOpenNeedTimeAndMoney LockFrameHelper::getOpenTimeMoneyByPosition(int position, long now) const
{
    const int first = getRunningCell();
    const BackpackTime *running = getBackpackTimeByPosition(first),
                       *last = getBackpackTimeByPosition(position);
    if (first > unlockLimit || position < first || !running || !last) return {};
    // Both point into one vector, so their distance counts rows: cells 33 and 35 must lie 2 apart.
    if (last - running != position - first) return {};   // the table lacks one of them

    LockOpenNeedTimeAndMoney need{.count = saturated(int64_t(position) - openCells)};
    for (const BackpackTime* cell = running; cell <= last; ++cell)
    {
        need.time = saturated(int64_t(need.time) + cell->time);
        need.money = saturated(int64_t(need.money) + cell->bindgold);
    }
    if (!lockTime.receiveTimeStamp) return need;

    // If the running cell takes 600 seconds and had 200 left 50 seconds ago, it has waited 50 +
    // 600 - 200 = 450. A sum of 1500 then becomes 1050. Once the full 600 are over, its gold is
    // taken off as well.
    const long waited = now - *lockTime.receiveTimeStamp + running->time - lockTime.currentGridOpenCD;
    need.time = int(need.time - waited);
    if (waited >= running->time) need.money = saturated(int64_t(need.money) - running->bindgold);
    return need;
}
