/*
 * Keeps the hero's titles and the one he wears, and tells the client of each change. Titles come
 * by grantTitle, from a staging or on reaching a level, or all at once by grantAll; one with a
 * time limit goes again through takeAway. The bonus counts every title held, so whatever adds or
 * removes one must call countBonuses afterwards, while wearing another needs no new count.
 */
#include "sample/world/Titles.h"

#include "net/MessageIds.h"
#include "proto/TitleProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Growth.h"
#include "sample/world/Hero.h"
#include "sample/world/Tables.h"

// The veteran has some titles, and wears one.
namespace
{
using namespace sample;

constexpr int Newcomer = 1, WolfHunter = 2, IronWall = 3;
constexpr int NewcomersLevel = 10;
// It must equal the default of grantTitle in the header, or titles granted without a time would
// run out.
constexpr int ForEver = -1;

struct Titles
{
    explicit Titles(const Hero& hero)
    {
        if (!hero.isVeteran()) return;
        seconds = {{Newcomer, ForEver}, {WolfHunter, ForEver}, {IronWall, ForEver}};
        worn = WolfHunter;
    }

    std::map<int, int> seconds;   // that each has left
    int worn = 0;
};

void send(Connection& client, int messageId, const std::map<int, int>& titles)
{
    proto::title::Title message;
    for (auto [id, seconds] : titles)
    {
        auto& title = *message.add_titlelist();
        title.set_titleid(id);
        title.set_times(seconds);
    }
    client.send(messageId, message);
}

void sendTitles(Connection& client)
{
    const Titles& titles = hero().state<Titles>();
    // A hero without titles hears nothing at all, not even that he wears none.
    if (titles.seconds.empty()) return;
    send(client, MessageId::Titles, titles.seconds);
    client.send(MessageId::WearTitle, typed(titles.worn));
}

void wear(Connection& client, const std::string& body)
{
    Titles& titles = hero().state<Titles>();
    // An id of 0 takes the title off. One that he doesn't hold changes nothing, and the answer
    // then names the title he still wears.
    if (int id; readTyped(body, id) && (!id || titles.seconds.contains(id))) titles.worn = id;
    client.send(MessageId::WearTitle, typed(titles.worn));
}

void takeAway(Connection& client, int id)
{
    Titles& titles = hero().state<Titles>();
    titles.seconds.erase(id);
    client.send(MessageId::TitleRemoved, typed(id));
    // A title that is gone can't stay worn: worn becomes 0 before the message is put together.
    if (titles.worn == id) client.send(MessageId::WearTitle, typed(titles.worn = 0));
    countBonuses(client);
}

void stageGrant(Connection& client, const Words& words)
{
    grantTitle(client, words.number(0), words.number(1, ForEver));
}

void grantAll(Connection& client, const Words&)
{
    // emplace leaves the time of a title that he already has. The whole list goes out once,
    // instead of a message for each title.
    for (const Row& title : table("config/titles").children)
        hero().state<Titles>().seconds.emplace(title.number("id"), ForEver);
    sendTitles(client);
    countBonuses(client);
}

const Bonus bonus([](Bonus::Sum& sum) {   // of all his titles, worn or not
    // Ids that the table doesn't know stay among his titles but add nothing.
    for (const auto& [id, seconds] : hero().state<Titles>().seconds)
        if (const Row* title = table("config/titles").find(id)) sum.addBuff(title->number("buffid"));
});
const OnEnter push(OnEnter::Arrived, sendTitles);
const OnNewLevel newcomer([](Connection& client, int before) {
    // Only the step across the limit counts: from 9 to 10 or from 8 to 12, but not from 10 to 11.
    if (before < NewcomersLevel && hero().level() >= NewcomersLevel) grantTitle(client, Newcomer);
});
const Answers answers{{MessageId::WearTitle, wear}};
const Stagings stagings{{"grant title", stageGrant}, {"all titles", grantAll}};
}

void sample::grantTitle(Connection& client, int id, int seconds)
{
    // A title that he holds already gets the new time, and the client is sent just this one, not
    // the list.
    hero().state<Titles>().seconds[id] = seconds;
    send(client, MessageId::TitlesAdded, {{id, seconds}});
    if (seconds != ForEver) client.later(seconds, [&client, id] { takeAway(client, id); });
    countBonuses(client);
}
