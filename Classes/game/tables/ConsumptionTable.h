#pragma once

#include "common/files/XmlFields.h"

#include <string>

struct ConsumptionSet   // a kind of spending that the player may want to confirm
{
    int id = 0;   // the consumption tag of its question, plus 1
    std::string name;
    int num = 0;

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(id, name, num)); }
};
ConsumptionSet* getConsumptionSet(int index);   // null when there is none; unused

// Whether the player doesn't want to be asked: by the consumption tag, or -1 for "never, whatever it is".
bool consumptionTipsIs(int index);
