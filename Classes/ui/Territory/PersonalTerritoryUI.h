#pragma once

#include "ui/widgets/frames/GameWindow.h"

class CReadNetData;

// The player's own land, with its buildings.
class PersonalTerritoryUI : public GameWindow
{
public:
    static PersonalTerritoryUI* create();
    bool init() override;

private:
    void onBuildings(const CReadNetData& packet);

    Node* m_buildings = nullptr;
};
