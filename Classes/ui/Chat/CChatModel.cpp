/*
 * Builds the labels for what is said and keeps them in stacks that outlive the chat panel. A
 * public line goes to the stack of all lines, to the team or army stack if it belongs there, and
 * to the small widget; from Horn upwards it also joins the broadcast queue. A private line goes to
 * its contact's container. The mediator, which the model owns, feeds lines in, and the open panel
 * is reached through m_delegate, which resetData clears when the panel closes.
 */
#include "ui/Chat/CChatModel.h"

#include "common/Texts.h"
#include "engine/base/Clock.h"
#include "game/items/ItemInfo.h"
#include "game/scene/Map.h"
#include "game/tables/ItemTables.h"
#include "net/MessageIds.h"
#include "net/Requests.h"
#include "ui/Chat/CChatMediator.h"
#include "ui/Chat/ChatTexts.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Colors.h"

#include <ctime>

namespace
{
constexpr float PanelWidth = 780, WidgetWidth = 680, ConversationWidth = 580;
constexpr int PanelFont = 26, WidgetFont = 20;
constexpr std::size_t MostBroadcasts = 15;
constexpr int SecondsUnderOneHeader = 300;
constexpr Color3 RewardColor{175, 170, 170}, TipColor{250, 200, 75};

struct ChannelLook
{
    int label;
    Color3 color;
};

ChannelLook lookOf(int channel)
{
    // The rows follow the order of the ServerChannel values from Team on, so a new channel needs
    // its row at the same place.
    constexpr ChannelLook Looks[] = {
        {ChatText::TeamLabel, Lime},          {ChatText::NearbyLabel, {240, 240, 240}},
        {ChatText::ArmyLabel, {0, 240, 240}}, {ChatText::WorldLabel, Carrot},
        {ChatText::HornLabel, Red},           {ChatText::SystemLabel, Red},
        {ChatText::NoticeLabel, Red}};
    // A channel below Team wraps round to a huge unsigned number, so it fails the same single test
    // as one past the end and gets the default look.
    const std::size_t row = std::size_t(channel) - ServerChannel::Team;
    return row < std::size(Looks) ? Looks[row] : ChannelLook{ChatText::WorldLabel, {240, 240, 240}};
}

MultiFunctionalMessage* createLine(float width, int fontSize, Color3 color)
{
    MultiFunctionalMessage* label = MultiFunctionalMessage::create();
    label->setRectWidth(width);
    label->setFont("Arial", fontSize);
    label->setNormalFontColor(color);
    return label;
}

// One that lies over the scene, and leaves all touches to it.
MultiFunctionalMessage* createOverlayLine(float width, int fontSize, Color3 color)
{
    MultiFunctionalMessage* label = createLine(width, fontSize, color);
    label->setStrokeSize(1);
    label->setNameToucheEnable(false);
    label->setLabelToucheEnable(false);
    return label;
}

// Kept apart from write because broadcasts use it without a channel label. A line without a sender
// begins with its content.
void writeSenderAndContent(MultiFunctionalMessage* label, const chatData& line)
{
    if (!line.sender.empty())
        label->drawNameAndSex(
            line.sender + ":", lookOf(line.channel).color, line.sex, line.vipLevel,
            clickNameData{line.senderId, line.sender});
    if ((line.content + line.link).empty()) label->appendString(" ");   // which gives the line its height
    label->appendString(line.content, markupOf(line.sender, line.channel));
    label->appendString(line.link);
}

MultiFunctionalMessage* write(MultiFunctionalMessage* label, const chatData& line)
{
    const ChannelLook look = lookOf(line.channel);
    label->drawChannel(text(look.label), look.color);
    writeSenderAndContent(label, line);
    return label;
}

// A leading 1, 2 or 3 is the priority, and the character after it is dropped with it: "2 Hello"
// gives priority 2 and "Hello". Other notices keep their text and the priority they had.
void parsePublicNoticeMsg(chatData& line)
{
    if (line.content.empty() || line.content[0] < '1' || line.content[0] > '3') return;
    line.noticePriority = line.content[0] - '0';
    line.content.erase(0, 2);
}

std::string timeOf(const chatData& line)
{
    const std::tm time = localTime(line.chatTime);
    return formatText("  %02d:%02d:%02d", time.tm_hour, time.tm_min, time.tm_sec);
}

// The gap counts in both directions: after a line at 1000, one at 1300 still continues it and one
// at 1301 does not. The subtraction is done in 64 bits so that it cannot overflow.
bool continues(const chatData& line, const chatData& before)
{
    return line.senderId == before.senderId &&
           std::abs(int64_t(line.chatTime) - before.chatTime) <= SecondsUnderOneHeader;
}
}

// m_mediator is declared last, so it is made after the members it reaches through the model and
// destroyed before them.
CChatModel::CChatModel()
    : m_allLines(LineStack::create(PublicView, 50)),
      m_teamLines(LineStack::create(PublicView, 30)),
      m_legionLines(LineStack::create(PublicView, 30)),
      m_widgetLines(LineStack::create({WidgetWidth, 0}, 3)),
      m_nameHandler(std::bind_front(&CChatModel::onName, this)),
      m_equipHandler(std::bind_front(&CChatModel::onItemLink, this)),
      m_mediator(std::make_unique<CChatMediator>(*this))
{
    // createPanelLine fetches handlers with at(), which throws for a missing key, so each link
    // that rewriteWorldLine can return needs an entry here.
    for (ChatLink link : {ChatLink::MineHelp, ChatLink::DungeonRoom, ChatLink::ArenaRoom})
        m_commandHandlers.try_emplace(link, [link](Touch*, int number) { followChatLink(link, number); });
}

// Defined here, where CChatMediator is a complete type, as the unique_ptr needs it to delete the
// mediator.
CChatModel::~CChatModel() = default;

void CChatModel::resetData()
{
    channelType = ChatChannel::All;
    channelBtnType = ChannelBtn::Nearby;
    m_delegate = nullptr;
}

// Lines

LineStack* CChatModel::getContainer(ChatChannel channel) const
{
    // Indexed by ChatChannel, so the order must match that enum. The private tab has no stack
    // here, as each contact has his own.
    LineStack* const containers[] = {m_allLines.get(), m_teamLines.get(), m_legionLines.get(), nullptr};
    return containers[int(channel)];
}

void CChatModel::formatPublicChat(chatData line)
{
    // The priority must be read before addBroadCastMsg, which sorts by it; this also takes the
    // prefix off the text shown everywhere else.
    if (line.channel == ServerChannel::Notice) parsePublicNoticeMsg(line);
    if (line.channel >= ServerChannel::Horn) addBroadCastMsg(line);
    // May change the line, so it comes before any of the labels is built.
    const ChatLink link = line.channel == ServerChannel::World ? rewriteWorldLine(line) : ChatLink::None;

    m_allLines->add(createPanelLine(line, link));
    if (line.channel == ServerChannel::Team) m_teamLines->add(createPanelLine(line, link));
    if (line.channel == ServerChannel::Army) m_legionLines->add(createPanelLine(line, link));
    m_widgetLines->add(write(createOverlayLine(WidgetWidth, WidgetFont, lookOf(line.channel).color), line));
}

MultiFunctionalMessage* CChatModel::createPanelLine(const chatData& line, ChatLink link)
{
    MultiFunctionalMessage* label = createLine(PanelWidth, PanelFont, lookOf(line.channel).color);
    // Labels are given addresses, so the handlers are members of the model and not temporaries.
    // Those for commands sit in a map, whose entries do not move when others are added.
    label->setNameHandler(&m_nameHandler);
    label->setEquipHandler(&m_equipHandler);
    if (link != ChatLink::None) label->setCommandHandler(int(link), &m_commandHandlers.at(link));
    return write(label, line);
}

void CChatModel::addBroadCastMsg(const chatData& line)
{
    const Map* map = Map::getRunningInstance();
    // During a battle, or with fifteen already queued, the line is not broadcast later either; it
    // appears only in the stacks.
    if ((map && map->isBattleMode()) || m_broadcasts.size() >= MostBroadcasts) return;
    MultiFunctionalMessage* label = createOverlayLine(0, PanelFont, lookOf(line.channel).color);
    label->setEnableWrap(false);
    writeSenderAndContent(label, line);

    // The first entry is on show and keeps its place whatever the priority. The new one goes
    // before the first waiting entry of lower priority, so equals stay in order of arrival: with 1
    // on show and 3, 2 waiting, a new 3 lands between those two and a new 2 at the end.
    const auto waiting = m_broadcasts.begin() + (m_broadcasts.empty() ? 0 : 1);
    const auto place = std::find_if(waiting, m_broadcasts.end(), [&](const Broadcast& other) {
        return other.priority < line.noticePriority;
    });
    m_broadcasts.insert(place, {line.noticePriority, label});
}

void CChatModel::formatPrivateChat(const chatData& line, ContactListCell& contact)
{
    MultiFunctionalMessage* label = createLine(ConversationWidth, PanelFont, Clay);
    label->setEquipHandler(&m_equipHandler);
    if (!contact.newest || !continues(line, *contact.newest))
    {
        label->appendString(line.sender + timeOf(line), Markup::Speech);
        label->appendString("\n");
    }
    label->appendString(" - " + line.content, markupOf(line.sender));
    contact.container->add(label);
    // Set for lines without a header too, so the gap is measured from the line just before: lines
    // of one sender at 0, 200 and 400 seconds share a single header.
    contact.newest = line;
    m_contacts.addNewMsgToList(contact, line);
}

void CChatModel::addPublicRewardMsg(const std::string& text)
{
    auto add = [&](LineStack* lines, MultiFunctionalMessage* label) {
        // Set before the text goes in, because the number in these links is an id from the item
        // tables and not a player-item id.
        label->setIsBaseId(true);
        label->appendString(text);
        lines->add(label);
    };
    add(m_allLines.get(), createLine(PanelWidth, PanelFont, RewardColor));
    add(m_widgetLines.get(), createOverlayLine(WidgetWidth, WidgetFont + 1, RewardColor));
}

void CChatModel::addTipsMsg(const std::string& tip, bool withLabel)
{
    // resetData puts channelType back to All, so without the test for the delegate a tip would go
    // unseen into that stack.
    LineStack* lines = m_delegate ? getContainer(channelType) : nullptr;   // without it the panel has closed
    if (!lines) return ShowTexttip(tip, Chalk);   // or a refused whisper would seem to have arrived
    MultiFunctionalMessage* label = createLine(PanelWidth, PanelFont, TipColor);
    if (withLabel) label->drawChannel(text(ChatText::TipLabel), TipColor);
    label->appendString(tip);
    lines->add(label);
}

void CChatModel::askForContact(const std::string& name, Awaited purpose)
{
    // Only the latest request is remembered: a second one overwrites the purpose and the name of
    // the first. receivePersonInfo takes the purpose out again.
    awaited = purpose;
    awaitedName = name;
    tellQuietly(MessageId::PlayerInfo, name);
    // Another request may have been refused. So a stranger's details still count as awaited, but no longer
    // those of a contact.
    auto onEnd = [this](int error) {
        if (error) awaitedName.clear();
    };
    LoadingManager::Instance()->Enter({this, onEnd}, MessageId::PlayerInfo, 15);
}

// Links

void CChatModel::onName(Touch* touch, const clickNameData& player)
{
    call(m_delegate, &CChatModelDelegate::openNamePopUpMenu, touch, player);
}

void CChatModel::onItemLink(Touch* touch, int playerItemId)
{
    if (ITEM_ATTRIBUTE* item = getItemVecData(playerItemId)) ShowTooltip(touch->getLocation(), item);
}

ITEM_ATTRIBUTE* CChatModel::getItemVecData(int playerItemId)
{
    const auto found = m_items.find(playerItemId);
    return found == m_items.end() ? nullptr : &found->second;
}

// A table id is coloured by its quality whatever the item is. A player-item id gets a colour only
// if the item is known and is equipment; otherwise, and for a quality outside Grey to Orange, the
// link is white.
Color3 CChatModel::getItemColor(int id, bool isBaseId)
{
    const ITEM_ATTRIBUTE* item = isBaseId ? nullptr : getItemVecData(id);
    if (!isBaseId && !(item && getBaseEquipData(item->itemId))) return White;
    const EItemQuality quality = getItemQualityById(item ? item->itemId : id);
    return quality >= EItemQuality::Grey && quality <= EItemQuality::Orange ? getEItemQualityColor(quality)
                                                                            : White;
}

int CChatModel::calcItemLinkNum(const std::string& typed)
{
    if (typed.empty()) return 0;
    // A link counts only while its whole text is there: once a letter of [Sword] is deleted, the
    // item is forgotten.
    std::erase_if(m_sendItems, [&](const sendItemData& link) { return typed.find(link.text) == typed.npos; });
    return int(m_sendItems.size());
}

// [Sword] goes out as [Sword#5012].
std::string CChatModel::parseSendStr(std::string typed) const
{
    // The id goes in just before the closing bracket: [Sword] has 7 characters, so at place 3 the
    // insertion is at 9. With two swords of the same name, the first text has become [Sword#5012]
    // and no longer matches, so the second id finds the next [Sword].
    for (const sendItemData& link : m_sendItems)
        if (const std::size_t place = typed.find(link.text); place != typed.npos)
            typed.insert(place + link.text.size() - 1, formatText("#%d", link.id));
    return typed;
}
