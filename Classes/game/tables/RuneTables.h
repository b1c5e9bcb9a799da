#pragma once

#include "common/files/XmlFields.h"
#include "game/tables/Table.h"

#include <string>
#include <vector>

struct RuneBagUnlockInfo   // what another cell of the rune bag costs
{
    int bindgold = 0;
    int increase = 0;   // more for each one after it
};

struct RuneKeeperInfo   // a rune master
{
    int type = 0;
    int money = 0;

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(type, money)); }
};

struct XmlRuneData
{
    RuneBagUnlockInfo bag;
    Table<RuneKeeperInfo> keepers;   // by type, 1 to 6

    void parse(const xmlNode* root);
};
RuneKeeperInfo* getRuneKeeperInfo(int type);   // null when there is none

std::string getERuneQualityColorWord(int quality);

struct StarLvData
{
    int id = 0;        // the hero's level from which on the star can be lit
    int value = 0;     // is added to the sign's attribute
    int xingshi = 0;   // star stones that it takes

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(id, value, xingshi)); }
};

struct StarData   // a star sign
{
    int type = 0;   // its number, from 1 in the order of the list
    int lv = 0;     // the player's level at which it opens
    std::string name;
    int addAttributeType = 0;   // an EAdditionPropertyType
    std::vector<StarLvData> levels;

    void parse(const xmlNode* row)
    {
        readAttributes(row, FIELDS(type, lv, name, addAttributeType));
        parseRows(row, "data", levels);
    }
};
bool isOpenStar();   // for the player's level; unused
