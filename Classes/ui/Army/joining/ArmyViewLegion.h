#pragma once

#include "ui/Army/ArmyData.h"
#include "ui/widgets/frames/DialogFrame.h"

class CReadNetData;

// Shows any army, and lets the player write to its leader or, if the player has no army, apply to it.
class ArmyViewLegion : public DialogFrame
{
public:
    static ArmyViewLegion* create(int armyId);
    bool init(int armyId);

private:
    Label* addValue(int caption, Point place, const std::string& value);
    void addButtons(int armyId);
    void onArmy(const CReadNetData& packet);
    void writeToLeader();

    ArmyData m_army;
    Label *m_name = nullptr, *m_owner = nullptr, *m_level = nullptr, *m_develop = nullptr;
    Label *m_members = nullptr, *m_description = nullptr;
};
