#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class InputTextField;

// Invites players into the army, by a name that is typed or picked among the friends.
class ArmyInvite : public DialogFrame
{
public:
    static ArmyInvite* create();
    bool init() override;

private:
    void onFriendPicked(int index);
    void onOk();

    InputTextField* m_name = nullptr;
};
