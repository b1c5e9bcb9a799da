/*
 * Shows the holes of the piece in the slot and the highest jewel level it takes. A change of the
 * slot runs showEquipment, which hands the piece to the InlayJewelFrame; a change to the piece
 * itself does the same through onModifyEquip.
 */
#include "ui/BlacksmithShop/tabs/BlacksmithShopContentInlay.h"

#include "game/items/ItemAttribute.h"
#include "game/items/StrongRule.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/tabs/InlayJewelFrame.h"

void BlacksmithShopContentInlay::initDisplayElements(const BlacksmithShopModel& model)
{
    putBox(this, {501, 73, 425, 457});
    putEquipment(model, 3, {503, 260});
    m_jewels = put(this, BlacksmithPropScrollFrame::create(2, 5)).at(503, 74);
    m_jewels->addStacks(model.getStacks());

    putScaledBottomFrame(this, {37, 71, 456, 460});
    SlotGroup* slots = put(this, SlotGroup::create(m_equipment));
    slots->setChange({this, &BlacksmithShopContentInlay::showEquipment});
    m_slot = slots->addSlot({128, 301}, WorkSlot::Ornate);
    m_highestJewel = put(this, label("", 16, Green)).at(125, 218);
    m_holes = put(this, InlayJewelFrame::create(m_jewels)).at(200, 110);
    put(this, label(text(SmithText::InlayHint), 18, Yellow)).anchor(0, 0).at(54, 91);
}

void BlacksmithShopContentInlay::onModifyEquip(const ITEM_ATTRIBUTE& item)
{
    // Compares addresses, so it answers to the very record in the slot. An empty slot never
    // matches.
    if (&item == m_slot->getEquipment()) showEquipment();
}

void BlacksmithShopContentInlay::showEquipment()
{
    ITEM_ATTRIBUTE* item = m_slot->getEquipment();
    // Called before the early return, so that a null piece reaches the holes too when the slot is
    // emptied.
    m_holes->initHoleWithEquipItem(item);
    m_highestJewel->setVisible(item);
    if (!item) return;

    const int level = StrongRule::getInstance()->getMaxInlayStoneLevel(item->itemId);
    m_highestJewel->setText(
        text(SmithText::TakesJewels) + std::to_string(level) + text(SmithText::TakesJewelsEnd));
}
