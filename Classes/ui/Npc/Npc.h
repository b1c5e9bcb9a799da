#pragma once

#include "ui/widgets/touch/UIMTObject.h"

class Avatar;
struct NpcObject;

// Somebody who stands in a town and has something for the hero. Its place is between its feet.
class Npc : public UIMTObject
{
public:
    enum Function : int   // any other one only talks
    {
        Warehouse = 1,
        Bazaar,
        EquipmentStore,
        SpecialStores,
        OtherStores,
        Statue,
        DungeonEntrance = 99,
        Gate,
    };

    static Npc* create(const NpcObject& record, bool asyncAvatar);

    int getId() const;
    int getFunctionId() const;
    int getPassGateId() const;
    Avatar* getAvatar() const { return m_avatar; }

    void showDialog();   // the hero has arrived
    void setTaskIcon(int questStatus);

    // The quest that its icon stands for.
    int getLastTaskId() const { return m_lastTaskId; }
    void setLastTaskId(int id) { m_lastTaskId = id; }
    int getLastTaskState() const { return m_lastTaskState; }
    void setLastTaskState(int status) { m_lastTaskState = status; }

private:
    Avatar* m_avatar = nullptr;
    int m_lastTaskId = 0, m_lastTaskState = 0;
};
