/*
 * Reads the rows of the costume tables into records, words a bonus for display and counts down a
 * costume's remaining time. The eleven bonuses share one order, that of CostumeAttributes, so an
 * index into one fits the other.
 */
#include "game/costumes/CostumeRecords.h"

#include "common/Texts.h"
#include "common/files/XmlFields.h"
#include "game/items/ItemInfo.h"

std::string bonusText(const CostumeBonuses& bonuses, std::size_t index, const char* plus)
{
    return getEPropertyTypeName(CostumeAttributes[index]) + plus + std::to_string(bonuses[index]);
}

// The server is asked when the costume's time runs out and, unless an answer changes that time, every minute
// from the 7th to the 14th after.
bool FashionDressBaseInfo::countDownMinute()
{
    constexpr int Minute = 60, RunOut = -1, FirstReminder = -401, LastReminder = -899;
    if (isForever == 1 || valid == 0 || valid < LastReminder) return false;
    // With 30 left, valid becomes -1, the call answers true and leaves -61. The following calls
    // answer false until valid is -421, then true down to -841. At -901 the counting stops.
    // Exactly 60 left also counts as run out.
    if (valid > 0) valid = valid > Minute ? valid - Minute : RunOut;
    if (valid > 0) return false;

    const bool asks = valid == RunOut || valid <= FirstReminder;
    valid -= Minute;
    return asks;
}

void shuxing_xml::parse(const xmlNode* row)
{
    const int others = readAttributes(
        row, FIELDS(
                 id, itemID, name, baseType, quality, occupation, levelFlag, buyPrice, description,
                 maleActionModule, femaleActionModule, maleiconModule, femaleiconModule));
    logOthers(others, "Not such shuxing prop");
}

void tongling_xml::parse(const xmlNode* row)
{
    logOthers(readAttributes(row, FIELDS(lv, price, addPercent)), "Not such tongling prop");
}

void peiyang_xml::parse(const xmlNode* row)
{
    // These names refer to the array's elements, so reading them fills bonuses. Their order has to
    // stay that of CostumeAttributes, or bonusText would put a wrong name to a number.
    auto& [hp, physicalAttack, magicAttack, physicalDefend, magicDefend, critical, tenacity, penetrate, stem, hit, avoid] =
        bonuses;
    const int others = readAttributes(
        row, FIELDS(
                 lv, fosteritem, silver, getexp, shizhuangexp, price, hp, physicalAttack, magicAttack,
                 physicalDefend, magicDefend, critical, tenacity, penetrate, stem, hit, avoid));
    logOthers(others, "Not such peiyang prop");
}

void jinjie_xml::parse(const xmlNode* row)
{
    auto& [hp, physicalAttack, magicAttack, physicalDefend, magicDefend, critical, tenacity, penetrate, stem, hit, avoid] =
        bonuses;
    const int others = readAttributes(
        row, FIELDS(
                 lv, peiyanglv, jinjieitem, silver, hp, physicalAttack, magicAttack, physicalDefend,
                 magicDefend, critical, tenacity, penetrate, stem, hit, avoid));
    logOthers(others, "Not such jinjie prop");
}
