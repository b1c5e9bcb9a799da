#include "ui/Mall/MallCommodity.h"

#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/world/World.h"
#include "ui/Mall/Mall.h"
#include "ui/Mall/MallTexts.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/texts/Line.h"

namespace
{
int captionOfNormalPrice()
{
    const PlayerVip& vip = World::getInstance()->getPlayerData().playerVip;
    return vip.isVip && vip.level > 0 ? MallText::FullPrice : MallText::Price;
}
}

MallCommodity* MallCommodity::create(const MallData& offer)
{
    return created(new MallCommodity, offer);
}

bool MallCommodity::init(const MallData& offer)
{
    setContentSize(CellSize);
    const Rect slot =
        put(this, RewardSlot::create(offer.itemId, 0)).anchor(0, 0.5f).at(10, 46)->boundingBox();
    put(this, label(offer.name, 20)).anchor(1, 1).at(CellSize.width - 20, CellSize.height - 10);

    const float column = slot.right() + 50;
    if (offer.hasVipPrice())
    {
        addPrice(offer, offer.vipPrice, text(MallText::VipPrice), {column, slot.y + 20});
        addPrice(offer, offer.price, text(captionOfNormalPrice()), {column, slot.y + 61});
    }
    else
        addPrice(offer, offer.price, "", {column, slot.top() - 35});
    addBadge(offer);
    return true;
}

// The place is the middle of the icon's left edge.
void MallCommodity::addPrice(const MallData& offer, int amount, const std::string& caption, Point place)
{
    if (!caption.empty())
        put(this, label(caption, 18, {0, 255, 60})).anchor(1, 0.5f).at(place.x - 10, place.y);
    Label* number = label(std::to_string(amount), 25, {243, 110, 255});
    put(this, Line::create({Sprite::create(offer.getMoney().icon), number}, 10)).anchor(0, 0.5f).at(place);
}

void MallCommodity::addBadge(const MallData& offer)
{
    if (offer.recommended == 1)
    {
        Node* box =
            put(this, Sprite::create("Mall/recommendedBox.png")).anchor(0, 1).at(10, CellSize.height - 5);
        if (Label* word = caption(box, text(MallText::Recommended), 20, White).center(0, 7))
            word->setOutline(1);
    }
    else if (offer.isCheap == 1 || offer.promotion == 1)
        put(this, Sprite::create("Mall/promotionIcon.png")).anchor(0, 1).at(10, CellSize.height);
}
