/*
 * Turns the server's message about a building into an OUTPUTTAG and derives its name, picture and
 * remaining minutes. The yields, time and cost of the next level come from a message nested in the
 * first.
 */
#include "ui/Territory/TerritoryRecords.h"

#include "common/Texts.h"
#include "common/text/ParseBaseData.h"
#include "proto/PlayerTerritoryInfo.pb.h"
#include "ui/Territory/TerritoryTexts.h"

namespace
{
// Serves both the building and its nested next level, which share these getters. The values must
// keep the order of Yield's fields, with both attacks before the defences.
OUTPUTTAG::Yield yieldOf(const auto& level)
{
    return {level.speed(),       level.maxproduce(),     level.physicalattack(),
            level.magicattack(), level.physicaldefend(), level.magicdefend()};
}
}

void OUTPUTTAG::parser(const proto::playerTerritorys::PlayerTerritoryInfo& message)
{
    id = message.id();
    type = eTerritoryType(message.type());
    level = message.level();
    buildTime = message.buildtime();
    // Depends on buildTime, which has to be read first.
    isIdle = buildTime < 1 || level < 0;
    produce = message.produce();
    rewardId = message.rewardid();
    yield = yieldOf(message);
    nextYield = yieldOf(message.nextterritiory());
    nextRiseTime = message.nextterritiory().risetime();

    std::vector<int> ids, counts;
    parseBaseData(ids, counts, message.nextterritiory().consume());
    // Cleared so that parsing into a used record doesn't add to its old cost.
    cost.clear();
    for (std::size_t index = 0; index < counts.size(); ++index) cost.push_back({ids[index], counts[index]});
}

int OUTPUTTAG::getKindIndex() const
{
    // Type 3 gives 2, and an unknown type such as 9 gives 4, which keeps lookups in tables of five
    // within range.
    return (type >= FirstBuilding && type <= BonusBuilding ? type : BonusBuilding) - FirstBuilding;
}

std::string OUTPUTTAG::getName() const
{
    return text(TerritoryText::FirstName + getKindIndex());
}

std::string OUTPUTTAG::getPicture(int atLevel) const
{
    if (atLevel <= 0) return "PersonalTerritory/build.png";
    // Levels 1 and 2 give 1, 3 and 4 give 2, and 5 gives 3; the first kind at level 3 thus uses
    // 102.png.
    const int look = (std::min(atLevel, HighestLevel) + 1) / 2;
    return formatText("PersonalTerritory/%d%02d.png", FirstBuilding + getKindIndex(), look);
}

int OUTPUTTAG::getMinutesLeft() const
{
    // 60 seconds make 1 minute, 61 make 2, and 0 stays 0.
    return buildTime / 60 + (buildTime % 60 != 0);
}
