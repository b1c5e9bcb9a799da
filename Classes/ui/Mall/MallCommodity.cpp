/*
 * Draws one mall offer at the size of its frame picture: the item's slot on the left, the name at
 * the upper right, the prices beside the slot and at most one badge. init sets the node's size
 * first, because the badge is placed by its height, and hands the slot's bounds to addPrices. The
 * offer itself is not kept, so a changed offer needs a new node.
 */
#include "ui/Mall/MallCommodity.h"

#include "common/Texts.h"
#include "game/vip/VIPMediator.h"
#include "ui/Mall/Mall.h"
#include "ui/Mall/MallTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/Line.h"

namespace
{
int captionOfNormalPrice()
{
    // Any VIP level above 0 switches the caption, and it is read once, when the node is built.
    return getPlayerVipLevel() > 0 ? MallText::FullPrice : MallText::Price;
}
}

Size MallCommodity::getCellSize()
{
    return pictureSize("Mall/propitemBoxUp.png", {281, 125});
}

MallCommodity* MallCommodity::create(const MallData& offer)
{
    return created(new MallCommodity, offer);
}

bool MallCommodity::init(const MallData& offer)
{
    const auto [width, height] = getCellSize();
    setContentSize({width, height});
    const Rect slot =
        put(this, RewardSlot::create(offer.itemId, 0)).anchor(0, 0.5f).at(10, 46)->boundingBox();
    constexpr float BadgeEnd = 62;
    // In a cell of 281 by 125, a slot that ends below 95 lets the name reach left to 62, which
    // leaves it 281 - 25 - 62 = 194. A higher slot keeps the name to the right of it.
    const float left = slot.top() < height - 30 ? BadgeEnd : slot.right();   // the name may lie over the slot
    put(this, fitted(label(offer.name, 20, {145, 136, 92}), width - 25 - left))
        .anchor(1, 1)
        .at(width - 20, height - 10);
    addPrices(offer, slot);
    addBadge(offer);
    return true;
}

void MallCommodity::addPrices(const MallData& offer, const Rect& slot)
{
    const float column = slot.right() + 50, captionsEnd = column - 10;
    const auto priceLine = [&offer](int amount) {
        Label* number = label(std::to_string(amount), 25, Orchid);
        return Line::create({Sprite::create(offer.getMoney().icon), number}, 10);
    };
    // A single price needs no caption; only two prices have to be told apart.
    if (!offer.hasVipPrice())
    {
        put(this, priceLine(offer.price)).anchor(0, 1).at(column, slot.top() - 20);
        return;
    }
    constexpr Color3 Captions{0, 255, 60};
    // The block is built from the bottom up: the VIP price sets the row, its caption is centred on
    // it, the next caption stands 20 above that one, and the normal price is centred on the upper
    // caption. Each step needs the bounding box of the one before.
    const Rect price = put(this, priceLine(offer.vipPrice)).at(column, slot.y + 5)->boundingBox();
    const Rect below = put(this, label(text(MallText::VipPrice), 18, Captions))
                           .anchor(1, 0.5f)
                           .at(captionsEnd, price.middle().y)
                           ->boundingBox();
    const Rect above = put(this, label(text(captionOfNormalPrice()), 18, Captions))
                           .anchor(1, 0)
                           .at(captionsEnd, below.top() + 20)
                           ->boundingBox();
    put(this, priceLine(offer.price)).anchor(0, 0.5f).at(captionsEnd, above.middle().y);
}

void MallCommodity::addBadge(const MallData& offer)
{
    const float height = getContentSize().height;
    // This badge comes first, so an offer that is also cheap or in promotion shows no promotion
    // icon.
    if (offer.recommended == 1)
    {
        Node* box = putPicture(this, "Mall/recommendedBox.png", {52, 40}).anchor(0, 1).at(10, height - 5);
        caption(box, text(MallText::Recommended), 20, White).center(0, 7)->setOutline(1);
    }
    else if (offer.isCheap == 1 || offer.promotion == 1)
        put(this, Sprite::create("Mall/promotionIcon.png")).anchor(0, 1).at(10, height);
}
