#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class CChatModel;
class InputTextField;

// Adds a contact to the private chat: any player by his name, or one of the friends.
class CAddContactView : public DialogFrame
{
public:
    static CAddContactView* create(CChatModel& model);
    bool init(CChatModel& model);

private:
    void addContact();
    void openFriendList();
    void getFriend(int index);

    CChatModel* m_model = nullptr;   // which outlasts the panel
    InputTextField* m_name = nullptr;
};
