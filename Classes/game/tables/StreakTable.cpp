/*
 * Fills the list of arena streak rewards from an XML table, replacing what it held before. The
 * list is the single one that World hands out. An accepted row keeps its reward text and also the
 * item and count pairs split out of it.
 */
#include "game/tables/StreakTable.h"

#include "common/text/ParseBaseData.h"
#include "game/tables/CParseData.h"
#include "game/world/World.h"

namespace
{
LianShengData readStreak(int wins, const xmlNode* row)
{
    LianShengData streak;
    streak.id = wins;
    readAttributes(row, "reward", streak.reward);

    std::vector<int> items, counts;
    parseBaseData(items, counts, streak.reward);
    for (std::size_t i = 0; i < counts.size(); ++i) streak.rewards.push_back({items[i], counts[i]});
    return streak;
}
}

std::vector<LianShengData>& World::getLianShengDataVec()
{
    static std::vector<LianShengData> streaks;
    return streaks;
}

void parseLianShengData(std::vector<LianShengData>& streaks)
{
    const CParseData file(
        "config/VictoryArena.xml", "lianshengs", "LianShengDataParseHandler xml file is empty");
    streaks.clear();
    for (const xmlNode* row : childrenOf(file.root, "liansheng"))
    {
        const std::optional<int> wins = keyOf(row, {"parseLianShengData id must first parse"});
        // 3, 6 and 9 wins pass; 4 leaves a remainder of 1 and is dropped, as is a row without a
        // key.
        if (wins && *wins % LianShengData::Step == 0) streaks.push_back(readStreak(*wins, row));
    }
}
