// The smith's work on one piece: its level, its extra properties, and its holes.

#include "common/text/ToFloat.h"
#include "proto/DrillFactorProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Values.h"
#include "sample/world/Forge.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

#include <cmath>

namespace
{
using namespace sample;
using Hole = proto::getplayeritem::PlayerEquipInlay;

constexpr int Oilstone = 2020101, RerollStone = 2050173, DrillDiamond = 2050102;
// One whole level of progress; strongexp counts up towards it.
constexpr int FullProgress = 10000;

// Enhancement

// Each stone is a step towards the next level. With `buys` the missing ones cost what a trader takes.
int useStones(Connection& client, Item& piece, std::optional<int> offered, bool buys)
{
    // Refusals are settled before anything is taken: 5 when the piece can go no higher, 8 without
    // stones, 2 without enough silver.
    auto& values = *piece.mutable_playerequipprop();
    const Row& rules = table("config/strengthen");
    const Row* next = rules.child("coefficient")->find(values.stronglevel() + 1, "lv");
    if (!next || values.stronglevel() >= itemNumber(piece.itemid(), "strengthenLv")) return 5;

    const int worth = next->number("Worth");
    // Rounded up, so the last stone may overshoot. With progress 2500 and a worth of 10, 7500 * 10
    // / 10000 = 7.5 makes 8 stones. The 64-bit product keeps the multiplication from overflowing.
    const int needed =
        int((int64_t(FullProgress - values.strongexp()) * worth + FullProgress - 1) / FullProgress);
    // An offer is held between 1 and what the level still needs; without an offer the whole need
    // is wanted.
    const int wanted = offered ? std::clamp(*offered, 1, needed) : needed;
    const int owned = std::min(wanted, countInBag(Oilstone)), stones = buys ? wanted : owned;
    // Each band covers ten item levels: 1 to 10 use the first, 11 to 20 the second. A level past
    // the last band throws.
    const Row& band = rules.child("baseMoney")->children.at((itemNumber(piece.itemid(), "level") - 1) / 10);
    const int64_t work = std::ceil(band.number("value") * ToFloat(next->text("value")));
    // Work is charged for every stone, the buying price only for missing ones. Eight stones with
    // five owned, work at 100 and a price of 20 cost 800 + 60 = 860.
    const int64_t silver = stones * work + (stones - owned) * int64_t(itemNumber(Oilstone, "buyPrice"));
    if (stones == 0) return 8;
    if (amountOf(Currency::Silver) < silver) return 2;

    pay(client, Currency::Silver, silver);
    takeItem(client, Oilstone, owned);
    // Fewer stones than needed only add progress: seven of the eight above bring 2500 to 9500.
    // Rounding down keeps it below a full level.
    if (stones == needed)
        setStrongLevel(piece, values.stronglevel() + 1);
    else
        values.set_strongexp(values.strongexp() + stones * FullProgress / worth);
    workedOn(client, piece);
    countWork(client, PlayerTaskCounter::Enhancements);
    checkForQuests(client);
    return 0;
}

int enhance(Connection& client, const std::string& body)
{
    int id, stones, buys;
    Item* piece = readTyped(body, id, stones, buys) ? findItem(id) : nullptr;
    return piece ? useStones(client, *piece, stones, buys) : 1;
}

// As far as it goes. It is a refusal only when not even the first step could be made.
int enhanceToLevel(Connection& client, const std::string& body)
{
    int id, level, buys;
    Item* piece = readTyped(body, id, level, buys) ? findItem(id) : nullptr;
    // No offer is given, so a step takes what the level needs. Without buying, the last stones may
    // leave the level unfinished; the next call then returns 8, which ends the loop.
    const int error = piece ? useStones(client, *piece, {}, buys) : 1;
    while (!error && piece->playerequipprop().stronglevel() < level && !useStones(client, *piece, {}, buys))
    {}
    return error;
}

// Re-rolling

struct WaitingRoll
{
    // 0 when no roll waits to be saved.
    int pieceId = 0;
    proto::DrillFactorProtp::GetViceProp result;
    // Counted for the hero, not for the piece, so changing pieces does not start the count again.
    int rolls = 0;
};

int payForRoll(Connection& client, const Item& piece, int type)
{
    constexpr const char* Types[] = {"putong", "gaoji", "chaoji", "tianshen"};
    const auto& extras = piece.playerequipprop().vicepropertylist();
    const int locks = int(std::ranges::count_if(extras, [](auto& extra) { return extra.islock(); }));
    // The type is checked before it indexes Types. A piece without extras must leave here, or its
    // 0 locks would equal its size and give 5.
    if (extras.empty() || type < 1 || type > 4) return 1;
    if (locks == extras.size()) return 5;

    const auto& rows = table("config/recasting").child("proportion")->child(Types[type - 1])->children;
    // Only two rows are used: the first up to its own level, the last for anything above.
    const Row& row =
        itemNumber(piece.itemid(), "levelFlag") <= rows.front().number("level") ? rows.front() : rows.back();
    // Every locked property adds the base price once more: at 2 stones a roll, two locks make it
    // 6.
    const int stones = row.number("stone") * (locks + 1), silver = row.number("silver") * (locks + 1);
    const int owned = std::min(stones, countInBag(RerollStone));
    // Silver is checked before gold is spent on missing stones, so a roll refused for lack of
    // silver costs no gold.
    if (amountOf(Currency::Silver) < silver) return 4;
    if (owned < stones &&
        !pay(client, Currency::Gold, (stones - owned) * itemNumber(RerollStone, "buyPrice")))
        return 2;
    pay(client, Currency::Silver, silver);
    takeItem(client, RerollStone, owned);
    return 0;
}

// Every fourth roll is a lucky one.
void reroll(Connection& client, const std::string& body)
{
    constexpr int Lowest = 100, Top = 500;
    int id, type;
    Item* piece = readTyped(body, id, type) ? findItem(id) : nullptr;
    if (const int error = piece ? payForRoll(client, *piece, type) : 6)
        return client.send(MessageId::RerollProperties, "", error);

    WaitingRoll& waiting = hero().state<WaitingRoll>();
    waiting.pieceId = id;
    // A new roll replaces one that was not saved.
    waiting.result.Clear();
    bool lucky = ++waiting.rolls % 4 == 0;
    for (const auto& extra : piece->playerequipprop().vicepropertylist())
    {
        int factor = extra.drillfactor();
        // On the fourth, eighth and later fourth rolls, the first unlocked property gets 500 and
        // uses up the luck. The others roll up to 480, from 100 for type 1 and from 250 for type
        // 4.
        if (!extra.islock())
            factor = std::exchange(lucky, false) ? Top : roll(Lowest + 50 * (type - 1), Top - 20);
        // Locked properties are added too, with their old factor, because saveOrCancel matches the
        // rows by position.
        auto& rolled = *waiting.result.add_viceproplist();
        rolled.set_vicetype(extra.propertytype());
        rolled.set_vicevalue(valueOfExtra(*piece, extra.propertytype(), factor));
        rolled.set_drillfactor(factor);
    }
    workedOn(client, *piece);
    countWork(client, PlayerTaskCounter::Rerolls);
    client.send(MessageId::RerollResult, waiting.result);
    client.send(MessageId::RerollProperties, typed(std::string()));
}

int saveOrCancel(Connection& client, const std::string& body)
{
    WaitingRoll& waiting = hero().state<WaitingRoll>();
    // The waiting id is cleared first, so saving and cancelling both end the roll and it cannot be
    // saved twice.
    Item* piece = findItem(std::exchange(waiting.pieceId, 0));
    if (int cancels; !piece || !readTyped(body, cancels) || cancels) return 0;

    auto& extras = *piece->mutable_playerequipprop()->mutable_vicepropertylist();
    // The shorter length is the limit, in case the piece's properties and the waiting result
    // differ in number.
    for (int row = 0; row < std::min(extras.size(), waiting.result.viceproplist_size()); ++row)
    {
        extras[row].set_propertyvalue(waiting.result.viceproplist(row).vicevalue());
        extras[row].set_drillfactor(waiting.result.viceproplist(row).drillfactor());
    }
    sendChanged(client, *piece);
    return 0;
}

void lockProperty(Connection& client, const std::string& body)
{
    int id, type, locks;
    Item* piece = readTyped(body, id, type, locks) ? findItem(id) : nullptr;
    if (!piece) return;
    // The lock is set on every property of this type, and payForRoll later counts it in the price.
    for (auto& extra : *piece->mutable_playerequipprop()->mutable_vicepropertylist())
        if (extra.propertytype() == type) extra.set_islock(locks);
    sendChanged(client, *piece);
}

// Holes

Hole* findHole(Item& piece, int position)
{
    // The pointer leads into the piece itself, so changes made through it stay there.
    for (Hole& hole : *piece.mutable_playerequipprop()->mutable_inlaypropertylist())
        if (hole.position() == position) return &hole;
    return nullptr;
}

int drill(Connection& client, const std::string& body)
{
    constexpr int Price = 50;
    int id, position;
    Item* piece = readTyped(body, id, position) ? findItem(id) : nullptr;
    if (!piece) return 1;
    // Checked before payment, so an existing hole costs nothing.
    if (findHole(*piece, position)) return 5;
    // A diamond is used if there is one; gold is charged only when taking it fails.
    if (!takeItem(client, DrillDiamond) && !payAnyGold(client, Price)) return 2;

    Hole& hole = *piece->mutable_playerequipprop()->add_inlaypropertylist();
    hole.set_position(position);
    hole.set_openflag(1);
    workedOn(client, *piece);
    return 0;
}

int inlay(Connection& client, const std::string& body)
{
    int id, position, jewel, bind;
    Item* piece = readTyped(body, id, position, jewel, bind) ? findItem(id) : nullptr;
    Hole* hole = piece ? findHole(*piece, position) : nullptr;
    // A missing piece and a missing hole give the same answer, since no piece leaves the hole
    // null.
    if (!hole) return 9;
    if (hole->inlayid()) return 1;

    for (auto& [stackId, stack] : hero().items)
        if (stack.itemplace() == Bag && stack.itemid() == jewel && stack.isbind() == bind)
        {
            takeFrom(client, stack, 1);
            setJewel(*hole, *piece, jewel);
            workedOn(client, *piece);
            // Returning at once matters: taking the jewel may change the collection this loop
            // walks.
            return 0;
        }
    return 5;
}

int removeJewel(Connection& client, const std::string& body)
{
    int id, position;
    Item* piece = readTyped(body, id, position) ? findItem(id) : nullptr;
    Hole* hole = piece ? findHole(*piece, position) : nullptr;
    if (!hole || !hole->inlayid()) return 4;
    // The jewel is given back before the hole is emptied. If that fails, it stays in the piece.
    if (!giveItem(client, hole->inlayid())) return 3;
    setJewel(*hole, *piece, 0);
    sendChanged(client, *piece);
    return 0;
}

// The functions wrapped in answerWithError return their error number; reroll and lockProperty
// return nothing and send their own messages.
const Answers answers{
    {MessageId::StrengthenEquip, answerWithError<MessageId::StrengthenEquip, enhance>},
    {MessageId::StrengthenToLevel, answerWithError<MessageId::StrengthenToLevel, enhanceToLevel>},
    {MessageId::RerollProperties, reroll},
    {MessageId::SaveReroll, answerWithError<MessageId::SaveReroll, saveOrCancel>},
    {MessageId::LockProperty, lockProperty},
    {MessageId::DrillHole, answerWithError<MessageId::DrillHole, drill>},
    {MessageId::InlayJewel, answerWithError<MessageId::InlayJewel, inlay>},
    {MessageId::RemoveJewel, answerWithError<MessageId::RemoveJewel, removeJewel>},
};
}
