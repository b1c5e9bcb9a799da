/*
 * Holds what the building windows share: waiting hidden for the first reply, the experience bar
 * and the way to pay. Level and experience are read from the army each time and not copied, so
 * after ArmyNotice::Built the bar, an open payment dialog and the derived window can all be
 * renewed from the same record.
 */
#include "ui/Army/station/ArmyBuildingWindow.h"

#include "common/Saturated.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Army/station/ArmyBuild.h"
#include "ui/widgets/notices/PendingReply.h"

bool ArmyBuildingWindow::init(Army* army, e_ArmyType type)
{
    m_army = army;
    m_type = type;
    return DialogFrame::init({745, 520}, getBuildingName(type), ArmyTitle, {.titleDrop = 53});
}

void ArmyBuildingWindow::askAndHide(MessageId::Id request)
{
    setVisible(false);
    tell(request);
    closeUnlessAnswered(this, request);
}

Node* ArmyBuildingWindow::createProgress()
{
    m_bar = ArmyExpBar::create(ArmyExpBar::OfBuilding);
    m_bar->show(getState().exp, getNeeded());
    UIGButton* build =
        armyButton(ArmyText::Build, {this, &ArmyBuildingWindow::openPayment}, buttonSize(0.7f));
    listen(ArmyNotice::Built, &ArmyBuildingWindow::onPaid);
    return Line::create({m_bar, build}, 10);
}

void ArmyBuildingWindow::onPaid(const CReadNetData& packet)
{
    int type;
    // The notice is sent for whichever building was paid into, so other types are skipped.
    if (!packet.read(type) || type != m_type) return;
    m_bar->show(getState().exp, getNeeded());
    // The payment dialog may be closed by now, which the weak pointer tells.
    if (m_payment) m_payment->setDevelop(saturated(int64_t(getNeeded()) - getState().exp));
    onBuilt();
}

void ArmyBuildingWindow::openPayment()
{
    const ArmyActivityData state = getState();
    // With 1000 needed and 400 gained, 600 are missing. The subtraction is made in 64 bits and
    // clamped, so extreme values can't wrap.
    const int missing = saturated(int64_t(getNeeded()) - state.exp);
    m_payment = open(ArmyBuild::create(m_type, missing, saturated(int64_t(state.level) + 1), state.exp));
}
