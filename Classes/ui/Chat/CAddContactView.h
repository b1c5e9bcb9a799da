#pragma once

#include "ui/widgets/frames/NameDialog.h"

class CChatModel;

// Adds a contact to the private chat: any player by his name, or one of the friends.
class CAddContactView : public NameDialog
{
public:
    static CAddContactView* create(CChatModel& model);
    bool init(CChatModel& model);

private:
    void onName(const std::string& name) override;
    void openFriendList();
    void getFriend(int, void* index);

    CChatModel* m_model = nullptr;   // which outlasts the panel
};
