#pragma once

#include "ui/Army/ArmyRecords.h"
#include "ui/Army/ArmyRules.h"

class Army;

// The station's buildings. The server lists them in this order.
enum e_ArmyType : int
{
    NoBuilding,
    ArmyHallType,
    ArmyStatueType,
    ArmyLibraryType,
    ArmyCentreType,
    ArmyShopType,
};

const std::string& getBuildingName(e_ArmyType type);
const ArmyEXP& getBuildingRules(e_ArmyType type);            // of hall, statue or library
ArmyActivityData getBuilding(Army& army, e_ArmyType type);   // of level 0 when the server has not listed it
int getBuildingStage(int level);                             // the number of its picture
bool isBuildingOpen(Army& army, e_ArmyType type);            // by the army's level
