#pragma once

#include "common/files/XmlFields.h"

#include <string>
#include <vector>

struct ConsumeItem
{
    int id = 0, count = 0;
};
void readField(const std::string& text, std::vector<ConsumeItem>& items);   // "id,count#id,count"

// What an item is that can't be worn. Flags forbid something when they are not 0.
struct BaseProperty_Data
{
    int id = 0;
    int module = 0;   // of the icon; -1: the costumes know it
    std::string name;
    int type = 0, subtype = 0;
    int quality = 0;   // an EItemQuality
    int condition = 0;
    int useFlag = 0;
    int levelFlag = 0;   // which the player needs
    int statusFlag = 0, maxUse = 0;
    int cd = 0, cdGroup = 0;   // all items of a group cool down together
    int discardFlag = 0, sellFlag = 0;
    int maxHeap = 0;   // how many lie in one cell
    int buyPrice = 0, sellPrice = 0, sellGold = 0;
    std::vector<ConsumeItem> consume;   // other items that are used up with it
    std::string fuction, description;

    void parse(const xmlNode* row);
};

struct BaseEquip_Data
{
    int id = 0;
    std::string name;
    int type = 0;           // an EItemEquipSubclassType: where it is worn
    int quality = 0;        // an EItemQuality
    int occupation = 0;     // an EPlayerOccupation
    int levelFlag = 0;      // which the wearer needs
    int level = 0;          // its own grade
    int strengthenLv = 0;   // the highest
    int condition = 0, discardFlag = 0, sellFlag = 0;
    int buyPrice = 0, sellPrice = 0, sellGold = 0;
    std::string description;
    int maleActionModule = 0, femaleActionModule = 0, iconModule = 0;
    int strength = 0, body = 0, clever = 0, sharp = 0, hp = 0, mp = 0;
    int physicalAttack = 0, magicAttack = 0, physicalDefend = 0, magicDefend = 0;

    void parse(const xmlNode* row)
    {
        const int others = readAttributes(
            row, FIELDS(
                     id, name, type, quality, occupation, levelFlag, level, strengthenLv, condition,
                     discardFlag, sellFlag, buyPrice, sellPrice, sellGold, description, maleActionModule,
                     femaleActionModule, iconModule, strength, body, clever, sharp, hp, mp, physicalAttack,
                     magicAttack, physicalDefend, magicDefend));
        logOthers(others, "Not such BaseEquip_Data type");
    }
};

// By the kind's id; null when there is none.
BaseProperty_Data* getBasePropData(int itemId);
BaseEquip_Data* getBaseEquipData(int itemId);
