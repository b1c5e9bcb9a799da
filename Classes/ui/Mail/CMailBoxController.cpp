/*
 * Opens the mailbox, asks the server for the list, builds the inbox when an answer comes, and then
 * switches between the inbox and one letter. The inbox is made once and only hidden while a letter
 * is shown; showLetter makes the switch both ways. The player's requests are sent from here, but
 * the answers to them are handled by the mediator, which updates the model.
 */
#include "ui/Mail/CMailBoxController.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Mail/CCheckMailView.h"
#include "ui/Mail/CInBoxView.h"
#include "ui/Mail/CMailBoxMediator.h"
#include "ui/Mail/CWriteMailView.h"
#include "ui/Mail/MailTexts.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
enum MailBoxStatus
{
    InboxTab,
    WriteTab
};

constexpr float WaitSeconds = 15;

template <class... Values>
void sendAndWait(MessageId::Id request, const Values&... values)
{
    tellQuietly(request, values...);
    // No handler is given, so unlike the wait in init this one doesn't close the window.
    LoadingManager::Instance()->Enter({}, request, WaitSeconds);
}

CMailBoxMediator& mediator()
{
    return *World::getInstance()->getMailBoxMediator();
}
}

CMailBoxController* CMailBoxController::create()
{
    return created(new CMailBoxController);
}

bool CMailBoxController::init()
{
    if (!GameWindow::init(MailPage::FrameSize, Beside::Passes)) return false;
    setPosition(getScreenMiddle() - MailPage::FrameSize.middle());
    tutorial().AddUI(this, GuideWindow::Mail);
    // Either answer builds the page, so a player without mail gets an empty inbox. The listeners
    // are set before the request goes out.
    listen(UiNotice::MailList, &CMailBoxController::createTableView);
    listen(UiNotice::NoMail, &CMailBoxController::createTableView);

    // The mediator keeps its mails between two openings of the mailbox, so the old ones are
    // dropped before the list is asked for.
    mediator().clearAllMail();
    tellQuietly(MessageId::MailList);
    LoadingManager::Instance()->Enter(
        {this, &CMailBoxController::closeIfEmpty}, MessageId::MailList, WaitSeconds);
    return true;
}

void CMailBoxController::closeIfEmpty()
{
    if (!m_model.getIsInit()) removeFromParent();
}

void CMailBoxController::onExit()
{
    GameWindow::onExit();
    // Closed before a list came, the window knows nothing of unread mail and leaves the flag
    // alone. Otherwise the model settles it; the mediator's own handlers only raise it.
    if (!m_model.getIsInit()) return;
    const bool hasUnread = m_model.getIsHasUnreadMail();
    mediator().setIsNewMail(hasUnread);
    notify(UiNotice::MailUnread, hasUnread);
}

// Pages

void CMailBoxController::createTableView()
{
    // A later list reaches the existing inbox through the model.
    if (m_inbox) return;
    m_inbox = put(this, CInBoxView::create(m_model, *this));
    m_tabs = TabRow::create(
        {text(MailText::InboxTab), text(MailText::WriteTab)}, {.gap = 15, .caption = {25, Pale, Umber, 3}});
    const auto [width, height] = MailPage::FrameSize;
    const Size tab = tabSize(1);
    // As children of the inbox the tabs vanish with it. The margin beside the centred window is
    // taken off x: with a margin of 80, tab.width - 80 on the page is tab.width on the screen.
    put(m_inbox, m_tabs)
        .at(tab.width - (getScreenWidth() - width) / 2, height - tab.height - 103)
        .click(this, &CMailBoxController::onTab);
    addCloseButton({0, 13});
}

void CMailBoxController::onTab(int tab)
{
    // Writing is a reply to no one yet. The inbox tab needs no action, since the tabs are seen
    // only with the inbox.
    if (tab == WriteTab) replyEMailCallBack("");
}

void CMailBoxController::showLetter(Node* letter)
{
    if (m_letter) m_letter->removeFromParent();
    m_letter = put(this, letter);
    m_inbox->setVisible(!letter);
    put(this, DoubleTapGuard::create());
    if (letter) return;
    // Back in the inbox, the mark leaves the writing tab, and reload shows what changed meanwhile,
    // such as a mail now read.
    m_tabs->mark(InboxTab);
    m_inbox->reload();
}

void CMailBoxController::checkEMailCallBack(int mailId)
{
    cellData* mail = m_model.find(mailId);
    if (!mail) return;
    // Set in the model at once, without waiting for the server.
    mail->isRead = true;
    if (mail->attachments.empty()) mail->leftTime = text(MailText::TimeLeftWhenEmpty);
    showLetter(CCheckMailView::create(m_model, *this, *mail));
    tellQuietly(MessageId::ReadMail, mailId);
}

void CMailBoxController::replyEMailCallBack(std::string name)
{
    showLetter(CWriteMailView::create(name, {this, &CMailBoxController::backEMailCallBack}));
}

// Requests

void CMailBoxController::delEMailCallBack(int mailId)
{
    if (m_model.find(mailId)) sendAndWait(MessageId::DeleteMail, mailId);
}

void CMailBoxController::delAllEMailCallBack(const std::vector<int>& mailIds)
{
    std::vector<int> ids = mailIds;
    std::erase_if(ids, [this](int id) { return !m_model.find(id); });   // gone while the player was asked
    // If 5 of the mails 4, 5 and 6 has gone, 4 and 6 are sent; if none is left, nothing is.
    if (!ids.empty()) sendAndWait(MessageId::DeleteMail, ids);
}

void CMailBoxController::checkboxEMailCallBack()
{
    std::vector<int> ids = m_model.deleteMsg();
    if (ids.empty()) return ShowMsgBox(text(MailText::NothingMarked), text(Text::Warning), MsgBox::Ok);
    // Unlike the other deletes, this one refreshes the inbox before the server has answered, and
    // enters no wait.
    m_inbox->reload();
    tellQuietly(MessageId::DeleteMail, ids);
}

void CMailBoxController::extractSingleMailCallBack(int mailId, int playerItemId)
{
    // Taken stands in an entry whose item is gone, so it must not be sent as an id.
    if (playerItemId == MailAttachment::Taken)
        return ShowMsgBox(text(MailText::NothingToTake), text(Text::Warning), MsgBox::Ok);
    sendAndWait(MessageId::TakeMailItem, std::to_string(mailId), std::to_string(playerItemId));
}

void CMailBoxController::extractMailCallBack(int mailId)
{
    sendAndWait(MessageId::TakeMailItems, mailId);
}

void CMailBoxController::extractAllCallBack()
{
    sendAndWait(MessageId::TakeAllMailItems);
}
