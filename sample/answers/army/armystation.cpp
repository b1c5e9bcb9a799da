/*
 * Turns gold and silver into development, building levels and personal contribution, and gives
 * welfare, skills and worship in return. Donations and building work are paid through payFor,
 * building experience goes through grow, and gains in contribution go through contribute, which
 * also renews the rank. Army and buildings lie in the shared army, while skills and worships stay
 * with the hero in Learning. The hall's level picks the welfare, the statue's level the reward for
 * worship, and learned skills reach the hero through the bonus near the end.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/GetArmyGodListProto.pb.h"
#include "proto/GetPlayerArmySkillListProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Army.h"
#include "sample/world/Gifts.h"
#include "sample/world/Growth.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"
#include "sample/world/Tables.h"

#include <algorithm>
#include <ctime>

// Payments to the army and its buildings, and what hall, library and statue give.

namespace
{
using namespace sample;
using Building = proto::getArmyActivityList::ArmyActivity;

// Types count from 1 in the requests, while building and grow subtract 1 to get an index.
// BuildingRules therefore has to keep this order.
enum BuildingType
{
    Hall = 1,
    Statue,
    Library
};
constexpr const char* BuildingRules[] = {"yiShiTingEXP", "shenXiangEXP", "tuShuGuanEXP"};

constexpr int InGold = 1, SilverAPoint = 1000, TopLevel = 10;
constexpr Refusal DonationTooSmall{MessageId::DonateToArmy, 3}, DonationTooDear{MessageId::DonateToArmy, 4},
    NoSuchBuilding{MessageId::BuildForArmy, 2}, BuildingComplete{MessageId::BuildForArmy, 3};
constexpr Refusal BuildingTooDear{MessageId::BuildForArmy, 5}, WorshipRefused{MessageId::Worship, 2},
    WorshipTooDear{MessageId::Worship, 3}, WelfareTaken{MessageId::ArmyWelfare, 5},
    CannotLearn{MessageId::UpgradeArmySkill, 2};

struct Learning
{
    explicit Learning(const Hero& hero)
    {
        // A veteran begins with skill 1 at level 2 and skill 3 at level 1. Both must be in the
        // skill table, because the bonus looks them up without a test.
        if (hero.isVeteran()) skills = {{1, 2}, {3, 1}};
    }

    std::map<int, int> skills;
    std::set<int> worshipped;
    std::vector<proto::getArmyEven::ArmyEvent> worships;
};

Learning& learning()
{
    return hero().state<Learning>();
}

Building& building(int type)
{
    return *army().buildings.mutable_armyactivity(type - 1);
}

void grow(int type, int experience)
{
    Building& grown = building(type);
    // Experience is what has been gathered towards the next level, and one payment may cover
    // several. If two levels ask for 100 and 200, and the third for more than 50, then 350 points
    // raise the building twice and leave 50. At TopLevel the loop stops and further experience
    // just adds up.
    grown.set_exp(grown.exp() + experience);
    while (grown.level() < TopLevel)
    {
        const int needed = levelRules(BuildingRules[type - 1], grown.level()).number("levNeedEXP");
        if (grown.exp() < needed) break;
        grown.set_exp(grown.exp() - needed);
        grown.set_level(grown.level() + 1);
    }
}

bool payFor(Connection& client, int points, int currency, Refusal refusal)
{
    // A currency other than 1 means silver. The product is taken in 64 bits, because 3,000,000
    // points make 3,000,000,000 silver, more than a 32-bit int holds.
    return currency == InGold ? payAnyGold(client, points, refusal)
                              : pay(client, Currency::Silver, int64_t(points) * SilverAPoint, refusal);
}

void contribute(Connection& client, int points)
{
    auto& own = army().own();
    // armycontribute is the sum that decides the rank, while usecontribute is the balance that
    // learn spends from.
    own.set_armycontribute(own.armycontribute() + points);
    own.set_usecontribute(own.usecontribute() + points);
    auto isAhead = [&](const Comrade& comrade) { return comrade.contribute() > own.armycontribute(); };
    // The rank is one more than the number of comrades strictly ahead, so equals share a place:
    // with 300 against 500, 300 and 100 the hero is second. It has to follow the addition above.
    own.set_contributeranking(1 + int(std::ranges::count_if(army().comrades, isAhead)));
    sendMembership(client);
}

void donate(Connection& client, const std::string& body)
{
    int points = 0, currency = 0;
    readTyped(body, points, currency);
    // Zero and negative points stop here, before a price is worked out from them.
    if (points <= 0) return client.refuse(DonationTooSmall);
    if (!payFor(client, points, currency, DonationTooDear)) return;
    army().record.set_develop(army().record.develop() + points);
    army().addEvent(Donation, heroInEvent() + " has given " + std::to_string(points) + " points.");
    // One large donation can be enough for several levels, so raiseArmy is called until it reports
    // no further rise.
    while (raiseArmy()) {}
    client.send(MessageId::DonateToArmy, typed(currency, points, std::string()));
    contribute(client, points);
    sendArmy(client, MessageId::Army);
}

void build(Connection& client, const std::string& body)
{
    int type = 0, points = 0, currency = 0;
    readTyped(body, type, points, currency);
    // The type is checked before building uses it as an index, and a complete building is refused
    // before payment.
    if (type < Hall || type > Library || points <= 0) return client.refuse(NoSuchBuilding);
    if (building(type).level() == TopLevel) return client.refuse(BuildingComplete);
    if (!payFor(client, points, currency, BuildingTooDear)) return;
    grow(type, points);
    const std::string thanks = "Your " + std::to_string(points) + " points have gone into the building.";
    client.send(
        MessageId::BuildForArmy, typed(type, building(type).exp(), building(type).level(), points, thanks));
    contribute(client, points);
}

void giveWelfare(Connection& client, const std::string&)
{
    if (army().own().isarmyreword()) return client.refuse(WelfareTaken);
    const std::vector<Row>& entries = armyRules("boons").children[building(Hall).level() - 1].children;
    // Takes the first row whose num reaches the hero's rank: with rows of 1, 5 and 10, rank 7 gets
    // the row of 10. The search leaves out the last row, so a rank beyond the table falls to that
    // row as well. This needs at least one row, and rows in rising order.
    auto entry = std::find_if(entries.begin(), entries.end() - 1, [](const Row& one) {
        return one.number("num") >= army().own().contributeranking();
    });
    giveOrMail(client, entry->text("item"));
    army().own().set_isarmyreword(1);
    client.send(MessageId::ArmyWelfare);
}

void sendSkills(Connection& client, int messageId)
{
    proto::getPlayerArmySkillList::GetPlayerArmySkillList reply;
    for (const auto& [id, level] : learning().skills)
    {
        auto& skill = *reply.add_playerarmyskill();
        skill.set_skillid(id);
        skill.set_skilllevel(level);
    }
    client.send(messageId, reply);
}

void learn(Connection& client, const std::string& body)
{
    int id = 0, level = 0;
    readTyped(body, id, level);
    const Row* skill = armyRules("tuShuGuanDate").find(id, "sType");
    const Row* row = skill ? skill->find(level, "skillLevel") : nullptr;
    auto& own = army().own();
    // A missing skill, a missing level and too little contribution share one refusal. The null
    // test comes first, so row isn't read without a value.
    if (!row || row->number("needGongXian") > own.usecontribute()) return client.refuse(CannotLearn);
    // The balance shrinks, but armycontribute stays, and so does the rank.
    own.set_usecontribute(own.usecontribute() - row->number("needGongXian"));
    learning().skills[id] = level;
    sendMembership(client);
    sendSkills(client, MessageId::UpgradeArmySkill);
    // The bonus reads the learned skills, so they are counted again after the new level is stored.
    countBonuses(client);
}

int stateOf(const Row& worship)
{
    // The client gets these numbers through sendWorships, and worship compares with 0, so open
    // must keep that value. Being done goes before the hours.
    constexpr int open = 0, done = 1, over = 2, notBegun = 3;
    if (learning().worshipped.contains(worship.number("canBaiType"))) return done;
    const std::time_t now = wallClockMilliseconds() / 1000;
    const int hour = std::localtime(&now)->tm_hour;
    // The hours are local, from the first up to but not including the second: 18-22 is open at 18
    // and at 21, and over at 22. A text without numbers leaves the defaults, which keep the
    // worship open the whole day.
    int from = 0, until = 24;
    std::sscanf(worship.text("canBaiOpenTime").c_str(), "%d-%d", &from, &until);
    return hour < from ? notBegun : hour < until ? open : over;
}

void sendWorships(Connection& client, const std::string&)
{
    proto::getArmyGodList::GetArmyGodList reply;
    for (const Row& worship : armyRules("shenXiangDate").children)
    {
        auto& offer = *reply.add_armygod();
        offer.set_godtype(worship.number("canBaiType"));
        // The offers show the statue's level because it picks the reward.
        offer.set_level(building(Statue).level());
        offer.set_isgod(stateOf(worship));
    }
    client.send(MessageId::Worships, reply);
}

void worship(Connection& client, const std::string& body)
{
    int type = 0;
    readTyped(body, type);
    const Row* rules = armyRules("shenXiangDate").find(type, "canBaiType");
    if (!rules || stateOf(*rules) != 0) return client.refuse(WorshipRefused);
    // A failed payment returns before the type is marked as done, so the worship can be tried
    // again.
    if (!payAnyGold(client, rules->number("needMoJing"), WorshipTooDear)) return;

    // Looked up before grow may raise the statue, so the reward is that of the old level, while
    // the answer below carries the new one. The table must have a row for the statue's level.
    const Row& reward = *rules->find(building(Statue).level(), "sxLev");
    learning().worshipped.insert(type);
    learning().worships.emplace_back().set_event(
        heroInEvent() + " has worshipped, for " + reward.text("rewardGongXian") + " contribution.");
    grow(Statue, reward.number("rewardLingQi"));
    client.send(MessageId::Worship, typed(type, building(Statue).level(), building(Statue).exp()));
    contribute(client, reward.number("rewardGongXian"));
}

void sendWorshipEvents(Connection& client, const std::string&)
{
    // Up to four comrades, the first in the list, are given an invented worship. The hero's own
    // worships follow after them.
    std::vector<proto::getArmyEven::ArmyEvent> events;
    for (const Comrade& comrade : army().comrades)
        if (events.size() < 4)
            events.emplace_back().set_event("[" + comrade.nickname() + "#1] has knelt before the statue.");
    events.insert(events.end(), learning().worships.begin(), learning().worships.end());
    sendEvents(client, MessageId::WorshipEvents, events);
}

const Bonus bonus([](Bonus::Sum& sum) {
    if (army().record.id() == 0) return;
    for (const auto& [id, level] : learning().skills)
    {
        // Neither lookup is tested. That works for what learn stores, since it accepts a skill and
        // level it has found in the same table. Without an army the skills are kept but add
        // nothing.
        const Row& skill = *armyRules("tuShuGuanDate").find(id, "sType");
        sum.add({{skill.number("addAttribute"), skill.find(level, "skillLevel")->number("addValue")}});
    }
});
const Answers answers{
    {MessageId::DonateToArmy, donate},
    {MessageId::BuildForArmy, build},
    {MessageId::ArmyBuildings,
     [](Connection& client, const std::string&) { client.send(MessageId::ArmyBuildings, army().buildings); }},
    {MessageId::ArmyWelfare, giveWelfare},
    {MessageId::ArmySkills,
     [](Connection& client, const std::string&) { sendSkills(client, MessageId::ArmySkills); }},
    {MessageId::UpgradeArmySkill, learn},
    {MessageId::Worships, sendWorships},
    {MessageId::Worship, worship},
    {MessageId::WorshipEvents, sendWorshipEvents}};
}
