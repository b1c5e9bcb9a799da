#pragma once

#include "ui/Army/station/ArmyPayment.h"

class CReadNetData;

// A payment to the army itself, which raises its development and the player's contribution alike.
class ArmyDonate : public ArmyPayment
{
public:
    static ArmyDonate* create(int development, int contribution);
    bool init(int development, int contribution);

private:
    int64_t getShownPrice(int amount, Currency currency) const override;
    void onAmount(int amount) override;
    void send(int amount, Currency currency) override;
    void showTotals();
    void onDonated(const CReadNetData& packet);
    std::string describe(int amount, int currency) const;

    int64_t m_development = 0, m_contribution = 0;
    Label *m_developmentLabel = nullptr, *m_contributionLabel = nullptr;
    Label *m_developmentGain = nullptr, *m_contributionGain = nullptr;
};
