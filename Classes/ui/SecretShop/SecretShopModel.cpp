/*
 * Turns the server's message into the two sets of goods that the window draws, and works out item
 * colours and short amounts of silver for it. readAll replaces both sets and readReroll just one,
 * while markBought changes a single entry in place until the next reading.
 */
#include "ui/SecretShop/SecretShopModel.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "proto/SecretShopProto.pb.h"
#include "ui/SecretShop/SecretShopTexts.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
constexpr int Bought = 1;
// Used for a negative time. The window drops whole days, so it shows these 27 h 46 min 40 s as 3 h
// 46 min 40 s.
constexpr int UntoldCountdown = 100'000;

SecretGoods goodsIn(const SecretShopModel::Message& message, SecretGoods::Kind kind)
{
    const bool isCommon = kind == SecretGoods::Common;
    SecretGoods goods;
    goods.rerollCost = isCommon ? message.grocerycost() : message.zhenpingcost();
    for (const auto& entry : isCommon ? message.grocery() : message.zhenping())
        goods.entries.push_back(
            {entry.shopid(), entry.itemid(), entry.num(), entry.money(), entry.itemstate() == Bought});
    return goods;
}
}

bool SecretGoods::hasTopQualityLeft() const
{
    return std::ranges::any_of(entries, [](const SecretShopItemData& entry) {
        return !entry.isBought && getItemQualityById(entry.itemId) == EItemQuality::Gold;
    });
}

void SecretGoods::markBought(int shopId)
{
    const auto entry = std::ranges::find(entries, shopId, &SecretShopItemData::shopId);
    // An id that is not among the entries changes nothing.
    if (entry != entries.end()) entry->isBought = true;
}

void SecretShopModel::readAll(const Message& message)
{
    common = goodsIn(message, SecretGoods::Common);
    precious = goodsIn(message, SecretGoods::Precious);
    countDownTime = message.refreshtime() < 0 ? UntoldCountdown : message.refreshtime();
    for (const auto& buyer : message.luckdesc()) luckyList.push_back({buyer.nickname(), buyer.itemid()});
}

bool SecretShopModel::readReroll(SecretGoods::Kind kind, const Message& message)
{
    SecretGoods goods = goodsIn(message, kind);
    // Checked before the move, so that a reply without goods leaves the old ones whole.
    if (goods.entries.empty()) return false;
    getGoods(kind) = std::move(goods);
    return true;
}

Color3 SecretShopModel::getItemColor(int itemId)
{
    constexpr Color3 Colors[] = {Ivory, Green, Azure, Magenta, Yellow};
    // Quality 1 takes the first colour. Quality 0 gives -1, which wraps to a huge unsigned number,
    // so the one check below catches both ends and yields black.
    const std::size_t place = int(getItemQualityById(itemId)) - 1;
    return place < std::size(Colors) ? Colors[place] : Black;
}

std::string convert10000(int silver)
{
    // 10'000 itself stays in figures. Above it the division drops the rest: 25'000 becomes 2 ten
    // thousands.
    if (silver <= 10'000) return std::to_string(silver);
    return formatText(SecretShopText::TenThousands, silver / 10'000, silver / 10'000);
}
