/*
 * Keeps the hero's mailbox: lists, reads and deletes mails, moves their attachments into the bag,
 * and charges postage for what he sends. The Mailbox in his state owns the mails, and the
 * attachments live inside their mail until take moves them among his items. New mail passes
 * through deliver, which stores it and then announces it. Other code comes in through giveOrMail,
 * which turns a gift that the bag can't hold into such a mail.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/AddMessageProto.pb.h"
#include "proto/GetMessageProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Friends.h"
#include "sample/world/Gifts.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"

#include <deque>

namespace
{
using namespace sample;

constexpr Refusal NoMail{MessageId::MailList, 1}, HasAttachments{MessageId::DeleteMail, 2},
    NoPostage{MessageId::SendMail, 1}, UnknownReceiver{MessageId::SendMail, 2},
    ToYourself{MessageId::SendMail, 4};
constexpr int NothingToTake = 1, NoRoom = 2;
constexpr Refusal NoArmyPostage{MessageId::SendArmyMail, 4};
constexpr int Postage = 100, ArmyPostage = 500;
constexpr int InTheMail = 4;   // an item's place
// In milliseconds: 24 * 60 * 60 * 1000.
constexpr int64_t Day = 86'400'000;

// Filled by position in braces, so the order of the fields matters. The id comes last because
// Mailbox::add sets it, and whatever a mail leaves out keeps its default.
struct Mail
{
    std::string sender, title, content;   // the system has no name
    std::vector<Item> attachments = {};
    int daysOld = 0;
    bool isRead = false;
    int id = 0;
};

Mail parcel()
{
    return {
        "",
        "Spoils of the siege",
        "The walls have held, and the city thanks its defenders. Your share is enclosed.",
        {makeItem(2060102, 2), makeItem(2030101, 5), makeItem(110123)}};
}

struct Mailbox
{
    explicit Mailbox(Hero& hero)
    {
        if (!hero.isVeteran())
        {
            add(
                {"", "Welcome to Ironhold",
                 "May your blade stay sharp. Captain Bram, beside Pip's stall, has work for you. And once "
                 "Welfare opens, the code WELCOME brings you a gift."});
            return;
        }
        // The older mail is added first, since add puts each new one in front.
        add(
            {"",
             "The lantern fair",
             "The lanterns are lit, and the devils dance. Come and hunt them with us!",
             {},
             3,
             true});
        add(
            {"Selene",
             "Tonight?",
             "We are one short for the wolf hollow. Meet us at the gate at eight, and bring potions!",
             {},
             1});
    }

    // Gives the mail its id and marks its attachments as being in the mail. The reference stays
    // good while further mails are added in front, but not once mails are deleted.
    Mail& add(Mail mail)
    {
        mail.id = ++lastId;
        for (Item& item : mail.attachments) item.set_itemplace(InTheMail);
        return mails.emplace_front(std::move(mail));
    }

    std::deque<Mail> mails;   // the newest first
    // Never goes back, so the id of a deleted mail isn't given out again.
    int lastId = 0;
};

std::deque<Mail>& mails()
{
    return hero().state<Mailbox>().mails;
}

// Null when there is no such mail. The pointer leads into the deque, so don't keep it across a
// deletion.
Mail* findMail(int id)
{
    const auto found = std::ranges::find(mails(), id, &Mail::id);
    return found == mails().end() ? nullptr : &*found;
}

// The client has to know the attachments before it hears of their mail.
void describe(Connection& client, const Mail& mail, auto& message)
{
    std::string ids;
    proto::getplayeritem::GetPlayerItem items;
    for (const Item& item : mail.attachments)
    {
        // Joins the ids with '#': the items 7 and 8 make "7#8".
        ids += (ids.empty() ? "" : "#") + std::to_string(item.playeritemid());
        *items.add_playeritem() = item;
    }
    if (!ids.empty()) client.send(MessageId::ItemsAdded, items);
    message.set_messageid(mail.id);
    message.set_sender(mail.sender);
    message.set_title(mail.title);
    message.set_content(mail.content);
    message.set_msgitem(ids);
    // 0 for the system, which has no name, and 1 for a player.
    message.set_msgtype(!mail.sender.empty());
    message.set_msgtime(wallClockMilliseconds() - mail.daysOld * Day);
    message.set_msgread(mail.isRead);
    // A mail that is read and has nothing attached shows 3 days, whatever its age. Any other
    // counts down from 30, so an unread one of yesterday shows 29.
    message.set_lastdays(' ' + std::to_string(mail.isRead && ids.empty() ? 3 : 30 - mail.daysOld) + " days");
}

void sendList(Connection& client, const std::string&)
{
    if (mails().empty()) return client.refuse(NoMail);
    proto::getmessage::GetMessage list;
    // describe sends the attachments of each mail on the way, so they all arrive before the list
    // does.
    for (const Mail& mail : mails()) describe(client, mail, *list.add_message());
    client.send(MessageId::MailList, list);
}

void deliver(Connection& client, Mail mail)
{
    proto::addmessage::AddMessage message;
    describe(client, hero().state<Mailbox>().add(std::move(mail)), *message.mutable_message());
    client.send(MessageId::NewMail, message);
}

void sendInstead(Connection& client, const Item& item)
{
    deliver(client, {"", "Your bag was full", "So we send you what you have earned.", {item}});
}

void markRead(Connection&, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    if (Mail* mail = findMail(id)) mail->isRead = true;
}

void deleteMails(Connection& client, const std::string& body)
{
    CDecoderStandard request;
    request.initWithString(body);
    std::string deleted;
    // Reads ids until none is left. Mails with attachments stay, and the answer names just those
    // that went; a refusal comes only when not one could be deleted.
    for (int id = 0; request.read(id);)
        if (std::erase_if(
                mails(), [=](const Mail& mail) { return mail.id == id && mail.attachments.empty(); }))
            deleted += typed(id);
    if (deleted.empty()) return client.refuse(HasAttachments);
    client.send(MessageId::DeleteMail, deleted);
}

// False when the bag is full.
bool take(Connection& client, Mail& mail, int playerItemId)
{
    // The id must belong to an attachment of this mail, as the result isn't compared with the end.
    // takeOne checks that first, and takeAll passes the id of the front one.
    const auto attachment = std::ranges::find(mail.attachments, playerItemId, &Item::playeritemid);
    const int cell = freeCell(Bag);
    if (!cell) return false;
    // The item is copied among the hero's items before it is erased from the mail, so a full bag,
    // found above, leaves it where it was.
    moveItem(client, hero().items[playerItemId] = *attachment, Bag, cell);
    mail.attachments.erase(attachment);
    return true;
}

// Stops at the first attachment without room; those before it stay in the bag. A mail with no
// attachments counts as done.
bool takeAll(Connection& client, Mail& mail)
{
    while (!mail.attachments.empty())
        if (!take(client, mail, mail.attachments.front().playeritemid())) return false;
    return true;
}

void takeOne(Connection& client, const std::string& body)
{
    std::string mailId, itemId;
    readTyped(body, mailId, itemId);
    // Both ids arrive as text. What isn't a number becomes 0, which no mail has, since their ids
    // start at 1.
    Mail* mail = findMail(std::atoi(mailId.c_str()));
    const int id = std::atoi(itemId.c_str());
    if (!mail || !std::ranges::count(mail->attachments, id, &Item::playeritemid))
        return client.send(MessageId::TakeMailItem, "", NothingToTake);
    client.send(MessageId::TakeMailItem, typed(mail->id, id), take(client, *mail, id) ? 0 : NoRoom);
}

void takeOfMail(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    Mail* mail = findMail(id);
    // NoRoom can also mean that some of the attachments were taken.
    const int error = !mail || mail->attachments.empty() ? NothingToTake
                      : takeAll(client, *mail)           ? 0
                                                         : NoRoom;
    client.send(MessageId::TakeMailItems, typed(id), error);
}

void takeEverything(Connection& client, const std::string&)
{
    std::string emptied;
    for (Mail& mail : mails())
    {
        if (mail.attachments.empty()) continue;
        // Even without room for more, the answer names the mails emptied so far. The one that was
        // cut short is neither named nor marked as read.
        if (!takeAll(client, mail)) return client.send(MessageId::TakeAllMailItems, emptied, NoRoom);
        mail.isRead = true;
        emptied += typed(mail.id);
    }
    client.send(MessageId::TakeAllMailItems, emptied, emptied.empty() ? NothingToTake : 0);
}

// The letter itself isn't kept: a known receiver and the postage are enough for success. Both
// names are checked before paying, so a refused letter costs nothing.
void post(Connection& client, const std::string& body)
{
    std::string receiver;
    readTyped(body, receiver);
    if (receiver == hero().base.nickname()) return client.refuse(ToYourself);
    if (!findAnybody(receiver)) return client.refuse(UnknownReceiver);
    if (pay(client, Currency::Silver, Postage, NoPostage)) client.send(MessageId::SendMail);
}

void postToArmy(Connection& client, const std::string&)
{
    if (pay(client, Currency::Silver, ArmyPostage, NoArmyPostage)) client.send(MessageId::SendArmyMail);
}

void stageMany(Connection&, const Words& words)
{
    mails().clear();
    // Letter 1 is added first and so ends at the bottom. The ids go on from the mails that were
    // cleared.
    for (int number = 1; number <= words.number(0); ++number)
    {
        const std::string& sender = otherPlayers()[number % otherPlayers().size()].name;
        hero().state<Mailbox>().add({sender, "Letter " + std::to_string(number), "Greetings from the road."});
    }
}

const Answers answers{
    {MessageId::MailList, sendList},
    {MessageId::ReadMail, markRead},
    {MessageId::DeleteMail, deleteMails},
    {MessageId::TakeMailItem, takeOne},
    {MessageId::TakeMailItems, takeOfMail},
    {MessageId::TakeAllMailItems, takeEverything},
    {MessageId::SendMail, post},
    {MessageId::SendArmyMail, postToArmy}};
const Stagings stagings{
    {"mails", stageMany},   // so many in place of those that he has
    {"parcel", [](Connection& client, const Words&) { deliver(client, parcel()); }},
    {"mail", [](Connection& client, const Words& words) {   // "Sender" "Subject" "Text"
         deliver(client, {words.text(0), words.text(1), words.text(2)});
     }}};
}

// Tries the bag first; if giveItem fails, the same items come as an attachment.
void sample::giveOrMail(Connection& client, int kind, int number)
{
    if (!giveItem(client, kind, number)) sendInstead(client, makeItem(kind, number));
}

void sample::giveOrMail(Connection& client, const Item& item)
{
    if (!giveItem(client, item)) sendInstead(client, item);
}
