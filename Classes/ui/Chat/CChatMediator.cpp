/*
 * Turns the server's chat packets into calls on the chat model. The constructor ties each notice
 * to a handler, which parses its packet into chat lines, contacts or texts and passes them to
 * m_model, where the labels are built. A private line, live or stored, first gets its contact from
 * the model's ContactList, because formatPrivateChat writes into that contact's own container.
 * Handlers that change contacts end by telling the model's delegate, so that an open panel
 * redraws.
 */
#include "ui/Chat/CChatMediator.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/items/AmountItem.h"
#include "game/tables/ItemTables.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/AddFriendProto.pb.h"
#include "proto/ChatProto.pb.h"
#include "proto/GetOffLineChatProto.pb.h"
#include "proto/SendTipProto.pb.h"
#include "ui/Chat/CChatModel.h"
#include "ui/Chat/ChatTexts.h"
#include "ui/Friends/Friend.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/widgets/notices/RefusalText.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
// Limits for a live line. One with too many wide characters is dropped whole, while of too many
// items only the first ten are kept.
constexpr int MostWideChars = 100, MostItems = 10;
// A hundred characters of three bytes take 300, so a live line at that limit still has room for
// 100 bytes of ASCII before it is cut.
constexpr std::size_t MostSpeechBytes = 400;
constexpr int FirstCurrency = AmountItem::Silver, Experience = 2999999;   // kinds of items

constexpr RefusalText Refusals[] = {
    {{MessageId::Chat, 2}, ChatText::PartnerAway}, {{MessageId::Chat, 3}, ChatText::TooFast},
    {{MessageId::Chat, 7}, ChatText::TooFast},     {{MessageId::Chat, 9}, ChatText::NoTeam},
    {{MessageId::Chat, 10}, ChatText::NoHorn},     {{MessageId::Chat, 11}, ChatText::Ignored}};

template <class Message>
Message parse(const CReadNetData& packet)
{
    return packet.parse<Message>();
}

// Serves live and stored lines alike. The time arrives in milliseconds and is divided before the
// cast, as the full count would not fit an int: 1700000000123 becomes 1700000000. Only what counts
// as speech is cut; other markup passes whole.
chatData readLine(const auto& message)
{
    return {
        .channel = message.channel(),
        .sender = message.sender(),
        .senderId = message.senderid(),
        .receive = message.receive(),
        .receiveId = message.receiveid(),
        .content = markupOf(message.sender(), message.channel()) == Markup::Speech
                       ? cutText(message.content(), MostSpeechBytes)
                       : message.content(),
        .sex = message.sex(),
        .chatTime = int(message.chattime() / 1000),
        .vipLevel = message.viplevel()};
}

// Relies on Private being the lowest and Notice the highest of the ServerChannel values.
bool hasKnownChannel(const chatData& line)
{
    return line.channel >= ServerChannel::Private && line.channel <= ServerChannel::Notice;
}

ContactDetails readContact(const auto& message)
{
    PlayerFriend entry;
    entry.parser(message);
    ContactDetails contact{PlayerSummary::of(entry), entry.falg};
    contact.id = entry.playerFriendId;   // unlike in the friend lists
    // Left empty for a player without an army, who would otherwise be shown with "<>".
    if (!contact.armyName.empty()) contact.armyName = formatText("<%s>", contact.armyName);
    return contact;
}

struct RewardTexts
{
    std::string line, tip;
};

// Equipment and ordinary goods become a link of the form [name#id], while kinds from Silver to
// Experience are written as a number and a name. An id in neither table still gives a text, though
// one without a name.
RewardTexts describeReward(int itemId, int number)
{
    const std::string &received = text(ChatText::Received), times = " " + formatText("x%d", number);
    auto link = [&](const std::string& name) {
        return received + formatText("[%s#%d]", name, itemId) + times;
    };
    if (const BaseEquip_Data* equipment = getBaseEquipData(itemId))
        return {link(equipment->name), received + equipment->name};

    const BaseProperty_Data* prop = getBasePropData(itemId);
    if (!prop) return {received + times, received};
    const std::string tip = received + prop->name + times;
    if (itemId < FirstCurrency || itemId > Experience) return {link(prop->name), tip};
    return {
        formatText(
            "%s%d%s", itemId == Experience ? text(ChatText::Gained) : received, number, " " + prop->name),
        tip};
}
}

// Each byte of a three-byte UTF-8 character has its high bit set, and ASCII has none: two such
// characters and "ab" give 6 / 3 = 2. Two-byte characters count for less, four of them making 8 /
// 3 = 2.
int countWideChars(std::string_view text)
{
    return int(std::ranges::count_if(text, [](char byte) { return byte & 0x80; }) / 3);
}

CChatMediator::CChatMediator(CChatModel& model) : m_model(model)
{
    listen(UiNotice::Chat, &CChatMediator::receiveChatMsg);
    listen(UiNotice::PlayerInfo, &CChatMediator::receivePersonInfo);
    listen(UiNotice::OfflineChat, &CChatMediator::receiveOffLineMsg);
    listen(UiNotice::RewardAnnouncement, &CChatMediator::receivePublicRewardMsg);
    listen(UiNotice::ContactInfos, &CChatMediator::updateAllChatInfo);
}

// Called before the line is formatted, since the model finds the colour and the tooltip of a
// linked item only among those kept here.
void CChatMediator::keepItems(const auto& message, int most)
{
    for (int i = 0; i < std::min(most, message.playeritem_size()); ++i)
    {
        ITEM_ATTRIBUTE item;
        parserItemAttribute(item, message.playeritem(i));
        m_model.addItemVec(item);
    }
}

bool CChatMediator::chatTipsProcess(int error)
{
    const auto reason = findRefusal(Refusals, error);
    if (reason) m_model.addTipsMsg(*reason, true);
    return reason.has_value();
}

void CChatMediator::receiveChatMsg(int error, const CReadNetData& packet)
{
    if (chatTipsProcess(error)) return;
    const auto message = parse<proto::chat::CHAT>(packet);
    const chatData line = readLine(message);
    // Checked before the items are kept, so that a dropped line leaves nothing behind in the
    // model.
    if (!hasKnownChannel(line) || countWideChars(message.content()) > MostWideChars) return;
    keepItems(message, MostItems);
    if (line.channel == ServerChannel::Private)
        receivePrivateLine(line);
    else
        m_model.formatPublicChat(line);
}

void CChatMediator::receivePrivateLine(const chatData& line)
{
    m_model.isPrivateMsgComing = true;
    ContactDetails partner;
    // The player's own whispers come through here too, and then the partner is the receiver: if 7
    // is the player, a line from 7 to 12 belongs to contact 12.
    const bool isOwn = PlayerActions::isMyself(line.senderId);
    partner.id = isOwn ? line.receiveId : line.senderId;
    partner.name = isOwn ? line.receive : line.sender;

    ContactList& contacts = m_model.getContacts();
    // Asked before the next line adds him, after which he would be no stranger.
    const bool isStranger = !contacts.find(partner.id);
    ContactListCell& contact = contacts.addToContactList(partner);
    if (!isOwn) contact.name = partner.name;   // he may have a new one, by which he is answered
    m_model.formatPrivateChat(line, contact);
    if (!contact.infoRefreshed)
    {
        // A known contact is asked about once. For a stranger the flag stays false here, so unless
        // it is set elsewhere his next line asks again and then sets it.
        contact.infoRefreshed = !isStranger;
        tellQuietly(MessageId::PlayerInfo, contact.name);
    }
    if (&contact != contacts.getCurrentChattingCell()) contact.hasUnread = true;
    call(m_model.getDelegate(), &CChatModelDelegate::viewUpdateContactInfo);
}

void CChatMediator::receivePersonInfo(const CReadNetData& packet)
{
    const ContactDetails details = readContact(parse<proto::addFriend::AddFriend>(packet).friend_());
    ContactList& contacts = m_model.getContacts();
    // His own whisper may have made him a contact since.
    const bool isAwaited = !contacts.find(details.id) || details.name == m_model.awaitedName;
    contacts.addOrRenew(details);

    using enum CChatModel::Awaited;
    // The exchange clears the purpose, so that one request moves the player to a contact only
    // once.
    const CChatModel::Awaited purpose = isAwaited ? std::exchange(m_model.awaited, Nothing) : Nothing;
    if (purpose == Nothing) return call(m_model.getDelegate(), &CChatModelDelegate::viewUpdateContactInfo);
    contacts.moveToTop(details.id);
    contacts.choose(details.id);
    // The tab changes before the refresh, because the view scrolls to the current contact only
    // while the contact pane is visible.
    if (purpose == Chat) call(m_model.getDelegate(), &CChatModelDelegate::tabToPrivateChat);
    call(m_model.getDelegate(), &CChatModelDelegate::refreshContactTableView);
}

bool CChatMediator::receiveOffLineChat(const auto& chat)
{
    ContactList& contacts = m_model.getContacts();
    // Only the id is carried across moveToTop, and the cell is looked up again after it.
    const int id = contacts.addOrRenew(readContact(chat.friend_())).id;
    contacts.moveToTop(id);
    ContactListCell& contact = *contacts.find(id);

    // A copy, since formatPrivateChat overwrites contact.newest. If nothing was shown before, two
    // stored lines ten seconds apart each get their own name and time.
    const std::optional<chatData> shownBefore = contact.newest;
    for (const auto& message : chat.chat())
    {
        const chatData line = readLine(message);
        if (!hasKnownChannel(line)) return false;
        keepItems(message, message.playeritem_size());
        contact.newest = shownBefore;   // these lines share no headers among themselves
        m_model.formatPrivateChat(line, contact);
    }
    contact.hasUnread = true;
    return true;
}

void CChatMediator::receiveOffLineMsg(const CReadNetData& packet)
{
    m_model.getContacts().loadContactList();
    m_model.isPrivateMsgComing = true;
    const auto list = parse<proto::OffLineChatList::OffLineChatList>(packet);
    // A line from an unknown channel ends the whole list, not just its own chat. What was read
    // before it stays, and the view is told in either case.
    for (const auto& chat : list.offlinechat())
        if (!receiveOffLineChat(chat)) break;
    call(m_model.getDelegate(), &CChatModelDelegate::viewUpdateContactInfo);
}

void CChatMediator::receivePublicRewardMsg(const CReadNetData& packet)
{
    const auto rewards = parse<proto::SendTip::SendTip>(packet);
    for (const auto& reward : rewards.sendtiplist())
    {
        const RewardTexts texts = describeReward(reward.id(), std::max(reward.number(), -1));
        m_model.addPublicRewardMsg(texts.line);
        ShowTexttip(texts.tip, Green);
    }
}

void CChatMediator::updateAllChatInfo(const CReadNetData& packet)
{
    const auto message = parse<proto::chat::LocalChats>(packet);
    // Gathered first, so that the contact list is updated in one call and the view redrawn once.
    std::vector<ChatInfo> infos;
    for (const auto& info : message.localchat())
        infos.push_back({info.friendid(), info.level(), info.name(), info.armyname(), info.fight()});
    m_model.getContacts().updateContactListInfo(infos);
    call(m_model.getDelegate(), &CChatModelDelegate::viewUpdateContactInfo);
}
