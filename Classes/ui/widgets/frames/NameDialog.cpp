/*
 * Builds a dialog from the top down, each part placed by the one before: the prompt hangs in the
 * inner box, the field under the prompt, the hints under the field. OK leads to onOk(), which
 * passes a name to the subclass's onName() or shows the message kept from the look. putNameField()
 * and setTapArea() also serve dialogs with a layout of their own.
 */
#include "ui/widgets/frames/NameDialog.h"

#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr Size DialogSize{590, 380};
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
    // Centred: (590 - 180) / 2 = 205, so the frame reaches from 205 to 385.
    const Rect frame{(DialogSize.width - 180) / 2, prompt->boundingBox().y - 60, 180, 40};
    m_field = putNameField(this, frame, look.placeholder, {look.fontSize, White});
    m_field->setLimitNum(look.limit);
    // Replaces the tap area that putNameField() has set to the frame, so it must come after it.
    setTapArea(m_field, {DialogSize.width - 100, 50}, 20);

    // The first hangs under the field, and the next one stands above it.
    float y = frame.y - 30, anchorY = 1;
    for (const std::string& hint : look.hints)
    {
        // The exchange gives anchor 1 to the first hint and 0 to all later ones, which therefore
        // grow upwards from y.
        const Node* line = put(this, FittedLine::create(box.width - 8, {label(hint, look.fontSize, Dust)}))
                               .anchor(0, std::exchange(anchorY, 0))
                               .at(box.x + 4, y);
        y = line->boundingBox().top() + 10;
    }

    addOkAndCancel({this, &NameDialog::onOk}, {look.fontSize, Amber});
    return true;
}

InputTextField*
putNameField(Node* dialog, const Rect& frame, const std::string& placeholder, TextStyle style, float indent)
{
    putBox(dialog, frame);
    InputTextField* field = InputTextField::textFieldWithPlaceHolder(placeholder, "Arial", style.fontSize);
    put(dialog, field).anchor(0, 0.5f).at(frame.x + indent, frame.middle().y).color(style.color);
    field->setLimitNum(InputTextField::PlayerName);
    // The indent is kept free on both sides: 180 - 2 * 4 leaves 172 for the text.
    field->setInputLimitSize({frame.width - 2 * indent, frame.height});
    field->setDefaultRect(frame);
    field->setNotificationRiseUpNode(dialog);
    return field;
}

void setTapArea(InputTextField* field, Size size, float below)
{
    const Rect line = field->boundingBox();
    field->setDefaultRect({line.x, line.y - below, size.width, size.height});
}

void NameDialog::onOk()
{
    const std::string name = m_field->getTextContent();
    if (name.empty())
        ShowMsgBox(m_whenEmpty, m_whenEmptyTitle, MsgBox::Ok);
    else
        onName(name);
}
