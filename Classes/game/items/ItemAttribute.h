#pragma once

#include "engine/base/WeakPtr.h"
#include "game/records/Enumerations.h"

#include <string>
#include <vector>

struct PlayerEquipViceProp   // an extra property of equipment
{
    EAdditionPropertyType propertyType = EAdditionPropertyType::None;
    int propertyValue = 0;
    int isLock = 0;        // kept when the others are rolled anew
    int drillFactor = 0;   // per cent of the table's value
    int drillLevel = 0;
};

struct PlayerEquipInlay   // a hole for a jewel
{
    EAdditionPropertyType propertyType = EAdditionPropertyType::None;
    int propertyValue = 0;
    int inlayId = 0;   // the jewel's item id, 0 without one
    int openFlag = 0;
    int position = 0;
};

struct PlayerEquipProp   // what equipment adds to its wearer
{
    int physicalAttack = 0, magicAttack = 0;
    int physicalDefend = 0, magicDefend = 0;
    int hp = 0, mp = 0;
    int strength = 0, body = 0, clever = 0, sharp = 0;
    int strongLevel = 0, strongExp = 0;   // of its strengthening
    std::vector<PlayerEquipViceProp> vicePropertyList;
    std::vector<PlayerEquipInlay> inlayPropertyList;
};

// One item of the player, or of somebody else.
//
// The world root copies news into the standing record, and deletes it when the item is gone. So an icon that
// keeps a WeakPtr to it always shows the item as it is.
struct ITEM_ATTRIBUTE : Trackable
{
    int playerItemId = 0;   // this very item
    int itemId = 0;         // its kind, which the tables describe
    EItemType itemType{};
    std::string name;
    int itemPosition = 0;   // the cell in its place, from 1
    EItemPlace itemPlace{};
    int itemNumber = 0;   // how many lie in the cell
    int subclass = 0;     // an EItemEquipSubclassType or an EItemPropSubclassType
    EBindStatus isBind{};
    int cd = 0, cdGroup = 0;   // cool-down, which all items of the group share
    PlayerEquipProp playerEquipProp;
};

// From the PlayerItem of any package that has one.
void parserItemAttribute(ITEM_ATTRIBUTE& item, const auto& message);
