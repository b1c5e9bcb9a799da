/*
 * Sells costumes, raises their spirits and trains them, with prices and limits read from a table.
 * The state is one Wardrobe per hero: a spirit level for each costume owned, but a single training
 * level, rank and experience for them together. A request checks the table and the purse first,
 * then changes the wardrobe, sends the result and has the bonuses counted again. The bonus comes
 * from the training and from the costumes owned, worn or not. Training and advancing take turns:
 * while an advance is due, training is refused.
 */
#include "net/MessageIds.h"
#include "proto/GetFashionDressProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Growth.h"
#include "sample/world/Items.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Tables.h"
#include "sample/world/Towns.h"

// The costumes of the hero's class, and their training. He owns none at first.
namespace
{
using namespace sample;
namespace wire = proto::GetFashionDress;

constexpr int Thread = 2050188, Silk = 2050189;
constexpr int HighestSpirit = 5, MostInBatch = 50, RankSteps = 2;

struct Wardrobe
{
    // From costume id to spirit level, 0 when bought and HighestSpirit at most. Being in the map
    // is what makes a costume owned, so look ids up with contains or find; a stray [] would give
    // one away.
    std::map<int, int> spirits;   // of those that he owns
    // The list sent to the client stops after `offered` costumes. `hidden` is filled straight from
    // the request to wear one.
    int offered = 6, hidden = 0;
    int lasts = 30 * 24 * 3600;   // seconds
    // The experience is what has gathered since the last level, not a total.
    int level = 1, rank = 0, experience = 0;
};

Wardrobe& wardrobe()
{
    return hero().state<Wardrobe>();
}

const Row& section(const std::string& name)
{
    return *table("config/shizhuang").child(name);
}

// Null when the table has no row for the level. Then trainOnce refuses, and sendTraining leaves
// out the prices.
const Row* levelRow()
{
    return section("peiyangs").find(wardrobe().level, "lv");
}

// The row of the next rank, if the training level is exactly the one it asks for; null otherwise,
// or when there is no further rank. The comparison can be exact because trainOnce stops while an
// advance is due, so the level cannot run past it.
const Row* dueAdvance()
{
    const Row* next = section("jinjies").find(wardrobe().rank + 1, "lv");
    return next && next->number("peiyanglv") == wardrobe().level ? next : nullptr;
}

// The price to reach this level, not to leave it: callers pass the present level + 1. 0 when the
// table has no such level.
int spiritPrice(int level)
{
    const Row* row = section("tonglings").find(level, "lv");
    return row ? row->number("price") : 0;
}

// Everything grows in proportion to the steps: 3 steps give 180 hp, 24 of both attacks, 15 of both
// defences and 6 of each of the six others.
wire::ChangeProperty bonusOf(int steps)
{
    wire::ChangeProperty bonus;
    bonus.set_hp(60 * steps);
    bonus.set_physicalattack(8 * steps);
    bonus.set_magicattack(8 * steps);
    bonus.set_physicaldefend(5 * steps);
    bonus.set_magicdefend(5 * steps);
    for (auto set :
         {&wire::ChangeProperty::set_critical, &wire::ChangeProperty::set_tenacity,
          &wire::ChangeProperty::set_penetrate, &wire::ChangeProperty::set_stem,
          &wire::ChangeProperty::set_hit, &wire::ChangeProperty::set_avoid})
        (bonus.*set)(2 * steps);
    return bonus;
}

// Two attributes, as many as the window has room for.
wire::ChangeProperty spiritBonus(int id, int level)
{
    constexpr int Mage = 2;
    // The last digit of the id sets the base and the spirit adds to it. An id ending in 4 at
    // spirit 2 has 6 steps, so 360 hp and 48 attack.
    const int steps = id % 10 + level;
    wire::ChangeProperty bonus;
    bonus.set_hp(60 * steps);
    hero().base.occupation() == Mage ? bonus.set_magicattack(8 * steps) : bonus.set_physicalattack(8 * steps);
    return bonus;
}

wire::ChangeProperty trainedBonus()
{
    // A rank is worth two levels: level 10 at rank 2 makes 14 steps. An untrained wardrobe already
    // has 1 step from its level 1.
    wire::ChangeProperty bonus = bonusOf(wardrobe().level + RankSteps * wardrobe().rank);
    bonus.set_trainlv(wardrobe().level);
    bonus.set_forwardlv(wardrobe().rank);
    return bonus;
}

wire::FashionDress describe(int id)
{
    const bool owned = wardrobe().spirits.contains(id);
    // The test for ownership comes first, as [] on a costume that is not owned would add it to the
    // map. Such a costume is described at spirit 0 with the price of level 1.
    const int level = owned ? wardrobe().spirits[id] : 0;
    wire::FashionDress dress;
    dress.set_equipid(id);
    dress.set_isin(owned);
    dress.set_valid(owned ? wardrobe().lasts : 0);
    dress.set_isforever(level == HighestSpirit);

    auto& spirit = *dress.mutable_tonglinginfo();
    spirit.set_currentonglinglv(level);
    spirit.set_maxtonglinglv(HighestSpirit);
    spirit.set_consume(spiritPrice(level + 1));
    *spirit.mutable_currentchangeproperty() = spiritBonus(id, level);
    if (level < HighestSpirit) *spirit.mutable_nextchangeproperty() = spiritBonus(id, level + 1);
    return dress;
}

void sendCostumes(Connection& client)
{
    wire::GetFashionDressProto list;
    // In the order of the table, and other classes do not count towards the limit.
    for (const Row& row : section("shuxing").children)
        if (row.number("occupation") == hero().base.occupation() &&
            list.fashiondress_size() < wardrobe().offered)
            *list.add_fashiondress() = describe(row.number("id"));
    *list.mutable_totalchange() = trainedBonus();
    list.set_ishide(wardrobe().hidden);
    client.send(MessageId::Costumes, list);
    countBonuses(client);
}

void sendTraining(Connection& client, int messageId)
{
    wire::Train training;
    // The gain announced is that of the next step: RankSteps if an advance is due, otherwise 1,
    // just as trainedBonus will count it.
    if (const Row* row = levelRow())
    {
        training.set_silver(row->number("silver"));
        training.set_price(row->number("price"));
        training.set_totalexp(row->number("shizhuangexp"));
        *training.mutable_addchangeproperty() = bonusOf(dueAdvance() ? RankSteps : 1);
    }
    training.set_currentexp(wardrobe().experience);
    *training.mutable_currentchangeproperty() = trainedBonus();
    client.send(MessageId::CostumeAttributes, trainedBonus());
    client.send(messageId, training);
    countBonuses(client);
}

int idIn(const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    return id;
}

void buy(Connection& client, const std::string& body)
{
    constexpr Refusal Unknown{MessageId::BuyCostume, 1}, NeedsGold{MessageId::BuyCostume, 2};
    const int id = idIn(body);
    const Row* costume = section("shuxing").find(id);
    // A costume already owned must be turned away here, since buying it again would set its spirit
    // back to 0.
    if (!costume || wardrobe().spirits.contains(id)) return client.refuse(Unknown);
    if (!pay(client, Currency::Gold, costume->number("buyPrice"), NeedsGold)) return;
    wardrobe().spirits[id] = 0;
    client.send(MessageId::BuyCostume, describe(id));
    countBonuses(client);
}

void raiseSpirit(Connection& client, const std::string& body)
{
    constexpr Refusal NotPossible{MessageId::LinkCostume, 1}, NeedsGold{MessageId::LinkCostume, 2};
    const auto owned = wardrobe().spirits.find(idIn(body));
    if (owned == wardrobe().spirits.end() || owned->second >= HighestSpirit)
        return client.refuse(NotPossible);
    // The price is that of the level to come: from spirit 0 it is the row for level 1. The spirit
    // rises only once this is paid.
    if (!payAnyGold(client, spiritPrice(owned->second + 1), NeedsGold)) return;
    ++owned->second;
    client.send(MessageId::LinkCostume, describe(owned->first));
    countBonuses(client);
}

void wear(Connection& client, const std::string& body)
{
    int id = 0;
    auto& base = hero().base;
    if (readTyped(body, id, wardrobe().hidden) && wardrobe().spirits.contains(id))
    {
        const int model =
            section("shuxing").find(id)->number(base.sex() == 1 ? "maleActionModule" : "femaleActionModule");
        // The first entry of the body list carries the costume. Hiding it puts the plain look of
        // class and sex back there.
        base.set_bodyidlist(0, wardrobe().hidden ? lookOf(base.occupation(), base.sex())[0] : model);
        sendLook(client);
    }
    // Sent even when the costume is not owned and the look stays as it was.
    client.send(MessageId::SaveCostume);
}

// The number of its refusal, or 0.
int trainOnce(Connection& client, bool withGold)
{
    const Row* row = levelRow();
    // One number for three cases: no row for the level, an advance that must come first, or no
    // thread.
    if (!row || dueAdvance() || !countInBag(Thread)) return 1;
    // Silver and thread are checked before gold is paid, so that a try which fails for want of
    // them costs nothing.
    if (amountOf(Currency::Silver) < row->number("silver")) return 4;
    if (withGold && !payAnyGold(client, row->number("price"))) return 2;
    pay(client, Currency::Silver, row->number("silver"));
    takeItem(client, Thread);

    // Gold triples the experience. What exceeds the level's need carries over: at 90 of 100, a
    // gain of 20 leads to the next level with 10 left. One try raises one level at most.
    wardrobe().experience += row->number("getexp") * (withGold ? 3 : 1);
    if (wardrobe().experience < row->number("shizhuangexp")) return 0;
    wardrobe().experience -= row->number("shizhuangexp");
    ++wardrobe().level;
    return 0;
}

void train(Connection& client, const std::string& body)
{
    int isBatch = 0, withGold = 0;
    readTyped(body, isBatch, withGold);
    // The first try decides whether the request is refused. In a batch later failures just end the
    // loop, so what was trained until then stays and is sent. The first try counts towards
    // MostInBatch.
    if (const int error = trainOnce(client, withGold)) return client.send(MessageId::TrainCostume, "", error);
    for (int done = 1; isBatch && done < MostInBatch; ++done)
        if (trainOnce(client, withGold)) break;
    sendTraining(client, MessageId::TrainCostume);
}

void advance(Connection& client, const std::string&)
{
    constexpr Refusal NeedsSilk{MessageId::AdvanceCostume, 1}, NotDue{MessageId::AdvanceCostume, 2},
        NeedsSilver{MessageId::AdvanceCostume, 3};
    const Row* next = dueAdvance();
    if (!next) return client.refuse(NotDue);
    const std::string items = next->text("jinjieitem");
    // The amount follows the comma: "7,12" gives 12. Without a comma npos + 1 wraps to 0, and the
    // whole text is read as the number.
    const int silk = std::stoi(items.substr(items.find(',') + 1));
    // Checked before the silver is paid, so that a lack of silk costs nothing.
    if (countInBag(Silk) < silk) return client.refuse(NeedsSilk);
    if (!pay(client, Currency::Silver, next->number("silver"), NeedsSilver)) return;
    takeItem(client, Silk, silk);
    ++wardrobe().rank;
    sendTraining(client, MessageId::AdvanceCostume);
}

void sendPlainLook(Connection& client, const std::string&)
{
    const auto [body, weapon] = lookOf(hero().base.occupation(), hero().base.sex());
    client.send(MessageId::OriginalParts, typed(body, weapon));
}

void stageOffers(Connection& client, const Words& words)
{
    wardrobe().offered = words.number(0);
    sendCostumes(client);
}

// "costumes last" SECONDS
void stageTimeLeft(Connection& client, const Words& words)
{
    wardrobe().lasts = words.number(0);
    sendCostumes(client);
}

// "own costume" ID: it is the only one that he owns; without an id he owns none.
void stageOwned(Connection& client, const Words& words)
{
    wardrobe().spirits.clear();
    if (const int id = words.number(0)) wardrobe().spirits[id] = 0;
    sendCostumes(client);
}

const Bonus bonus([](Bonus::Sum& sum) {
    sum.add(trainedBonus());
    for (const auto& [id, level] : wardrobe().spirits) sum.add(spiritBonus(id, level));
});
const OnEnter push(OnEnter::AnyTime, sendCostumes);
const Answers answers{
    {MessageId::OriginalParts, sendPlainLook},
    {MessageId::CostumeInfo,
     [](Connection& client, auto& body) { client.send(MessageId::CostumeInfo, describe(idIn(body))); }},
    {MessageId::BuyCostume, buy},
    {MessageId::LinkCostume, raiseSpirit},
    {MessageId::SaveCostume, wear},
    {MessageId::TrainCostume, train},
    {MessageId::AdvanceCostume, advance}};
const Stagings stagings{
    {"costumes", stageOffers}, {"costumes last", stageTimeLeft}, {"own costume", stageOwned}};
}
