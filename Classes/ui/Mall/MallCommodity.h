#pragma once

#include "engine/scene/Node.h"

struct MallData;

// An offer of the mall as its pages show it: the item, its price and perhaps a badge.
class MallCommodity : public Node
{
public:
    static constexpr Size CellSize{281, 125};

    static MallCommodity* create(const MallData& offer);
    bool init(const MallData& offer);

private:
    void addPrice(const MallData& offer, int amount, const std::string& caption, Point place);
    void addBadge(const MallData& offer);
};
