#pragma once

#include "common/files/XmlFields.h"
#include "game/tables/Table.h"

#include <string>

struct CultureStyle   // a way to raise the character's attributes
{
    int sign = 0;
    int vip = 0;   // the VIP level that it takes
    std::string name;

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(sign, vip, name)); }
};

struct CultureConsume   // what one step costs
{
    int sign = 0, level = 0, num = 0;
};

struct CultureMax   // how high the attributes can be at a level
{
    int lv = 0;
    int str = 0, magic = 0, body = 0, sharp = 0;

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(lv, str, magic, body, sharp)); }
};

struct CultureData
{
    int level = 0;
    Table<CultureStyle> styles;       // by sign
    Table<CultureConsume> consumes;   // by level * 10 + sign
    Table<CultureMax> maxima;         // by level

    void parse(const xmlNode* root);
};
