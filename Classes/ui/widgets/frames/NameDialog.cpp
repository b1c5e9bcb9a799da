#include "ui/widgets/frames/NameDialog.h"

#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
constexpr Size DialogSize{590, 380};
constexpr int NameLength = 12;
constexpr Color3 HintColor{132, 117, 90};
}

bool NameDialog::init(const Look& look)
{
    if (!DialogFrame::init(DialogSize, look.title, {look.titleSize})) return false;
    m_whenEmpty = look.whenEmpty;
    m_whenEmptyTitle = look.whenEmptyTitle;

    const Rect box = addInnerBox(190)->boundingBox();
    Label* prompt = put(this, label(look.prompt, look.fontSize, Amber))
                        .anchor(0.5f, 1)
                        .at(DialogSize.width / 2, box.top() - 30);
    const Rect frame{(DialogSize.width - 180) / 2, prompt->boundingBox().y - 60, 180, 40};
    addField(frame, look);

    float top = frame.y - (look.hints.size() > 1 ? 10 : 30);
    for (const std::string& hint : look.hints)
        top = put(this, label(hint, look.fontSize, HintColor))
                  .anchor(0, 1)
                  .at(box.x + 4, top)
                  ->boundingBox()
                  .y -
              6;

    m_okButton = addOkAndCancel({this, &NameDialog::onOk}, {look.fontSize, Amber});
    return true;
}

void NameDialog::addField(const Rect& frame, const Look& look)
{
    putBox(this, frame);
    m_field = InputTextField::textFieldWithPlaceHolder(look.placeholder, "Arial", look.fontSize);
    put(this, m_field).anchor(0, 0.5f).at(frame.x + 4, frame.y + frame.height / 2);
    m_field->setLimitNum(NameLength);
    m_field->setInputLimitSize({frame.width - 8, frame.height});
    m_field->setDefaultRect({frame.x, frame.y - 10, DialogSize.width - frame.x, 50});
    m_field->setNotificationRiseUpNode(this);
}

void NameDialog::onOk()
{
    const std::string name = m_field->getTextContent();
    if (name.empty())
        ShowMsgBox(m_whenEmpty, m_whenEmptyTitle, MsgBox::Ok);
    else
        onName(name);
}
