#pragma once

#include "ui/Army/ArmyRecords.h"
#include "ui/widgets/frames/GameWindow.h"

// Unused.
// Holds a member and keeps all touches from what lies under it; it shows nothing.
class ArmyViewPlayer : public GameWindow
{
public:
    static ArmyViewPlayer* create() { return created(new ArmyViewPlayer, Size{}); }
    void setArmyMemberData(const ArmyMemberData& member) { m_member = member; }

private:
    ArmyMemberData m_member;
};
