#pragma once

#include "common/Notices.h"
#include "net/ErrorTexts.h"

#include <array>
#include <utility>

class CReadNetData;

// One of the things that a packet from the server brings about: a function, and what it needs to know. The
// tables of replies and of errors are made of them.
//
//     {showBox, ErrorText::MailGone}
//     UiNotice::FriendList              hands the packet to the observers, if the notice carries one
//     {UiNotice::VipChanged, 2}         with a value
struct Reaction
{
    using Run = void (*)(const Reaction& reaction, CReadNetData& packet);

    constexpr Reaction() = default;
    constexpr Reaction(Run run, int id = 0, int value = 0) : run(run), id(id), value(value) {}
    template <class Notice>
    constexpr Reaction(Notice notice, int value = 0) : Reaction(post<Notice>, notice, value)
    {}

    Run run = nullptr;
    int id = 0;   // of a notice, a text, a sound or a message
    int value = 0;

private:
    template <class Notice>
    static void post(const Reaction& notice, CReadNetData& packet);
    static int ownCodeOf(const CReadNetData& packet);
};

// A notice with this value tells the packet's error code, or the message id of a success.
constexpr int OwnCode = -1000000;

void updateWorld(const Reaction& message, CReadNetData& packet);   // as another message, if the id names one
void showTip(const Reaction& text, CReadNetData& packet);
void showWarning(const Reaction& text, CReadNetData& packet);   // at once, with an icon
void showSuccess(const Reaction& text, CReadNetData& packet);
void showConfirmation(const Reaction& text, CReadNetData& packet);   // at once, with an icon
void showBox(const Reaction& text, CReadNetData& packet);            // the value: another title
void askForGold(const Reaction& text, CReadNetData& packet);         // without a text: the usual one
void writeLog(const Reaction& text, CReadNetData& packet);
void playSound(const Reaction& sound, CReadNetData& packet);

template <class Notice>
void Reaction::post(const Reaction& notice, CReadNetData& packet)
{
    const int value = notice.value == OwnCode ? ownCodeOf(packet) : notice.value;
    if constexpr (std::is_void_v<CarriedBy<Notice>>)
        notify(Notice{notice.id}, value);
    else if constexpr (std::is_pointer_v<CarriedBy<Notice>>)
        notify(Notice{notice.id}, value, &packet);
    else
        notify(Notice{notice.id}, value, packet);
}

// All that one kind of packet brings about, in this order.
struct Reactions
{
    int key;
    Reaction reactions[3];
    int keys = 1;   // that follow each other, and all bring about the same

    void run(CReadNetData& packet) const
    {
        for (const Reaction& reaction : reactions)
        {
            if (!reaction.run) break;
            reaction.run(reaction, packet);
        }
    }
};

// Where the row of each key is in a table, counted from 1; 0 for none. A table with two rows for one key
// doesn't compile.
template <int Keys, class Table>
constexpr std::array<short, Keys> placesOf(const Table& table)
{
    std::array<short, Keys> places{};
    short place = 0;
    for (const Reactions& row : table)
    {
        ++place;
        for (int key = row.key; key < row.key + row.keys; ++key)
            if (std::exchange(places[key], place))
                throw "two rows for one message, or two messages with one id";
    }
    return places;
}
