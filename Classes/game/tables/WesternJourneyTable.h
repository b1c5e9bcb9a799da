#pragma once

#include "common/files/XmlFields.h"

#include <vector>

struct ElementPos
{
    int x = 0, y = 0;   // from the upper left
};

struct WestenJourneyPosData   // where a chapter of the western journey lies on its map
{
    int id = 0;
    int chapterType = 1;
    ElementPos chapter, reward;

    void parse(const xmlNode* row)
    {
        readAttributes(
            row, "id, chapterType, x1, y1, x2, y2", id, chapterType, chapter.x, chapter.y, reward.x,
            reward.y);
    }
};
bool paresgameWestenJourneyData();

// Of the chapter's button (0) or that of its reward (1); (0, 0) when there is none. Unused.
ElementPos getWesternJourneyPosData(const std::vector<WestenJourneyPosData>* chapters, int index, int which);
