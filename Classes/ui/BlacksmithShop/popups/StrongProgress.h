#pragma once

#include "engine/scene/Node.h"

class Label;

// How far a piece of equipment is on its way to the next level, in green, and what stones would add, in red.
// Progress counts in ten-thousandths, and the level is worth so many stones.
class StrongProgress : public Node
{
public:
    static StrongProgress* create();
    bool init() override;

    void clearProgress();
    void refereshProgressByCalc(int worth, int progress, int stones);
    bool isPercentFull() const { return m_full; }

    static int getRemainToPercent100(int worth, int progress, int stones);   // in stones, rounded down

private:
    void setShown(bool shown);

    Node *m_green = nullptr, *m_red = nullptr;
    Label* m_percent = nullptr;
    bool m_full = false;
};
