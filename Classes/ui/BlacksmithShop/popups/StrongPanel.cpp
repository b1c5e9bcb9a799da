/*
 * Lets the player enhance one piece of equipment with stones, one order at a time or in a single
 * order up to a target level. The piece is kept only in its slot, and getItem reads it from there.
 * A new piece passes through setItem and beginAnew to putStones, which limits the number of stones
 * and redraws the progress and the silver price. The step buttons, purchases and bag changes also
 * end in putStones, so it alone changes m_stonesPut. Orders run through a CheckChain, and the
 * server's answer, good or bad, starts the panel anew with one stone.
 */
#include "ui/BlacksmithShop/popups/StrongPanel.h"
#include "game/world/World.h"

#include "common/Notices.h"
#include "common/Saturated.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemAttribute.h"
#include "game/items/StrongRule.h"
#include "game/tables/ItemTables.h"
#include "net/requests/EquipmentRequests.h"
#include "ui/BlacksmithShop/parts/SelectScrollPanel.h"
#include "ui/BlacksmithShop/parts/ShortcutStore.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/parts/StepButton.h"
#include "ui/BlacksmithShop/parts/WorkSlot.h"
#include "ui/BlacksmithShop/popups/StrongCompare.h"
#include "ui/BlacksmithShop/popups/StrongProgress.h"
#include "ui/widgets/buttons/CheckBox.h"
#include "ui/widgets/items/ItemGrid.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/FittedLine.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
constexpr int Stone = 2020101;
constexpr Color3 Butter{246, 240, 180};

enum Element
{
    EquipmentSlot = 801,
    Equipment,
    PutInButton,
    Choices,
    EnhanceButton
};

// Without a piece the highest level is 0, which resetTargetLevel then shows in the empty field.
int highestLevelOf(const ITEM_ATTRIBUTE* item)
{
    return item ? StrongRule::getInstance()->getMaxStrongLevelByItemId(item->itemId) : 0;
}

int64_t silverPerStone(const ITEM_ATTRIBUTE& item)
{
    // An item without a row in the equipment table counts as level 0. The price is that of the
    // next level, and one is added in 64 bits so that the sum can't overflow.
    const BaseEquip_Data* equip = getBaseEquipData(item.itemId);
    return StrongRule::getInstance()->getStrongConsume(
        equip ? equip->level : 0, saturated(int64_t(item.playerEquipProp.strongLevel) + 1));
}

std::string bindingQuestion(const ITEM_ATTRIBUTE& item)
{
    return text(SmithText::EnhancingBinds) + item.name + text(SmithText::EnhancingBindsEnd);
}
}

StrongPanel* StrongPanel::create(int playerItemId)
{
    return created(new StrongPanel, playerItemId);
}

bool StrongPanel::init(int playerItemId)
{
    if (!DialogFrame::init({613, 586}, text(SmithText::Enhance), {30, Yellow}, PopupLayout)) return false;
    tutorial().AddUI(this, GuideWindow::Enhancement);
    showToGuide(GuideWindow::Enhancement, GuideElement::Close, getCloseButton());

    putBottomFrame(this, {26, 89, 558, 398});
    // The order matters: the hint below is placed by the slot's box, and addSteppers takes the
    // size of the stone slot.
    addSlots();
    // The hint stands at 455, or 11 above the slot if the slot reaches higher than 444.
    put(this, FittedLine::create(550, {label(text(SmithText::EnhancementHint), 20, Green)}))
        .anchor(0.5f, 0.5f)
        .at(305, std::max(455.0f, m_equipment->boundingBox().top() + 11));
    addSteppers();
    m_compare = put(this, StrongCompare::create()).at(305, 217).z(1);
    addOrders();

    // A purchase puts one more stone in, while either answer to an enhancement goes back to a
    // single stone.
    listen(UiNotice::BuyMallItem, &StrongPanel::onStonesBought);
    listen(UiNotice::BuyItem, &StrongPanel::onStonesBought);
    listen(UiNotice::EquipStrengthened, &StrongPanel::beginAnew);
    listen(UiNotice::StrengthenRefused, &StrongPanel::beginAnew);
    for (auto notice : {UiNotice::ItemAdded, UiNotice::ItemModified, UiNotice::ItemGone})
        listen(notice, &StrongPanel::recountSoon);
    closeWhenLedAway(this);
    // This comes last because it writes to the progress bar, the price, the comparison and the
    // level field, which must all exist by now. An id the player doesn't have leaves the slot
    // empty.
    setItem(World::getInstance()->getItemById(playerItemId));
    return true;
}

void StrongPanel::addSlots()
{
    m_equipment = put(this, WorkSlot::create(WorkSlot::Ornate)).at(175, 380);
    m_equipment->setTap({this, &StrongPanel::chooseItem});
    showToGuide(GuideWindow::Enhancement, EquipmentSlot, m_equipment);

    m_stoneSlot = put(this, WorkSlot::create(WorkSlot::Ornate)).at(426, 380);
    // The frame stays in the slot for good; putStones only changes its count.
    m_stoneSlot->setItem(ItemFrame::create(Stone, 1));
    m_stonesOwnedLabel = put(this, label("", 18, Yellow)).anchor(0, 0).at(493, 341);
}

void StrongPanel::addSteppers()
{
    const Handler<int> minus{this, &StrongPanel::onMinus}, plus{this, &StrongPanel::onPlus};
    auto picture = [](const std::string& name) { return Sprite::create("BlacksmithShop/" + name + ".png"); };
    put(this, StepButton::create(StepButton::Down, minus, picture("minus"), picture("minusSelect")))
        .center()
        .at(92, 282);
    put(this, label(text(SmithText::Fewer), 20)).at(92, 250);
    put(this, StepButton::create(StepButton::Up, plus, picture("plus"), picture("plusSelect")))
        .center()
        .at(530, 282);
    put(this, label(text(SmithText::More), 20)).at(530, 250);

    // An empty node as large as the stone slot serves as a second minus button, so a tap on the
    // stones takes some out.
    Node* overStones = Node::create();
    overStones->setContentSize(m_stoneSlot->getContentSize());
    put(m_stoneSlot, StepButton::create(StepButton::Down, minus, overStones));

    m_progress = put(this, StrongProgress::create()).center().at(305, 280);
    auto withCaption = [](int64_t silver) { return text(SmithText::SilverNeeded) + std::to_string(silver); };
    m_silver = AmountLabel::createPrice(Money::silver().withIcon(""), 0, {18, Yellow, 0, {}, withCaption});
    put(this, m_silver).center().at(305, 250);
}

void StrongPanel::addOrders()
{
    Label* caption = put(this, label(text(SmithText::TargetLevel), 20, Butter)).anchor(0, 0).at(78, 116);
    // The box starts 7 to the right of the caption, so a longer translation pushes it along
    // instead of running into it.
    const Rect box{caption->boundingBox().right() + 7, 110, 62, 32};
    putBox(this, box);
    m_targetLevel = InputTextField::textFieldWithPlaceHolder("0", "Arial", 25);
    put(this, m_targetLevel).anchor(0, 0).at(box.x, 116).color(Butter);
    m_targetLevel->setLimitNum(3);
    m_targetLevel->setReplacedByTyping();
    m_targetLevel->setCursorVisible(false);
    m_targetLevel->setDefaultRect(box);

    m_autoBuy =
        smithCheckBox(SmithText::BuyStones, {11, 8}, {20, Butter}, "PublicResource/CheckBox/CheckTick.png");
    put(this, m_autoBuy).center().at(358, 111);
    put(this, smithButton(SmithText::OneKey, {this, &StrongPanel::onOneKey})).center().at(150, 53);
    Node* enhance =
        put(this, smithButton(SmithText::Enhance, {this, &StrongPanel::onEnhance})).center().at(460, 53);
    showToGuide(GuideWindow::Enhancement, EnhanceButton, enhance);
}

void StrongPanel::close()
{
    // The tutorial hears of the tap before the frame closes.
    tutorial().SetClickUIElement(GuideWindow::Enhancement, GuideElement::Close);
    DialogFrame::close();
}

// The piece

ITEM_ATTRIBUTE* StrongPanel::getItem() const
{
    return m_equipment->getEquipment();
}

void StrongPanel::setItem(ITEM_ATTRIBUTE* item)
{
    // The slot must be filled first, since the two calls after it ask getItem for the piece.
    m_equipment->setItem(ItemFrame::create(item));
    beginAnew();
    resetTargetLevel();
    showToGuide(GuideWindow::Enhancement, Equipment, m_equipment->getItemFrame());
}

void StrongPanel::chooseItem()
{
    // The old piece leaves before the choice is made, so the slot stays empty until onChosen fills
    // it.
    setItem(nullptr);
    SelectScrollPanel* panel = open(SelectScrollPanel::create({this, &StrongPanel::onChosen}));
    panel->addItems(findEquipment());
    showToGuide(GuideWindow::Enhancement, PutInButton, panel->getPutInButton());
    showToGuide(GuideWindow::Enhancement, Choices, panel->getGrid());
}

void StrongPanel::onChosen(ItemFrame* frame)
{
    setItem(frame->getItemAttribute());
}

void StrongPanel::beginAnew()
{
    // The bag is counted first, because putStones limits itself to m_stonesOwned. With no stones
    // in the bag, the one asked for becomes 0.
    m_stonesOwned = World::getInstance()->getBackpackItemNum(Stone);
    putStones(1);
    m_compare->refereshStrongItemInfo(getItem());
}

void StrongPanel::resetTargetLevel()
{
    // The field is emptied to let the placeholder show; onOneKey reads an empty field as this same
    // highest level.
    m_targetLevel->setPlaceholder(std::to_string(highestLevelOf(getItem())));
    m_targetLevel->clearContent();
}

// The stones

void StrongPanel::putStones(int count)
{
    // Every count is brought into the range from 0 to the stones owned: with 5 owned, 7 becomes 5
    // and -2 becomes 0. Without a piece it is 0. What the level still needs is no limit here;
    // onPlus sees to that through getStonesThatFit.
    const ITEM_ATTRIBUTE* item = getItem();
    m_stonesPut = item ? std::min(std::max(count, 0), m_stonesOwned) : 0;
    m_stonesOwnedLabel->setText("x" + std::to_string(m_stonesOwned));
    if (ItemFrame* stones = m_stoneSlot->getItemFrame()) stones->setItemCount(m_stonesPut);
    const int64_t silver = item ? silverPerStone(*item) : 0;
    m_silver->setVisible(silver > 0);   // without a row in the table it isn't known
    if (!item) return m_progress->clearProgress();

    // The bar gets the limited count, not the one asked for. This also renews isPercentFull, on
    // which getStonesThatFit and onPlus rely.
    const int worth = StrongRule::getInstance()->getEquipFactor(item);
    m_progress->refereshProgressByCalc(worth, item->playerEquipProp.strongExp, m_stonesPut);
    m_silver->setPrice(silver, m_stonesPut);
}

int StrongPanel::getStonesThatFit(int wanted) const
{
    // Answers how many of the wanted stones the level can still take, beyond those already put in.
    // It doesn't look at how many are owned, so the answer may be more than the bag holds.
    const ITEM_ATTRIBUTE* item = getItem();
    if (!item || m_progress->isPercentFull()) return 0;
    const int worth = StrongRule::getInstance()->getEquipFactor(item);
    return std::min(
        wanted, StrongProgress::getRemainToPercent100(worth, item->playerEquipProp.strongExp, m_stonesPut));
}

void StrongPanel::onPlus(int step)
{
    if (const ITEM_ATTRIBUTE* item = getItem(); item && isReachMaxStrongLevel(item)) return;
    // With 5 owned, 3 put in, a step of 10 and room for 6, this is 6, and putStones cuts the
    // resulting 9 down to 5. Only when all owned stones are in does the next step lead to buying:
    // through the shop, or directly if the box is ticked.
    const int more = getStonesThatFit(step);
    if (m_stonesPut < m_stonesOwned)
        putStones(m_stonesPut + more);
    else if (!m_autoBuy->isCheck() && !m_progress->isPercentFull())
        openQuickBuy();
    else if (more > 0 && !LoadingManager::Instance()->IsLoading())
        buyFromMall({{Stone, more}});
}

void StrongPanel::onMinus(int step)
{
    // The step is added, so it has to be negative here. The last stone stays in: 5 with a step of
    // -10 gives 1. If none was put in, the lower limit is 0, so that taking away never adds one.
    putStones(std::max(m_stonesPut + step, std::min(m_stonesPut, 1)));
}

void StrongPanel::openQuickBuy()
{
    // A shop without a parent has been closed, so a new one is opened; one still in the scene is
    // kept rather than doubled.
    if (!m_quickBuy || !m_quickBuy->getParent()) m_quickBuy = open(ShortcutStore::create({Stone}));
}

void StrongPanel::onStonesBought()
{
    // One more goes in, however many were bought, and only if the new count of the bag allows it.
    m_stonesOwned = World::getInstance()->getBackpackItemNum(Stone);
    putStones(m_stonesPut + 1);
}

// Things may come and go after the reply.
void StrongPanel::recount()
{
    // Unlike beginAnew, this keeps the player's choice and lowers it only if fewer stones are
    // left.
    m_stonesOwned = World::getInstance()->getBackpackItemNum(Stone);
    putStones(m_stonesPut);
    m_compare->refereshStrongItemInfo(getItem());
}

// Orders

void StrongPanel::onEnhance()
{
    tutorial().SetClickUIElement(GuideWindow::Enhancement, EnhanceButton);
    const ITEM_ATTRIBUTE* item = getItem();
    if (!item) return;

    // These are copied at the tap, so the order carries what the player saw even if a question is
    // answered later.
    const int id = item->playerItemId, stones = m_stonesPut, autoBuy = m_autoBuy->isCheck();
    CheckChain(this)
        .need([=] { return !isReachMaxStrongLevel(item); }, text(SmithText::HighestLevel))
        .need([=] { return autoBuy || stones > 0; }, [this] { openQuickBuy(); })
        .confirmIf(bindsWhenWorkedOn(*item), bindingQuestion(*item))
        .then([=] { NET_StrongEquip(id, stones, autoBuy); });
}

void StrongPanel::onOneKey()
{
    const ITEM_ATTRIBUTE* item = getItem();
    if (!item) return;
    const int typed = m_targetLevel->getNumber();
    // A negative number stands for text that isn't a number. The field goes back to its
    // placeholder and nothing is sent.
    if (typed < 0)
    {
        ShowTexttip(text(SmithText::TargetNoNumber), Red);
        return resetTargetLevel();
    }

    // An empty field means the highest level. A typed level above it is only cut down when
    // sending: with a highest level of 12, 200 is sent as 12.
    const int highest = highestLevelOf(item),
              target = m_targetLevel->getContentLength() == 0 ? highest : typed;
    const int id = item->playerItemId, autoBuy = m_autoBuy->isCheck();
    // The order carries a target but no number of stones; those put in only show that there are
    // some. The target must lie above the present level, so a piece at 5 needs at least 6.
    CheckChain(this)
        .need([=, this] { return autoBuy || m_stonesPut > 0; }, text(SmithText::NoStones))
        .need([=] { return item->playerEquipProp.strongLevel < target; }, text(SmithText::TargetTooLow))
        .need([=] { return !isReachMaxStrongLevel(item); }, text(SmithText::HighestLevel))
        .confirmIf(bindsWhenWorkedOn(*item), bindingQuestion(*item))
        .then([=] { NET_OneKeyStrongEquip(id, std::min(target, highest), autoBuy); });
}
