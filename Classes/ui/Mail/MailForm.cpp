#include "ui/Mail/MailForm.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "ui/Mail/MailTexts.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
constexpr Size FieldSize{215, 32};
constexpr int SubjectLimit = 20, BodyLimit = 400;
constexpr float WaitSeconds = 15;
}

Point MailForm::addForm(float rowGap, int postageText, int backText, Handler<UIGButton*> back)
{
    const LetterPlaces places =
        addLetter({.party = MailText::Receiver, .captionColor = Pale, .rowGap = rowGap, .rulePitch = 26});
    m_subject = addField(places.subject, MailText::SubjectPlaceholder, SubjectLimit);
    put(this, label(text(postageText), 22)).anchor(0, 0).at(places.subject.x + 240, places.subject.y);

    m_body = put(this, InputTextField::textFieldWithPlaceHolder(" ", "Arial", 20, 536))
                 .at(60, places.bodyTop)
                 .color(Ink);
    m_body->setLimitNum(BodyLimit);
    m_body->setDefaultRect({60, 84, 569, places.bodyTop - 84});

    m_sendButton = addButton(0, text(MailText::Send), {this, &MailForm::sendCallBack});
    addButton(1, text(backText), std::move(back));
    return places.party;
}

InputTextField* MailForm::addField(Point at, int placeholder, int limit)
{
    InputTextField* field =
        put(this, InputTextField::textFieldWithPlaceHolder(text(placeholder), "Arial", 22))
            .at(at.x, at.y + 1.5f)
            .color(Ink);
    field->setLimitNum(limit);
    field->setInputLimitSize(FieldSize);
    field->setDefaultRect({at.x, at.y, FieldSize.width, FieldSize.height});
    return field;
}

void MailForm::send(std::optional<std::string> receiver)
{
    if (m_subject->getTextContent().empty())
        return ShowMsgBox(text(MailText::SubjectMissing), text(Text::Warning), MsgBox::Ok);
    const int reply = receiver ? MessageId::SendMail : MessageId::SendArmyMail;
    if (!m_sending.begin(reply, m_sendButton, WaitSeconds)) return;

    std::vector<std::string> texts{m_subject->getTextContent(), m_body->getTextContent()};
    if (receiver) texts.insert(texts.begin(), *receiver);
    notify(receiver ? NetNotice::SendMail : NetNotice::SendArmyMail, 0, &texts);
    LoadingManager::Instance()->Enter({}, reply, WaitSeconds);
}
