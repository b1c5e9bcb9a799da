/*
 * Writes, wears, merges, sells and refines runes, which lie in one list per hero. Whether a rune
 * is in the bag or worn shows in which of its two slot numbers is not 0. Most requests are small
 * functions that change the list and return an error number; the template `answer` wraps them and
 * on success sends the whole state anew. Runes turned into experience fill the hero's bottle,
 * which feed pours into a rune, and refining also yields the essence that pays for runes in the
 * shop.
 */
#include "net/MessageIds.h"
#include "proto/AddPlayerWriterAmuletProto.pb.h"
#include "proto/GetAmuletMasterProto.pb.h"
#include "proto/GetAmuletShopProto.pb.h"
#include "proto/GetPlayerAmuletProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Advice.h"
#include "sample/world/Growth.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

// The hero's runes. The id of a kind is its quality in hundreds, and its number among those of that quality.
namespace
{
using namespace sample;

constexpr int BagSlots = 18, Keepers = 6, InvitationPrice = 50, HighestLevel = 10;
constexpr int WritingRunes = 103;   // for the assistant
constexpr int Fragment = 1, Blue = 3, Gold = 5, Experience = 9;
constexpr int Attributes[] = {7, 8, 9, 10, 5, 11, 15, 16};   // by a kind's number

struct Rune
{
    int quality() const { return kind / 100; }
    int step() const { return 60 * quality(); }   // the experience of a level
    // Derived from the experience and not stored. At quality 3 a level takes 180, so 400 makes
    // level 3. Experience past the highest level is kept but raises nothing more.
    int level() const { return std::min(HighestLevel, 1 + exp / step()); }
    // Kind 305 has number 5, hence attribute 11. Numbers from 8 on start again at the front of the
    // table.
    int attribute() const { return Attributes[kind % 100 % std::size(Attributes)]; }
    // 8 for each quality and level: quality 5 at level 3 gives 120. A 0 also keeps the attribute
    // out of the messages, by way of addProperty.
    int bonus() const
    {
        return quality() == Fragment || quality() == Experience ? 0 : 8 * quality() * level();
    }
    // The extra step gives even a fresh rune a value: 120 at quality 2.
    int worth() const { return exp + step(); }   // to one that devours it

    int id, kind;
    // Slots count from 1, and 0 means that the rune is not there.
    int inBag = 0, worn = 0;
    int exp = 0;
    bool locked = false;
};

struct Runes
{
    explicit Runes(const Hero& hero)
    {
        if (!hero.isVeteran()) return;
        all = {{1, 400, 1}, {2, 202, 2},         {3, 100, 3},        {4, 900, 4},
               {5, 305, 5}, {6, 504, 0, 1, 700}, {7, 303, 0, 2, 400}};
        essence = 150;
    }

    // A list, so that pointers from find and add stay good while other runes come and go.
    std::list<Rune> all;
    std::set<int> keepers;
    // New ids begin at 101, clear of those that a veteran starts with.
    int essence = 0, invitations = 3, lastId = 100;
};

Runes& runes()
{
    return hero().state<Runes>();
}

// Looks a rune up by id or by either slot, depending on the member passed. The first match wins,
// so looking for slot 0 would give just some rune that is not in that place.
Rune* find(int Rune::*member, int value)
{
    const auto found = std::ranges::find(runes().all, value, member);
    return found == runes().all.end() ? nullptr : &*found;
}

void remove(const Rune& rune)
{
    // The id is copied, because `rune` may refer to the very element that is being destroyed.
    runes().all.remove_if([id = rune.id](const Rune& other) { return other.id == id; });
}

// Takes the lowest free slot. The rune goes to the end of the list, and writeMany relies on
// finding it there.
Rune* add(int kind)   // null when the bag is full
{
    for (int slot = 1; slot <= BagSlots; ++slot)
        if (!find(&Rune::inBag, slot)) return &runes().all.emplace_back(Rune{++runes().lastId, kind, slot});
    return nullptr;
}

void addProperty(const Rune& rune, auto& message)
{
    if (rune.bonus() == 0) return;
    auto& property = *message.add_amuletprop();
    property.set_type(rune.attribute());
    property.set_value(rune.bonus());
}

void describe(const Rune& rune, auto& message)
{
    message.set_id(rune.id);
    message.set_amuletid(rune.kind);
    message.set_level(rune.level());
    message.set_quality(rune.quality());
    message.set_exp(rune.exp);
    // The total at which the next level begins: 540 for a rune of quality 3 at level 3.
    message.set_expectexp(rune.level() * rune.step());
    message.set_position(rune.worn);
    message.set_bagposition(rune.inBag);
    message.set_ismaxlevel(rune.level() == HighestLevel);
    addProperty(rune, message);
}

// All that a request may have changed.
void sendRunes(Connection& client)
{
    proto::getPlayerAmulet::GetPlayerAmuletList bag, worn;
    int fight = 0;
    for (const Rune& rune : runes().all)
    {
        auto& message = *(rune.worn ? worn : bag).add_playeramulet();
        describe(rune, message);
        message.set_islock(rune.locked);
        if (rune.worn) fight += worthOf({{rune.attribute(), rune.bonus()}});
    }
    proto::getPlayerAmuletMasterList::GetPlayerAmuletMasterList masters;
    for (int keeper : runes().keepers) masters.add_playeramuletmaster()->set_level(keeper);

    client.send(MessageId::RuneMasterInvitations, typed(0, runes().invitations, 0, 0, InvitationPrice, 0));
    client.send(MessageId::RuneMasters, masters);
    client.send(MessageId::BagRune, bag);
    client.send(MessageId::WornRune, worn);
    client.send(MessageId::RuneEssence, typed(runes().essence));
    client.send(MessageId::RuneFight, typed(fight));
    // The bonus and the advice registered below read the same list, so both are renewed after a
    // change.
    countBonuses(client);
    renewAdvice(client);
}

const Row& section(const std::string& name)
{
    return *table("config/incantation").child(name);
}

// A slot opens when the hero reaches the level in its row, so the count is also the number of the
// highest slot that wear accepts.
int wornSlots()
{
    return std::ranges::count_if(section("openFuwenGrid").children, [](const Row& slot) {
        return slot.number("openNeedLev") <= hero().level();
    });
}

void sendAll(Connection& client, const std::string&)
{
    client.send(MessageId::RuneBagSize, typed(BagSlots, 1.0));
    client.send(MessageId::WornRuneSlots, typed(wornSlots()));
    sendRunes(client);
    client.send(MessageId::Runes);
}

int priceOf(int kind)
{
    // The price doubles with the quality: 10, 20, 40, 80, 160. Quality 9 needs its own price, as
    // the shift would make it 2560.
    return kind / 100 == Experience ? 30 : 10 << (kind / 100 - 1);
}

void sendShop(Connection& client, const std::string&)
{
    proto::getAmuletShop::GetAmuletShopList list;
    for (const Row& row : section("property").children)
    {
        // A passing rune without experience, so that the offer shows the figures of level 1.
        const Rune rune{0, row.number("id")};
        if (rune.quality() == Fragment) continue;
        auto& offer = *list.add_amuletshop();
        offer.set_amuletid(rune.kind);
        offer.set_name(row.text("name"));
        offer.set_money(priceOf(rune.kind));
        offer.set_quality(rune.quality());
        offer.set_exp(rune.step());
        addProperty(rune, offer);
    }
    client.send(MessageId::RuneShop, list);
}

// The amount may be negative; feed empties the bottle that way.
void fillBottle(Connection& client, int amount)
{
    hero().base.set_magicbottle(hero().base.magicbottle() + amount);
    client.send(MessageId::RuneBottle, typed(hero().base.magicbottle()));
}

// The requests. Each gets its numbers, and gives that of its refusal, or 0.
using Numbers = std::array<int, 3>;

// Makes the table entry for a request from its id and the function that carries it out. The runes
// go out before the closing answer, and after a refusal only the error does.
template <MessageId::Id Id, int (*Change)(Connection&, Numbers)>
std::pair<int, Answers::Answer> answer()
{
    return {Id, [](Connection& client, const std::string& body) {
                // Numbers start at 0, which sell and refine take to mean that no rune is named.
                Numbers numbers{};
                readTyped(body, numbers[0], numbers[1], numbers[2]);
                const int error = Change(client, numbers);
                if (!error) sendRunes(client);
                // write sends its own WriteRune message with the new rune, so a success needs no
                // second one here. Its refusals still go out this way.
                if (error || Id != MessageId::WriteRune) client.send(Id, "", error);
            }};
}

// A keeper who has written goes, and may call the next one.
int write(Connection& client, Numbers numbers)
{
    const auto [keeper, zero, invited] = numbers;
    const Row* row = section("dianfuwen").find(keeper, "type");
    // An invited keeper needs an invitation that is left. Otherwise keeper 1 is there for
    // everyone, and the others must have been called.
    if (!row || (invited ? !runes().invitations : keeper != 1 && !runes().keepers.contains(keeper))) return 4;
    // Runes that are not worn fill the bag. The test comes before payment, and the dereferenced
    // result of add below depends on it.
    if (std::ranges::count(runes().all, 0, &Rune::worn) >= BagSlots) return 3;
    if (invited && !payAnyGold(client, InvitationPrice)) return 5;
    if (!invited && !pay(client, Currency::Silver, row->number("money"))) return 2;

    countForQuests(client, PlayerTaskCounter::Runes);
    countForAssistant(client, WritingRunes);
    // `invited` may be any number, and bool makes it 1 or 0.
    runes().invitations -= bool(invited);
    runes().keepers.erase(keeper);
    // Any roll but 0 calls the next keeper; the last one has none to call.
    if (keeper < Keepers && roll(0, 2)) runes().keepers.insert(keeper + 1);
    // Keeper 1 rolls between 0 and 2, and a 0 counts as a fragment. Keeper 6 starts at 5, so the
    // clamp always leaves gold.
    const int quality = std::clamp(roll(keeper - 1, keeper + 1), Fragment, Gold);

    proto::addPlayerWriterAmulet::AddPlayerWriterAmulet written;
    // Fragments have the single kind 100; other qualities draw one of eight numbers.
    describe(*add(quality * 100 + (quality == Fragment ? 0 : roll(0, 7))), *written.mutable_playeramulet());
    written.set_type(keeper);
    client.send(MessageId::WriteRune, written);
    return 0;
}

// With the best keeper at hand, until the bag is full. What is below the chosen quality goes into the bottle.
int writeMany(Connection& client, Numbers numbers)
{
    constexpr int MostTries = 20;
    int refined = 0;
    // The limit is needed because runes that go into the bottle do not fill the bag.
    for (int i = 0; i < MostTries; ++i)
    {
        // The set is sorted, so its last entry is the best keeper. The other two numbers stay 0,
        // so no invitation is spent. An error on the first try is the answer; a later one just
        // ends the run, and what was written stays.
        if (const int error = write(client, {runes().keepers.empty() ? 1 : *runes().keepers.rbegin()}))
        {
            if (i == 0) return error;
            break;
        }
        // The last rune in the list is the one just written. Its worth has to be read before
        // remove destroys it.
        if (const Rune& rune = runes().all.back(); rune.quality() < numbers[0])
        {
            refined += rune.worth();
            remove(rune);
        }
    }
    fillBottle(client, refined);
    return 0;
}

// Of two that meet, the better one devours the other.
int move(Rune* rune, int Rune::*place, int slot)
{
    if (!rune) return 1;
    // A rune put where it already lies meets itself and must not devour itself.
    if (Rune* met = find(place, slot); met && met != rune)
    {
        // The remainder turns quality 9 into rank 0, so experience runes are eaten by any other
        // kind. In a tie the one that lay there survives.
        auto rank = [](const Rune* one) { return one->quality() % Experience; };
        if (rank(met) >= rank(rune)) std::swap(met, rune);
        // After the swap `met` is the one to be eaten, so a lock protects a rune whether it moves
        // or is met.
        if (met->locked) return 4;
        rune->exp += met->worth();
        remove(*met);
    }
    // The survivor takes the slot, even if it is not the one that was moved. Clearing both numbers
    // first keeps it from being in the bag and worn at once.
    rune->inBag = rune->worn = 0;
    rune->*place = slot;
    return 0;
}

int wear(Connection&, Numbers numbers)
{
    Rune* rune = find(&Rune::id, numbers[0]);
    if (numbers[1] > wornSlots()) return 5;
    // A rune that is not found goes on to move, which answers with 1.
    return rune && rune->quality() == Fragment ? 6 : move(rune, &Rune::worn, numbers[1]);
}

// Key says how the request names its rune, by slot or by id, and Place where it goes. Both ways
// end in move, so runes merge here too.
template <int Rune::*Key, int Rune::*Place>
int moveBy(Connection&, Numbers numbers)
{
    return move(find(Key, numbers[0]), Place, numbers[1]);
}

int sell(Connection& client, Numbers numbers)   // all fragments, when none is named
{
    // remove_if returns how many it removed; they bring 1000 silver apiece.
    const int sold = runes().all.remove_if([&](const Rune& rune) {
        return rune.quality() == Fragment && (!numbers[0] || rune.id == numbers[0]);
    });
    give(client, Currency::Silver, 1000 * sold);
    return sold ? 0 : 1;
}

int refine(Connection& client, Numbers numbers)   // all up to the blue ones, when none is named
{
    int experience = 0;
    runes().all.remove_if([&](const Rune& rune) {
        // A named rune may be of any quality, but worn and locked ones stay in either case.
        // Without a name, qualities above 3 are spared, experience runes among them. A fresh rune
        // of quality 2 yields 120 for the bottle and 2 essence.
        if (rune.worn || rune.locked || (numbers[0] ? rune.id != numbers[0] : rune.quality() > Blue))
            return false;
        experience += rune.worth();
        runes().essence += rune.quality();
        return true;
    });
    fillBottle(client, experience);
    return 0;
}

int feed(Connection& client, Numbers numbers)
{
    Rune* rune = find(&Rune::id, numbers[0]);
    if (!rune) return 1;
    // The rune must get the contents before the next line empties the bottle.
    rune->exp += hero().base.magicbottle();
    fillBottle(client, -hero().base.magicbottle());
    return 0;
}

int toggleLock(Connection&, Numbers numbers)
{
    Rune* rune = find(&Rune::id, numbers[0]);
    if (rune) rune->locked = !rune->locked;
    // 1 when there is no such rune, otherwise 0.
    return !rune;
}

int buy(Connection&, Numbers numbers)
{
    if (!section("property").find(numbers[0])) return 1;
    if (runes().essence < priceOf(numbers[0])) return 2;
    // The rune is added before the essence is taken, so a full bag costs nothing.
    if (!add(numbers[0])) return 3;
    runes().essence -= priceOf(numbers[0]);
    return 0;
}

// Another rune takes the place of the one in a slot of the bag.
void stageSwap(Connection& client, const Words& words)
{
    // The rune itself stays and gets a fresh id, so requests that still name the old id no longer
    // find it.
    if (Rune* rune = find(&Rune::inBag, words.number(0))) rune->id = ++runes().lastId;
    sendRunes(client);
}

const Bonus bonus([](Bonus::Sum& sum) {
    for (const Rune& rune : runes().all)
        if (rune.worn) sum.add({{rune.attribute(), rune.bonus()}});
});
const Advised worn([](Readiness& readiness) {
    for (const Rune& rune : runes().all)
    {
        if (!rune.worn) continue;
        auto& entry = *readiness.add_noticelist();
        entry.set_amuletlevel(rune.level());
        entry.set_amuletquality(rune.quality());
    }
});

const Answers answers{
    {MessageId::Runes, sendAll},
    {MessageId::RuneShop, sendShop},
    answer<MessageId::WriteRune, write>(),
    answer<MessageId::WriteRunes, writeMany>(),
    answer<MessageId::WearRune, wear>(),
    answer<MessageId::TakeOffRune, moveBy<&Rune::worn, &Rune::inBag>>(),
    answer<MessageId::MoveBagRune, moveBy<&Rune::id, &Rune::inBag>>(),
    answer<MessageId::MoveWornRune, moveBy<&Rune::id, &Rune::worn>>(),
    answer<MessageId::SellRuneFragment, sell>(),
    answer<MessageId::SellRuneFragments, sell>(),
    answer<MessageId::RefineRune, refine>(),
    answer<MessageId::RefineRunes, refine>(),
    answer<MessageId::FeedRune, feed>(),
    answer<MessageId::LockRune, toggleLock>(),
    answer<MessageId::BuyRune, buy>()};
const Stagings stagings{{"other rune", stageSwap}};
}
