/*
 * Sends a veteran three titles without an end and then the one he wears, when he enters and data
 * is pushed; other heroes get nothing.
 */
#include "net/MessageIds.h"
#include "proto/TitleProto.pb.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"

// The veteran has some titles, and wears one.
namespace
{
using namespace sample;

constexpr int Newcomer = 1, WolfHunter = 2, IronWall = 3;
constexpr int ForEver = -1;

void sendTitles(Connection& client)
{
    if (!hero().isVeteran()) return;
    proto::title::Title titles;
    for (int id : {Newcomer, WolfHunter, IronWall})
    {
        auto& title = *titles.add_titlelist();
        title.set_titleid(id);
        title.set_times(ForEver);
    }
    // The list goes first, so that the client knows title 2 before it is told to wear it.
    client.send(MessageId::Titles, titles);
    client.send(MessageId::WearTitle, typed(WolfHunter));
}

const OnEnter push(OnEnter::Data, sendTitles);
}
