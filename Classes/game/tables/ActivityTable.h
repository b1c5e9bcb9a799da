#pragma once

#include "common/files/XmlFields.h"

#include <string>

struct ActivityData   // a feature that is open at times
{
    int id = 0;
    std::string name;
    int openLv = 0;
    std::string opentime = "0", closetime = "0";
    std::string sgm;

    void parse(const xmlNode* row)
    {
        readAttributes(row, FIELDS(id, name, openLv, opentime, closetime, sgm));
    }
};
ActivityData* getActivityData(int activityId);   // null when there is none
