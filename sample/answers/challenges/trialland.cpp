/*
 * Lets the hero start a timed trial and, while its time runs, fight for any of ten stages at a
 * price in energy. start spends one of the starts and sets the deadline; enter checks that
 * deadline, the stage and the hero's level before it takes the energy and begins the fight. The
 * fight's callback, win, records the score and pays. Starts, deadline and scores live in the Trial
 * of the hero's state, and sendTrial reports them together with a list of drops.
 */
#include "net/MessageIds.h"
#include "proto/GetPlayerTrialsLandProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Deadline.h"
#include "sample/world/Fights.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Results.h"
#include "sample/world/Tables.h"

// The trial land: two trials a day, of twenty minutes each.
namespace
{
using namespace sample;

// The stages' ids follow one another, from 50101 to 50110.
constexpr int FirstStage = 50101, Stages = 10, TrialSeconds = 1200, EnergyPerStage = 5, AssistantsTask = 106;
constexpr Refusal TooYoung{MessageId::EnterTrialLand, 1}, StageClosed{MessageId::EnterTrialLand, 2},
    NoEnergy{MessageId::EnterTrialLand, 5}, NoStart{MessageId::TrialLandStart, 1};

struct Trial   // hero().state<Trial>()
{
    int starts = 2;
    Deadline end;
    // Scores by stage id; a stage without an entry is not reported.
    std::map<int, int> scores{{FirstStage, 4}};
};

Trial& trial()
{
    return hero().state<Trial>();
}

void sendTrial(Connection& client, int messageId)
{
    proto::getPlayerTrialsLand::GetPlayerTrialsLand message;
    auto& land = *message.mutable_playertrialsland();
    land.set_lefttime(trial().end.secondsLeft());
    land.set_leftcount(trial().starts);
    for (const auto& [id, score] : trial().scores)
    {
        auto& stage = *land.add_copyinfolist();
        stage.set_copyid(id);
        stage.set_score(score);
    }
    for (int item : {2050101, 2020101, 110501, 2050189, 2060102, 2050162, 2050173})
    {
        // The list's size serves as the counter. Before the entry is added it is 0 to 6 and picks
        // players 10 to 16, so at least 17 must exist; afterwards it is one higher, hence the - 1
        // in the stage's id below.
        const OtherPlayer& finder = otherPlayers()[10 + land.dropmsglist_size()];
        auto& drop = *land.add_dropmsglist();
        drop.set_playerbaseid(finder.id);
        drop.set_playerbasename(finder.name);
        drop.set_copyid(FirstStage + land.dropmsglist_size() - 1);
        drop.set_goods(std::to_string(item));
    }
    client.send(messageId, message);
}

void start(Connection& client, const std::string&)
{
    // A running trial must end before the next start, so no start is spent on time that is still
    // left.
    if (trial().starts == 0 || trial().end.secondsLeft() > 0) return client.refuse(NoStart);
    trial().end.setIn(TrialSeconds);
    // The count is lowered while the answer is built, so the client gets what remains: 1 after the
    // first of two starts.
    client.send(MessageId::TrialLandStart, typed(--trial().starts, TrialSeconds));
    countForAssistant(client, AssistantsTask);
}

// The deadline is not looked at again, so a fight entered in time still counts when it is won
// after the trial's end.
void win(Connection& client, int id, int level)
{
    constexpr int Best = 1, BoundGold = 5;
    const int experience = 40 * level, silver = 25 * level;
    trial().scores[id] = Best;
    gainExperience(client, experience);
    give(client, Currency::BoundGold, BoundGold);
    give(client, Currency::Silver, silver);
    countForQuests(client, PlayerTaskCounter::TrialLand);
    // At level 40 the text is "2990007,1600#2990002,5#2990001,1000", the same amounts as given
    // above.
    client.send(
        MessageId::TrialLandReward, typed(
                                        "2990007," + std::to_string(experience) + "#2990002," +
                                        std::to_string(BoundGold) + "#2990001," + std::to_string(silver)));
}

void enter(Connection& client, const std::string& body)
{
    // An unread id stays 0, which lies outside the stages and is refused.
    int id = 0;
    readTyped(body, id);
    if (id < FirstStage || id >= FirstStage + Stages || trial().end.secondsLeft() == 0)
        return client.refuse(StageClosed);
    // Read only after the range check, as the row is used without a test: each of the ten ids
    // needs one in the table.
    const Row& stage = *rowOfDungeon(id);
    const int level = stage.number("needLevel");
    if (hero().level() < level) return client.refuse(TooYoung);
    // Paying comes last, so a request refused for its stage, its time or the hero's level costs no
    // energy.
    if (!pay(client, Currency::Energy, EnergyPerStage, NoEnergy)) return;

    Fight fight{.type = Map::Waves, .mapId = MapId::Cellar, .name = stage.text("name")};
    for (int number = 0; number < 3; ++number)
        fight.monsters.push_back(makeMonster(20001 + number, {700 + 90 * number, 90 + 60 * number}, level));
    // Captured by value, since the callback runs after enter has returned.
    fight.onCleared = [=](Connection& client) { win(client, id, level); };
    client.send(MessageId::EnterTrialLand);
    startFight(client, fight);
}

void stageTrial(Connection& client, const Words& words)   // the starts and the seconds that are left
{
    trial().starts = words.number(0);
    trial().end.setIn(words.number(1));
    sendTrial(client, MessageId::TrialLand);
}

void stageGrade(Connection& client, const Words& words)   // a stage's id and its score
{
    // Adds the stage when it had no score yet.
    trial().scores[words.number(0)] = words.number(1);
    sendTrial(client, MessageId::TrialSweepData);
}

const Answers answers{
    {MessageId::TrialLand, [](Connection& client, auto&) { sendTrial(client, MessageId::TrialLand); }},
    {MessageId::TrialLandStart, start},
    {MessageId::EnterTrialLand, enter}};
const Stagings stagings{{"trial left", stageTrial}, {"trial grade", stageGrade}};
}
