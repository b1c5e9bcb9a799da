/*
 * Builds a list of activities with tiers for the hero, sends it on request and pays out the tiers
 * that are claimed. The Activities state holds the protobuf message itself, so a claim or a new
 * level edits the same list that is sent later. A tier starts as NotReached or Claimable, and
 * claim() moves it to Done. On entering and at each new level the client is told with 1 or 0
 * whether a reward is waiting.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/GetActivityInfoListProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Gifts.h"

// The activities that run for a time, and their tiers.
namespace
{
using namespace sample;
using Activity = proto::getActivityInfoList::ActivityInfo;

constexpr Refusal NotEarned{MessageId::ActivityReward, 1}, TakenAlready{MessageId::ActivityReward, 2},
    NoRoom{MessageId::ActivityReward, 3}, HasEnded{MessageId::ActivityReward, 4};
// The states of a tier, kept in its isreword field.
constexpr int Claimable = 0, Done = 1, NotReached = 2;
constexpr int Claimed = 1, OnlyShown = 2;
constexpr int OfLevels = 1;   // its tiers are reached by the hero's level
// Both are in milliseconds. Day has 64 bits because 30 * Day is 2,592,000,000, more than a 32-bit
// int can hold.
constexpr int64_t Day = 24 * 3600 * 1000, NewYear2100 = 4'102'444'800'000;

// Gifts are written as "item,count" and parted by "#". Tiers take these rows in turn, so a fifth
// tier gets the first row again.
constexpr const char* Gifts[] = {
    "2990001,10000#2010102,5", "2990001,20000#2020101,9#2030101,2",
    "2990002,50#2020101,15#2030202,1#2050101,1", "2990002,100#2020101,40#2030303,1#2050101,3#2060102,1"};

struct Plan
{
    int type, characteristic;
    const char *name, *description, *rule;
    const char* goal;           // before the number
    // The tier values are multiples of step: 20 with 4 tiers gives 20, 40, 60 and 80. The first
    // "reached" tiers start as claimable.
    int step, tiers, reached;   // by the veteran
    bool hasEnded = false;
};
constexpr Plan Plans[] = {
    {OfLevels, Claimed, "Road to glory", "Grow, and the realm rewards every step of your way.",
     "Each tier can be claimed once, as soon as you have its level.", "Reach level ", 20, 4, 0},
    {30, Claimed, "Patron's thanks", "All gold that you buy during this week counts towards these gifts.",
     "Bound gold does not count.", "Gold bought: ", 500, 3, 1},
    {2, OnlyShown, "Great hunt", "The hunt is over, and the hollow is quiet again.",
     "The rewards came by mail.", "Wolves slain: ", 100, 3, 0, true},
    {3, Claimed, "Spring fair", "The fair has left the town.", "It comes back next year.",
     "Days at the fair: ", 2, 2, 1, true},
};

struct Activities
{
    explicit Activities(const Hero& hero)
    {
        for (Plan plan : Plans)
        {
            // The loop works on a copy, so the shared table keeps its value for veterans.
            if (!hero.isVeteran()) plan.reached = 0;
            add(plan);
        }
        // This has to follow the loop, since it changes tiers that add() has made.
        reachLevel(hero.level());
    }
    void add(const Plan& plan);
    void reachLevel(int level);
    bool hasClaimable() const;

    proto::getActivityInfoList::GetActivityInfoList list;
};

void Activities::add(const Plan& plan)
{
    Activity& activity = *list.add_activityinfo();
    // The size already includes the new entry, so ids run from 1 without gaps. claim() relies on
    // that when it uses id - 1 as the index.
    activity.set_id(list.activityinfo_size());
    activity.set_type(plan.type);
    activity.set_characteristic(plan.characteristic);
    // An ended activity opened 30 days ago and closed 23 days ago; a running one opened 2 days ago
    // and has 5 left.
    activity.set_opentime(wallClockMilliseconds() - (plan.hasEnded ? 30 : 2) * Day);
    activity.set_overtime(plan.type == OfLevels ? NewYear2100 : activity.opentime() + 7 * Day);
    activity.set_name(plan.name);
    activity.set_describe(plan.description);
    activity.set_rule(plan.rule);
    activity.set_isend(plan.hasEnded);
    for (int index = 0; index < plan.tiers; ++index)
    {
        auto& tier = *activity.add_datainfo();
        tier.set_number(index + 1);
        tier.set_value(std::to_string(plan.step * (index + 1)));
        tier.set_point(plan.goal + tier.value());
        tier.set_item(Gifts[index % std::size(Gifts)]);
        tier.set_isreword(index < plan.reached ? Claimable : NotReached);
    }
}

void Activities::reachLevel(int level)
{
    // Tiers that are Claimable or Done are skipped, so calling this again does not reopen a
    // claimed one. At level 45 the tiers for 20 and 40 open, and the one for 60 stays shut.
    for (Activity& activity : *list.mutable_activityinfo())
        for (auto& tier : *activity.mutable_datainfo())
            if (activity.type() == OfLevels && tier.isreword() == NotReached &&
                std::stoi(tier.value()) <= level)
                tier.set_isreword(Claimable);
}

bool Activities::hasClaimable() const
{
    auto isClaimable = [](const auto& tier) { return tier.isreword() == Claimable; };
    // Ended activities are left out, although they can still hold a Claimable tier, as the
    // veteran's "Spring fair" does.
    return std::ranges::any_of(list.activityinfo(), [=](const Activity& activity) {
        return !activity.isend() && std::ranges::any_of(activity.datainfo(), isClaimable);
    });
}

// The client reads the reply as another message, whose fields are numbered alike.
void claim(Connection& client, const std::string& body)
{
    auto& list = hero().state<Activities>().list;
    int id = 0, number = 0;
    std::string value;
    // Both numbers come from the client and count from 1, so they are checked before they serve as
    // indexes.
    if (!readTyped(body, id, value, number) || id < 1 || id > list.activityinfo_size())
        return client.refuse(HasEnded);
    Activity& activity = *list.mutable_activityinfo(id - 1);
    if (activity.isend() || number < 1 || number > activity.datainfo_size()) return client.refuse(HasEnded);
    auto& tier = *activity.mutable_datainfo(number - 1);
    if (tier.isreword() != Claimable)
        return client.refuse(tier.isreword() == Done ? TakenAlready : NotEarned);
    // The gifts go out before the tier is marked, so a hero without room can claim it again later.
    if (!giveGifts(client, tier.item())) return client.refuse(NoRoom);
    tier.set_isreword(Done);
    client.send(MessageId::ActivityReward, activity);
}

// "activities" N TIERS: so many more.
void stageMore(Connection&, const Words& words)
{
    // A copy of the level plan, so the new tiers also depend on the hero's level and need
    // reachLevel() once they are added.
    Plan plan = Plans[0];
    plan.name = "Long march";
    plan.tiers = words.number(1);
    Activities& activities = hero().state<Activities>();
    for (int count = words.number(0); count > 0; --count) activities.add(plan);
    activities.reachLevel(hero().level());
}

// "late claim" ID TIER: the answer to one that the client has given up on.
void stageLateClaim(Connection& client, const Words& words)
{
    // The request is built in the order that claim() reads, so all its checks apply here too.
    claim(client, typed(words.number(0), std::string(), words.number(1)));
}

void sendNews(Connection& client)
{
    client.send(MessageId::SpecialActivity, typed(int(hero().state<Activities>().hasClaimable())));
}

const OnEnter news(OnEnter::Data, sendNews);
const OnNewLevel reached([](Connection& client, int) {
    hero().state<Activities>().reachLevel(hero().level());
    sendNews(client);
});
const Answers answers{
    {MessageId::ActivityList,
     [](Connection& client, auto&) {
         client.send(MessageId::ActivityList, hero().state<Activities>().list);
     }},
    {MessageId::ActivityReward, claim}};
const Stagings stagings{{"activities", stageMore}, {"late claim", stageLateClaim}};
}
