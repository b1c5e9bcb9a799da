#include "ui/Backpack/BatchUseFrame.h"

#include "common/Texts.h"
#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "game/tables/ItemTables.h"
#include "game/world/World.h"
#include "net/requests/ItemRequests.h"
#include "ui/Backpack/BackpackTexts.h"
#include "ui/Tooltip/TooltipTexts.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/items/ItemFrame.h"
#include "ui/widgets/numbers/ThreeNumScrollBox.h"
#include "ui/widgets/texts/Line.h"

BatchUseFrame* BatchUseFrame::create(const ITEM_ATTRIBUTE* item)
{
    return created(new BatchUseFrame, item);
}

bool BatchUseFrame::init(const ITEM_ATTRIBUTE* item)
{
    if (!item || !DialogFrame::init({456, 455}, text(BackpackText::BatchUse), {25}, {55, {}, true}))
        return false;
    m_playerItemId = item->playerItemId;
    m_owned = getItemNum(EItemPlace::Bag, item->itemId);

    addItem(*item);
    m_wheels = put(this, ThreeNumScrollBox::create()).at(63, 105);
    m_wheels->setEventCallback(this, &BatchUseFrame::onWheels);
    m_use = put(this, textButton(text(TooltipText::Use), {this, &BatchUseFrame::onUse}, {25})).at(31, 42);
    m_useAll =
        put(this, textButton(text(BackpackText::UseAll), {this, &BatchUseFrame::onUseAll}, {25})).at(232, 42);
    return true;
}

void BatchUseFrame::addItem(const ITEM_ATTRIBUTE& item)
{
    Label* stock = label(formatText("%s X%d", item.name, m_owned), 30);
    put(this, Line::create({ItemFrame::create(item.itemId, 0), stock})).anchor(0, 0.5f).at(63, 303);
}

void BatchUseFrame::onWheels()
{
    const bool turning = m_wheels->isScrolling();
    for (UIGButton* button : {m_use, m_useAll}) button->setEnableTouch(!turning, turning);
}

void BatchUseFrame::onUse()
{
    use(std::min(m_wheels->getNumValue(), m_owned));
}

void BatchUseFrame::use(int count)
{
    constexpr int Several = 2;
    if (count > 0 && World::getInstance()->getItemById(m_playerItemId))
        NET_UseItem(m_playerItemId, Several, count);
    close();
}

bool isItemCanBatchUse(const ITEM_ATTRIBUTE* item)
{
    if (!item || (item->itemNumber == 1 && getItemNum(EItemPlace::Bag, item->itemId) == 1)) return false;
    const BaseProperty_Data* record = getBasePropData(item->itemId);
    if (!record || !record->consume.empty() || record->cdGroup != 0 || isSpecialProp(record->id))
        return false;
    return record->id != NewName && record->id != NewArmyName;
}

BatchUseFrame* ShowBatchUse(const ITEM_ATTRIBUTE* item)
{
    constexpr int ZOrder = 200;
    BatchUseFrame* dialog = BatchUseFrame::create(item);
    return openInScene(dialog, Node::NoTag, ZOrder) ? dialog : nullptr;
}
