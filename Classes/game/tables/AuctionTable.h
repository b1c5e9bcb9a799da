#pragma once

#include "common/files/XmlFields.h"

#include <string>
#include <vector>

// The tree of what the auction house sells.

struct ClassifySmall
{
    std::string name;
    int type = 0;
    int occupation = 0;   // an EPlayerOccupation: whom it is for

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(name, type, occupation)); }
};

struct ClassifyMiddle
{
    std::string name;
    bool isSelected = false, isLeaf = false;
    int type = 0;   // that of its class
    int subtype = 0;
    std::vector<ClassifySmall> sections;

    void parse(const xmlNode* row);
};

struct Classify
{
    std::string name;
    bool isSelected = false, isLeaf = false;
    int type = 0;
    int data = 0;   // the page that lists it: 1, 2 or 0 for none
    std::vector<ClassifyMiddle> divisions;

    void parse(const xmlNode* row);
};
