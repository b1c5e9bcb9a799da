#pragma once

#include "engine/scene/Node.h"

struct TalismanItemData;

// A slot, perhaps with a talisman: its picture in the frame of its quality, its stars, and whether it is out.
class TalismanIcon : public Node
{
public:
    static constexpr float Side = 85;

    // The mark of the one that is out is written in that size.
    static TalismanIcon* create(const TalismanItemData* talisman, int markSize = 16);
    bool init(const TalismanItemData* talisman, int markSize);

    static Node* getTalismanQualityFrame(int quality);   // null for one that has none
};
