#pragma once

#include "engine/base/Color.h"
#include "game/records/Enumerations.h"

#include <string>

class Sprite;

// What windows ask about items, by the id of their kind. Nothing is true of an unknown one.

int getItemTypeById(int itemId);   // an EItemType, or 0 for neither
bool isSpecialProp(int itemId);    // money and the like, which lies in no bag
std::string getItemNameById(int itemId);
EItemQuality getItemQualityById(int itemId);

bool isEquipCanEquiped(int itemId);   // by the player
bool isItemCanXilian(int itemId);     // its extra properties can be rolled anew
bool isItemCanSell(int itemId);
bool isPropCanUse(int itemId);                   // here and now
bool isItemCanExplode(int itemId);               // into materials
bool isItemCanBeSynthesisMaterial(int itemId);   // for something that the player can use
int getItemNum(EItemPlace place, int itemId);    // how many the player has there

int getIconModuleByItemid(int itemId);   // the number of its picture
Sprite* getItemSprite(int itemId);

Color3 getEItemQualityColor(EItemQuality quality);   // of texts
std::string getEItemQualityColorWord(EItemQuality quality);
std::string getEPropertyTypeName(EAdditionPropertyType property);
std::string getEItemEquipSubclassTypeName(EItemEquipSubclassType subclass);
std::string getEBindStatusDescription(EBindStatus status);
