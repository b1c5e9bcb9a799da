/*
 * Rolls new additional properties for a piece of equipment and shows them beside the old ones
 * until the player saves or discards them. The piece lies in the only slot of m_slots, and the
 * price follows from it, its locked properties and the chosen type. m_status moves between Idle,
 * Automatic and ResultWaits and gives the two buttons their meaning. Rolling is left to m_flow,
 * while the server's notices bring the results back into m_result and the comparison. Saving or
 * cancelling returns the panel to Idle.
 */
#include "ui/BlacksmithShop/popups/XilianAgainPanel.h"
#include "game/world/World.h"

#include "common/Notices.h"
#include "common/Saturated.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/xilianHelper.h"
#include "net/common/ReadNetData.h"
#include "net/requests/EquipmentRequests.h"
#include "proto/DrillFactorProto.pb.h"
#include "ui/BlacksmithShop/parts/SlotGroup.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/parts/XilianCompare.h"
#include "ui/Mall/Prices.h"
#include "ui/widgets/buttons/CheckBox.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr int Stone = 2050173;

// These values are sent to the server as the answer to a result, so their sequence matters.
enum Choice
{
    Save,
    Cancel
};

enum Element   // for the tutorial
{
    EquipmentSlot = 801,
    Equipment,
    Choices = 804,
    RollButton
};

int ownedStones()
{
    return World::getInstance()->getBackpackItemNum(Stone);
}
}

XilianAgainPanel* XilianAgainPanel::create(int playerItemId)
{
    return created(new XilianAgainPanel, playerItemId);
}

bool XilianAgainPanel::init(int playerItemId)
{
    if (!DialogFrame::init({960, 640}, text(SmithText::Reroll), {30, Yellow}, PopupLayout)) return false;
    // Closing also drops a waiting result, so it takes the same question as the discard button.
    Placed(getCloseButton()).click(this, [this] { giveUpResult([this] { close(); }); });
    tutorial().AddUI(this, GuideWindow::Rerolling);
    showToGuide(GuideWindow::Rerolling, GuideElement::Close, getCloseButton());
    m_flow = put(this, RerollFlow::create(this, RerollFlow::Caution::ChecksAllAgain));

    putBox(this, {501, 31, 439, 499});
    m_grid = put(this, BlacksmithEquipScrollFrame::create(3, 5)).at(507, 262);
    m_grid->addItems(findEquipment([](const ITEM_ATTRIBUTE& item) { return isItemCanXilian(item.itemId); }));
    showToGuide(GuideWindow::Rerolling, Choices, m_grid);
    put(this, paragraph(text(SmithText::RerollHint), 417)).anchor(0, 0).at(506, 93);
    addPurse();

    putBottomFrame(this, {33, 31, 460, 500});
    m_slots = put(this, SlotGroup::create(m_grid));
    addWorkbench();
    addTypes();

    listen(UiNotice::ItemModified, &XilianAgainPanel::onItemModified);
    listen(UiNotice::RerollResult, &XilianAgainPanel::onResult);
    listen(UiNotice::RerollProperties, &XilianAgainPanel::onRolled);
    listen(UiNotice::SaveReroll, &XilianAgainPanel::onSavedOrCancelled);
    closeWhenLedAway(this);

    // Draws the empty state first, in case the id below isn't among the pieces in the grid.
    showItem();
    m_grid->doubleClickItem(playerItemId);
    return true;
}

void XilianAgainPanel::addWorkbench()
{
    m_slots->addSlot({157, 464});
    showToGuide(GuideWindow::Rerolling, EquipmentSlot, m_slots->getSlots().front());
    m_slots->setChange({this, &XilianAgainPanel::showItem});
    m_stoneSlot = put(this, WorkSlot::create()).at(381, 464);
    m_stoneSlot->setItem(ItemFrame::create(Stone, 1));
    // The stones are only a display and take no touches.
    if (ItemFrame* stones = m_stoneSlot->getItemFrame()) stones->setEnableTouch(false);
    m_stonesOwned = put(this, label("", 18, Yellow)).anchor(0, 0).at(427, 433);
    m_compare =
        put(this, XilianCompare::create({40, 43, 191, true, ":", {9, 9}, 1}, {this, &XilianAgainPanel::lock}))
            .at(34, 428);

    m_gold = put(this, costLabel(Money::gold().withIcon("zijin_icon_small.png"))).at(126, 104);
    m_silver = put(this, costLabel(Money::silver().withIcon("huangjin_icon_small.png"))).at(276, 104);
    m_automaticButton = smithButton(SmithText::Automatic, {this, &XilianAgainPanel::onAutomaticButton});
    put(this, m_automaticButton).center().at(164, 74);
    m_rollButton = smithButton(SmithText::Reroll, {this, &XilianAgainPanel::onRollButton});
    put(this, m_rollButton).center().at(373, 74);
    showToGuide(GuideWindow::Rerolling, RollButton, m_rollButton);
}

void XilianAgainPanel::addTypes()
{
    constexpr Point Places[] = {{81, 178}, {281, 178}, {81, 126}, {281, 126}};
    for (int type = 0; Point place : Places)
    {
        CheckBox* box =
            CheckBox::create(Sprite::create("RadioButton.png"), Sprite::create("RadioButtonPoint.png"));
        if (!box) continue;
        box->setDescript(text(SmithText::FirstRerollType + type), {2, 12}, 20, Pale);
        box->setTarget(this, &XilianAgainPanel::onType, &XilianAgainPanel::onType);
        // The tags run from 1 to 4 and are the types sent to the server, while the captions above
        // count from 0; hence the increase only at this point.
        m_types.push_back(put(this, box).size(146, 34).anchor(0, 0).at(place).tag(++type));
        box->setCheck(type == m_type, false);
    }
}

void XilianAgainPanel::addPurse()
{
    Node* board = putBox(this, {498, 32, 444, 46}, "BottomBoard2.png");
    put(board, AmountLabel::createPurse(Money::gold(), {.gap = 0})).anchor(0, 0.5f).at(50, 23);
    put(board, AmountLabel::createPurse(Money::silver(), {.gap = 0})).anchor(0, 0.5f).at(257, 23);
}

// What it shows

void XilianAgainPanel::setStatus(XilianStatus status)
{
    // Indexed by the status, so the sequence must match Idle, Automatic, ResultWaits.
    constexpr int LeftCaptions[] = {SmithText::Automatic, SmithText::Stop, SmithText::Save};
    m_status = status;
    changeMeaning(m_automaticButton, text(LeftCaptions[status]));
    changeMeaning(m_rollButton, text(status == ResultWaits ? SmithText::Discard : SmithText::Reroll));
    m_rollButton->setEnableTouch(status != Automatic, true);
    // Locks and the piece may change only in Idle, so that a roll or a waiting result still
    // belongs to what is in the slot.
    m_compare->setTouchEnabled(status == Idle);
    m_slots->setLocked(status != Idle);
}

void XilianAgainPanel::onType(CheckBox* tapped)
{
    // Outside Idle the type stays as it was, and the loop puts the mark back where it belongs. It
    // also keeps a mark on the chosen box when that one is tapped again.
    if (m_status == Idle) m_type = tapped->getTag();
    for (CheckBox* box : m_types) box->setCheck(box->getTag() == m_type, false);
    showPrices();
}

void XilianAgainPanel::showItem()
{
    m_compare->resetLeft(getRerollItem());
    showPrices();
    showToGuide(GuideWindow::Rerolling, Equipment, m_slots->getSlots().front()->getItemFrame());
}

void XilianAgainPanel::showPrices()
{
    const RerollPrice price = getRerollPrice();
    m_stonesOwned->setText("x" + std::to_string(ownedStones()));
    if (ItemFrame* stones = m_stoneSlot->getItemFrame())
        stones->setItemCount(std::min(getStonesNeeded(), ownedStones()), price.hasStones ? White : Red);
    m_gold->setPrice(price.gold);
    m_gold->setVisible(price.gold > 0);
    m_silver->setPrice(price.silver);
    m_silver->setVisible(getRerollItem());
}

ITEM_ATTRIBUTE* XilianAgainPanel::getRerollItem() const
{
    return m_slots->getSlots().front()->getEquipment();
}

int XilianAgainPanel::getStonesNeeded() const
{
    const ITEM_ATTRIBUTE* item = getRerollItem();
    // More locked properties or another type can change the number, so it is asked for anew each
    // time instead of being stored.
    return item ? xilianHelper::getInstance()->getXilianStoneValue(item, countLocks(*item), m_type) : 0;
}

RerollPrice XilianAgainPanel::getRerollPrice() const
{
    const ITEM_ATTRIBUTE* item = getRerollItem();
    if (!item) return {};
    // Needing 5 and owning 3 leaves 2 to be paid for in gold; owning more than needed gives 0, not
    // a negative price.
    const int64_t missing = std::max(saturated(int64_t(getStonesNeeded()) - ownedStones()), 0);
    return {
        .hasStones = ownedStones() > 0 && missing == 0,
        .gold = missing * getPrice(Stone),
        .silver = xilianHelper::getInstance()->getXilianSilverValue(item, countLocks(*item), m_type)};
}

// Its buttons

void XilianAgainPanel::lock(int itemId, int type, bool on)
{
    // Pending from here until onItemModified reports the piece in the slot; meanwhile the buttons
    // start no roll.
    m_lock.begin(MessageId::LockProperty);
    NET_XilianLockUnlock(itemId, type, on);
}

void XilianAgainPanel::onAutomaticButton()
{
    if (m_status == Idle && m_lock.isPending()) return;   // the price depends on it
    // The same button starts, stops or saves, as its caption in setStatus says.
    if (m_status == Idle)
        m_flow->beginAutomatic();
    else if (m_status == Automatic)
        m_flow->endAutomatic();
    else if (!m_flow->awaitsResult())   // the awaited result may have replaced the one in sight
        NET_XilianSaveCancelProp(Save);
}

void XilianAgainPanel::onRollButton()
{
    tutorial().SetClickUIElement(GuideWindow::Rerolling, RollButton);
    if (m_status == Idle && m_lock.isPending()) return;
    if (m_status == Idle)
        m_flow->rollOnce();
    else if (!m_flow->awaitsResult())
        giveUpResult([] { NET_XilianSaveCancelProp(Cancel); });
}

void XilianAgainPanel::giveUpResult(std::function<void()> then)
{
    // The question comes only for a waiting result that m_flow finds worth it. Otherwise the given
    // action runs at once; after a refusal it doesn't run at all.
    const bool isPrecious = m_status == ResultWaits && m_flow->isGoldNotLock(m_result);
    CheckChain(this).confirmIf(isPrecious, text(SmithText::DropTopProperty)).then(std::move(then));
}

void XilianAgainPanel::onAutomatic(bool running)
{
    // When the automatic stops, a result still on its way counts like one in hand. The buttons
    // then already read save and discard, but do nothing until it arrives.
    const bool hasResult = !m_result.empty() || m_flow->awaitsResult();
    setStatus(running ? Automatic : hasResult ? ResultWaits : Idle);
}

void XilianAgainPanel::sendReroll(const ITEM_ATTRIBUTE& item, bool wait)
{
    // Remembered so that onResult can bring this piece back into the slot.
    m_rolledId = item.playerItemId;
    NET_Xilian(m_rolledId, m_type, wait);
}

// The server

void XilianAgainPanel::onItemModified(const ITEM_ATTRIBUTE& item)
{
    // Compares the objects themselves, so changes to other items neither end the pending lock nor
    // redraw the panel.
    if (&item != getRerollItem()) return;
    m_lock.end();
    showItem();
}

void XilianAgainPanel::onResult(const CReadNetData& packet)
{
    m_grid->doubleClickItem(m_rolledId);   // another piece may lie there after a long wait
    if (m_status == ResultWaits)           // the automatic's last result replaces the one in sight
        for (UIGButton* button : {m_automaticButton, m_rollButton}) changeMeaning(button);
    // During the automatic the status stays, and the left button remains a stop button.
    if (m_status == Idle) setStatus(ResultWaits);
    const auto message = packet.parse<proto::DrillFactorProtp::GetViceProp>();
    // Each result replaces the previous one completely.
    m_result.clear();
    for (const auto& rolled : message.viceproplist())
        m_result.push_back(
            {.propertyType = EAdditionPropertyType(rolled.vicetype()),
             .propertyValue = rolled.vicevalue(),
             .drillFactor = rolled.drillfactor()});
    if (getRerollItem()) m_compare->resetRight(m_result);
    showPrices();
    // The flow hears of the result last, so that anything it calls here finds the result and the
    // prices renewed.
    m_flow->onResult(m_result);
}

void XilianAgainPanel::onRolled(const CReadNetData& packet)
{
    std::string tip;
    // An unreadable or empty text simply shows no tip.
    if (packet.read(tip) && !tip.empty()) ShowTexttip(tip, Green);
}

void XilianAgainPanel::onSavedOrCancelled()
{
    // Ended before the status is set, because ending may report through onAutomatic, which would
    // see the old result and choose ResultWaits. Idle has to have the last word.
    if (m_flow->isAutomatic()) m_flow->endAutomatic();
    setStatus(Idle);
    m_result.clear();
    m_compare->resetRight({});
    showPrices();
}
