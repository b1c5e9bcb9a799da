/*
 * Counts how often the hero has done each activity, turns the counts into vitality and gives out
 * the goods of a tier once vitality reaches its price. Counts and claimed tiers live in the Diary
 * of the hero's state. Vitality is not stored but summed anew from the counts and the config table
 * whenever it is needed.
 */
#include "net/MessageIds.h"
#include "proto/HelpProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Gifts.h"
#include "sample/world/Items.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

// The daily assistant's counts, and the tiers that the hero has claimed.
namespace
{
using namespace sample;

constexpr int ComingBack = 101;   // everybody begins with the first day's reward taken

struct Diary
{
    explicit Diary(Hero& hero)
    {
        if (hero.isVeteran()) times.insert({{107, 2}, {112, 3}, {113, 1}, {114, 3}});
    }

    std::map<int, int> times{{ComingBack, 1}};   // by activity
    // One bit for each tier, with level 1 in the lowest: levels 1 and 3 together make 5.
    int claimed = 0;
};

const Row* rowOf(const std::string& section, int value, const std::string& attribute)
{
    const Row* rows = table("config/helperReward").child(section);
    return rows ? rows->find(value, attribute) : nullptr;
}

int vitality()
{
    int sum = 0;
    // An activity without a row adds nothing, and repeats beyond the row's "num" don't count. With
    // a reward of 10 and a num of 2, three times still add 20.
    for (const auto& [activity, times] : hero().state<Diary>().times)
        if (const Row* row = rowOf("ActivityInterface", activity, "id"))
            sum += row->number("reward") * std::min(times, row->number("num"));
    return sum;
}

void sendDiary(Connection& client, const std::string&)
{
    proto::help::Help today;
    for (const auto& [activity, times] : hero().state<Diary>().times)
    {
        auto& entry = *today.add_helplist();
        entry.set_functionid(activity);
        entry.set_finishtimes(times);
    }
    today.set_vitality(vitality());
    today.set_onlinereward(hero().state<Diary>().claimed);
    client.send(MessageId::Assistant, today);
}

void claim(Connection& client, const std::string& body)
{
    constexpr Refusal TooLow{MessageId::AssistantReward, 1}, Taken{MessageId::AssistantReward, 2},
        Unknown{MessageId::AssistantReward, 3};
    int level;
    // The level is looked up only if it could be read. An unreadable body and a level without a
    // row both end as Unknown, before the level is used in the shift below.
    const Row* tier = readTyped(body, level) ? rowOf("Actives", level, "level") : nullptr;
    if (!tier) return client.refuse(Unknown);
    int& claimed = hero().state<Diary>().claimed;
    const int bit = 1 << (level - 1);
    // A taken tier is reported as such before vitality is looked at.
    if (claimed & bit) return client.refuse(Taken);
    if (vitality() < tier->number("price")) return client.refuse(TooLow);

    claimed |= bit;
    giveOrMail(client, tier->text("goods"));
    client.send(MessageId::AssistantReward, typed(claimed));
}

const Answers answers{{MessageId::Assistant, sendDiary}, {MessageId::AssistantReward, claim}};

const Stagings stagings{{"activity done", [](Connection& client, const Words& words) {
                             countForAssistant(client, words.number(0));
                         }}};
}

void sample::countForAssistant(Connection& client, int activity)
{
    // An activity that is not in the map yet starts from 0, so its first count sends 1. The count
    // must rise before vitality() sums it up for the next message.
    client.send(MessageId::AssistantTask, typed(activity, ++hero().state<Diary>().times[activity]));
    client.send(MessageId::AssistantVitality, typed(vitality()));
}
