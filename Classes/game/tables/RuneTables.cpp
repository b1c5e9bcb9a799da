/*
 * Keeps the data of runes and star signs and answers questions about them. The rune file is read
 * in two parts, the price of bag cells and the rune masters. The star signs lie in a plain list
 * that isOpenStar searches.
 */
#include "game/tables/RuneTables.h"

#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/tables/CParseData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"

XmlRuneData& World::getXmlRuneData()
{
    static XmlRuneData data;
    return data;
}

std::vector<StarData>& World::getStarDataVec()
{
    static std::vector<StarData> signs;
    return signs;
}

void XmlRuneData::parse(const xmlNode* root)
{
    for (const xmlNode* row : childrenOf(root, "bag"))
        readAttributes(row, "bindgold, increase", bag.bindgold, bag.increase);
    // The masters are keyed by "type" instead of an id, which is why getRuneKeeperInfo takes a
    // type.
    for (const xmlNode* masters : childrenOf(root, "dianfuwen"))
        parseRows(masters, "fuwenshi", keepers, {"KeeperInfo id must first parse", "type"});
}

RuneKeeperInfo* getRuneKeeperInfo(int type)
{
    return World::getXmlRuneData().keepers.find(type);
}

std::string getERuneQualityColorWord(int quality)
{
    constexpr int texts[] = {
        Text::RuneGrey, Text::RuneGreen, Text::RuneBlue, Text::RunePurple, Text::RuneGold};
    // Qualities count from 1 and the array from 0, so 4 gives texts[3], purple. Anything outside 1
    // to 5, such as 0 or 6, is orange.
    return text(quality >= 1 && quality <= 5 ? texts[quality - 1] : Text::RuneOrange);
}

bool isOpenStar()
{
    const int level = player().level;
    return std::ranges::any_of(
        World::getStarDataVec(), [=](const StarData& sign) { return level >= sign.lv; });
}
