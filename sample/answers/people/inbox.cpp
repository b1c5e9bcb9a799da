/*
 * Sends the hero messages that he has to answer, keeps those staged too early until he arrives,
 * and redeems a reward code once; all of it rests on the Inbox in his state.
 */
#include "net/MessageIds.h"
#include "proto/AddPlayerMessageBoxProto.pb.h"
#include "proto/GetPlayerMessageBoxListProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Gifts.h"

// Messages that wait for an answer, and reward codes.
namespace
{
using namespace sample;
using namespace std::string_literals;

struct Inbox
{
    // Raised before use, so the first message gets 101.
    int lastId = 100;
    proto::getPlayerMessageBoxList::GetPlayerMessageBoxList whileAway;
    bool hasUsedCode = false;
};

// "message" KIND TEXT [N]: one, or so many. Those that come before he enters wait for him.
void stageMessage(Connection& client, const Words& words)
{
    Inbox& inbox = hero().state<Inbox>();
    for (int count = words.number(2, 1); count > 0; --count)
    {
        proto::addPlayerMessageBox::PlayerMessageBox message;
        message.set_id(++inbox.lastId);
        message.set_messagetype(words.number(0));
        message.set_content(words.text(1));
        client.send(MessageId::PlayerMessageAdded, message);
        // A muted client gets the message later, from this copy.
        if (client.muted) copyByName(message, *inbox.whileAway.add_playermessagebox());
    }
}

void sendWaiting(Connection& client)
{
    auto& waiting = hero().state<Inbox>().whileAway;
    if (waiting.playermessagebox_size() > 0) client.send(MessageId::PlayerMessages, waiting);
    // Emptied after sending, so that the next arrival doesn't bring the same messages again.
    waiting.Clear();
}

void redeem(Connection& client, const std::string& body)
{
    std::string code;
    readTyped(body, code);
    // A reference, so the assignment below is kept in the hero's state.
    bool& isUsed = hero().state<Inbox>().hasUsedCode;
    if (code != "WELCOME" || isUsed)
        return client.send(MessageId::RewardCode, typed(1, "This+code+is+not+valid."s));
    // The code is used up only if the gifts were given; with a full bag he can try again.
    isUsed = giveGifts(client, "2990002,50#2010101,10");
    client.send(MessageId::RewardCode, isUsed ? typed(0, ""s) : typed(1, "Your+bag+is+full."s));
}

const OnEnter waiting(OnEnter::Arrived, sendWaiting);
const Answers answers{{MessageId::AnswerPlayerMessage, Answers::none}, {MessageId::RewardCode, redeem}};
const Stagings stagings{{"message", stageMessage}};
}
