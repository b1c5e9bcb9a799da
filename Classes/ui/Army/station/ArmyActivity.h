#pragma once

#include "ui/Army/ArmyPage.h"
#include "ui/Army/station/ArmyBuildings.h"

class CReadNetData;
class ArmyEmblem;

// The army's third tab: the way to its station and its events. It keeps the levels of the buildings.
class ArmyActivity : public ArmyPage
{
public:
    static ArmyActivity* create(GameWindow* window, Army* army);
    bool init() override;

private:
    using ArmyPage::ArmyPage;

    void onBuildings(const CReadNetData& packet);
    void onBuilt(const CReadNetData& packet);
    void showLevel();
    void addButtons(Node* board);
    void openStation(e_ArmyType building);
    void openWarehouse();
    void openInvasion();
    void openSiege();

    ArmyEmblem* m_emblem = nullptr;   // null until the buildings are known
};
