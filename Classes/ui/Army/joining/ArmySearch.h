#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class InputTextField;

// Asks for armies by their name or their leader's. The list under it shows what is found.
class ArmySearch : public DialogFrame
{
public:
    static ArmySearch* create();
    bool init() override;

private:
    void onOk();

    InputTextField *m_army = nullptr, *m_leader = nullptr;
};
