#pragma once

#include "proto/GetSystemActivityDetailProto.fwd.h"

#include <string>
#include <vector>

struct JieRiHuoDongChildData   // what can be done at a festival: a picture button
{
    int systemChildActivityId = 0;
    std::string iconName, menuName;
};

struct JieRiHuoDongData   // a festival, ready to be shown
{
    std::string name, describe;
    std::string date;      // "2024.2.9~2024.2.17"
    std::string integra;   // the player's points
    std::vector<JieRiHuoDongChildData> systemChildActivityList;

    void parser(const proto::getSystemActivityDetail::GetSystemChildActivityList& message);
};
