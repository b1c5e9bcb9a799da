#pragma once

#include "ui/Army/station/ArmyBuildings.h"
#include "ui/Army/station/ArmyPayment.h"

class CReadNetData;

// A payment into a building, which gives it experience.
class ArmyBuild : public ArmyPayment
{
public:
    static ArmyBuild* create(e_ArmyType type, int lacking, int nextLevel, int experience);
    bool init(e_ArmyType type, int lacking, int nextLevel, int experience);

    // Called by the building's window, before `onBuilt`.
    void setDevelop(int lacking) { m_lacking = lacking; }

private:
    void send(int amount, Currency currency) override;
    void showProgress();
    void onBuilt(const CReadNetData& packet);

    e_ArmyType m_type = NoBuilding;
    int m_lacking = 0, m_nextLevel = 0, m_experience = 0;
    Node* m_progress = nullptr;
};
