/*
 * Opens a window with the form for a mail to one player or to the whole army. The form keeps the
 * receiver as an optional, where no value means the whole army; that decides the name shown, the
 * postage text and what is passed to send(). The outcome comes back separately, through the notice
 * SendArmyMail.
 */
#include "ui/Mail/ArmyMailView.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/Mail/MailForm.h"
#include "ui/Mail/MailTexts.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/RefusalText.h"

namespace
{
class ArmyForm : public MailForm
{
public:
    bool init(std::optional<std::string> receiver, Handler<UIGButton*> back)
    {
        // Stored first, because the labels below are chosen by whether there is a receiver.
        m_receiver = std::move(receiver);
        addFrame(text(MailText::ArmyHeading), {25, Faint}, 35);
        const LetterPlaces places = addForm({.rowGap = 45}, MailText::ArmyBack, std::move(back));
        put(this, label(m_receiver.value_or(text(MailText::WholeArmy)), 22, White))
            .anchor(0, 0)
            .at(places.party);
        put(this, label(text(m_receiver ? MailText::Postage : MailText::ArmyPostage), 22, Faint))
            .anchor(1, 0)
            .at(FrameSize.width - 100, places.subject.y);
        return true;
    }

private:
    void sendCallBack() override { send(m_receiver); }

    std::optional<std::string> m_receiver;
};
}

ArmyMailView* ArmyMailView::createArmyView(eArmyMailType type, const std::string& receiver)
{
    return created(new ArmyMailView, type, receiver);
}

bool ArmyMailView::init(eArmyMailType type, const std::string& receiver)
{
    if (!GameWindow::init(MailPage::FrameSize)) return false;
    const Handler<UIGButton*> back{this, &ArmyMailView::close};
    // The type decides, not the string: for a mail to the army a given name is dropped, and an
    // empty name for a player does not turn into the whole army.
    put(this, created(new ArmyForm, type == ToPlayer ? std::optional(receiver) : std::nullopt, back));
    addCloseButton({0, 13});
    listen(UiNotice::SendArmyMail, &ArmyMailView::onGetSendMailResult);
    return true;
}

// Of a mail to the whole army. `CMailBoxMediator` shows the result of one to a player.
void ArmyMailView::onGetSendMailResult(int error)
{
    // Lack of postage stands apart from the table because it opens the guide for silver instead of
    // a plain box.
    constexpr Refusal NoPostage{MessageId::SendArmyMail, 4};
    constexpr RefusalText Refusals[] = {
        {{MessageId::SendArmyMail, 1}, MailText::NotInArmy},
        {{MessageId::SendArmyMail, 2}, MailText::ArmyNoRight},
        {{MessageId::SendArmyMail, 3}, MailText::ArmyUsedUp},
        {{MessageId::SendArmyMail, 5}, MailText::ArmyBadWords},
        {{MessageId::SendArmyMail, 6}, MailText::ArmyTooLong}};
    if (error == 0) ShowMsgBox(text(MailText::Sent), text(Text::Notice), MsgBox::Ok);
    if (error == NoPostage)
        NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE::Silver, text(MailText::ArmyNeedsSilver));
    // A code that is not in the table finds no reason, so it shows no box here.
    if (const auto reason = findRefusal(Refusals, error))
        ShowMsgBox(*reason, text(Text::Attention), MsgBox::Ok);
}
