#pragma once

#include "ui/Army/Army.h"
#include "ui/Army/station/ArmyBuildings.h"
#include "ui/widgets/frames/GameWindow.h"

// The map of the army's buildings, which a finger moves sideways. Their pictures grow with their levels.
class ArmyStation : public GameWindow
{
public:
    static ArmyStation* create(Army* army, e_ArmyType opened);
    bool init(Army* army, e_ArmyType opened);

private:
    void showBuildings();
    void openBuilding(e_ArmyType type);

    RefPtr<Army> m_army;
    Node* m_buildings = nullptr;
};
