/*
 * Holds what differs between the types of store in one table: the goods, the currency with its
 * icon, and the purse. getStoreKind finds a type's row, and a store's window then calls the
 * functions in that row instead of testing the type itself. The goods functions turn table entries
 * into articles through articleOf, which also serves for single items.
 */
#include "ui/Store/StoreKinds.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/tables/StoreTable.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/Store/StoreTexts.h"
#include "ui/widgets/numbers/AmountLabel.h"

namespace
{
constexpr int Laier = 2050125;

// Goods

std::unique_ptr<ArticleContent> describe(const auto* definition, EItemType type)
{
    // Works for a row of either item table, as both have these fields. Exchange currency and price
    // are left for goodsInExchange to fill in.
    if (!definition) return nullptr;
    auto article = std::make_unique<ArticleContent>();
    article->kind = int(type);
    article->itemId = definition->id;
    article->name = definition->name;
    article->description = definition->description;
    article->buyPrice = definition->buyPrice;
    article->sellPrice = definition->sellPrice;
    return article;
}

StoreKind::Articles goodsForSilver(const StoreData& store)
{
    StoreKind::Articles goods;
    // Ids that articleOf can't describe are left out, so the list may be shorter than the table's.
    for (int itemId : store.goods)
        if (auto article = articleOf(itemId)) goods.push_back(std::move(article));
    return goods;
}

// Entries picks the list in StoreData to read, Type the one item type to accept. Both are template
// arguments, so each instance is a plain function whose address fits into Kinds.
template <auto Entries, EItemType Type>
StoreKind::Articles goodsInExchange(const StoreData& store)
{
    StoreKind::Articles goods;
    for (const auto& entry : store.*Entries)
    {
        auto article = articleOf(entry.itemId);
        if (!article || article->kind != int(Type)) continue;
        article->exchangeItemId = entry.currency;
        article->exchangePrice = entry.currencyNum;
        // Compiled only for lists whose entries have a num; the articles of other lists keep their
        // default count.
        if constexpr (requires { entry.num; }) article->count = entry.num;
        goods.push_back(std::move(article));
    }
    return goods;
}

// Currencies

int laier()
{
    return World::getInstance()->getBackpackItemNum(Laier);
}

int warPoints()
{
    return player().warPoint;
}

int warSouls()
{
    return player().techPoint;
}

void putAmount(Node* panel, const Money& money, Point place, Line::Across across = Line::AtFoot)
{
    put(panel, AmountLabel::createPurse(money, {.color = White, .gap = 0, .across = across})).at(place);
}

void putMoney(Node* panel)
{
    putAmount(panel, Money::gold(), {77, 40});
    putAmount(panel, Money::boundGold(), {221, 40});
    putAmount(panel, Money::silver(), {417, 40});
}

void putLaier(Node* panel)
{
    // Scales the icon to a width of 40: one 80 wide is halved. It then ends at 77 + 40 = 117,
    // where the amount begins.
    if (Sprite* icon = getItemSprite(Laier))
        put(panel, icon).anchor(0, 0).at(77, 40).scale(40 / icon->getContentSize().width);
    putAmount(panel, {"", laier}, {117, 40});
    put(panel, label(text(StoreText::LaierHint))).anchor(0, 0).at(205, 40);
    putAmount(panel, Money::silver(), {467, 40});
}

void putWarPoints(Node* panel)
{
    putAmount(panel, {"Athletics/emblem.png", warPoints}, {77, 30}, Line::AtMiddle);
    putAmount(panel, Money::silver(), {221, 25}, Line::AtMiddle);
}

void putWarSouls(Node* panel)
{
    putAmount(panel, {"zhanhuenIcon.png", warSouls}, {77, 40});
    putAmount(panel, Money::silver(), {271, 40});
}

constexpr auto specialGoods = goodsInExchange<&StoreData::specialGoods, EItemType::Equipment>;
constexpr auto arenaGoods = goodsInExchange<&StoreData::arenaGoods, EItemType::Equipment>;
constexpr auto warSoulGoods = goodsInExchange<&StoreData::zhanHunGoods, EItemType::Property>;

// The first column is the type searched for, the second the purchase kind sent to the server.
// Samsung shares goods, currency and purse with Special and differs in these two numbers.
constexpr StoreKind Kinds[] = {
    {StoreData::Normal, 0, "silverSmall.png", goodsForSilver, nullptr, putMoney},
    {StoreData::Special, 3, "specialPropSmall.png", specialGoods, laier, putLaier},
    {StoreData::Arena, 4, "warPointSmall.png", arenaGoods, warPoints, putWarPoints},
    {StoreData::WarSoul, 5, "zhanHunSmall.png", warSoulGoods, warSouls, putWarSouls},
    {StoreKind::Samsung, 6, "specialPropSmall.png", specialGoods, laier, putLaier},
};
}

const StoreKind* getStoreKind(int type)
{
    // The result points into the constant table, so it stays valid and nobody has to free it.
    const auto kind = std::ranges::find(Kinds, type, &StoreKind::type);
    return kind == std::end(Kinds) ? nullptr : kind;
}

std::unique_ptr<ArticleContent> articleOf(int itemId)
{
    // Types other than these two fall through to null, as does an id whose table row is missing.
    switch (EItemType(getItemTypeById(itemId)))
    {
    case EItemType::Equipment:
        return describe(getBaseEquipData(itemId), EItemType::Equipment);
    case EItemType::Property:
        return describe(getBasePropData(itemId), EItemType::Property);
    }
    return nullptr;
}
