/*
 * Rolls the extra properties of the piece in the slot, once or in an automatic run. RerollFlow
 * drives the rolls and asks this tab for the piece and the price; the tab draws what comes of
 * them. The RerollProperties notice hands the new properties to the flow, while onModifyEquip
 * redraws the piece. Locked properties enter into both the stone and the gold price.
 */
#include "ui/BlacksmithShop/tabs/BlacksmithShopContentXilian.h"

#include "common/Notices.h"
#include "game/items/xilianHelper.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/parts/XilianCompare.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
// Used for the stone price and the gold price alike, so both are for the same kind of roll.
constexpr int PlainRoll = 1;
constexpr const char* StoneIcon = "BlacksmithShop/XilianStone.png";

int ownedStones()
{
    return player().stone;
}
}

void BlacksmithShopContentXilian::initDisplayElements(const BlacksmithShopModel& model)
{
    using Tab = BlacksmithShopContentXilian;
    // Made first, because the roll button is bound to it and showItem asks it whether a run is on.
    m_flow = put(this, RerollFlow::create(this, RerollFlow::Caution::AsksForStonesOnly));
    putBox(this, {501, 83, 425, 445});
    putEquipment(model, 5, {503, 86});

    putScaledBottomFrame(this, {37, 83, 456, 446});
    m_slots = put(this, SlotGroup::create(m_equipment));
    m_slots->addSlot({280, 456}, WorkSlot::Ornate);
    m_slots->setChange({this, &Tab::showItem});
    const XilianCompare::Lock lock{this, &BlacksmithShopControl::_xilianLockAdditionalProperty};
    m_properties = put(this, XilianCompare::create({43, 58, 288, false, "+", {4, 3}, 0}, lock)).at(95, 385);

    addCostLine();
    m_automaticButton =
        put(this, smithButton(SmithText::Automatic, {this, &Tab::onAutomaticButton})).center().at(150, 110);
    m_rollButton =
        put(this, smithButton(SmithText::Reroll, {m_flow, &RerollFlow::rollOnce})).center().at(377, 110);

    listen(UiNotice::RerollStones, &Tab::showCost);
    listen(UiNotice::RerollProperties, &Tab::xilianUpdateNewPropertyDisplay);
    showItem();
}

void BlacksmithShopContentXilian::addCostLine()
{
    m_stones = label("", 18, Yellow);
    put(this, Line::create(
                  {Sprite::create(StoneIcon), label(text(SmithText::StonesOwned), 18, Yellow), m_stones}, 0,
                  Line::AtFoot))
        .at(54, 130);

    // Both currency pictures share one node with the size of the stone icon. showCost switches
    // between them, and the line needn't be laid out again.
    const Size icon = pictureSize(StoneIcon);
    m_costIcon = Placed(Node::create()).size(icon.width, icon.height);
    m_stoneIcon = putPicture(m_costIcon, StoneIcon);
    m_goldIcon = putPicture(m_costIcon, Money::gold().icon);
    m_cost = label("", 18, Yellow);
    put(this,
        Line::create({label(text(SmithText::RerollCost), 18, Yellow), m_costIcon, m_cost}, 0, Line::AtFoot))
        .at(310, 130);
}

void BlacksmithShopContentXilian::onModifyEquip(const ITEM_ATTRIBUTE& item)
{
    if (&item == getRerollItem()) showItem();
}

void BlacksmithShopContentXilian::showItem()
{
    ITEM_ATTRIBUTE* item = getRerollItem();
    m_properties->resetLeft(item);
    m_automaticButton->setEnableTouch(item, true);
    // Off during a run, while the automatic button stays on, as it is then the one that stops it.
    m_rollButton->setEnableTouch(item && !m_flow->isAutomatic(), true);
    showCost();
}

void BlacksmithShopContentXilian::showCost()
{
    const bool hasItem = getRerollItem();
    const RerollPrice price = getRerollPrice();
    m_stones->setText(std::to_string(ownedStones()));
    m_costIcon->setVisible(hasItem);
    Placed(m_stoneIcon).visible(price.hasStones);
    Placed(m_goldIcon).visible(!price.hasStones);
    // With a stone price of 3, a player with 3 stones sees 3 beside the stone icon; with 2 stones
    // it is the gold price beside the gold icon. Without a piece the icons are hidden and the
    // price is a dash.
    m_cost->setText(hasItem ? std::to_string(price.hasStones ? getStonePrice() : price.gold) : " --");
}

int BlacksmithShopContentXilian::getStonePrice() const
{
    const ITEM_ATTRIBUTE* item = getRerollItem();
    return item ? xilianHelper::getInstance()->getXilianStoneValue(item, countLocks(*item), PlainRoll) : 0;
}

RerollPrice BlacksmithShopContentXilian::getRerollPrice() const
{
    const ITEM_ATTRIBUTE* item = getRerollItem();
    if (!item) return {};
    const int gold = xilianHelper::getInstance()->getXilianGoldValue(item, countLocks(*item), PlainRoll);
    // Having exactly the stone price is enough. The gold price is filled in either way.
    return {ownedStones() >= getStonePrice(), gold};
}

void BlacksmithShopContentXilian::onAutomaticButton()
{
    // The caption isn't touched here but in onAutomatic, so it follows the state that the flow
    // reports.
    if (m_flow->isAutomatic())
        m_flow->endAutomatic();
    else
        m_flow->beginAutomatic();
}

void BlacksmithShopContentXilian::onAutomatic(bool running)
{
    changeMeaning(m_automaticButton, text(running ? SmithText::Stop : SmithText::Automatic));
    // Neither the piece nor the compare panel can be changed by touch during a run, so its rolls
    // keep to the same piece.
    m_slots->setLocked(running);
    m_properties->setTouchEnabled(!running);
    // Comes last to set the roll button and the cost for the new state.
    showItem();
}

void BlacksmithShopContentXilian::xilianUpdateNewPropertyDisplay()
{
    // The slot may be empty when the notice arrives; then there is no result to pass on.
    if (const ITEM_ATTRIBUTE* item = getRerollItem())
        m_flow->onResult(item->playerEquipProp.vicePropertyList);
}
