#pragma once

#include "engine/scene/Node.h"

struct TalismanItemData;

// A slot, perhaps with a talisman: its picture in the frame of its quality, its stars, and whether it is out.
class TalismanIcon : public Node
{
public:
    static constexpr float Side = 85;

    static TalismanIcon* create(const TalismanItemData* talisman);
    bool init(const TalismanItemData* talisman);

    static Node* getTalismanQualityFrame(int quality);   // null for one that has none
};
