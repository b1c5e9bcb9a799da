#include "net/MessageIds.h"
#include "proto/statuInfo.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/world/Players.h"

// The town's statue shows the strongest player.
namespace
{
using namespace sample;

void sendStatue(Connection& client, const std::string&)
{
    const OtherPlayer& best = otherPlayers().front();
    proto::statue::StatueInfo statue;
    statue.set_nickname(best.name);
    statue.set_playerbasetype(best.occupation);
    statue.set_statuetype(1);
    statue.set_fight(best.fight);
    statue.set_title("Champion of Ironhold");
    client.send(MessageId::Statue, statue);
}

const Answers answers{{MessageId::Statue, sendStatue}};
}
