/*
 * Brings a new contact into the private chat in one of two ways. A typed name is checked here and
 * then passed to the chat model, which asks for the player; a friend picked from the friend list
 * arrives by notice and goes straight into the contact list. Both ways end by closing the dialog.
 */
#include "ui/Chat/CAddContactView.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Chat/CChatModel.h"
#include "ui/Chat/ChatTexts.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/Friends/MallFriendList.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/frames/NameDialog.h"
#include "ui/widgets/notices/MsgBox.h"

CAddContactView* CAddContactView::create(CChatModel& model)
{
    return created(new CAddContactView, model);
}

bool CAddContactView::init(CChatModel& model)
{
    m_model = &model;
    if (!DialogFrame::init({590, 300}, text(ChatText::AddContactTitle), {32, Lemon})) return false;
    Placed(getTitle()).anchor(0.5f, 1).at(295, 265);
    addInnerBox(110);

    // The prompt's width depends on its text, so field and friend button are placed from its right
    // edge. A prompt 120 wide puts the field from 180 to 370 and the button at 390.
    const Rect prompt = put(this, label(text(ChatText::AddContactPrompt), 25, Cream))
                            .anchor(0, 0.5f)
                            .at(50, 150)
                            ->boundingBox();
    const Rect frame{prompt.right() + 10, 130, 190, 40};
    m_name = putNameField(this, frame, text(ChatText::AddContactPlaceholder), {25, White}, 15);

    put(this, textButton(text(Text::Ok), {this, &CAddContactView::addContact}, {20, Cream})).at(57, 30);
    put(this, textButton(text(Text::Cancel), {this, &CAddContactView::close}, {20, Cream})).at(335, 30);
    put(this, textButton(text(FriendText::PickFriend), {this, &CAddContactView::openFriendList}, {20, Cream}))
        .at(frame.right() + 20, frame.y - 5);
    listen(FriendNotice::Picked, &CAddContactView::getFriend);
    return true;
}

void CAddContactView::addContact()
{
    const std::string name = m_name->getTextContent();
    // Each refusal returns before close, so the dialog stays open with the typed name still in it.
    if (name.empty()) return ShowMsgBox(text(ChatText::NameMissing), text(Text::Warning), MsgBox::Ok);
    if (name == player().nickName)
        return ShowMsgBox(text(ChatText::OwnName), text(Text::Warning), MsgBox::Ok);
    if (m_model->getContacts().find(name))
        return ShowMsgBox(text(ChatText::ContactAlready), text(Text::Warning), MsgBox::Ok);
    // The dialog closes without waiting for the answer; the model keeps in mind that it was asked
    // for a new contact rather than for a chat.
    m_model->askForContact(name, CChatModel::Awaited::NewContact);
    close();
}

void CAddContactView::openFriendList()
{
    open(MallFriendList::create());
}

void CAddContactView::getFriend(int index)
{
    const std::optional<PlayerFriend> picked = pickedFriend(index);
    // The notice may come with an index that names no friend, or while this dialog isn't on stage;
    // both are ignored.
    if (!picked || !isRunning()) return;
    ContactDetails details{PlayerSummary::of(*picked), picked->falg};
    details.armyName.clear();

    ContactList& contacts = m_model->getContacts();
    // The contact must be in the list before it can be moved and chosen by its id. The delegate is
    // called last, so that the table is refreshed with the final order and choice.
    contacts.addOrRenew(details);
    contacts.moveToTop(details.id);
    contacts.choose(details.id);
    call(m_model->getDelegate(), &CChatModelDelegate::refreshContactTableView);
    close();
}
