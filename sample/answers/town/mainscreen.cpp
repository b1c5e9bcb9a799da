/*
 * Sends what appears without a click: offers when the hero enters, and news shortly after he
 * travels to Saltmarsh. The news may bring a friend request, which the hero's state limits to one
 * for each time he enters.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/AddPlayerMessageBoxProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Friends.h"
#include "sample/world/Hero.h"
#include "sample/world/Towns.h"

// What the main screen shows by itself: its buttons for offers, the news in Saltmarsh, and buffs.
namespace
{
using namespace sample;
using namespace std::string_literals;

constexpr int DailyTaskOpen = 1, FriendRequest = 3, FirstBlessing = 1101, Admirer = 110;
constexpr char Welcome[] =
    "Welcome to Saltmarsh!\n"
    "The tide comes in at dusk, and with it the things that live in it.\n"
    "Keep to the boardwalks, and keep your potions at hand.\n"
    "Lady Maelis reads the stars by the harbour, and Marshal Dorn trades in war souls.\n"
    "The way to the dungeons lies at the far end of the quay.";

struct Requests
{
    bool hasAsked = false;   // since he entered the game
};

void sendOffers(Connection& client)
{
    // Starts the state afresh on entering, so the friend request may come once more.
    hero().state<Requests>() = {};
    client.send(MessageId::HolidayFlag, typed(char(hero().isVeteran())));
    if (!hero().isVeteran()) return;
    client.send(MessageId::DailyTaskStatus, typed(0, DailyTaskOpen));
}

// Writes each character as a backslash, U and two hex digits: A is 65, so 4 and 1, or \U41. The
// text must be ASCII, since a negative char would index outside Hex.
std::string escaped(const std::string& ascii)
{
    constexpr char Hex[] = "0123456789abcdef";
    std::string text;
    for (char letter : ascii) text += {'\\', 'U', Hex[letter / 16], Hex[letter % 16]};
    return text;
}

void sendNews(Connection& client)
{
    client.send(MessageId::TipPanel, typed(escaped(Welcome)));
    client.send(MessageId::NewVersion, typed("1.0.1"s));

    const std::string& name = findPlayer(Admirer)->name;
    // The exchange marks the request as sent and tells whether it already was. For a friend it is
    // not reached, so the mark stays unset.
    if (isFriend(Admirer) || std::exchange(hero().state<Requests>().hasAsked, true)) return;
    proto::addPlayerMessageBox::PlayerMessageBox message;
    message.set_id(1);
    message.set_messagetype(FriendRequest);
    message.set_content(name + "#" + name + " wants to be your friend.");
    message.set_times(wallClockMilliseconds() / 1000);
    client.send(MessageId::PlayerMessageAdded, message);
}

bool watchTravel(Connection& client, const std::string& body)
{
    int town;
    // Half a second later the town is checked again, as he may have travelled on by then.
    if (readTyped(body, town) && town == MapId::Saltmarsh)
        client.later(0.5, [&client] {
            if (hero().state<Whereabouts>().town == MapId::Saltmarsh) sendNews(client);
        });
    // False in every case: the message is only watched, not claimed.
    return false;
}

// "blessings" N: so many of the twelve, the first for one minute, each next for one more.
void stageBlessings(Connection& client, const Words& words)
{
    // Blessing 1103, the third, lasts 180,000 milliseconds. The factor is a double so that the
    // time is sent as one.
    for (int index = 0; index < words.number(0); ++index)
        client.send(MessageId::BuffAdded, typed(FirstBlessing + index, (index + 1) * 60'000.0));
}

const OnEnter offers(OnEnter::Data, sendOffers);
const Claims claims{{MessageId::ChangeMap, watchTravel}};
const Stagings stagings{{"blessings", stageBlessings}};
}
