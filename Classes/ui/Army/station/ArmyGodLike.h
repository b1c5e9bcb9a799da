#pragma once

#include "ui/Army/station/ArmyBuildingWindow.h"

class CReadNetData;

// The statue, at which members worship for contribution: for free at certain hours, or for gold.
class ArmyGodLike : public ArmyBuildingWindow
{
public:
    static ArmyGodLike* create(Army* army);
    bool init(Army* army);

private:
    void onOffers(const CReadNetData& packet);
    void onWorshipped(const CReadNetData& packet);
    void onEvents(const CReadNetData& packet);
    void refresh();
    void addOffer(Node* box, const ArmyGod& offer, bool isPaidBox);
    void worship(const ShiXiangData& rules);

    GetArmyGodList m_offers;
    Label *m_level = nullptr, *m_experience = nullptr;
    Node *m_offerBoxes = nullptr, *m_events = nullptr;
};
