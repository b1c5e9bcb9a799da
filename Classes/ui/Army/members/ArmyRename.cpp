/*
 * Asks for a new army name and sends it by one of two requests, chosen by how the renaming is paid
 * for. Without an item the dialog waits for the ArmyRenamed notice and then closes; with an item
 * it closes as soon as the request is sent.
 */
#include "ui/Army/members/ArmyRename.h"

#include "common/Notices.h"
#include "net/Requests.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/frames/NameDialog.h"
#include "ui/widgets/notices/MsgBox.h"

ArmyRename* ArmyRename::create(bool withItem, int playerItemId)
{
    return created(new ArmyRename, withItem, playerItemId);
}

bool ArmyRename::init(bool withItem, int playerItemId)
{
    if (!DialogFrame::init({590, 380}, text(ArmyText::Rename), ArmyTitle)) return false;
    m_withItem = withItem;
    m_playerItemId = playerItemId;

    addInnerBox(190);
    put(this, label(text(ArmyText::NewName), 18, Honey)).anchor(0.5f, 0).at(295, 230);
    m_name = putNameField(this, {210, 170, 170, 40}, text(ArmyText::NewName), {18}, 10);
    m_name->setLimitNum(InputTextField::ArmyName);
    setTapArea(m_name, {490, 50}, 20);
    put(this, label(text(ArmyText::NameLength), 18, Dust)).anchor(0, 0).at(380, 170);
    // The price is told only when no item pays for the renaming.
    if (!withItem) put(this, paragraph(text(ArmyText::RenamePrice), 522, 18, Dust)).anchor(0, 1).at(33, 150);
    put(this, armyButton(Text::Ok, {this, &ArmyRename::onOk})).anchor(0.5f, 0.5f).at(295, 50);
    listen(UiNotice::ArmyRenamed, &ArmyRename::onRenamed);
    return true;
}

void ArmyRename::onOk()
{
    const std::string name = m_name->getTextContent();
    // An empty name is refused here, with the dialog left open for another try.
    if (name.empty()) return showNotice(text(ArmyText::NameEmpty));
    if (!m_withItem) return ask(MessageId::RenameArmy, name);
    // The item's id travels with the name, so the server knows which item to take.
    ask(MessageId::RenameArmyByItem, name, m_playerItemId);
    close();
}

void ArmyRename::onRenamed()
{
    showNotice(text(ArmyText::Renamed));
    close();
}

void armyRenameFun(int playerItemId)
{
    openInScene(ArmyRename::create(true, playerItemId));
}
