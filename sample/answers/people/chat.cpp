/*
 * Answers chat lines, and questions about players and contacts, in place of a server full of
 * people. The hero's own line is sent back to him as the echo that he sees, and a whisper also
 * gets a canned reply a little later. Lines are built by lineOf, which ownLine extends with the
 * items that the text links to. Stagings put words into the mouths of other players. Lines told
 * while the hero was away gather in his state as Missed, until sendMissed hands them over and
 * empties it.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/AddFriendProto.pb.h"
#include "proto/ChatProto.pb.h"
#include "proto/GetOffLineChatProto.pb.h"
#include "proto/SendTipProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Friends.h"
#include "sample/world/Items.h"

#include <sstream>

// Nobody speaks unless he is spoken to, or a tour stages it.
namespace
{
using namespace sample;

// The numbers go to the client as they are, so the order of the names matters.
enum Channel
{
    Private = 1,
    Team,
    Nearby,
    Army,
    World,
    Horn,
    System,
    Notice,
    GameMaster
};

constexpr Refusal PartnerOffline{MessageId::Chat, 6}, NoSuchPlayer{MessageId::PlayerInfo, 2};
constexpr const char* Replies[] = {
    "Good to hear from you! /01", "Give me a minute, I'm in the mines.", "Agreed /15"};

// Without a sender the line has just channel, text and time. A private line is addressed to the
// hero, which suits what others tell him; whisper overwrites the receiver for his own.
proto::chat::CHAT
lineOf(int channel, const std::string& content, const std::optional<OtherPlayer>& sender = {})
{
    proto::chat::CHAT line;
    line.set_channel(channel);
    line.set_content(content);
    line.set_chattime(wallClockMilliseconds());
    if (!sender) return line;
    // The client writes the text right behind the colon of the name.
    if (channel != Private && channel != World) line.set_content(' ' + content);
    line.set_sender(sender->name);
    line.set_senderid(sender->id);
    line.set_sex(sender->sex);
    line.set_viplevel(sender->vipLevel);
    if (channel == Private)
    {
        line.set_receive(hero().base.nickname());
        line.set_receiveid(hero().id());
    }
    return line;
}

proto::chat::CHAT ownLine(int channel, const std::string& text)
{
    proto::chat::CHAT line = lineOf(channel, channel == World ? "1  " + text : text, heroAsPlayer());
    // A link to item 12 ends in "#12]". The '#' and the bracket are part of the search, so that
    // item 12 isn't found in a link to 123 or 512. The item then passes as bytes into the chat's
    // own message type, which works as long as the field numbers agree.
    for (const auto& [id, item] : hero().items)
        if (text.find('#' + std::to_string(id) + ']') != text.npos)
            // Only some names differ.
            (void)line.add_playeritem()->ParseFromString(item.SerializeAsString());
    return line;
}

void whisper(Connection& client, const std::string& name, const std::string& text)
{
    const auto partner = findAnybody(name);
    if (!partner || !partner->online) return client.refuse(PartnerOffline);
    proto::chat::CHAT line = ownLine(Private, text);
    // lineOf has named the hero as receiver, but this line goes the other way.
    line.set_receive(name);
    line.set_receiveid(partner->id);
    client.send(MessageId::Chat, line);
    // The length of the text picks the reply: 7 bytes give 7 % 3 = 1, the second one. The partner
    // is captured by value, because this function has long returned when the reply is sent.
    client.later(2, [&client, partner, reply = Replies[text.size() % std::size(Replies)]] {
        client.send(MessageId::Chat, lineOf(Private, reply, partner));
    });
}

void say(Connection& client, const std::string& body)
{
    int channel = 0;
    std::string first, second;
    readTyped(body, channel, first, second);
    // On the private channel first is the partner's name and second the text; on the others first
    // is the text itself. Lines for the game master get no answer.
    if (channel == Private)
        whisper(client, first, second);
    else if (channel != GameMaster)
        client.send(MessageId::Chat, ownLine(channel, first));
}

void describePlayer(Connection& client, const std::string& body)
{
    std::string name;
    readTyped(body, name);
    const auto player = findAnybody(name);
    if (!player) return client.refuse(NoSuchPlayer);
    proto::addFriend::AddFriend reply;
    describeFriend(*reply.mutable_friend_(), *player);
    client.send(MessageId::PlayerInfo, reply);
}

void describeContacts(Connection& client, const std::string& body)
{
    std::string list;
    readTyped(body, list);
    proto::chat::LocalChats reply;
    std::istringstream ids(list);
    // Takes numbers with any single character between them, such as "12,7", and stops at the first
    // thing that isn't a number.
    for (int id = 0; ids >> id; ids.ignore())
    {
        const auto player = findAnybody(id);
        // Unknown ids are left out, so the reply can be shorter than the list.
        if (!player) continue;
        auto& contact = *reply.add_localchat();
        contact.set_friendid(id);
        contact.set_name(player->name);
        contact.set_level(player->level);
        contact.set_armyname(armyOf(*player));
        contact.set_fight(player->fight);
    }
    client.send(MessageId::ContactInfos, reply);
}

// "chat" CHANNEL "Name" "text": without a sender when the name is empty.
void stageLine(Connection& client, const Words& words)
{
    client.send(MessageId::Chat, lineOf(words.number(0), words.text(2), findAnybody(words.text(1))));
}

// One of every public channel, and of every link.
void stageEveryChannel(Connection& client, const Words&)
{
    const std::tuple<Channel, const char*, const char*> lines[] = {
        {Team, "Garrick", "Wait for me at the gate."},
        {Nearby, "Selene", "Who sells oilstones? /05"},
        {Army, "Mirabel Rowntree", "The hall opens at eight."},
        {Horn, "Borin", "Dawn Guard is taking recruits!"},
        {System, "Selene", "#color[FFE000]The world boss has woken."},
        {Notice, "", "2 The servers rest at midnight."},
        {World, "Thanh", "2 3 77"},
        {World, "", "3&10011&57"},
        {World, "Oswin", "4 12"}};
    for (const auto& [channel, name, text] : lines)
        client.send(MessageId::Chat, lineOf(channel, text, findAnybody(name)));
}

// "chat stream" CHANNEL LINES SPEAKERS: a line every twentieth of a second.
void stageStream(Connection& client, const Words& words)
{
    // All lines are scheduled at once, a hundred of them over five seconds. The words are copied
    // into each, as they are read again when it is sent.
    for (int number = 1; number <= words.number(1); ++number)
        client.later(number * 0.05, [&client, words, number] {
            const OtherPlayer& speaker =
                otherPlayers()[(number - 1) % words.number(2, 1) % otherPlayers().size()];
            client.send(
                MessageId::Chat,
                lineOf(words.number(0), "That makes " + std::to_string(number) + '.', speaker));
        });
}

using Missed = proto::OffLineChatList::OffLineChatList;   // what he was told while he was away

void sendMissed(Connection& client)
{
    // The exchange leaves an empty list behind, so nothing is told twice.
    const Missed lines = std::exchange(hero().state<Missed>(), {});
    if (lines.offlinechat_size()) client.send(MessageId::OfflineChat, lines);
}

// "offline chat" "Name" "text" ...
void stageOfflineChat(Connection& client, const Words& words)
{
    const auto sender = findAnybody(words.text(0));
    if (!sender) return;
    auto& chat = *hero().state<Missed>().add_offlinechat();
    describeFriend(*chat.mutable_friend_(), *sender);
    for (std::size_t place = 1; place < words.all.size(); ++place)
    {
        constexpr int Pause = 1'003'000;   // milliseconds between his lines, and since the last
        proto::chat::CHAT line = lineOf(Private, words.text(place), sender);
        // Dates the lines back, the earliest the furthest: of two texts the first is two pauses
        // old and the second one.
        line.set_chattime(line.chattime() - Pause * int64_t(words.all.size() - place));
        copyByName(line, *chat.add_chat());
    }
    // If he isn't in the game yet, the lines stay in his state and are sent when he enters.
    if (client.inGame) sendMissed(client);
}

// "reward line" KIND N
void stageReward(Connection& client, const Words& words)
{
    proto::SendTip::SendTip rewards;
    auto& reward = *rewards.add_sendtiplist();
    reward.set_id(words.number(0));
    reward.set_number(words.number(1, 1));
    client.send(MessageId::RewardAnnouncement, rewards);
}

// Delivers what was staged before the hero entered.
const OnEnter missed(OnEnter::AnyTime, sendMissed);
const Answers answers{
    {MessageId::Chat, say},
    {MessageId::PlayerInfo, describePlayer},
    {MessageId::ContactInfos, describeContacts}};
const Stagings stagings{
    {"chat", stageLine},
    {"chat on every channel", stageEveryChannel},
    {"chat stream", stageStream},
    {"offline chat", stageOfflineChat},
    {"reward line", stageReward}};
}
