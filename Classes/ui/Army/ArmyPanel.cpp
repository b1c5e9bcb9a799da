/*
 * Decides by the player's army id what to open: the list of armies for 0, otherwise a request for
 * the army's data. The window itself is opened later, by the first Changed notice that finds a
 * record in the mediator. Founding an army leads from the list into the same loading path, and
 * leaving, dissolving or handing over closes the panel.
 */
#include "ui/Army/ArmyPanel.h"

#include "common/nodes/Screen.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyView.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Army/joining/ArmyList.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
int& playersArmyId()
{
    return player().armyId;
}
}

ArmyPanel* ArmyPanel::create()
{
    return created(new ArmyPanel);
}

bool ArmyPanel::init()
{
    if (!GameWindow::init(getScreenSize())) return false;
    announceEnd();
    tutorial().AddUI(this, GuideWindow::Army);

    m_mediator = ArmyMediator::create();   // first, so that it hears each reply before the panel does
    listen(UiNotice::CreateArmy, &ArmyPanel::onCreated);
    listen(ArmyNotice::Changed, &ArmyPanel::onArmyChanged);
    listen(UiNotice::PlayerArmy, &ArmyPanel::onPlayersArmy);
    listen(UiNotice::DissolveArmy, &ArmyPanel::exit);
    listen(UiNotice::LeaveArmy, &ArmyPanel::exit);
    listen(UiNotice::HandOverArmy, &ArmyPanel::onHandedOver);

    if (playersArmyId() != 0)
        loadArmy();
    else
        m_list = open(ArmyList::create(this));
    return true;
}

void ArmyPanel::loadArmy()
{
    m_mediator->getArmyEvent();
    tell(MessageId::Army);
    LoadingManager::Instance()->Enter({this, &ArmyPanel::closeIfEmpty}, MessageId::Army, 10);
}

// Handed to the loading indicator in loadArmy(). It spares a panel whose window has opened and
// closes one that would stay empty.
void ArmyPanel::closeIfEmpty()
{
    if (!m_view) close();
}

void ArmyPanel::onCreated()
{
    if (m_list) m_list->removeFromParent();
    // The mediator has already stored the new army by now, because it registered for this reply
    // first.
    playersArmyId() = m_mediator->getArmy()->getArmyData().id;
    loadArmy();
}

void ArmyPanel::onArmyChanged()
{
    // Changed is also sent for events, welfare and membership. The first test keeps a second
    // window from opening, the second waits for the record.
    if (m_view || !m_mediator->hasRecord()) return;
    m_view = open(ArmyView::create(m_mediator->getArmy(), {this, &ArmyPanel::exit}));
}

void ArmyPanel::onPlayersArmy()
{
    // The notice matters here just when the id has become 0; with another id the player still has
    // an army.
    if (playersArmyId() != 0) return;
    showNotice(text(ArmyText::NoLongerMember));
    exit();
}

void ArmyPanel::onHandedOver()
{
    ShowTexttip(text(ArmyText::HandedOver), Green, ConfirmationTip);
    exit();
}
