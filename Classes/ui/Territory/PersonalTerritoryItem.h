#pragma once

#include "engine/scene/Node.h"
#include "ui/Territory/TerritoryRecords.h"

class CReadNetData;
class Label;

// A building on the player's territory. A tap collects its goods, or else offers its next level; it follows
// the replies that bear its id.
class PersonalTerritoryItem : public Node
{
public:
    static PersonalTerritoryItem* create(const OUTPUTTAG& building);
    bool init(const OUTPUTTAG& building);

private:
    void addPlate();
    void addCountdown();
    Point getSpot() const;   // of its picture
    void updateInfo(const OUTPUTTAG& building);
    void showOutPut();
    void updateTimeLabel();

    void onTap();
    void offerToFinish();
    std::optional<OUTPUTTAG> readOwn(const CReadNetData& packet) const;
    void onChanged(const CReadNetData& packet);
    void onCollected(const CReadNetData& packet);

    OUTPUTTAG m_building;
    Node *m_picture = nullptr, *m_upgrade = nullptr, *m_countdown = nullptr, *m_goods = nullptr;
    Label *m_level = nullptr, *m_time = nullptr;
};
