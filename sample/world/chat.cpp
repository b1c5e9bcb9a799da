/*
 * Keeps up a conversation with the player by decoding each chat request and sending its text back
 * as a line with the current time.
 */
#include "engine/base/Clock.h"
#include "net/common/DecoderStandard.h"
#include "proto/ChatProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"

// Somebody else says the same on the same channel.
static void echo(Connection& client, const std::string& body)
{
    constexpr int Private = 1;
    CDecoderStandard request;
    request.initWithString(body);
    int channel;
    std::string sender = "Echo", text;
    if (!request.read(channel)) return;
    // Only private requests carry a name between channel and text. It must be read first, or it
    // would be taken for the text.
    if (channel == Private && !request.read(sender)) return;   // the one who was addressed
    if (!request.read(text)) return;

    proto::chat::CHAT line;
    line.set_channel(channel);
    line.set_sender(sender);
    line.set_senderid(2);
    line.set_sex(1);
    line.set_content(text);
    line.set_chattime(wallClockMilliseconds());
    client.send(200, line.SerializeAsString());
}

static const Answers answers{{200, echo}};
