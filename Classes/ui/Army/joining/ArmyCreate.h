#pragma once

#include "ui/Army/ArmyMediator.h"
#include "ui/widgets/frames/NameDialog.h"

// Asks for the name of a new army. It stays, for another try, until the panel moves on to that army.
class ArmyCreate : public NameDialog
{
public:
    static ArmyCreate* create(ArmyMediator* mediator);
    bool init(ArmyMediator* mediator);

private:
    void onName(const std::string& name) override;

    WeakPtr<ArmyMediator> m_mediator;
};
