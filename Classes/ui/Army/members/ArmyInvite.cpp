/*
 * Takes a name from one text field, typed or filled in from the friend list, and sends an
 * invitation to it on Ok. The friend list doesn't return its choice: it comes as a Picked notice,
 * which only fills the field, so Ok is still needed.
 */
#include "ui/Army/members/ArmyInvite.h"

#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/MallFriendList.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/widgets/frames/NameDialog.h"
#include "ui/widgets/notices/MsgBox.h"

ArmyInvite* ArmyInvite::create()
{
    return created(new ArmyInvite);
}

bool ArmyInvite::init()
{
    if (!DialogFrame::init({590, 300}, text(ArmyText::InviteTitle), ArmyTitle)) return false;
    addInnerBox(110);
    // The field starts where the label ends, so a longer translation pushes the field and its
    // button to the right together.
    const float x =
        put(this, label(text(ArmyText::InviteWhom))).anchor(0, 0.5f).at(27, 145)->boundingBox().right();
    m_name = putNameField(this, {x, 125, 150, 40}, text(ArmyText::TypeName), {18});
    auto pickFriend = [this] { Placed(open(MallFriendList::create())).anchor(0, 0.5f).at(100, 150); };
    put(this, armyButton(ArmyText::PickFriend, {this, pickFriend})).anchor(0, 0.5f).at(x + 150, 145);
    addOkAndCancel({this, &ArmyInvite::onOk}, {18});
    listen(FriendNotice::Picked, &ArmyInvite::onFriendPicked);
    return true;
}

void ArmyInvite::onFriendPicked(int index)
{
    // An index without a friend behind it leaves the typed name as it was.
    const auto picked = pickedFriend(index);
    if (!picked) return;
    // Inserting adds to the text already there, so the field is emptied first.
    m_name->clearContent();
    m_name->insertString(picked->name);
}

void ArmyInvite::onOk()
{
    if (m_name->getContentLength() == 0)
        showNotice(text(ArmyText::InviteEmpty));
    else
        PlayerActions::inviteToArmy(m_name->getTextContent());
}
