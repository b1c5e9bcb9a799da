#pragma once

#include "ui/Army/Army.h"
#include "ui/widgets/frames/DialogFrame.h"

class InputTextField;

// Lets the leader hand the army over to a member, whose name he types or picks from a list.
class ArmyZhuanRang : public DialogFrame
{
public:
    static ArmyZhuanRang* create(Army* army);
    bool init(Army* army);

private:
    void askForMembers();
    void openCandidates(int error);
    void onPicked(const std::string& name);
    void onOk();

    RefPtr<Army> m_army;
    InputTextField* m_name = nullptr;
};
