#pragma once

#include "ui/Mail/MailForm.h"

// The mailbox's page for a mail to one player.
class CWriteMailView : public MailForm
{
public:
    static CWriteMailView* create(const std::string& receiver, Handler<UIGButton*> back);
    bool init(const std::string& receiver, Handler<UIGButton*> back);

private:
    void sendCallBack() override;
    void openFriendList();
    void getFriend(int index);

    InputTextField* m_receiver = nullptr;
};
