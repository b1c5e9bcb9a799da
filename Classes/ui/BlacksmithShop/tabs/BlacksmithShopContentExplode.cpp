/*
 * Takes apart what lies in the frame of the open page, either equipment or materials. Cost, button
 * and preview follow that frame: a change in it, a change of silver or a turn of the page runs
 * updateStatus. A press leads through the questions to sendExplode, which begins m_reply before
 * the request goes out. Deletions that arrive while the reply is pending are put off, so that the
 * effect still finds the pieces in their slots; endLock then works through them.
 */
#include "ui/BlacksmithShop/tabs/BlacksmithShopContentExplode.h"
#include "game/world/World.h"

#include "common/Notices.h"
#include "game/items/ItemAttribute.h"
#include "net/requests/EquipmentRequests.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/tabs/ExplodeFrames.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/texttip.h"

void BlacksmithShopContentExplode::initDisplayElements(const BlacksmithShopModel& model)
{
    using Tab = BlacksmithShopContentExplode;
    constexpr Point GridPlace{503, 190};
    putBoards();
    m_tabs = put(this, TabRow::create(
                           {text(SmithText::EquipmentTab), text(SmithText::MaterialTab)},
                           {0, {178, 54}, {25, Pale, Pale, 0, 0}}))
                 .at(505, 460)
                 .click(this, &Tab::showPage);
    putEquipment(model, 3, GridPlace);
    m_materials = put(this, BlacksmithPropScrollFrame::create(3, 5)).at(GridPlace);
    m_materials->addStacks(model.getStacks());
    put(this, paragraph(text(SmithText::DecompositionHint), 400, 18, Orange)).anchor(0, 1).at(516, 185);

    m_equipFrame = created(new ExplodeFrame, m_equipment);
    m_propFrame = created(new ExplodePropFrame, m_materials);
    for (ExplodeFrame* frame : {m_equipFrame, m_propFrame})
        put(this, frame).at(80, 220)->setChange({this, &Tab::updateStatus});
    put(this, label(text(SmithText::Yield), 18, Orange)).anchor(0, 0).at(83, 380);
    m_preview = put(this, ExplodeTipPanel::create()).at(79, 100);

    m_cost = costLabel(Money::silver().withIcon(""));
    Label* caption = label(text(SmithText::DecompositionCost), 18, Yellow);
    put(this, Line::create({caption, m_cost, Sprite::create(Money::silver().icon)}, 0, Line::AtFoot))
        .at(175, 167);
    m_button =
        put(this, smithButton(SmithText::Decompose, {this, &Tab::onDecompose}, {193, 41})).at(171, 106);

    listen(UiNotice::DecomposeItems, &Tab::getExplodeResult);
    listen(UiNotice::Silver, &Tab::updateStatus);
    // A failed request must release the deletions too, or they would wait in m_deletedMeanwhile
    // until some later reply.
    m_reply.onFailure({this, &Tab::endLock});
    // Comes last, because it runs updateStatus, which uses the cost label, the button and the
    // preview.
    showPage(Equipment);
}

void BlacksmithShopContentExplode::preparePutEquipment(int playerItemId)
{
    const ITEM_ATTRIBUTE* item = World::getInstance()->getItemById(playerItemId);
    // Done before the double click, so that a property is met with the materials page open. An id
    // without a record leaves the page as it is.
    if (item && item->itemType == EItemType::Property) m_tabs->select(Materials);
    BlacksmithShopContent::preparePutEquipment(playerItemId);
}

void BlacksmithShopContentExplode::showPage(int page)
{
    m_equipment->setVisible(page == Equipment);
    m_equipFrame->setVisible(page == Equipment);
    m_materials->setVisible(page == Materials);
    m_propFrame->setVisible(page == Materials);
    updateStatus();
}

ExplodeFrame* BlacksmithShopContentExplode::getFrame() const
{
    // The visibility that showPage sets is the sole record of which page is open.
    return m_equipFrame->isVisible() ? m_equipFrame : m_propFrame;
}

void BlacksmithShopContentExplode::updateStatus()
{
    const ExplodeFrame* frame = getFrame();
    m_cost->setPrice(frame->isEmpty() ? NoPrice : frame->getMoney());
    m_button->setEnableTouch(!frame->isEmpty() && m_cost->isAffordable(), true);
    m_preview->clearPanel();
    frame->refereshDecomposesItems(m_preview);
}

// The request

void BlacksmithShopContentExplode::onDecompose()
{
    // Equipment can bring up both questions. The second is left out for materials, as it depends
    // on the frame of the open page.
    const CheckChain::Box box{text(SmithText::DecompositionQuestion)};
    CheckChain(this)
        .confirmIf(getFrame()->havePurpleEquipment(), text(SmithText::PreciousEquipment), box)
        .confirmIf(getFrame() == m_equipFrame, text(SmithText::GoneForGood), box)
        .then([this] { sendExplode(); });
}

void BlacksmithShopContentExplode::sendExplode()
{
    if (getFrame()->isEmpty()) return;   // the piece has gone while the player was asked
    const std::string list = getFrame()->writeExplodeStr();
    const bool ofEquipment = getFrame() == m_equipFrame;
    m_reply.begin(MessageId::DecomposeItems);
    // The list goes in the first argument for equipment and in the second for materials.
    NET_Explode(ofEquipment ? list : "", ofEquipment ? "" : list);
}

void BlacksmithShopContentExplode::getExplodeResult()
{
    // Must precede endLock, whose deletions take the pieces out of their slots.
    getFrame()->doExplodeEffect();
    endLock();
    ShowTexttip(text(SmithText::Decomposed), Green);
    if (getFrame() != m_propFrame) return;

    // Equipment leaves its slots through onDeleteEquip, but materials are cleared here. The stack
    // is read from the slot, so it is spent before the slot is given back.
    for (WorkSlot* slot : m_propFrame->getFilledSlots())
    {
        m_materials->spend(slot->getStack());
        m_propFrame->giveBack(slot);
    }
}

void BlacksmithShopContentExplode::endLock()
{
    // The exchange empties the member before the loop starts. Should onDeleteEquip put an id off
    // again, it goes into a fresh list and not into the one being walked.
    for (int id : std::exchange(m_deletedMeanwhile, {})) onDeleteEquip(id);
}

// The piece's record may be gone by now, and with it what its icons know of it.
void BlacksmithShopContentExplode::onDeleteEquip(int playerItemId)
{
    if (m_reply.isPending()) return m_deletedMeanwhile.push_back(playerItemId);

    auto isGone = [=](const ItemFrame* frame) {
        return !frame->getItemAttribute() || frame->getItemAttribute()->playerItemId == playerItemId;
    };
    for (WorkSlot* slot : m_equipFrame->getFilledSlots())
        if (isGone(slot->getItemFrame())) m_equipFrame->giveBack(slot);
    m_equipment->setFrame(m_equipment->find(isGone), nullptr);
}
