#include "ui/Chat/CAddContactView.h"

#include "game/records/PlayerData.h"
#include "game/world/World.h"
#include "ui/Chat/CChatModel.h"
#include "ui/Chat/ChatTexts.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/Friends/MallFriendList.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/InputTextField.h"

CAddContactView* CAddContactView::create(CChatModel& model)
{
    return created(new CAddContactView, model);
}

bool CAddContactView::init(CChatModel& model)
{
    m_model = &model;
    const Look look{
        .title = text(ChatText::AddContactTitle),
        .prompt = text(ChatText::AddContactPrompt),
        .placeholder = text(ChatText::AddContactPlaceholder),
        .whenEmpty = text(ChatText::NameMissing),
        .whenEmptyTitle = text(Text::Warning),
        .titleSize = 32};
    if (!NameDialog::init(look)) return false;
    getTitle()->setColor({246, 240, 66});

    const Point field = getField()->getPosition();
    getField()->setDefaultRect({field.x, field.y - 20, 180, 40});
    put(this, textButton(text(FriendText::PickFriend), {this, &CAddContactView::openFriendList}))
        .anchor(0, 0.5f)
        .at(field.x + 196, field.y);
    listen(FriendNotice::Picked, &CAddContactView::getFriend);
    return true;
}

void CAddContactView::onName(const std::string& name)
{
    if (name == World::getInstance()->getPlayerData().nickName)
        return ShowMsgBox(text(ChatText::OwnName), text(Text::Warning), MsgBox::Ok);
    if (m_model->getContacts().find(name))
        return ShowMsgBox(text(ChatText::ContactAlready), text(Text::Warning), MsgBox::Ok);
    m_model->askForContact(name, CChatModel::Awaited::NewContact);
    close();
}

void CAddContactView::openFriendList()
{
    open(MallFriendList::create());
}

void CAddContactView::getFriend(int, void* index)
{
    const std::optional<PlayerFriend> picked = pickedFriend(index);
    if (!picked || !isRunning()) return;
    ContactDetails details{PlayerSummary::of(*picked), picked->falg};
    details.armyName.clear();

    ContactList& contacts = m_model->getContacts();
    contacts.addOrRenew(details);
    contacts.moveToTop(details.id);
    contacts.choose(details.id);
    tell(m_model->getDelegate(), &CChatModelDelegate::refreshContactTableView);
    close();
}
