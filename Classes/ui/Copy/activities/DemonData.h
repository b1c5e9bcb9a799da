#pragma once

#include "proto/GetDemonProto.fwd.h"

#include <string>
#include <vector>

struct DemoCopy   // one of the devil's dungeons
{
    int id = 0;
    std::string name;
    int sort = 0;
    int status = 0;   // 0: it can't be entered

    void parser(const proto::getArmy::DemoCopy& message);
};

struct DemonData   // the event
{
    std::string name, explain;
    int score = 0;
    int leftTime = 0;   // seconds
    int freeCount = 0, freeMaxCount = 0;
    int killTargetCopyCount = 0, passCopyCount = 0;
    int resetTotalCount = 0, resetTodayCount = 0, resetDayMaxCount = 0, resetConsume = 0;
    int tradeHonorRestCount = 0, tradeHonorGold = 0, hasHonor = 0, titleId = 0;
    std::vector<DemoCopy> copies;   // the first is the target

    void parser(const proto::getArmy::DemonData& message);
};
