/*
 * Shows the holes of one piece of equipment and sends the requests to drill them and to set or
 * remove jewels. initHoleWithEquipItem remembers the piece and brings each hole into its state;
 * taps, drops and offers from the jewel grid then start the actions. Drilling and setting run
 * through a CheckChain, whose last step sends the request. The actions don't change the holes
 * themselves, so a new state appears only when initHoleWithEquipItem is called again.
 */
#include "ui/BlacksmithShop/tabs/InlayJewelFrame.h"

#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "game/items/StrongRule.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/BlacksmithShop/JewelDescription.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr int DrillDiamond = 2050102;
constexpr int HolePrice = 50, HoleConsumptionTag = 0;

// The second label hangs 23 below the first one's lower edge, so it moves along with the height of
// the first.
Node* createDiamondQuestion(int diamonds)
{
    Node* question = Node::create();
    Placed(question).size(500, 100).anchor(0.5f, 0.5f);
    const std::string owned =
        text(SmithText::Diamonds) + std::to_string(diamonds) + text(SmithText::DiamondsEnd);
    Label* first = put(question, label(owned, 20)).anchor(0, 1).at(0, 100);
    const std::string asks = text(SmithText::HoleTakesDiamond) + "\n" + text(SmithText::OpenIt);
    put(question, Label::create(asks, "Arial", 20, {.box = {500, 0}}))
        .color(Pale)
        .anchor(0.5f, 1)
        .at(250, first->boundingBox().y - 23);
    return question;
}

// Adds the payment step to the caller's chain. A player who has a drill diamond is asked about
// using it; otherwise the question is about gold.
void askForPayment(CheckChain& chain)
{
    if (const int diamonds = World::getInstance()->getBackpackItemNum(DrillDiamond))
    {
        // The chain goes on only through the OK button, which is given the next step.
        chain.step([=](Handler<Object*> next) {
            ShowMsgBox(
                createDiamondQuestion(diamonds), text(SmithText::UseDiamond), MsgBox::OkCancel, {.ok = next});
        });
        return;
    }
    // One purse must cover the whole price: 30 bound gold and 30 gold don't pay for a hole of 50.
    auto canPay = [] { return Money::boundGold().isEnough(HolePrice) || Money::gold().isEnough(HolePrice); };
    chain.confirm(text(SmithText::HoleForGold), {text(SmithText::OpenHole), HoleConsumptionTag})
        .need(canPay, [] { ShowDepositGold(); });
}
}

InlayJewelItem* InlayJewelItem::create(Handler<> tapOnLock)
{
    return created(new InlayJewelItem, std::move(tapOnLock));
}

bool InlayJewelItem::init(Handler<> tapOnLock)
{
    if (!WorkSlot::init(Plain)) return false;
    m_padlock = put(this, button("PublicResource/ItemBox/LockBoxClose.png", this, [=] { tapOnLock(); }))
                    .center()
                    .z(5);
    Node* box = putBox(this, {102, 28, 148, 37}, "FrameUnselect.png");
    m_description = put(box, label("")).anchor(0, 0).at(3, 3);
    // No equipment is chosen yet, so the hole starts locked and without a text.
    lockHole(false);
    return true;
}

void InlayJewelItem::lockHole(bool withText)
{
    // A jewel from the piece shown before must not stay in a locked hole.
    setItem(nullptr);
    setLocked(true, withText ? text(SmithText::HoleLocked) : "");
}

void InlayJewelItem::openHole()
{
    setLocked(false, "");
}

void InlayJewelItem::setLocked(bool locked, const std::string& description)
{
    m_locked = locked;
    Placed(m_padlock).visible(locked);
    describe(description);
}

void InlayJewelItem::describe(const std::string& description)
{
    m_description->setText(description);
}

// Does nothing on a locked hole, so openHole has to come first.
void InlayJewelItem::addItem(int jewelId, int equipItemId)
{
    if (m_locked) return;
    setItem(ItemFrame::create(jewelId, 0));
    describe(getJewelDescription(jewelId, equipItemId));
}

// The frame

InlayJewelFrame* InlayJewelFrame::create(BlacksmithPropScrollFrame* jewels)
{
    return created(new InlayJewelFrame, jewels);
}

bool InlayJewelFrame::init(BlacksmithPropScrollFrame* jewels)
{
    jewels->setOffer({this, &InlayJewelFrame::toInlayJewel});
    // The number is captured by value, so each hole's handlers keep their own. Hole 1 is at a
    // height of 350 and hole 4 at 50.
    for (int hole = 1; hole <= Holes; ++hole)
    {
        auto onDrop = [=, this](WorkSlot*, Point drop) {
            // A jewel dragged out is removed only when it is dropped over the jewel grid; dropped
            // elsewhere, it sends no request.
            if (jewels->isContainPoint(drop)) toRemoveJewel(hole);
        };
        InlayJewelItem* item = InlayJewelItem::create({this, [=, this] { toOpenHole(hole); }});
        item->setTakeOut({this, [=, this] { toRemoveJewel(hole); }});
        item->setDragOut({this, onDrop});
        m_holes[hole - 1] = put(this, item).at(50, 450 - 100 * hole);
    }
    return true;
}

void InlayJewelFrame::initHoleWithEquipItem(ITEM_ATTRIBUTE* equipment)
{
    m_equipment = equipment;
    // Locking them all first clears what the last piece left behind. The pointer serves as the
    // flag for the text, so without equipment the holes stay blank.
    for (InlayJewelItem* hole : m_holes) hole->lockHole(equipment);
    if (!equipment) return;

    for (const PlayerEquipInlay& inlay : equipment->playerEquipProp.inlayPropertyList)
    {
        // Entries that aren't open or lie outside the four holes are skipped, which keeps getHole
        // within its array.
        if (!inlay.openFlag || inlay.position < 1 || inlay.position > Holes) continue;
        getHole(inlay.position)->openHole();
        if (inlay.inlayId) getHole(inlay.position)->addItem(inlay.inlayId, equipment->itemId);
    }
}

// Without a drop point the first free hole is taken. With one, only a free hole under that point
// will do, even if others are free.
int InlayJewelFrame::findFreeHole(std::optional<Point> drop) const
{
    for (int hole = 1; hole <= Holes; ++hole)
        if (getHole(hole)->isFree() && (!drop || getHole(hole)->isContainPoint(*drop))) return hole;
    return 0;
}

// Compares the kinds and not the item ids, so different jewels of one kind can't share a piece.
bool InlayJewelFrame::hasJewelLike(int jewelId) const
{
    return std::ranges::any_of(m_holes, [=](InlayJewelItem* hole) {
        return getPropKindById(hole->getStack().itemId) == getPropKindById(jewelId);
    });
}

// Needs m_equipment to be set, which toInlayJewel has made sure of by then. If the rule allows
// level 3, a jewel of level 3 passes and one of level 4 is refused.
bool InlayJewelFrame::isJewelLevelTooHigh(int jewelId) const
{
    const StrongRule& rule = *StrongRule::getInstance();
    const int level = getPropOrderById(jewelId);
    if (level <= rule.getMaxInlayStoneLevel(m_equipment->itemId)) return false;

    const std::string needed = std::to_string(rule.getMinLevelStoneCanInlay(level));
    ShowTexttip(
        getItemNameById(jewelId) + text(SmithText::JewelNeedsLevel) + needed +
            text(SmithText::JewelNeedsLevelEnd),
        Red);
    return true;
}

// Requests

void InlayJewelFrame::toOpenHole(int hole)
{
    if (!m_equipment) return;
    const std::string binds = text(SmithText::HoleBinds) + m_equipment->name + text(SmithText::HoleBindsEnd);
    CheckChain chain(this);
    askForPayment(chain);
    // Payment is settled before the question about binding, which comes only if the work would
    // bind the piece. The id is copied because the piece itself may be gone when the player
    // answers.
    chain.confirmIf(bindsWhenWorkedOn(*m_equipment), binds, {text(SmithText::OpenHole)})
        .then([hole, id = m_equipment->playerItemId] { tell(MessageId::DrillHole, id, hole); });
}

void InlayJewelFrame::toInlayJewel(ItemFrame* jewel, std::optional<Point> drop)
{
    const BlacksmithPropData stack = StackFrame::stackOf(jewel);
    const int hole = m_equipment ? findFreeHole(drop) : 0;
    // A tap without a free hole gets a warning, while a drop that misses one is ignored silently.
    if (!hole && !drop) ShowTexttip(text(SmithText::NoFreeHole), Red, WarningTip);
    if (!hole) return;
    // These checks come before the question about binding, so the player isn't asked about a jewel
    // that would be refused.
    if (hasJewelLike(stack.itemId)) return ShowTexttip(text(SmithText::JewelKindTaken), Red);
    if (isJewelLevelTooHigh(stack.itemId)) return;

    const std::string binds =
        text(SmithText::InlayBinds) + m_equipment->name + text(SmithText::InlayBindsEnd);
    CheckChain(this)
        .confirmIf(bindsWhenWorkedOn(*m_equipment), binds, {text(SmithText::InlayTitle)})
        .then([=, id = m_equipment->playerItemId] {
            ask(MessageId::InlayJewel, id, hole, stack.itemId, stack.bind);
        });
}

// Asks the player nothing first, and sends nothing while no piece is chosen.
void InlayJewelFrame::toRemoveJewel(int hole)
{
    if (m_equipment) ask(MessageId::RemoveJewel, m_equipment->playerItemId, hole);
}
