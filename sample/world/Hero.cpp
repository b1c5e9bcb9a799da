/*
 * Keeps the heroes of the one account and tells the client what changes in them. Features register
 * their calls through objects of Outfit, OnEnter and OnNewLevel; equip, enterGame and riseTo run
 * them later. Much of the code works on hero(), which looks up account().lastPlayed, so enterGame
 * sets that before it runs any call. Level and attributes change together in putOnLevel.
 */
#include "sample/world/Hero.h"

#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/GetPlayerBaseProto.pb.h"
#include "proto/UpdatePlayerAttributeProto.pb.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Items.h"
#include "sample/world/Players.h"

namespace sample
{
namespace
{
constexpr int Ironhold = 2010101, MaxLevel = 100;
constexpr int Day = 24 * 3600;

// Made on first use, so that a static Outfit in another file can register in whatever order the
// files are initialised. The vector is never destroyed.
auto& outfits()
{
    static auto& all = *new std::vector<std::function<void(Hero&)>>;
    return all;
}

auto& entryCalls()
{
    // Calls of the same moment stay in the order in which they were registered.
    static auto& all = *new std::multimap<OnEnter::Moment, std::function<void(Connection&)>>;
    return all;
}

auto& levelCalls()
{
    static auto& all = *new std::vector<std::function<void(Connection&, int)>>;
    return all;
}

void callAt(OnEnter::Moment moment, Connection& client)
{
    for (auto& [when, call] : entryCalls())
        if (when == moment) call(client);
}

// Adds what the new level has more than the old one.
void putOnLevel(Hero& hero, int level)
{
    auto& record = *hero.base.mutable_playerattribute();
    // A hero still at level 0 counts as having had nothing, so he gets the full values. From level
    // 1 to 2 the hp of the level goes from 1000 to 1100, so a hero who has 1050 comes to 1150.
    const auto next = attributesAt(level),
               last = hero.level() ? attributesAt(hero.level()) : decltype(next)();
    const auto& access = *record.GetReflection();
    std::vector<const google::protobuf::FieldDescriptor*> fields;
    access.ListFields(next, &fields);
    for (const auto* field : fields)
        if (field->type() == field->TYPE_INT32)
            access.SetInt32(
                &record, field,
                access.GetInt32(record, field) + access.GetInt32(next, field) - access.GetInt32(last, field));
    // Set outright and not by difference: 200 at level 1, 500 at level 2.
    record.set_levelexp(next.levelexp());
    hero.base.set_level(level);
}

Hero newHero(int id, const std::string& name, int occupation, int sex)
{
    Hero hero;
    hero.base.set_playerbaseid(id);
    hero.base.set_nickname(name);
    hero.base.set_occupation(occupation);
    hero.base.set_sex(sex);
    for (int part : lookOf(occupation, sex)) hero.base.add_bodyidlist(part);
    hero.base.set_mapid(Ironhold);
    hero.base.set_silver(500);
    hero.base.set_power(100);
    hero.base.set_bagnumber(25);
    hero.base.set_warenumber(25);
    hero.base.set_createtime(wallClockMilliseconds());
    putOnLevel(hero, 1);
    return hero;
}

Hero newVeteran()
{
    Hero hero = newHero(Hero::Veteran, "Aldric", 1, 1);
    putOnLevel(hero, 60);
    hero.base.set_silver(5'000'000);
    hero.base.set_gold(20'000);
    hero.base.set_bindgold(5'000);
    hero.base.set_techpoint(3'000);
    hero.base.set_stone(200);
    hero.base.set_starstone(5'000);
    hero.base.set_power(200);
    hero.base.set_bagnumber(70);
    // 200LL makes the product 64 bits wide: 17,280,000,000 milliseconds wouldn't fit an int.
    hero.base.set_createtime(wallClockMilliseconds() - 200LL * Day * 1000);
    hero.base.mutable_playervip()->set_level(5);
    hero.base.mutable_playervip()->set_vipscore(5'200);
    hero.base.mutable_playervip()->set_leftsecond(30 * Day);
    hero.honour = 2;
    hero.warPoints = 3'000;
    hero.militaryRank = 5;
    hero.base.set_armyname("Iron Wolves");
    return hero;
}

Hero& equip(Hero& hero)
{
    addFirstItems(hero);
    // An outfit must work on the hero it is given. hero() may be another one, as it is while the
    // veteran is being made.
    for (auto& give : outfits()) give(hero);
    return hero;
}

void sendLevel(Connection& client)
{
    const auto& attribute = hero().base.playerattribute();
    client.send(
        MessageId::Level,
        typed(hero().level(), double(attribute.currentlevelexp()), double(attribute.levelexp())));
}

void riseTo(Connection& client, int level, int64_t experience)
{
    // Read before putOnLevel overwrites it. The calls come last, so that they find the new level
    // in place and the client informed.
    const int before = hero().level();
    putOnLevel(hero(), level);
    hero().base.mutable_playerattribute()->set_currentlevelexp(experience);
    sendLevel(client);
    sendAttributes(client);
    for (auto& call : levelCalls()) call(client, before);
}

void stageClass(Connection&, const Words& words)
{
    Hero& changed = hero();
    changed.base.set_occupation(words.number(0, 1));
    changed.base.set_sex(words.number(1, changed.base.sex()));
    // Without this the new models would be added behind the old ones.
    changed.base.clear_bodyidlist();
    for (int part : lookOf(changed.base.occupation(), changed.base.sex())) changed.base.add_bodyidlist(part);

    Hero fresh;   // without what the features remember of the old class
    fresh.base = changed.base;
    fresh.honour = changed.honour;
    fresh.warPoints = changed.warPoints;
    fresh.militaryRank = changed.militaryRank;
    // Assigned first, so that equip fills the hero in the account. His item map is empty by then,
    // and he gets the first pieces of the new class.
    equip(changed = fresh);
}

const Stagings stagings{
    {"level", [](Connection& client, const Words& words) { setLevel(client, words.number(0)); }},
    {"experience", [](Connection& client, const Words& words) { gainExperience(client, words.number(0)); }},
    {"class", stageClass},
    {"no heroes", [](const Words&) { account().heroes.clear(); }}};
}

Hero& Account::create(const std::string& name, int occupation, int sex)
{
    // Counts on from the veteran's 2, so the first hero created gets 3.
    static int lastId = Hero::Veteran;
    return equip(heroes.emplace_back(newHero(++lastId, name, occupation, sex)));
}

Hero* Account::find(int id)
{
    const auto found = std::ranges::find(heroes, id, &Hero::id);
    // The pointer holds for as long as the hero is in the list, since std::list doesn't move its
    // elements.
    return found == heroes.end() ? nullptr : &*found;
}

Account& account()
{
    static Account* one = nullptr;
    if (one) return *one;
    // Set before the heroes are equipped, so that an outfit that calls account() or hero() finds
    // the account instead of starting to make it again.
    one = new Account;
    equip(one->heroes.emplace_back(newHero(Hero::Beginner, "Linh", 1, 2)));
    equip(one->heroes.emplace_back(newVeteran()));
    return *one;
}

Hero& hero()
{
    // Stands in when no hero has the id last played, as after the staging "no heroes". Callers
    // needn't test for null, but what they write to it stays there.
    static Hero& nobody = *new Hero;
    Hero* last = account().find(account().lastPlayed);
    return last ? *last : nobody;
}

void sendHeroes(Connection& client, int messageId)
{
    proto::getplayerbase::GetPlayerBase list;
    for (const Hero& hero : account().heroes)
    {
        auto& card = *list.add_playerbase();
        card.set_playerbaseid(hero.id());
        card.set_nickname(hero.base.nickname());
        card.set_occupation(hero.base.occupation());
        card.set_sex(hero.base.sex());
        card.set_level(hero.level());
    }
    list.set_occupation(1);
    list.set_sex(1);
    list.set_lastloginid(account().lastPlayed);
    client.send(messageId, list.SerializeAsString(), account().heroes.empty() ? 1 : 0);
}

void enterGame(Connection& client, Hero& entering, int messageId)
{
    client.leaveGame();
    // The hero must be one of the account's: from here on the calls reach him through hero(), by
    // this id.
    account().lastPlayed = entering.id();
    rollAnew();
    Stagings::runWaiting(client);
    entering.base.set_systemtime(wallClockMilliseconds());
    callAt(OnEnter::Record, client);

    static bool isEarly = true;
    // Turned before it is read: the first, third and fifth entry make these calls after the reply,
    // the second and fourth before it.
    isEarly = !isEarly;
    if (isEarly) callAt(OnEnter::AnyTime, client);
    client.send(messageId, entering.base);
    if (!isEarly) callAt(OnEnter::AnyTime, client);
    sendItems(client);
    client.send(MessageId::SystemSettings, typed(0, 0, 0, entering.playersShown, entering.confirmations));
    client.send(MessageId::WarPoints, typed(entering.warPoints, 0, entering.honour));
    for (auto moment : {OnEnter::Data, OnEnter::Scene}) callAt(moment, client);
    if (entering.militaryRank) client.send(MessageId::MilitaryRank, typed(entering.militaryRank));
    callAt(OnEnter::Arrived, client);
    client.inGame = true;
}

void setLevel(Connection& client, int level)
{
    riseTo(client, level, 0);
}

void gainExperience(Connection& client, int amount)
{
    int level = hero().level();
    int64_t experience = hero().base.playerattribute().currentlevelexp() + amount;
    // A hero of level 1 with no experience who gains 800 pays 200 for level 2 and 500 for level 3,
    // and keeps 100. At MaxLevel the experience just adds up.
    for (; level < MaxLevel && experience >= attributesAt(level).levelexp(); ++level)
        experience -= attributesAt(level).levelexp();
    // Several levels gained at once make one rise, so the level calls run once, with the level he
    // started from.
    if (level != hero().level()) return riseTo(client, level, experience);
    hero().base.mutable_playerattribute()->set_currentlevelexp(experience);
    sendLevel(client);
}

void sendAttributes(Connection& client)
{
    proto::updatePlayerAttribute::UpdatePlayerAttribute message;
    copyByName(hero().base.playerattribute(), *message.mutable_playerattribute());
    client.send(MessageId::Attributes, message);
}

Outfit::Outfit(std::function<void(Hero&)> give)
{
    // Heroes already equipped don't get it, so it has to be registered before account() is first
    // called.
    outfits().push_back(std::move(give));
}

OnEnter::OnEnter(Moment moment, std::function<void(Connection&)> call)
{
    entryCalls().emplace(moment, std::move(call));
}

OnNewLevel::OnNewLevel(std::function<void(Connection&, int)> call)
{
    levelCalls().push_back(std::move(call));
}
}
