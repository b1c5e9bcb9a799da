#pragma once

#include "engine/scene/Node.h"
#include "game/records/CityWarRecords.h"

class Label;

// The overlay of a fight for a stronghold: its place in the line, how many each side has there, and the
// commander's orders.
class CityWarBattleUI : public Node
{
public:
    static constexpr int Tag = 142;

    static CityWarBattleUI* create(const GetLinePointList& line);
    bool init(const GetLinePointList& line);

    void updateLinePointList(const GetLinePointList& line);

private:
    void addCounts(Point place);
    void addBar(Point place);
    void showCounts(int own, int others);
    void updatePlayerNumber();

    Label *m_status = nullptr, *m_ownCount = nullptr, *m_otherCount = nullptr;
    Node* m_strongholds = nullptr;   // their icons
    Node* m_marker = nullptr;
};
