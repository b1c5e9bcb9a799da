#pragma once

#include <optional>
#include <vector>

struct _xmlNode;

struct BackpackTime   // what opens a cell: so long a wait, or so much bound gold
{
    int place = 0;
    int time = 0;   // seconds
    int bindgold = 0;

    void parse(const _xmlNode* row);
};
const std::vector<BackpackTime>& getBackpackTimes();   // of consecutive cells, for bag and warehouse alike

// What the server has last told of the locked cells, which wait one after another.
struct LockTime
{
    int canOpenGrid = 0;                         // so many have waited long enough
    int currentGridOpenCD = 0;                   // the seconds that the next one had left
    std::optional<long> receiveTimeStamp = {};   // none before the first answer
};

struct LockOpenNeedTimeAndMoney
{
    int time = 0, money = 0, count = 0;
};

// Reckons how long locked cells still wait, and what it costs to open them now. Positions count from 1.
struct LockFrameHelper
{
    int getRunningCell() const;                                          // the one whose time passes
    const BackpackTime* getBackpackTimeByPosition(int position) const;   // null when there is none

    int getProgressByTimeAndPosition(int secondsLeft, int position) const;   // per cent; -1 without a row
    // Of all locked cells up to one that still waits; all 0 for any other.
    LockOpenNeedTimeAndMoney getOpenTimeMoneyByPosition(int position, long now) const;

    const std::vector<BackpackTime>& table;
    int unlockLimit, openCells;
    LockTime lockTime;
};
