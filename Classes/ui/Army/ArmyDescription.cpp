/*
 * A dialog with one input field that edits either the army's notice or its description. init keeps
 * both texts, because the request carries both; onOk replaces the edited one, sends the pair and
 * hides the dialog until the server's answer decides whether it closes or returns.
 */
#include "ui/Army/ArmyDescription.h"

#include "common/Texts.h"
#include "net/Requests.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/InputTextField.h"

ArmyDescription* ArmyDescription::create(Mode mode, const std::string& description, const std::string& notice)
{
    return created(new ArmyDescription, mode, description, notice);
}

bool ArmyDescription::init(Mode mode, const std::string& description, const std::string& notice)
{
    m_editsNotice = mode != Description;
    m_description = description;
    m_notice = notice;
    const int title = m_editsNotice ? ArmyText::NoticeTitle : ArmyText::DescriptionTitle;
    if (!DialogFrame::init({590, 380}, text(title), ArmyTitle)) return false;

    const Rect box = addInnerBox(190)->boundingBox();
    m_field =
        InputTextField::textFieldWithPlaceHolder(text(ArmyText::WriteHere), "Arial", 18, box.width - 16);
    put(this, m_field).at(box.x + 8, box.top() - 8).color(Pale);
    m_field->setLimitNum(120);
    m_field->setDefaultRect(box);
    m_field->setText(m_editsNotice ? notice : description);
    setCaption(addOkAndCancel({this, &ArmyDescription::onOk}, {18}), text(ArmyText::Save));
    return true;
}

void ArmyDescription::onOk()
{
    const std::string written = m_field->getWriting();
    // An empty text ends here, before a member is changed or anything is sent, and the dialog
    // stays open.
    if (written.empty())
        return showNotice(text(m_editsNotice ? ArmyText::NoticeEmpty : ArmyText::DescriptionEmpty));
    (m_editsNotice ? m_notice : m_description) = written;
    tell(MessageId::ChangeArmyText, m_description, m_notice);
    setVisible(false);
    // An error of 0 means success and closes the dialog. It was hidden rather than closed so that
    // the field still holds the text if the server refuses.
    auto onEnd = [this](int error) { error ? setVisible(true) : close(); };   // a refused text can be mended
    LoadingManager::Instance()->Enter({this, onEnd}, MessageId::ChangeArmyText, 10);
}
