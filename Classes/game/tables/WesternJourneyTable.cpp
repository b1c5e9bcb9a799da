/*
 * Loads the map positions of chapters and their rewards into the list that World shares, and picks
 * one by index. The rows of all journey elements are gathered in one list, so an index counts
 * across journeys.
 */
#include "game/tables/WesternJourneyTable.h"

#include "game/tables/CParseData.h"
#include "game/world/World.h"

std::vector<WestenJourneyPosData>& World::getWesternJourneyDataVec()
{
    static std::vector<WestenJourneyPosData> chapters;
    return chapters;
}

bool paresgameWestenJourneyData()
{
    const CParseData file(
        "config/westenJourneyPosition.xml", "position", "westenJourneyPosition.xml file is empty");
    std::vector<WestenJourneyPosData>& chapters = World::getWesternJourneyDataVec();
    chapters.clear();
    for (const xmlNode* journey : childrenOf(file.root, "westenjourney")) parseRows(journey, "pos", chapters);
    return file.root;
}

ElementPos getWesternJourneyPosData(const std::vector<WestenJourneyPosData>* chapters, int index, int which)
{
    // The cast turns a negative index into a huge number, so one comparison rejects both -1 and
    // size().
    if (!chapters || std::size_t(index) >= chapters->size()) return {};
    const WestenJourneyPosData& data = (*chapters)[index];
    return which == 0 ? data.chapter : which == 1 ? data.reward : ElementPos();
}
