#pragma once

#include "engine/base/Object.h"
#include "ui/Army/ArmyData.h"
#include "ui/Army/ArmyRecords.h"

// The player's army as the server has told of it. The mediator fills it, and each window is handed it.
class Army : public Object
{
public:
    bool init() { return true; }

    ArmyData& getArmyData() { return m_data; }
    PlayerBaseArmy& getMembership() { return m_data.playerBaseArmy; }
    GetArmyMember& getGetArmyMember() { return m_members; }   // in the server's order
    GetArmyEvent& getgetArmyEvent() { return m_events; }
    GetArmyActivityList& getGetArmyActivityList() { return m_buildings; }   // the activity tab asks for it

private:
    ArmyData m_data;
    GetArmyMember m_members;
    GetArmyEvent m_events;
    GetArmyActivityList m_buildings;
};
