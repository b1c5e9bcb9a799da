#pragma once

#include "engine/base/Object.h"

#include <deque>
#include <string>
#include <vector>

struct MailAttachment
{
    static constexpr int Taken = -1;

    int playerItemId = 0;   // or Taken
    int count = 0;
};

struct mailCellData   // one mail
{
    int id = 0;
    std::string sender, title, content;
    int kind = 0;   // 0: no player has sent it
    std::string date;
    bool isRead = false;
    std::vector<MailAttachment> attachments;
    std::string leftTime;   // until the server drops it

    bool isFromSystem() const { return kind == 0; }
    bool hasAttachments() const;   // that are still to be taken
};

struct cellData : mailCellData
{
    bool isSelectedDel = false;
};

// The inbox hears by this that its rows have changed.
class CMailBoxModelDelegate
{
public:
    virtual void resetTableView() = 0;

protected:
    ~CMailBoxModelDelegate() = default;
};

// The mails that the open mailbox shows, the newest first. They move, so that everybody goes by their ids.
class CMailBoxModel : public Object
{
public:
    CMailBoxModel();   // the mediator keeps it up to date

    const std::deque<cellData>& getMails() const { return m_mails; }
    cellData* find(int mailId);   // null when there is none
    bool getIsHasUnreadMail() const;
    bool getIsInit() const { return m_isInit; }   // the server has sent the list

    void setMails(const std::deque<mailCellData>& mails);
    void pushFrontMailCell(const mailCellData& mail) { m_mails.push_front({mail}); }
    void delMsg(int mailId);
    std::vector<int> deleteMsg();   // those that are marked; gives their ids

    void setDelegate(CMailBoxModelDelegate* delegate) { m_delegate = delegate; }
    void resetTableView() { call(m_delegate, &CMailBoxModelDelegate::resetTableView); }

private:
    std::deque<cellData> m_mails;
    WeakPtr<CMailBoxModelDelegate> m_delegate;
    bool m_isInit = false;
};
