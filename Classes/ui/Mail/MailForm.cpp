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
    m_fields.push_back(m_body);
    m_body->setLimitNum(BodyLimit);
    m_body->setDefaultRect({60, 84, 569, 358});

    m_sendButton = addButton(0, text(MailText::Send), {this, &MailForm::sendCallBack});
    addButton(1, text(backText), std::move(back));
    return places;
}

InputTextField* MailForm::addField(Point at, int placeholder, int limit, Color3 ink)
{
    InputTextField* field =
        put(this, InputTextField::textFieldWithPlaceHolder(text(placeholder), "Arial", 22)).at(at).color(ink);
    m_fields.push_back(field);
    field->setLimitNum(limit);
    field->setInputLimitSize({SeenWidth, FieldSize.height});
    field->setDefaultRect({at.x, at.y, FieldSize.width, FieldSize.height});
    return field;
}

void MailForm::keepLetter(const std::string& name)
{
    for (int index = 0; InputTextField * field : m_fields) field->keepAs(name + std::to_string(index++));
    m_sending.onFailure({this, [this] { setSent(false); }});
}

// Of a letter that he has only changed since it was sent, all comes back.
void MailForm::onExit()
{
    if (!std::ranges::all_of(m_fields, &InputTextField::isSent)) setSent(false);
    MailPage::onExit();
}

void MailForm::setSent(bool sent)
{
    for (InputTextField* field : m_fields) field->setSent(sent);
}

void MailForm::send(std::optional<std::string> receiver)
{
    if (m_subject->getTextContent().empty())
        return ShowMsgBox(text(MailText::SubjectMissing), text(Text::Warning), MsgBox::Ok);
    const int reply = receiver ? MessageId::SendMail : MessageId::SendArmyMail;
    if (!m_sending.begin(reply, m_sendButton, WaitSeconds)) return;

    setSent(true);
    const std::string subject = m_subject->getTextContent(), body = m_body->getTextContent();
    if (receiver)
        tellQuietly(MessageId::SendMail, *receiver, subject, body);
    else
        tellQuietly(MessageId::SendArmyMail, subject, body);
    LoadingManager::Instance()->Enter({}, reply, WaitSeconds);
}
