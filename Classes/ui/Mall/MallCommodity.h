#pragma once

#include "engine/scene/Node.h"

struct MallData;

// An offer of the mall as its pages show it: the item, its price and perhaps a badge.
class MallCommodity : public Node
{
public:
    static Size getCellSize();   // that of its frame

    static MallCommodity* create(const MallData& offer);
    bool init(const MallData& offer);

private:
    void addPrices(const MallData& offer, const Rect& slot);
    void addBadge(const MallData& offer);
};
