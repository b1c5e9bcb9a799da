/*
 * Shows the descriptions of the buffs that a talisman grants, in a band over a background picture.
 * BufferStateTipView gathers the texts from the talisman's record and hands them to
 * BufferTipViewNode, which has a single label inside a clipping view and, with two or more texts,
 * changes its wording on a timer.
 */
#include "ui/Talisman/BufferStateTipView.h"

#include "engine/widgets/ScrollView.h"
#include "game/tables/BuffTable.h"
#include "game/talismans/TalismanModel.h"
#include "game/world/World.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"

BufferTipViewNode* BufferTipViewNode::create(std::vector<std::string> texts, float width)
{
    return created(new BufferTipViewNode, std::move(texts), width);
}

bool BufferTipViewNode::init(std::vector<std::string> texts, float width)
{
    if (texts.empty()) return false;

    m_texts = std::move(texts);
    m_label = label(m_texts.front(), 20, Green);
    const Size band{width, 2 * m_label->getContentSize().height};
    setContentSize(band);
    ScrollView* clip = put(this, ScrollView::create(band));
    clip->setTouchEnabled(false);
    put(clip, m_label).at(band.middle());
    if (m_texts.size() == 1) return true;

    updateTipView();
    schedule(&BufferTipViewNode::updateTipView, 2);
    return true;
}

void BufferTipViewNode::updateTipView()
{
    const float height = getContentSize().height;
    const Point rise{0, 1.5f * height};
    // The counter only goes up and the remainder wraps it, so three texts come in the order 0, 1,
    // 2, 0.
    m_label->setText(m_texts[m_next++ % m_texts.size()]);
    m_label->stopAllActions();
    // In a band 40 high the label starts at -40, rises 60 to the middle at 20, waits, and rises 60
    // more to 80, out of view. That takes 0.2 + 1.5 + 0.2 = 1.9 seconds, just within the timer's
    // 2.
    m_label->setPositionY(-height);
    m_label->runAction(act::sequence({act::moveBy(0.2f, rise), act::wait(1.5f), act::moveBy(0.2f, rise)}));
}

BufferStateTipView* BufferStateTipView::create(int weaponId)
{
    return created(new BufferStateTipView, weaponId);
}

bool BufferStateTipView::init(int weaponId)
{
    const TalismanItemData* talisman =
        World::getInstance()->getTalismanModel()->getTalismanDataByItemId(weaponId);
    if (weaponId <= 0 || !talisman) return false;

    std::vector<std::string> descriptions;
    // At quality 3 the buffs that ask for 2 or 3 are listed, and one that asks for 4 is left out.
    for (const TalismanBuffAttr& given : talisman->baseInfo.buffs)
        if (const BuffData* buff = getBuffData(given.buffId); buff && given.quality <= talisman->quality)
            descriptions.push_back(buff->description);

    setContentSize(putPicture(this, "Talisman/bufferTipBg.png", {360, 56})->getContentSize());
    return put(this, BufferTipViewNode::create(std::move(descriptions), getContentSize().width)).center();
}
