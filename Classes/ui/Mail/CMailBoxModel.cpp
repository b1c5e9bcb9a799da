/*
 * Holds the open mailbox's mails together with their marks for deletion. A new model hands itself
 * to the mediator, if there is one. A whole list replaces the old one, marks included. The methods
 * that change the list don't call resetTableView, so that is left to their caller.
 */
#include "ui/Mail/CMailBoxModel.h"

#include "game/world/World.h"
#include "ui/Mail/CMailBoxMediator.h"

#include <algorithm>

bool mailCellData::hasAttachments() const
{
    // Taken (-1) and the default 0 both fail this test, so a mail whose attachments read -1 and 0
    // has nothing left.
    return std::ranges::any_of(attachments, [](const MailAttachment& item) { return item.playerItemId > 0; });
}

CMailBoxModel::CMailBoxModel()
{
    if (CMailBoxMediator* mediator = World::getInstance()->getMailBoxMediator())
        mediator->setMailBoxModel(this);
}

cellData* CMailBoxModel::find(int mailId)
{
    const auto found = std::ranges::find(m_mails, mailId, &cellData::id);
    return found == m_mails.end() ? nullptr : &*found;
}

bool CMailBoxModel::getIsHasUnreadMail() const
{
    // An empty list counts as read, so this gives false.
    return !std::ranges::all_of(m_mails, &cellData::isRead);
}

void CMailBoxModel::setMails(const std::deque<mailCellData>& mails)
{
    m_mails.clear();
    for (const mailCellData& mail : mails) m_mails.push_back({mail});
    m_isInit = true;
}

void CMailBoxModel::delMsg(int mailId)
{
    std::erase_if(m_mails, [=](const cellData& mail) { return mail.id == mailId; });
}

std::vector<int> CMailBoxModel::deleteMsg()
{
    std::vector<int> ids;
    // The ids are gathered before the erasure, since the marks go with the mails.
    for (const cellData& mail : m_mails)
        if (mail.isSelectedDel) ids.push_back(mail.id);
    std::erase_if(m_mails, std::mem_fn(&cellData::isSelectedDel));
    return ids;
}
