#pragma once

#include "engine/scene/Node.h"

struct TalismanItemData;

// A slot, perhaps with a talisman: its picture in the frame of its quality, its stars, and whether it is out.
class TalismanIcon : public Node
{
public:
    static constexpr float Side = 85;

    // `markSize` is the font size of the mark on the talisman that is out.
    static TalismanIcon* create(const TalismanItemData* talisman, int markSize = 16);
    bool init(const TalismanItemData* talisman, int markSize);

    static Node* getTalismanQualityFrame(int quality);   // null for one that has none
};
