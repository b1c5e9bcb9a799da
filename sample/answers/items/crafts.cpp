// What the smith makes of things: by recipes, by converting gems, by inheritance, and by taking them apart.

#include "common/text/ToFloat.h"
#include "sample/server/Answers.h"
#include "sample/server/Values.h"
#include "sample/world/Forge.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

namespace
{
using namespace sample;

// Looks two levels below the table's root, in the categories of each group, and returns the first
// recipe whose productID matches, or null.
const Row* findRecipe(int product)
{
    for (const Row& group : table("config/combineBase").children)
        for (const Row& category : group.children)
            if (const Row* recipe = category.find(product, "productID")) return recipe;
    return nullptr;
}

// Makes count pieces at once. Whatever can be refused is tested before anything is taken: 1 is a
// bad request, 2 too little money, 3 missing materials, 4 a full bag.
int synthesize(Connection& client, const std::string& body)
{
    constexpr int BuysWhatIsMissing = 1;
    int product, count, mode;
    const Row* recipe = readTyped(body, product, count, mode) ? findRecipe(product) : nullptr;
    if (!recipe || count < 1) return 1;

    const auto materials = kindsAndCounts(recipe->text("combineMaterial"));
    int64_t silver = int64_t(recipe->number("silver")) * count;
    for (auto [kind, each] : materials)
    {
        // With 3 needed for each, 4 to make and 5 in the bag, 12 - 5 = 7 are missing. In the
        // buying mode their price is added to the silver.
        const int missing = std::max(each * count - countInBag(kind), 0);
        if (missing && mode != BuysWhatIsMissing) return 3;
        silver += int64_t(missing) * itemNumber(kind, "buyPrice");
    }
    if (!freeCell(Bag)) return 4;
    // The silver is only compared here, because payAnyGold takes the gold when it succeeds: if the
    // silver proved short after that, the gold would be gone for nothing.
    if (amountOf(Currency::Silver) < silver || !payAnyGold(client, recipe->number("gold") * count)) return 2;

    pay(client, Currency::Silver, silver);
    // Bought materials never enter the bag, so no more is taken than it holds.
    for (auto [kind, each] : materials) takeItem(client, kind, std::min(each * count, countInBag(kind)));
    giveItem(client, product, count);
    countWork(client, PlayerTaskCounter::Syntheses);
    return 0;
}

int forgeEquipment(Connection& client, const std::string& body)
{
    int product, id;
    const Row* recipe = readTyped(body, product, id) ? findRecipe(product) : nullptr;
    Item* old = recipe ? findItem(id) : nullptr;
    if (!old) return 1;
    // Just the last material of the recipe is used here, so the list must not be empty.
    const auto [kind, count] = kindsAndCounts(recipe->text("combineMaterial")).back();
    if (countInBag(kind) < count) return 1;
    if (amountOf(Currency::Silver) < recipe->number("silver")) return 2;
    if (!payAnyGold(client, recipe->number("gold"))) return 3;

    Item piece = makeItem(product);
    *piece.mutable_playerequipprop() = old->playerequipprop();
    // The copy has replaced all equipment properties of the new piece, so the level is set after
    // it.
    setStrongLevel(piece, old->playerequipprop().stronglevel());
    pay(client, Currency::Silver, recipe->number("silver"));
    takeItem(client, kind, count);
    takeFrom(client, *old, 1);
    giveItem(client, piece);
    return 0;
}

// Swaps gems one for one. Both kinds must be listed in the exchange row of the level, and that
// row's gold is charged in silver, once, whatever the count.
int convert(Connection& client, const std::string& body)
{
    int level, from, to, count;
    if (!readTyped(body, level, from, to, count) || countInBag(from) < count) return 1;
    const Row* gems = table("config/strengthen").child("exchange")->find(level, "level");
    if (!gems || !gems->find(from) || !gems->find(to) || !freeCell(Bag)) return 2;
    if (!pay(client, Currency::Silver, gems->number("gold"))) return 3;
    takeItem(client, from, count);
    giveItem(client, to, count);
    return 0;
}

// levelFlag counts from 1 and the rows from 0: a kind with levelFlag 3 gets the row at index 2.
const Row& pricesFor(int kind)
{
    return table("config/stithy").child("consumes")->children.at(itemNumber(kind, "levelFlag") - 1);
}

int silverFor(int kind, const char* work)
{
    const Row* quality = table("config/stithy").child("proportion")->find(itemNumber(kind, "quality"));
    return int(ToFloat(quality->text("num")) * pricesFor(kind).number(work));
}

int inherit(Connection& client, const std::string& body)
{
    constexpr int WithProperties = 2;
    int from, to, mode;
    if (!readTyped(body, from, to, mode)) return 1;
    Item *source = findItem(from), *target = findItem(to);
    if (!source || !target) return 1;
    if (!pay(client, Currency::Silver, silverFor(target->itemid(), "descent"))) return 2;

    // Gold that can't be paid doesn't stop the work: the level still moves and the result is still
    // 0. The mode is tested first, so that the other modes cost no gold.
    if (mode == WithProperties && payAnyGold(client, pricesFor(target->itemid()).number("price")))
        *target->mutable_playerequipprop()->mutable_vicepropertylist() =
            source->playerequipprop().vicepropertylist();
    // The target gets the level before the source loses it. The other way round, both would end at
    // 0.
    setStrongLevel(*target, source->playerequipprop().stronglevel());
    setStrongLevel(*source, 0);
    sendChanged(client, *source);
    workedOn(client, *target);
    return 0;
}

// Null for what can't be taken apart.
const Row* yieldOf(int kind)
{
    const Row& rules = table("config/stithy");
    if (const Row* material = rules.child("decomposesitem")->find(kind, "ID")) return material;
    const int level = itemNumber(kind, "levelFlag");
    // Both ends belong to a band: one from 10 to 19 takes the levels 10 and 19 too.
    for (const Row& band : rules.child("decomposesEquip")->children)
        if (level >= band.number("minlv") && level <= band.number("maxlv")) return &band;
    return nullptr;
}

// Only the sure goods are multiplied by times; the others get a single roll for each kind. The
// kind must have a yield, which decompose checks beforehand.
void giveYield(Connection& client, int kind, int times)
{
    for (auto [yield, count] : kindsAndCounts(yieldOf(kind)->text("mustGoods")))
        giveItem(client, yield, count * times);
    for (auto [yield, count] : kindsAndCounts(yieldOf(kind)->text("probabilityGoods")))
        if (roll(0, 1)) giveItem(client, yield, count);
}

// The first pass tests all entries and adds up the silver, the second takes things and gives their
// yield. A bad entry thus ends the request before anything is paid or lost.
int decompose(Connection& client, const std::string& body)
{
    constexpr int Purple = 4;
    std::string pieceList, materialList;
    if (!readTyped(body, pieceList, materialList)) return 1;
    const auto pieces = kindsAndCounts(pieceList), materials = kindsAndCounts(materialList);

    int64_t silver = 0;
    for (auto [id, one] : pieces)
    {
        if (!findItem(id) || !yieldOf(findItem(id)->itemid())) return 1;
        silver += silverFor(findItem(id)->itemid(), "decompose");
    }
    for (auto [kind, count] : materials)
    {
        if (countInBag(kind) < count || !yieldOf(kind)) return 1;
        silver += int64_t(count) * yieldOf(kind)->number("decomposePrice");
    }
    if (!freeCell(Bag)) return 3;
    if (!pay(client, Currency::Silver, silver)) return 2;

    for (auto [id, one] : pieces)
    {
        const int kind = findItem(id)->itemid(), quality = itemNumber(kind, "quality");
        takeFrom(client, *findItem(id), 1);
        // Above purple the sure goods come as often as the quality says: five times for 5, but
        // once for 4.
        giveYield(client, kind, quality > Purple ? quality : 1);
    }
    // The first pass compared each entry with the bag by itself, so a kind listed twice may have
    // run out by now. It yields only when takeItem succeeds.
    for (auto [kind, count] : materials)
        if (takeItem(client, kind, count)) giveYield(client, kind, count);
    countWork(client, PlayerTaskCounter::Decompositions);
    return 0;
}

const Answers answers{
    {MessageId::SynthesizeJewel, answerWithError<MessageId::SynthesizeJewel, synthesize>},
    {MessageId::SynthesizeEquip, answerWithError<MessageId::SynthesizeEquip, forgeEquipment>},
    {MessageId::ConvertJewel, answerWithError<MessageId::ConvertJewel, convert>},
    {MessageId::InheritEquip, answerWithError<MessageId::InheritEquip, inherit>},
    {MessageId::DecomposeItems, answerWithError<MessageId::DecomposeItems, decompose>},
};
}
