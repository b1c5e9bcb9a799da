/*
 * Each handler here decodes the request, checks it against a small struct kept in hero().state,
 * and replies; those that let the hero in then start the same dungeon under another map type and
 * name. An activity dungeon has an entry message of its own, while the realm and the devils share
 * EnterDungeon and pick out their own requests by the body. Entries, points and beaten devils are
 * booked on the way in, so nothing here waits for the outcome of a fight. The tables at the end
 * tie messages and staging phrases to the handlers.
 */
#include "net/MessageIds.h"
#include "proto/DailyCopyProto.pb.h"
#include "proto/GetDemonProto.pb.h"
#include "proto/GetPlayerMjxbProto.pb.h"
#include "proto/GetSystemActivityDetailProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Deadline.h"
#include "sample/world/Fights.h"
#include "sample/world/Gifts.h"
#include "sample/world/Hero.h"
#include "sample/world/Purse.h"
#include "sample/world/Results.h"
#include "sample/world/Tables.h"

// The activity dungeons, the secret realm, and the holiday with its devils. They borrow the story's dungeons.
namespace
{
using namespace sample;

// Key of a row in config/gameMonster, where startDungeon looks it up; without that row no fight
// would start.
constexpr int Lair = 10051;

// The name must not be empty, or startDungeon would put the table's name in its place. As no
// onCleared is set, the last room ends with finishDungeon.
void enterLair(Connection& client, Map::EMapType type, const std::string& name)
{
    startDungeon(client, Lair, {.type = type, .name = name});
}

// Activity dungeons

constexpr Refusal TooYoung{MessageId::EnterActivityDungeon, 1}, UsedUp{MessageId::EnterActivityDungeon, 2},
    Closed{MessageId::EnterActivityDungeon, 3}, NotSold{MessageId::BuyActivityEntry, 1};
// The client's kind is an index into this, and into Activities::entries, so the order is part of
// the protocol: 0 is gold, 4 is experience.
constexpr Map::EMapType Types[] = {
    Map::GoldDungeon, Map::StarDungeon, Map::JewelDungeon, Map::LectionDungeon, Map::ExperienceDungeon};
// Indexed from 0 here, but the client's ids count from 1: "Easy" is id 1, "Hellish" is id 5.
constexpr const char* Difficulties[] = {"Easy", "Normal", "Hard", "Heroic", "Hellish"};

struct Activities   // hero().state<Activities>()
{
    // One number for each of Types. A type added there needs its own 2 here, for an element left
    // out starts at 0.
    int entries[std::size(Types)] = {2, 2, 2, 2, 2};
};

int levelFor(int difficulty)
{
    // From difficulty 0 to 4 that makes 20, 32, 44, 56 and 68.
    return 20 + 12 * difficulty;
}

int energyFor(int difficulty)
{
    // From difficulty 0 to 4 that makes 10, 15, 20, 25 and 30.
    return 10 + 5 * difficulty;
}

void listActivity(Connection& client, const std::string& body)
{
    int kind = -1;
    if (!readTyped(body, kind) || kind < 0 || kind >= int(std::size(Types)))
        return client.refuse({MessageId::ActivityDungeons, 3});
    proto::DailyCopy::DailyCopy list;
    list.set_leave_count(hero().state<Activities>().entries[kind]);
    for (int i = 0; i < int(std::size(Difficulties)); ++i)
    {
        auto& dungeon = *list.add_cd();
        dungeon.set_id(i + 1);
        dungeon.set_name(Difficulties[i]);
        dungeon.set_need_level(levelFor(i));
        dungeon.set_cosume_power(energyFor(i));
    }
    client.send(MessageId::ActivityDungeons, list);
}

void enterActivity(Connection& client, const std::string& body)
{
    // Both start out of range, so values that stay unread end in the refusal below.
    int kind = -1, id = 0;
    readTyped(body, kind, id);
    if (kind < 0 || kind >= int(std::size(Types)) || id < 1 || id > int(std::size(Difficulties)))
        return client.refuse(Closed);
    // A reference, so that the decrement below reaches the hero's state.
    int& entries = hero().state<Activities>().entries[kind];
    if (entries == 0) return client.refuse(UsedUp);
    if (hero().level() < levelFor(id - 1)) return client.refuse(TooYoung);
    // Paying comes after the other checks, as it takes the energy; the entry is used up only once
    // the payment has gone through.
    if (!pay(client, Currency::Energy, energyFor(id - 1), TooYoung)) return;
    --entries;
    client.send(MessageId::EnterActivityDungeon);
    enterLair(client, Types[kind], Difficulties[id - 1]);
}

// The secret realm

constexpr int RealmEntry = 101;
constexpr Refusal DungeonClosed{MessageId::EnterDungeon, 1},
    EntryNeedsGold{MessageId::BuySecretRealmEntry, 1};

// total - left is the number of entries used. It starts at 15 - 12 = 3, which matches the three
// boxes already hunted.
struct Realm   // hero().state<Realm>()
{
    int left = 12, total = 15;
    std::set<int> hunted{15, 16, 21};
};

// Those beside a box that is gone are open, and every fifth is a treasury.
int statusOfBox(int id)
{
    const std::set<int>& hunted = hero().state<Realm>().hunted;
    // This comes first, so that a box that is gone stays 2 even when its id is a multiple of five,
    // as with 15.
    if (hunted.contains(id)) return 2;
    // The boxes lie in rows of six, numbered from 1. The tests of id % 6 keep a row's ends from
    // touching the next row: 18 and 19 are not neighbours. With 15, 16 and 21 hunted, 17 is open
    // through 16 and gets 1; 20 is open through 21 and gets 3; 1 has no hunted neighbour and gets
    // 0.
    const bool isOpen = hunted.contains(id - 6) || hunted.contains(id + 6) ||
                        (id % 6 != 1 && hunted.contains(id - 1)) || (id % 6 != 0 && hunted.contains(id + 1));
    return !isOpen ? 0 : id % 5 == 0 ? 3 : 1;
}

void sendRealm(Connection& client, const std::string&)
{
    proto::GetPlayerMjxbProto::GetPlayerMjxbProto realm;
    // The statuses are worked out anew from the hunted boxes each time, so entering a box has no
    // others to update.
    for (int id = 36; id >= 1; --id)
    {
        auto& box = *realm.add_box();
        box.set_id(id);
        box.set_copyid(Lair);
        box.set_status(statusOfBox(id));
    }
    for (int item : {2020101, 2030102, 2030202, 2030302, 2050173, 2050160, 2060102, 2050162, 2050189})
        realm.add_prevewrewards(item);
    client.send(MessageId::SecretRealm, realm);
    client.send(
        MessageId::SecretRealmEntries, typed(hero().state<Realm>().left, hero().state<Realm>().total));
}

void buyRealmEntry(Connection& client, const std::string&)
{
    constexpr int Prices[] = {20, 30, 40, 60};
    Realm& realm = hero().state<Realm>();
    // total - 15 is how many entries were bought before: the first costs 20, the second 30, the
    // third 40, and from the fourth on 60.
    if (!payAnyGold(client, Prices[std::min(realm.total - 15, 3)], EntryNeedsGold)) return;
    // Both rise together, so the number of entries used stays the same and a purchase doesn't
    // shift the rewards that enterRealm looks up by it.
    client.send(MessageId::BuySecretRealmEntry, typed(++realm.left, ++realm.total));
}

bool enterRealm(Connection& client, const std::string& body)
{
    int dungeon, kind, box;
    // The three values have no initial ones, so kind may be looked at only after readTyped has
    // succeeded. False means that the request is not for the realm.
    if (!readTyped(body, dungeon, kind, box) || kind != RealmEntry) return false;
    Realm& realm = hero().state<Realm>();
    // refuse returns nothing, so the comma supplies the true that marks the request as dealt with.
    if (realm.left == 0) return client.refuse(DungeonClosed), true;
    --realm.left;
    realm.hunted.insert(box);
    // left has already gone down, so this entry counts too: the first one from the starting state
    // looks for 15 - 11 = 4 in the column "mun". A number without a row brings no extra.
    if (const Row* extra =
            table("config/mijingxunbao").child("jianglis")->find(realm.total - realm.left, "mun"))
        giveOrMail(client, extra->number("getitem"));
    client.send(MessageId::EnterDungeon);
    enterLair(client, Map::NightmareDungeon, "Secret realm");
    return true;
}

// The holiday

constexpr int FirstDevil = 80101, ResetPrice = 30, PointsADevil = 50;
constexpr Refusal ResetNeedsGold{MessageId::ResetDevilDungeon, 2}, NotNow{MessageId::EnterDungeon, 4};
// The index is the distance from FirstDevil: 80101 is Spite reborn, and 80102 to 80107 are the six
// that must fall before him.
constexpr const char* DevilNames[] = {"Spite reborn", "Greed", "Sloth", "Envy", "Wrath", "Pride", "Spite"};

// Expired entries leave the list only in passTime, so call it before relying on the size or the
// front of used.
struct Devils   // hero().state<Devils>()
{
    static constexpr int Entries = 6, SecondsForOne = 3600;

    void useEntry()
    {
        // Entries come back one after another, not side by side: if the last one used has 1800
        // seconds left, the new one gets 5400. The wait must be read before emplace_back, which
        // changes what back() is.
        const int wait = used.empty() ? 0 : used.back().secondsLeft();
        used.emplace_back().setIn(wait + SecondsForOne);
    }
    void passTime()
    {
        std::erase_if(used, [](const Deadline& entry) { return entry.secondsLeft() == 0; });
    }

    // Holds indexes into DevilNames, 1 to 6, and not dungeon ids.
    std::set<int> beaten;
    int resets = 0, wins = 0;
    std::vector<Deadline> used;   // when each entry comes back
};

struct Fair   // hero().state<Fair>(): its menu has three places
{
    bool hasStalls = false;   // in that of the dumplings
};

void sendHoliday(Connection& client, const std::string&)
{
    constexpr int64_t Day = 24 * 3600 * 1000;
    proto::getSystemActivityDetail::GetSystemChildActivityList holiday;
    holiday.set_name("The lantern fair");
    holiday.set_describe("When the lanterns are lit the devils come out to dance, and all Ironhold goes to "
                         "hunt them.\\n"
                         "Whatever you do at the fair brings points, which its stalls take for rare goods.");
    // Both ends are counted from now in milliseconds, so the fair is three days old and has eleven
    // to go whenever the client asks.
    holiday.set_starttime(wallClockMilliseconds() - 3 * Day);
    holiday.set_endtime(wallClockMilliseconds() + 11 * Day);
    holiday.set_integra(hero().holidayPoints);

    using Activity = std::tuple<int, const char*, const char*>;
    // The third place goes to the stalls or the dumplings. Both branches name Activity, since a
    // bare braced list can't stand in a conditional expression.
    const Activity activities[] = {
        {1001, "JieRiHuoDong/devils.png", "Devil hunt"},
        {2001, "JieRiHuoDong/eggs.png", "Golden eggs"},
        hero().state<Fair>().hasStalls ? Activity{3001, "JieRiHuoDong/stalls.png", "Stalls"}
                                       : Activity{4001, "JieRiHuoDong/dumplings.png", "Dumplings"}};
    for (const auto& [id, icon, name] : activities)
    {
        auto& activity = *holiday.add_systemchildactivitylist();
        activity.set_systemchildactivityid(id);
        activity.set_iconname(icon);
        activity.set_menuname(name);
    }
    client.send(MessageId::HolidayActivities, holiday);
}

void sendDevils(Connection& client, int replyId)
{
    Devils& devils = hero().state<Devils>();
    devils.passTime();
    proto::getArmy::DemonData event;
    event.set_name("The devil hunt");
    // The %d are sent as they stand; nothing here fills them in.
    event.set_explain("You have up to %d free entries, and one comes back every hour.\n"
                      "Beat all %d devils, and Spite is reborn.\n"
                      "Before he returns, all %d must fall again.\n"
                      "Resets that bring them back early: %d a day.");
    event.set_score(hero().holidayPoints);
    // The front is the next to come back, as useEntry puts each new deadline behind the last. With
    // no entry used it is -1.
    event.set_lefttime(devils.used.empty() ? -1 : devils.used.front().secondsLeft());
    event.set_freemaxcount(Devils::Entries);
    // Counts the entries used, not those left.
    event.set_freecount(int(devils.used.size()));
    event.set_passcopycount(6);
    event.set_killtargetcopycount(devils.wins);
    event.set_resettotalcount(4 + devils.resets);
    event.set_resettodaycount(devils.resets);
    event.set_resetdaymaxcount(1);
    event.set_resetconsume(ResetPrice);
    for (int i = 0; i < int(std::size(DevilNames)); ++i)
    {
        auto& dungeon = *event.add_copies();
        dungeon.set_id(FirstDevil + i);
        dungeon.set_name(DevilNames[i]);
        // True for a devil that can be fought now. With 1 and 2 beaten, 3 to 6 are true and the
        // rest false; with all six beaten, only Spite reborn is.
        dungeon.set_status(i == 0 ? devils.beaten.size() == 6 : !devils.beaten.contains(i));
    }
    client.send(replyId, event);
}

void resetDevils(Connection& client, const std::string&)
{
    // Nothing is cleared until the gold is paid. After that the six devils are back, and so are
    // all the entries.
    if (!payAnyGold(client, ResetPrice, ResetNeedsGold)) return;
    Devils& devils = hero().state<Devils>();
    devils.beaten.clear();
    devils.used.clear();
    ++devils.resets;
    sendDevils(client, MessageId::ResetDevilDungeon);
}

bool enterDevil(Connection& client, const std::string& body)
{
    int id = 0;
    if (!readTyped(body, id) || id < FirstDevil || id >= FirstDevil + int(std::size(DevilNames)))
        return false;
    Devils& devils = hero().state<Devils>();
    // Without this, entries whose hour is over would still count towards the six below.
    devils.passTime();
    if (id == FirstDevil)
    {
        // Spite reborn takes no entry. Going in to him starts the next round, in which all six
        // must fall again.
        devils.beaten.clear();
        ++devils.wins;
    }
    else if (devils.used.size() == Devils::Entries)
        return client.refuse(NotNow), true;
    else
    {
        devils.beaten.insert(id - FirstDevil);
        devils.useEntry();
    }
    hero().holidayPoints += PointsADevil;
    client.send(MessageId::EnterDungeon);
    enterLair(client, Map::SpecialDungeon, DevilNames[id - FirstDevil]);
    return true;
}

// "devil entry in" SECONDS
void stageNextEntry(Connection& client, const Words& words)
{
    // All used entries get the same deadline and so come back together; if none is used, nothing
    // changes.
    for (Deadline& entry : hero().state<Devils>().used) entry.setIn(words.number(0));
    sendDevils(client, MessageId::DevilDungeonTime);
}

const Answers answers{
    {MessageId::ActivityDungeons, listActivity},
    {MessageId::EnterActivityDungeon, enterActivity},
    {MessageId::BuyActivityEntry, [](Connection& client, auto&) { client.refuse(NotSold); }},
    {MessageId::SecretRealm, sendRealm},
    {MessageId::BuySecretRealmEntry, buyRealmEntry},
    {MessageId::HolidayActivities, sendHoliday},
    {MessageId::DevilDungeon, [](Connection& client, auto&) { sendDevils(client, MessageId::DevilDungeon); }},
    {MessageId::DevilDungeonTime,
     [](Connection& client, auto&) { sendDevils(client, MessageId::DevilDungeonTime); }},
    {MessageId::ResetDevilDungeon, resetDevils}};
const Stagings stagings{
    {"stalls", [](Connection&, const Words&) { hero().state<Fair>().hasStalls = true; }},
    {"devil entry in", stageNextEntry}};
// The realm knows its requests by the second of three values, the devils theirs by an id from
// 80101 to 80107. A request that neither takes is left to the others that handle EnterDungeon.
const Claims claims{{MessageId::EnterDungeon, enterRealm}, {MessageId::EnterDungeon, enterDevil}};
}
