/*
 * Remembers which guides a hero has finished and copies them into his record before it is sent on
 * entry. The client reports each finished guide, which goes into the state Lessons of hero().
 */
#include "sample/world/Lessons.h"

#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"
#include "sample/world/Tables.h"

namespace sample
{
namespace
{
constexpr int MenuGuide = 1;

void listFinishedGuides(Connection&)
{
    const std::set<int>& guides = hero().state<Lessons>().finishedGuides;
    // Assign replaces the old list, so entering again doesn't double the ids.
    hero().base.mutable_guidelist()->Assign(guides.begin(), guides.end());
}

void finishGuide(Connection& client, const std::string& body)
{
    int guide;
    if (!readTyped(body, guide)) return;
    hero().state<Lessons>().finishedGuides.insert(guide);
    // Only from level 1, so a repeated report doesn't lift him again.
    if (guide == MenuGuide && hero().level() == 1) setLevel(client, 2);
}

const OnEnter record(OnEnter::Record, listFinishedGuides);
const Answers answers{{MessageId::GuideFinished, finishGuide}};
const Stagings stagings{{"taught", [](Connection& client, const Words&) {
                             hero().state<Lessons>().learnAll();
                             listFinishedGuides(client);
                         }}};
}

Lessons::Lessons(Hero& hero)
{
    // Runs when the state is first asked for, not when the hero is made.
    if (hero.isVeteran()) learnAll();
}

void Lessons::learnAll()
{
    hasSeenOpeningStory = true;
    for (const Row& step : table("config/playerguide").children) finishedGuides.insert(step.number("id"));
}
}
