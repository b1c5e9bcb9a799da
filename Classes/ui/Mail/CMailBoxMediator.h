#pragma once

#include "ui/Mail/CMailBoxModel.h"

#include <functional>

class CReadNetData;

// Hears all that the server says of mail, in every scene, and passes it on to the mailbox while that is open.
class CMailBoxMediator : public Object
{
public:
    CMailBoxMediator();

    void setMailBoxModel(CMailBoxModel* model) { m_model = model; }
    bool getIsNewMail() const { return m_isNewMail; }   // the menu reminds the player of it
    void setIsNewMail(bool isNew) { m_isNewMail = isNew; }
    void clearAllMail();   // in an open mailbox, too

private:
    void getMailMsgSucceed(const CReadNetData& packet);
    void getMailMsgNone();
    void getNewMailMsg(const CReadNetData& packet);
    void deleteMailMsgSucceed(const CReadNetData& packet);
    void sendMailMsgSucceed(int error);
    void extractMailMsgSucceed(const CReadNetData& packet);
    void extractAllMailMsgSucceed(const CReadNetData& packet);
    void extractAll(int error, const CReadNetData& packet);

    void setMailModelVal();
    void change(int mailId, const std::function<void(mailCellData&)>& apply);   // here and in the model
    void resetTableView();

    std::deque<mailCellData> m_mails;   // the newest first
    WeakPtr<CMailBoxModel> m_model;
    bool m_isNewMail = false;
};

// "12#13": items of the player. Those that he hasn't, or of which there are none, are left out.
std::vector<MailAttachment> parseMailItemList(const std::string& ids);
