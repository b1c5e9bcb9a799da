#pragma once

#include "net/MessageIds.h"
#include "ui/Mail/MailPage.h"
#include "ui/widgets/notices/PendingReply.h"

class InputTextField;

// A letter that the player writes. It keeps its texts when it has been sent.
class MailForm : public MailPage
{
protected:
    struct FormLook
    {
        float rowGap, subjectRise = 0;
        Color3 ink = White;
        bool hasOwnBoxes = false;
    };

    LetterPlaces addForm(const FormLook& look, int backText, Handler<UIGButton*> back);
    InputTextField* addField(Point at, int placeholder, int limit, Color3 ink);

    virtual void sendCallBack() = 0;
    void send(std::optional<std::string> receiver);   // without one to the whole army; not without a subject

private:
    InputTextField *m_subject = nullptr, *m_body = nullptr;
    UIGButton* m_sendButton = nullptr;
    PendingReply m_sending;
};
