#pragma once

#include "ui/Siege/SiegeRecords.h"
#include "ui/widgets/frames/GameWindow.h"

#include <span>

class CReadNetData;

// The battlefield of a siege on the whole screen: three lines of strongholds, with their holders, their HP
// and the players at each. Who commands can set his side's target here.
class CityFightMap : public GameWindow
{
public:
    static CityFightMap* create(bool commands);
    bool init(bool commands);

private:
    void __cityFightFortifiedPointList(const CReadNetData& packet);
    void addLand();
    void __drawCityFightMap(const std::deque<FortifiedPoint>& line, std::span<const Point> places);
    void addState(const FortifiedPoint& stronghold, Point top);
    void showTip(const FortifiedPoint& stronghold, Point point);

    bool m_commands = false;
    bool m_defends = false;          // the hero's army holds the city
    Node* m_strongholds = nullptr;   // null until they are known
    WeakPtr<Node> m_tip;
};
