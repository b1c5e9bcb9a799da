#pragma once

#include "ui/widgets/texts/Line.h"

// A line for sums, of which nothing may be cut: where its pieces need more than its room, all of it gets
// smaller.
//
//     put(this, FittedLine::create(190, {label(text(ShopText::Costs)), m_price = label("0")}, 5)).at(20, 40);
class FittedLine : public Line
{
public:
    static FittedLine* create(float room, const std::vector<Node*>& pieces = {}, float gap = 0);
    bool init(float room, const std::vector<Node*>& pieces, float gap);

    void visit() override;

private:
    void fit();

    float m_room = 0;
};

// The same for pieces that don't change any more: where they would get too small to be read, each has a line
// of its own.
Node* fittedLines(float room, const std::vector<Node*>& pieces, float gap = 0);
