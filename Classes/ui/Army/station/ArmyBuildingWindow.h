#pragma once

#include "net/MessageIds.h"
#include "ui/Army/Army.h"
#include "ui/Army/station/ArmyBuildings.h"
#include "ui/widgets/frames/DialogFrame.h"

class CReadNetData;
class ArmyBuild;
class ArmyExpBar;

// What the windows of hall, statue and library share.
class ArmyBuildingWindow : public DialogFrame
{
protected:
    bool init(Army* army, e_ArmyType type);

    // The window is hidden until the derived class shows it, and closes when no reply comes.
    void askAndHide(MessageId::Id request);

    // The building's experience with the button to pay into it. Each payment renews it, and calls `onBuilt`.
    Node* createProgress();
    virtual void onBuilt() {}

    ArmyActivityData getState() const { return getBuilding(*m_army, m_type); }
    int getNeeded() const { return getNeededExp(getBuildingRules(m_type), getState().level); }

    RefPtr<Army> m_army;

private:
    void onPaid(const CReadNetData& packet);
    void openPayment();

    e_ArmyType m_type = NoBuilding;
    ArmyExpBar* m_bar = nullptr;
    WeakPtr<ArmyBuild> m_payment;
};
