#pragma once

#include "ui/Titles/CPlayerDesignation.h"

// How the windows write of a title.

struct TableViewEffectData
{
    std::string name, value;
};
std::vector<TableViewEffectData> effectRows(const std::vector<DesignationEffect>& effects);

std::string shortened(const std::string& name, int characters);   // "..." stands for the rest

struct TimeTexts   // ids; the last three are formats
{
    int forEver, daysAndHours, hoursAndMinutes, seconds;
};
std::string timeLeftText(const DesignationData& title, const TimeTexts& texts);
