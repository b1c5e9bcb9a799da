/*
 * Hands the enhancement of a source piece on to a target, with or without the properties. A change
 * in the InheritFrame or of the check box runs updateStatus, which takes both prices from the
 * target alone and enables the button once both pieces are there. A press is judged by onInherit,
 * confirmed in confirmInherit and sent from there; the pieces are left alone until the
 * InheritEquip notice reaches onInherited.
 */
#include "ui/BlacksmithShop/tabs/BlacksmithShopContentInherit.h"

#include "common/Notices.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ExplodeInheriteHleper.h"
#include "game/items/ItemAttribute.h"
#include "net/requests/EquipmentRequests.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/tabs/InheritFrame.h"
#include "ui/widgets/buttons/CheckBox.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
// Numbers under which the tutorial knows the parts of this tab. They count on from 801, so Source
// is 802 and InheritButton 806; a new entry in the middle would shift those after it.
enum Element
{
    SourceSlot = 801,
    Source,
    TargetSlot,
    Target,
    Grid,
    InheritButton
};

// Goes out as the last argument of NET_Inherit: 1 for the level, 2 with the properties as well.
enum Mode
{
    LevelOnly = 1,
    WithProperties
};

// The errors that are explained to the player. An error that is neither None nor listed here ends
// the press without a word.
const std::map<InheritError, int> Refusals = {
    {InheritError::OtherKind, SmithText::HeirOfOtherKind},
    {InheritError::SourceNotHigher, SmithText::HeirNotLower},
    {InheritError::BeyondTarget, SmithText::HeirTooPlain}};
}

void BlacksmithShopContentInherit::initDisplayElements(const BlacksmithShopModel& model)
{
    using Tab = BlacksmithShopContentInherit;
    putBoards();
    putEquipment(model, 5, {503, 86});
    m_frame = put(this, InheritFrame::create(m_equipment)).at(56, 346);
    m_frame->setChange({this, &Tab::updateStatus});

    m_gold = costLabel(Money::boundGold(), Line::AtMiddle);
    put(this, Line::create({label(text(SmithText::InheritanceCost), 18, Yellow), m_gold}))
        .anchor(0, 0.5f)
        .at(103, 318);
    m_silver = put(this, costLabel(Money::silver(), Line::AtMiddle)).anchor(0, 0.5f).at(306, 318);
    m_withProperties =
        put(this, smithCheckBox(SmithText::WithProperties, {4, 4}, {25})).anchor(0, 0).at(306, 257);
    // The caption gets the width from the box's left edge at 306 to 485, which is 179.
    m_withProperties->fitCaption(485 - 306);
    // The same handler serves ticking and unticking, since either one changes the gold price.
    m_withProperties->setTarget(this, &Tab::updateStatus, &Tab::updateStatus);
    m_button = put(this, smithButton(SmithText::Inherit, {this, &Tab::onInherit}, {193, 41})).at(171, 208);
    put(this, paragraph(text(SmithText::InheritanceHint), 380)).anchor(0, 1).at(62, 201);

    tutorial().AddUIElement(
        nullptr, this, Rect{895, 563, 50, 50}, ElementKind::Area, GuideWindow::InheritanceTab,
        GuideElement::Close);
    showToGuide(GuideWindow::InheritanceTab, Grid, m_equipment);
    showToGuide(GuideWindow::InheritanceTab, SourceSlot, m_frame->getSlots().front());
    showToGuide(GuideWindow::InheritanceTab, TargetSlot, m_frame->getSlots().back());
    showToGuide(GuideWindow::InheritanceTab, InheritButton, m_button);
    listen(UiNotice::InheritEquip, &Tab::onInherited);
    updateStatus();
}

void BlacksmithShopContentInherit::updateStatus()
{
    const ExplodeInheriteHleper& rules = *ExplodeInheriteHleper::getInstance();
    const ITEM_ATTRIBUTE *source = m_frame->getSource(), *target = m_frame->getTarget();
    // Gold is charged for the properties, so it is 0 while the box is unticked. Without a target
    // the label shows NoPrice instead, whatever this value is.
    const int64_t gold = m_withProperties->isCheck() ? rules.getInheritGold(target) : 0;
    m_gold->setPrice(target ? gold : NoPrice);
    m_silver->setPrice(target ? rules.getInheritMoney(target) : NoPrice);
    m_button->setEnableTouch(source && target, true);
    m_frame->setNeedXilianInherit(m_withProperties->isCheck());
    // Repeated at each update, because the item frames in the slots are looked up anew when the
    // contents change.
    showToGuide(GuideWindow::InheritanceTab, Source, m_frame->getSlots().front()->getItemFrame());
    showToGuide(GuideWindow::InheritanceTab, Target, m_frame->getSlots().back()->getItemFrame());
}

void BlacksmithShopContentInherit::onInherit()
{
    // Reported before the pair is judged, so a refused press counts for the tutorial as well.
    tutorial().SetClickUIElement(GuideWindow::InheritanceTab, InheritButton);
    const InheritError error =
        ExplodeInheriteHleper::judgeInheritError(m_frame->getSource(), m_frame->getTarget());
    if (error == InheritError::None)
        confirmInherit(*m_frame->getSource(), *m_frame->getTarget());
    else if (Refusals.contains(error))
        ShowTexttip(text(Refusals.at(error)), Red, WarningTip);
}

void BlacksmithShopContentInherit::confirmInherit(const ITEM_ATTRIBUTE& source, const ITEM_ATTRIBUTE& target)
{
    // Mode and gold are fixed at the press; the box may be changed while the questions are open.
    const Mode mode = m_withProperties->isCheck() ? WithProperties : LevelOnly;
    const CheckChain::Box box{text(SmithText::InheritanceQuestion)};
    CheckChain chain(this);
    chain.confirmIf(bindsWhenWorkedOn(target), text(SmithText::InheritingBinds), box);
    if (mode == WithProperties)
    {
        // The amount on the label is both named in the question and demanded by needGold, so the
        // two agree: at a price of 50 the player reads 50 and needs 50.
        const int64_t gold = m_gold->getAmount();
        chain.confirm(
            source.name + text(SmithText::HandAllOnTo) + target.name + text(SmithText::HandAllOnFor) +
            std::to_string(gold) + text(SmithText::HandAllOnEnd));
        chain.needGold(Money::anyGold(), gold);
    }
    else
        chain.confirm(
            text(SmithText::HandOn) + source.name + text(SmithText::HandOnTo) + target.name +
                text(SmithText::HandOnEnd),
            box);
    // Captures the ids by value, because the answer may come after this call has returned and the
    // references with it.
    chain.then([mode, from = source.playerItemId, to = target.playerItemId] { NET_Inherit(from, to, mode); });
}

void BlacksmithShopContentInherit::onInherited()
{
    ShowTexttip(text(SmithText::Inherited), Green);
    m_frame->onSuccessInherit();
}
