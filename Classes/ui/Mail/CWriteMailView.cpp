/*
 * Builds the page for a mail to one player: the shared letter form, a receiver field filled with
 * the given name, and a button for the friend list. A pick comes back as a notice with an index,
 * and the friend's name then replaces the field's content. Sending checks the receiver here and
 * leaves the subject and the request to MailForm::send.
 */
#include "ui/Mail/CWriteMailView.h"

#include "common/Texts.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/Friends/MallFriendList.h"
#include "ui/Mail/MailTexts.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/InputTextField.h"

CWriteMailView* CWriteMailView::create(const std::string& receiver, Handler<UIGButton*> back)
{
    return created(new CWriteMailView, receiver, std::move(back));
}

bool CWriteMailView::init(const std::string& receiver, Handler<UIGButton*> back)
{
    addFrame(text(MailText::WriteHeading));
    // The receiver field, the friend button and the postage label take their positions from the
    // places this returns, so it comes before them.
    const LetterPlaces places = addForm(
        {.rowGap = 42, .subjectRise = 1.5f, .ink = Ink, .hasOwnBoxes = true}, MailText::Back,
        std::move(back));
    m_receiver = addField(places.party, MailText::ReceiverPlaceholder, InputTextField::PlayerName, Ink);
    m_receiver->setText(receiver);
    put(this, textButton(text(FriendText::PickFriend), {this, &CWriteMailView::openFriendList}))
        .at(places.party + Point{235, -8});
    put(this, label(text(MailText::Postage), 22, Faint)).anchor(0, 0).at(places.subject + Point{240, 0});
    listen(FriendNotice::Picked, &CWriteMailView::getFriend);
    return true;
}

void CWriteMailView::sendCallBack()
{
    if (m_receiver->getTextContent().empty())
        ShowMsgBox(text(MailText::ReceiverMissing), text(Text::Warning), MsgBox::Ok);
    else
        send(m_receiver->getTextContent());
}

void CWriteMailView::openFriendList()
{
    // Under a parent that is no GameWindow the button does nothing.
    if (auto* window = dynamic_cast<GameWindow*>(getParent())) window->open(MallFriendList::create());
}

void CWriteMailView::getFriend(int index)
{
    const std::optional<PlayerFriend> picked = pickedFriend(index);
    // An index that yields no friend leaves the name in the field as it was.
    if (!picked) return;
    m_receiver->clearContent();
    m_receiver->insertString(picked->name);
}
