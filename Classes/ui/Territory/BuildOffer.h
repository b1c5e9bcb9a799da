#pragma once

#include "engine/scene/Node.h"
#include "ui/Territory/TerritoryRecords.h"

class Column;

// What the next level of a building brings and costs, with the button that begins it. It is the content of a
// message box.
class BuildOffer : public Node
{
public:
    static void show(const OUTPUTTAG& building);
    bool init(const OUTPUTTAG& building);

private:
    void addYields(Column* lines) const;
    void addYield(Column* lines, int format, int OUTPUTTAG::Yield::*value) const;
    void addPrice(Column* lines) const;
    void addButton();
    void build();

    OUTPUTTAG m_building;
};
