#pragma once

#include "common/files/XmlFields.h"

#include <string>

struct RankIntegraData   // a military rank
{
    int id = 0;
    int rank = 0;
    int integral = 0;   // points that it takes
    float attr = 0;     // what it adds to the attributes
    std::string rankName;

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(id, rank, integral, attr, rankName)); }
};
RankIntegraData* getRankIntegraData(int rankId);   // null when there is none
