/*
 * Shows the level, cost and success rate for the piece in the slot and the stones laid around it.
 * Changes of either run updateStatus, which also decides whether the button can be pressed. Once
 * onEnhance is confirmed, m_stoneLock holds the picker still against changes in the bag;
 * onEnhanced and openShortcutStore lift it again.
 */
#include "ui/BlacksmithShop/tabs/BlacksmithShopContentStrong.h"

#include "common/Notices.h"
#include "common/Saturated.h"
#include "game/items/ItemAttribute.h"
#include "game/items/StrongRule.h"
#include "game/items/xilianHelper.h"
#include "ui/BlacksmithShop/parts/ShortcutStore.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/tabs/StrongStoneFrame.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/notices/CheckChain.h"

void BlacksmithShopContentStrong::initDisplayElements(const BlacksmithShopModel& model)
{
    using Tab = BlacksmithShopContentStrong;
    putBox(this, {501, 73, 425, 457});
    putEquipment(model, 4, {503, 176});
    m_picker = put(this, BlacksmithPropScrollFrame::create(1, 5)).at(503, 74);
    m_picker->showTooltips();
    m_picker->addStacks(model.getStacks());

    putScaledBottomFrame(this, {37, 83, 456, 446});
    // Needs the picker, which must therefore be made before it.
    m_stones = put(this, StrongStoneFrame::create(m_picker)).at(75, 187);
    m_stones->setChange({this, &Tab::updateStatus});
    SlotGroup* slots = put(this, SlotGroup::create(m_equipment));
    slots->setChange({this, &Tab::updateStatus});
    m_slot = slots->addSlot({263, 354});
    m_slot->setObjectClickSpecial({this, &Tab::showPreview});
    caption(m_slot, text(SmithText::Equipment), 18).z(-1);
    m_level = put(this, label("", 18, Green)).at(264, 300);

    m_cost = captionedValue(this, {76, 159}, text(SmithText::Cost), "", 18, Yellow, Yellow);
    m_rate = captionedValue(this, {314, 159}, text(SmithText::SuccessRate), "", 18, Yellow, Yellow);
    m_button = put(this, smithButton(SmithText::Enhance, {this, &Tab::onEnhance})).at(58, 102);
    put(this, smithButton(Text::Buy, {this, &Tab::openShortcutStore})).at(283, 102);

    listen(UiNotice::EquipStrengthened, &Tab::onEnhanced);
    listen(UiNotice::StrengthenRefused, &Tab::deleteStrongStoneByConsume);
    updateStatus();
}

void BlacksmithShopContentStrong::onModifyProp(const BlacksmithPropData& stack)
{
    // A stack that is used up gets through even under the lock, so the picker doesn't go on
    // offering stones that are gone.
    if (!m_stoneLock || stack.count == 0) m_picker->setStack(stack);
}

void BlacksmithShopContentStrong::updateStatus()
{
    const ITEM_ATTRIBUTE* item = m_slot->getEquipment();
    m_level->setText(item ? "+" + std::to_string(item->playerEquipProp.strongLevel) : "");

    // Null for an empty slot and also for a piece at its highest level, so both show no cost and
    // keep the button off.
    const ITEM_ATTRIBUTE* growing = item && !isReachMaxStrongLevel(item) ? item : nullptr;
    // showCost also writes the label, so it is called on its own and not behind a condition that
    // could skip it.
    const bool canPay = showCost(growing), isReady = growing && !m_stones->isEmpty();
    m_button->setEnableTouch(isReady && canPay, true);
    const float rate = StrongRule::getInstance()->getStrongSuccessRate(item, m_stones->getStoneList());
    // The cast drops the fraction: 67.9 is shown as 67%. The rate stays blank until there is a
    // piece that can grow and at least one stone.
    m_rate->setText(isReady ? std::to_string(int(rate)) + "%" : "");
}

bool BlacksmithShopContentStrong::showCost(const ITEM_ATTRIBUTE* item)
{
    if (!item)
    {
        m_cost->setText("--");
        return false;
    }
    // Widened before the addition, so that a level at the limit of int can't overflow in the sum.
    const int next = saturated(int64_t(item->playerEquipProp.strongLevel) + 1);
    const int cost = StrongRule::getInstance()->getStrongConsume(getEquipLevelById(item->itemId), next);
    const bool canPay = Money::silver().owned() > cost;
    // A cost of 0 looks the same as no piece at all, though the return value may differ.
    m_cost->setText(cost ? std::to_string(cost) : "--");
    m_cost->setColor(canPay ? Yellow : Red);
    return canPay;
}

void BlacksmithShopContentStrong::showPreview(ItemFrame* frame)
{
    // An empty frame shows nothing. The tooltip is given the level after the present one: a +4
    // piece is previewed at 5.
    if (ITEM_ATTRIBUTE* item = frame->getItemAttribute())
        ShowStrongEffectTooltip(
            frame->getTouchPoint(), item, TOOLTIP_NOTIFY_TAKE_OUT, m_slot->getTakeOutButtons(),
            saturated(int64_t(item->playerEquipProp.strongLevel) + 1));
}

void BlacksmithShopContentStrong::onEnhance()
{
    const ITEM_ATTRIBUTE* item = m_slot->getEquipment();
    // Built before the checks below have run, so the piece may still be null here.
    const std::string binds =
        text(SmithText::EnhancingBinds) + (item ? item->name : "") + text(SmithText::EnhancingBindsEnd);
    // The check for a piece stands before the one for its level, so an empty slot is reported as
    // such.
    CheckChain(this)
        .need([=] { return item; }, text(SmithText::NoEquipment))
        .need([this] { return !m_stones->isEmpty(); }, text(SmithText::NoStonesInFrame))
        .need([=] { return !isReachMaxStrongLevel(item); }, text(SmithText::HighestLevel))
        .confirmIf(item && bindsWhenWorkedOn(*item), binds)
        .then([this] { m_stoneLock = true; });
}

void BlacksmithShopContentStrong::onEnhanced()
{
    m_stoneLock = false;
    putEffect(m_slot, SmithEffect::Enhanced, m_slot->getAnchorPointInPoints());
}

void BlacksmithShopContentStrong::openShortcutStore()
{
    constexpr int ThirdStone = 2020103;
    // Lets bought stones reach the picker, which onModifyProp would otherwise keep from it.
    m_stoneLock = false;
    // Offers three stones with consecutive ids, 2020103 to 2020105.
    ShortcutStore* store = ShortcutStore::create({ThirdStone, ThirdStone + 1, ThirdStone + 2});
    if (openInScene(store)) Placed(store).anchor(0, 0).at(220, 88);
}

void BlacksmithShopContentStrong::deleteStrongStoneByConsume()
{
    // The stones leave the frame first; then the picker is filled from a new model, not from the
    // one the tab was built with.
    m_stones->giveAllBack();
    m_picker->addStacks(BlacksmithShopModel(BlacksmithShopMenu::Enhancement).getStacks());
}
