/*
 * Turns the server's messages about mail into changes of a stored list, of the open mailbox's
 * model, and into tips for the player. The stored list and the model hold separate copies of each
 * mail, so both must be changed: a whole list goes through setMailModelVal, a single mail through
 * change. Handlers alter the data first and only then notify or redraw, because the pages read the
 * model when they are told. Without a model the stored list is still kept up to date.
 */
#include "ui/Mail/CMailBoxMediator.h"

#include "common/Texts.h"
#include "common/text/Split.h"
#include "common/text/ToInt.h"
#include "engine/base/Clock.h"
#include "game/items/ItemAttribute.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "proto/AddMessageProto.pb.h"
#include "proto/GetMessageProto.pb.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/Mail/MailNotices.h"
#include "ui/Mail/MailTexts.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/RefusalText.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

#include <ctime>

namespace
{
// A refusal is a request together with a code, as the same number means different things: 1 is
// missing postage for SendMail, but nothing to take for TakeAllMailItems.
constexpr Refusal NoPostage{MessageId::SendMail, 1}, NothingToTake{MessageId::TakeAllMailItems, 1},
    TakenInPart{MessageId::TakeAllMailItems, 2};
constexpr RefusalText SendRefusals[] = {
    {{MessageId::SendMail, 2}, MailText::UnknownReceiver},
    {{MessageId::SendMail, 3}, MailText::BadWords},
    {{MessageId::SendMail, 4}, MailText::ToYourself},
    {{MessageId::SendMail, 7}, MailText::ReceiverFull},
    {{MessageId::SendMail, 8}, MailText::ReceiverRefuses}};

std::vector<int> readIds(const CReadNetData& packet)
{
    CDecoderStandard body;
    body.initWithString(packet.getBody());
    std::vector<int> ids;
    // The body is a plain run of ids, and the first read that fails ends it. An empty body gives
    // no ids.
    for (int id = 0; body.read(id);) ids.push_back(id);
    return ids;
}

std::string dateOf(int64_t milliseconds)
{
    const std::tm time = localTime(milliseconds / 1000);
    // tm counts years from 1900 and months from 0, so 100, 0 and 5 give 2000-01-05.
    return formatText("%d-%02d-%02d", time.tm_year + 1900LL, time.tm_mon + 1, time.tm_mday);
}

mailCellData readMail(const auto& message)
{
    mailCellData mail{
        .id = message.messageid(),
        .sender = message.sender(),
        .title = message.title(),
        .content = message.content(),
        .kind = message.msgtype(),
        .date = dateOf(message.msgtime()),
        .isRead = message.msgread() != 0,
        .attachments = parseMailItemList(message.msgitem()),
        .leftTime = message.lastdays()};
    if (mail.isFromSystem() && mail.sender.empty()) mail.sender = text(MailText::System);
    return mail;
}

void empty(mailCellData& mail)
{
    // The entries are dropped, not marked Taken as when a single item goes, so the checks for an
    // empty list see that nothing is left.
    mail.attachments.clear();
    mail.leftTime = text(MailText::TimeLeftWhenEmpty);
}
}

std::vector<MailAttachment> parseMailItemList(const std::string& ids)
{
    std::vector<MailAttachment> attachments;
    // The text holds ids alone; the count is what the player has of the item when the mail is
    // read. If he has 3 of item 12 and 0 of item 13, "12#13" gives one entry with a count of 3.
    for (const std::string& id : SplitStr(ids, "#"))
        if (const ITEM_ATTRIBUTE* item = World::getInstance()->getItemById(ToInt(id));
            item && item->itemNumber > 0)
            attachments.push_back({item->playerItemId, item->itemNumber});
    return attachments;
}

CMailBoxMediator::CMailBoxMediator()
{
    listen(UiNotice::MailList, &CMailBoxMediator::getMailMsgSucceed);
    listen(UiNotice::SendMail, &CMailBoxMediator::sendMailMsgSucceed);
    listen(UiNotice::DeleteMail, &CMailBoxMediator::deleteMailMsgSucceed);
    listen(UiNotice::TakeMailItem, &CMailBoxMediator::extractMailMsgSucceed);
    listen(UiNotice::TakeMailItems, &CMailBoxMediator::extractAllMailMsgSucceed);
    listen(UiNotice::NoMail, &CMailBoxMediator::getMailMsgNone);
    listen(UiNotice::NewMail, &CMailBoxMediator::getNewMailMsg);
    listen(UiNotice::TakeAllMailItems, &CMailBoxMediator::extractAll);
}

void CMailBoxMediator::clearAllMail()
{
    m_mails.clear();
    // A model that has had no list yet is left uninitialised, because the mailbox takes that to
    // mean no answer has come: it then closes when the wait fails, and doesn't report on unread
    // mail.
    if (m_model && m_model->getIsInit()) setMailModelVal();
}

void CMailBoxMediator::setMailModelVal()
{
    if (m_model) m_model->setMails(m_mails);
    resetTableView();
}

void CMailBoxMediator::resetTableView()
{
    if (m_model) m_model->resetTableView();
}

void CMailBoxMediator::change(int mailId, const std::function<void(mailCellData&)>& apply)
{
    // apply runs once for each copy found, so up to twice, and must not rely on running once. A
    // mail found in neither list is passed over.
    const auto own = std::ranges::find(m_mails, mailId, &mailCellData::id);
    if (own != m_mails.end()) apply(*own);
    if (cellData* shown = m_model ? m_model->find(mailId) : nullptr) apply(*shown);
}

// The list

void CMailBoxMediator::getMailMsgSucceed(const CReadNetData& packet)
{
    const auto list = packet.parse<proto::getmessage::GetMessage>();
    m_mails.clear();
    for (const auto& message : list.message())
        if (!m_mails.emplace_back(readMail(message)).isRead) m_isNewMail = true;
    setMailModelVal();
}

void CMailBoxMediator::getMailMsgNone()
{
    // No mail is an answer, too, and goes to the model the same way as a full list.
    m_mails.clear();
    setMailModelVal();
}

void CMailBoxMediator::getNewMailMsg(const CReadNetData& packet)
{
    const mailCellData mail = readMail(packet.parse<proto::addmessage::AddMessage>().message());
    if (std::ranges::count(m_mails, mail.id, &mailCellData::id) > 0) return;   // the list had it already
    m_mails.push_front(mail);
    // With the mailbox open the new row is seen at once, and the flag is settled when the window
    // closes. Otherwise the flag and the notice have to tell of it.
    if (m_model)
    {
        m_model->pushFrontMailCell(mail);
        return resetTableView();
    }
    m_isNewMail = true;
    notify(UiNotice::MailUnread, true);
}

void CMailBoxMediator::deleteMailMsgSucceed(const CReadNetData& packet)
{
    const std::vector<int> ids = readIds(packet);
    for (int id : ids)
    {
        std::erase_if(m_mails, [=](const mailCellData& mail) { return mail.id == id; });
        if (m_model) m_model->delMsg(id);
    }
    resetTableView();
    // The last id decides which message is shown: 4 and 7 count as deleted, while an empty answer
    // or one that ends in 0 does not.
    if (!ids.empty() && ids.back() > 0)
        ShowTexttip(text(MailText::Deleted), Green, ConfirmationTip);
    else
        ShowMsgBox(text(MailText::NothingDeleted), text(Text::Attention), MsgBox::Ok);
}

void CMailBoxMediator::sendMailMsgSucceed(int error)
{
    if (error == 0)
    {
        ShowTexttip(text(MailText::Sent), Green);
        if (Node* scene = windowScene()) put(scene, DoubleTapGuard::create());   // each letter costs
    }
    if (error == NoPostage) NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE::Silver, text(MailText::NeedsSilver));
    // NoPostage isn't in this table, so the player gets one message at most; a code known to
    // neither shows nothing here.
    if (const auto reason = findRefusal(SendRefusals, error)) showNotice(*reason);
}

// Attachments

void CMailBoxMediator::extractMailMsgSucceed(const CReadNetData& packet)
{
    int mailId = 0, playerItemId = 0;
    packet.read(mailId, playerItemId);
    change(mailId, [=](mailCellData& mail) {
        // Doesn't stop at the first match, so entries that share the id are all marked. They stay
        // in the list, and the other items keep their places.
        for (MailAttachment& attachment : mail.attachments)
            if (attachment.playerItemId == playerItemId) attachment.playerItemId = MailAttachment::Taken;
    });
    // Must follow the change: an open mail answers the notice by looking in the model for the
    // items that are left.
    notify(MailNotice::AttachmentTaken);
    ShowTexttip(text(MailText::Taken), Green);
}

void CMailBoxMediator::extractAllMailMsgSucceed(const CReadNetData& packet)
{
    int mailId = 0;
    packet.read(mailId);
    change(mailId, empty);
    notify(MailNotice::AttachmentsTaken);
    ShowTexttip(text(MailText::Taken), Green);
}

void CMailBoxMediator::extractAll(int error, const CReadNetData& packet)
{
    if (error == NothingToTake) return showNotice(text(MailText::NoAttachments));
    if (error == TakenInPart)
        ShowTexttip(text(MailText::TakenInPart), Red);
    else
        showNotice(text(MailText::AllTaken));

    // After a partial as after a full success the packet names the emptied mails; those it doesn't
    // name keep their attachments.
    for (int id : readIds(packet))
        change(id, [](mailCellData& mail) {
            empty(mail);
            // These mails may never have been opened, so they are marked read here; taking all
            // from one mail leaves isRead alone.
            mail.isRead = true;
        });
    // change doesn't redraw, so one reset serves all the mails.
    resetTableView();
}
