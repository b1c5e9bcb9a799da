#pragma once

#include "game/items/ItemAttribute.h"

// How strong equipment makes its wearer, as one number. What is null or unknown counts 0.

float getFightingCapacityByProperty(EAdditionPropertyType property, int value);
int getEquipFightByProp(const PlayerEquipProp& properties);
int getEquipFightCapcity(const ITEM_ATTRIBUTE* item);
int getEquipBaseFightCapcity(const ITEM_ATTRIBUTE* item);   // without its strengthening and its jewels

// The first less the second. Numbers are player-item ids.
int compareEquipFightCapcity(const ITEM_ATTRIBUTE* a, const ITEM_ATTRIBUTE* b);
int compareEquipFightCapcity(int playerItemId, int otherId);
int compareEquipCapcity(const ITEM_ATTRIBUTE* a, const ITEM_ATTRIBUTE* b);   // unused

// The second less the first, without strengthening and jewels; 0 when the player can't wear the second. Both
// do the same.
int Compare(int playerItemId, int otherId);
int isNeedEquipeItem(int playerItemId, int otherId);
