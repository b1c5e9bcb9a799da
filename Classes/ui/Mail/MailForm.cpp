/*
 * Builds the fields and buttons of a letter and sends what they hold. addForm places them by the
 * rows that addLetter draws, so the page must have called addFrame before. The derived page's
 * sendCallBack settles the receiver and calls send, which chooses between the request for one
 * player and the one for the army, and then shows the wait for the reply.
 */
#include "ui/Mail/MailForm.h"

#include "common/Texts.h"
#include "net/Requests.h"
#include "ui/Mail/MailTexts.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
constexpr Size FieldSize{220, 28};
constexpr float SeenWidth = 200;
constexpr int SubjectLimit = 20, BodyLimit = 400;
constexpr float WaitSeconds = 15;
}

MailPage::LetterPlaces MailForm::addForm(const FormLook& look, int backText, Handler<UIGButton*> back)
{
    const LetterPlaces places = addLetter({MailText::Receiver, Faint, look.rowGap, 26, look.hasOwnBoxes});
    m_subject = addField(
        places.subject + Point{0, look.subjectRise}, MailText::SubjectPlaceholder, SubjectLimit, look.ink);

    m_body = put(this, InputTextField::textFieldWithPlaceHolder(" ", "Arial", 20, 536))
                 .at(60, places.subject.y - 29)
                 .color(look.ink);
    m_body->setLimitNum(BodyLimit);
    // This rect is fixed, whereas the body's position follows the subject row, so another rowGap
    // moves only the position.
    m_body->setDefaultRect({60, 84, 569, 358});

    m_sendButton = addButton(0, text(MailText::Send), {this, &MailForm::sendCallBack});
    addButton(1, text(backText), std::move(back));
    return places;
}

InputTextField* MailForm::addField(Point at, int placeholder, int limit, Color3 ink)
{
    InputTextField* field =
        put(this, InputTextField::textFieldWithPlaceHolder(text(placeholder), "Arial", 22)).at(at).color(ink);
    field->setLimitNum(limit);
    field->setInputLimitSize({SeenWidth, FieldSize.height});
    field->setDefaultRect({at.x, at.y, FieldSize.width, FieldSize.height});
    return field;
}

void MailForm::send(std::optional<std::string> receiver)
{
    // Only the subject is required; an empty body goes out as it is.
    if (m_subject->getTextContent().empty())
        return ShowMsgBox(text(MailText::SubjectMissing), text(Text::Warning), MsgBox::Ok);
    // The awaited reply bears the same id as the request, so this choice must agree with the
    // branch below.
    const int reply = receiver ? MessageId::SendMail : MessageId::SendArmyMail;
    // When this gives false, the call ends before anything is sent or a wait is shown.
    if (!m_sending.begin(reply, m_sendButton, WaitSeconds)) return;

    const std::string subject = m_subject->getWriting(), body = m_body->getWriting();
    if (receiver)
        tellQuietly(MessageId::SendMail, *receiver, subject, body);
    else
        tellQuietly(MessageId::SendArmyMail, subject, body);
    LoadingManager::Instance()->Enter({}, reply, WaitSeconds);
}
