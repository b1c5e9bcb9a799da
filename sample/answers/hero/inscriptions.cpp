// The hero's book of inscriptions, and the scribe who refines them.

#include "net/MessageIds.h"
#include "proto/GetPlayerInscribeArticleProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Growth.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"
#include "sample/world/Tables.h"

#include <sstream>

namespace
{
using namespace sample;

// An additive is a number counted from FirstAdditive: 0 is item 2050161 and 1 is 2050162. 2 stands
// for none.
constexpr int Ink = 2050160, FirstAdditive = 2050161, NoAdditive = 2;

// The numbers go to the client as they are. The last three count on from NoRoom as 6, 7 and 8, so
// an entry put between them would shift those after it.
enum Error
{
    NothingToRefine = 1,
    FailedAndFell = 3,
    NoRoom = 5,
    NothingLeft,
    NoInk,
    NoSilver
};

struct Book
{
    // The key allows one inscription for each place, and the value is its level.
    std::map<std::pair<int, int>, int> levels;   // by page and position
    int tries = 0;                               // without an additive
};

const Row& section(const char* name)
{
    return *table("config/inscribeSingle").child(name);
}

// The item that is an inscription of this level, or 0 if there is none. refine tells the highest
// level by that 0.
int kindOf(int level)
{
    const Row* row = section("single").find(level, "level");
    return row ? row->number("id") : 0;
}

// Sends the whole book, under the id of the request that it answers.
void sendBook(Connection& client, MessageId::Id id)
{
    proto::GetPlayerInscribeArtcle::GetPlayerInscribeArtcle message;
    for (const auto& [place, level] : hero().state<Book>().levels)
    {
        auto& entry = *message.add_inscribelist();
        entry.set_page(place.first);
        entry.set_position(place.second);
        entry.set_level(level);
    }
    client.send(id, message);
}

void place(Connection& client, const std::string& body)
{
    int level, page, position;
    auto& levels = hero().state<Book>().levels;
    // takeItem has to come last, since it is the check that also takes: an unreadable request or a
    // filled place must not cost the item.
    if (!readTyped(body, level, page, position) || levels.contains({page, position}) ||
        !takeItem(client, kindOf(level)))
        return client.send(MessageId::WearInscription, "", 2);
    levels[{page, position}] = level;
    sendBook(client, MessageId::WearInscription);
    countBonuses(client);
}

void clearPage(Connection& client, const std::string& body)
{
    int page = 0;
    readTyped(body, page);
    // One free cell is enough to begin; whether the rest fits shows as they are given back.
    if (!freeCell(Bag)) return client.send(MessageId::ClearInscriptions, "", 2);
    // An entry leaves the book only if giveItem succeeds, so an inscription that it turns down
    // keeps its place.
    std::erase_if(hero().state<Book>().levels, [&](const auto& entry) {
        return entry.first.first == page && giveItem(client, kindOf(entry.second));
    });
    client.send(MessageId::ClearInscriptions, typed(page));
    countBonuses(client);
}

// Without an additive every third try fails.
int refine(Connection& client, int level, int additive)
{
    // The checks come before anything is taken. NothingLeft also covers the highest level, which
    // has no next kind. Silver is last, because pay both checks and takes it.
    if (!kindOf(level + 1) || countInBag(kindOf(level)) == 0) return NothingLeft;
    if (!freeCell(Bag)) return NoRoom;
    if (countInBag(Ink) == 0) return NoInk;
    if (!pay(client, Currency::Silver, section("inscribecost").find(kindOf(level))->number("money")))
        return NoSilver;

    takeItem(client, Ink);
    // An additive that is asked for but not in the bag does not help, and the try counts as one
    // without.
    const bool helped = additive != NoAdditive && takeItem(client, FirstAdditive + additive);
    // Helped tries skip the counter, so they do not bring the next failure closer. The counter is
    // shared by the levels: unaided tries 3, 6 and 9 fail, whatever is refined.
    const bool fails = !helped && ++hero().state<Book>().tries % 3 == 0;
    takeItem(client, kindOf(level));
    // Level 4 becomes 5, or 3 on a failure. Level 1 cannot fall any further.
    giveItem(client, kindOf(fails ? std::max(level - 1, 1) : level + 1));
    return fails ? FailedAndFell : 0;
}

void refineOne(Connection& client, const std::string& body)
{
    int level = 0, additive = NoAdditive;
    readTyped(body, level, additive);
    const int error = refine(client, level, additive);
    client.send(MessageId::RefineInscription, error ? "" : typed(level + 1), error);
}

// "3,3,5" gives 3, 3 and 5. Repeated parts are kept, as the bonus compares whole pages with them.
std::vector<int> partsOf(const Row& set)
{
    std::vector<int> parts;
    std::istringstream list(set.text("sref"));
    for (std::string part; std::getline(list, part, ',');) parts.push_back(std::stoi(part));
    return parts;
}

// The level to refine next for a set: the best that he has below the best part that is missing. 0 when
// there is none, and nothing when the set is complete.
std::optional<int> nextForSet(const Row& set)
{
    const std::vector<int> parts = partsOf(set);
    // Searched from the back, so the last missing part of the list is found. One inscription in
    // the bag covers every part of its level.
    const auto missing =
        std::find_if(parts.rbegin(), parts.rend(), [](int part) { return !countInBag(kindOf(part)); });
    if (missing == parts.rend()) return std::nullopt;
    // If 6 is missing and the bag has levels 4 and 2, this goes from 5 down to 4. A missing level
    // 1 gives 0 straight away.
    int level = *missing - 1;
    while (level > 0 && countInBag(kindOf(level)) == 0) --level;
    return level;
}

void refineForSet(Connection& client, const std::string& body)
{
    int id, buys;
    const Row* set = readTyped(body, id, buys) ? section("union").find(id) : nullptr;
    // Nothing means that the set is complete, 0 that there is nothing to start from. An unknown
    // set also gives 0.
    std::optional<int> level = set ? nextForSet(*set) : 0;
    // Testing `set` first means that `buys` is looked at only after a successful read. The payment
    // comes once the purchase is known to be wanted, and 0 and 1 tell the client of a rise from
    // nothing to level 1.
    if (set && level == 0 && buys && payAnyGold(client, 1) && giveItem(client, kindOf(1)))
        return client.send(MessageId::RefineInscriptionSet, typed(0, 1));

    const int error = !level ? NothingLeft : *level ? refine(client, *level, NoAdditive) : NothingToRefine;
    client.send(MessageId::RefineInscriptionSet, error ? "" : typed(*level, *level + 1), error);
}

const Bonus bonus([](Bonus::Sum& sum) {
    // The first loop adds the inscriptions one by one and sorts them by page, because sets are
    // judged page by page.
    std::map<int, std::vector<int>> pages;
    for (const auto& [place, level] : hero().state<Book>().levels)
    {
        const Row& row = *section("single").find(level, "level");
        sum.add({{row.number("type"), row.number("value")}});
        pages[place.first].push_back(level);
    }
    // A page must hold exactly the parts of a set, in any order: 5, 3, 3 matches "3,3,5", but one
    // inscription more or less loses the bonus.
    for (const auto& [page, levels] : pages)
        for (const Row& set : section("union").children)
            if (std::ranges::is_permutation(levels, partsOf(set)))
                for (const Row& bonus : set.children)
                    sum.add({{bonus.number("type"), bonus.number("value")}});
});
const Outfit outfit([](Hero& hero) {
    if (hero.isVeteran()) addItem(hero, makeItem(kindOf(1), 12));
});

const Answers answers{
    {MessageId::Inscriptions,
     [](Connection& client, const std::string&) { sendBook(client, MessageId::Inscriptions); }},
    {MessageId::WearInscription, place},
    {MessageId::ClearInscriptions, clearPage},
    {MessageId::RefineInscription, refineOne},
    {MessageId::RefineInscriptionSet, refineForSet},
};
}
