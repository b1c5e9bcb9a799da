/*
 * Looks up names, rules, records and picture numbers of the station's buildings.
 */
#include "ui/Army/station/ArmyBuildings.h"

#include "common/Texts.h"
#include "ui/Army/Army.h"
#include "ui/Army/ArmyTexts.h"

const std::string& getBuildingName(e_ArmyType type)
{
    // The hall has index 0, so the names must follow the enum, and NoBuilding must not be passed.
    constexpr int names[] = {
        ArmyText::Hall, ArmyText::Statue, ArmyText::Library, ArmyText::Centre, ArmyText::Shop};
    return text(names[type - ArmyHallType]);
}

const ArmyEXP& getBuildingRules(e_ArmyType type)
{
    const CJunTuanXmlData& rules = armyRules();
    return type == ArmyHallType     ? rules.yiShiTing
           : type == ArmyStatueType ? rules.shenXiang
                                    : rules.tuShuGuan;
}

ArmyActivityData getBuilding(Army& army, e_ArmyType type)
{
    // The records are searched by building type here, not by level.
    const ArmyActivityData* building = rowOfLevel(army.getGetArmyActivityList().armyActivity, type);
    return building ? *building : ArmyActivityData{};
}

int getBuildingStage(int level)
{
    // Three levels share a picture: 1 to 3 give 1, 4 to 6 give 2. Levels below 1 count as 1, and
    // those above the top give 0.
    return level > TopArmyLevel ? 0 : (std::max(level, 1) + 2) / 3;
}

bool isBuildingOpen(Army& army, e_ArmyType type)
{
    return army.getArmyData().level >= getBuildingRules(type).needJunTuanLev;
}
