#pragma once

#include "ui/Copy/maps/CopyShowMap.h"

class CReadNetData;
class Label;
class UIGButton;

// In the corner of an area's map: the box for clearing all its dungeons, and the bosses' boxes that wait.
class AreaRewards : public Node
{
public:
    static AreaRewards* create(GameWindow* panel, int areaId, const AreaSummary& summary);
    bool init(GameWindow* panel, int areaId, const AreaSummary& summary);

private:
    void addAreaBox(const AreaSummary& summary);
    void addBossBoxes();
    Label* addPlate(const Node* button, const std::string& words);
    std::string bossBoxesText() const;
    void openBox(int id);
    void onBoxOpened(const CReadNetData& packet);

    GameWindow* m_panel = nullptr;
    int m_areaId = 0;
    std::vector<int> m_bossBoxes;
    UIGButton* m_areaButton = nullptr;
    Label* m_bossCount = nullptr;
    WeakPtr<Node> m_areaGlow, m_bossGlow;
};
