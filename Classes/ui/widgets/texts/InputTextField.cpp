/*
 * Adds to a text field a length limit, stars for passwords, a blinking cursor and a rise above the
 * keyboard on the screen. Touches open and close the keyboard in touchEnded, and typed text is cut
 * to the limit in insertText. setText keeps the allowance for inserted text up to date and picks
 * the visible part, so changed display settings call it with the old text. While the keyboard's
 * upper edge is stored, setText also places the field anew.
 */
#include "ui/widgets/texts/InputTextField.h"

#include "common/Texts.h"
#include "common/text/ToInt.h"
#include "engine/actions/Actions.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/input/Typing.h"
#include "engine/scene/Layer.h"
#include "engine/text/Utf8.h"
#include "engine/widgets/ScrollView.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
constexpr int TapTolerance = 20;
constexpr float CursorHeight = 24, BlinkSeconds = 0.25f;
constexpr float KeyboardGap = 30;   // between a risen field and the keyboard
constexpr std::size_t MessageSize = 127;
constexpr int TooLongBox = 149;   // its tag

// Three bytes make a Chinese character, which counts twice.
int lengthOf(std::string_view text)
{
    const auto wideBytes = std::ranges::count_if(text, [](char byte) { return byte & 0x80; });
    // The bytes of such a character have their high bit set: "ab" and one of them are 5 bytes,
    // less 3 / 3, so 4.
    return int(text.size() - wideBytes / 3);
}

constexpr char Blanks[] = " \n";

std::string_view withoutBlanksBehind(std::string_view text)
{
    // When there is nothing but blanks, npos + 1 wraps round to 0 and the result is empty.
    return text.substr(0, text.find_last_not_of(Blanks) + 1);
}

std::string_view withoutBlanks(std::string_view text)
{
    // substr would throw at npos, so a text of blanks starts at its end instead.
    return withoutBlanksBehind(text.substr(std::min(text.find_first_not_of(Blanks), text.size())));
}
}

InputTextField* InputTextField::textFieldWithPlaceHolder(
    const std::string& placeholder, const std::string& font, int fontSize, float wrapWidth)
{
    InputTextField* field = created(
        new InputTextField, "", font, fontSize, LabelStyle{.box = {wrapWidth, 0}, .align = Align::Left});
    if (!field) return nullptr;
    field->setPlaceholder(placeholder);
    field->m_hasLines = wrapWidth > 0;
    // A field with several lines hangs from its upper edge and grows downwards.
    field->setAnchorPoint({0, field->m_hasLines ? 1.0f : 0.0f});
    field->m_cursor = put(field, ColorLayer::create({221, 204, 204}, 2, CursorHeight));
    field->m_cursor->runAction(
        act::repeatForever(act::sequence({act::fadeOut(BlinkSeconds), act::fadeIn(BlinkSeconds)})));
    return field;
}

std::string InputTextField::getTextContent() const
{
    return std::string(withoutBlanks(getText()));
}

std::string InputTextField::getWriting() const
{
    return std::string(withoutBlanksBehind(getText()));
}

int InputTextField::getNumber() const
{
    const std::string text = getTextContent();
    // Anything but digits gives -1, also a sign or a point as in "-5" and "1.5".
    return text.find_first_not_of("0123456789") == text.npos ? ToInt(text) : -1;
}

void InputTextField::setText(const std::string& text)
{
    const int length = lengthOf(withoutBlanksBehind(text));
    // m_inserted is the length allowed beyond the limit. It shrinks with the text, and grows when
    // a longer text is set: with a limit of 10, a text of 14 makes it at least 4, so the text may
    // stay but not get longer.
    m_inserted = std::max(std::min(m_inserted, length), length - m_limit);
    TextField::setText(text);
    Size size = getContentSize();
    // Shows the end of a text that is too wide: of 300 with room for 200, the part from 100 on.
    if (m_visibleWidth > 0 && size.width > m_visibleWidth && !text.empty())
        setTextureRect({size.width - m_visibleWidth, 0, m_visibleWidth, size.height});
    if (m_keyboardTop > 0) riseAboveKeyboard();
}

std::string InputTextField::getShownText() const
{
    if (!m_password) return getText();
    std::string stars;
    // One star for a character, not for a byte.
    for (std::string_view rest = getText(); takeCharacter(rest);) stars += '*';
    return stars;
}

void InputTextField::setIsPassWord(bool password)
{
    m_password = password;
    setText(getText());
}

void InputTextField::setInputLimitSize(Size size)
{
    m_visibleWidth = size.width;
    setText(getText());
}

void InputTextField::insertString(const std::string& text)
{
    if (lengthOf(text) > m_limit) return;
    // Raised before setText, which compares it with the new length. What the code inserts thus
    // takes nothing from the limit for typing.
    m_inserted += lengthOf(text);
    setText(getText() + text);
}

void InputTextField::insertText(const std::string& text, bool withEnter)
{
    m_hasTyped = true;
    // The text is measured as the whole content, not as an addition. Blanks at its end don't
    // count, and are dropped only when something had to be cut.
    std::string fitting = text;
    while (lengthOf(withoutBlanksBehind(fitting)) > m_limit + m_inserted) removeLastLetter(fitting);
    const bool fits = fitting.size() == text.size();
    if (!fits) fitting = withoutBlanksBehind(fitting);
    if (!m_hasLines) std::ranges::replace(fitting, '\n', ' ');
    TextField::insertText(fitting, withEnter);
    Node* scene = windowScene();
    if (fits || !scene || scene->getChildByTag(TooLongBox)) return;   // one box is enough
    // The parameter hides the function text, hence the colons.
    ShowMsgBoxWithTagAndScene(
        cutText(formatText(Text::InputTooLong, m_limit, m_limit), MessageSize), ::text(Text::Warning),
        MsgBox::Ok, nullptr, TooLongBox);
}

void InputTextField::keyboardWillShow(const Rect&, const Rect& to)
{
    m_keyboardTop = to.top();
    riseAboveKeyboard();
}

void InputTextField::keyboardWillHide(const Rect&, const Rect&)
{
    m_keyboardTop = 0;
    sink();
}

void InputTextField::riseAboveKeyboard()
{
    // Starts from the resting place; otherwise a second call would take the risen position for it.
    sink();
    const float bottom = toWorldSpace({0, 0}).y;
    if (bottom >= m_keyboardTop) return;
    // Without a chosen node, the ancestor directly below the topmost one rises, and takes
    // everything around the field along.
    Node* node = m_riseUpNode.get();
    if (!node)
        for (node = this; node->getParent() && node->getParent()->getParent();) node = node->getParent();
    m_risen = node;
    m_restingY = node->getPositionY();
    // A field at 100 and a keyboard up to 300 give a rise of 230.
    node->setPositionY(m_restingY + m_keyboardTop - bottom + KeyboardGap);
}

void InputTextField::sink()
{
    if (m_risen) m_risen->setPositionY(m_restingY);
    m_risen = nullptr;
}

void InputTextField::onEnter()
{
    TextField::onEnter();
    TouchDispatcher::get().addTargeted(this, m_touchPriority, false);
}

void InputTextField::onExit()
{
    TouchDispatcher::get().remove(this);
    // The risen node may outlive the field, so it is put back now.
    keyboardWillHide({}, {});
    TextField::onExit();
}

void InputTextField::setTouchPriority(int priority)
{
    // Kept because onEnter registers the field with it.
    m_touchPriority = priority;
    TouchDispatcher::get().setPriority(this, priority);
}

void InputTextField::visit()
{
    m_cursor->setVisible(m_cursorVisible && Keyboard::get().getClient() == this);
    Point end = getEnd();
    m_cursor->setPosition(getText().empty() ? 0 : end.x, end.y + (getFontSize() - CursorHeight) / 2);
    TextField::visit();
}

bool InputTextField::isInTextField(const Touch* touch) const
{
    // The rectangle is in the parent's coordinates, so the touch is converted to those.
    return m_tapRect.value_or(boundingBox()).contains(getParent()->toNodeSpace(touch)) &&
           ScrollView::leavesTouchTo(this, touch);
}

// Claims every touch, and leaves it to the others too: one beside the field closes the keyboard.
bool InputTextField::touchBegan(Touch* touch)
{
    m_touchStart = touch->getLocation();
    return true;
}

void InputTextField::touchEnded(Touch* touch)
{
    Point way = touch->getLocation() - m_touchStart;
    // Fractions are dropped, so a way of 20.9 is still a tap.
    bool tapped = std::abs(int(way.x)) <= TapTolerance && std::abs(int(way.y)) <= TapTolerance;
    if (!tapped || !m_touchable || !isShown()) return;
    if (!isInTextField(touch)) return closeIME();
    Keyboard& keyboard = Keyboard::get();
    using Choice = Keyboard::Choice;
    const bool isOpen = keyboard.getClient() == this;
    const bool isQuickAgain = isOpen && TouchDispatcher::get().isQuickTap();
    // Only typing since the keyboard was opened for this field counts.
    if (!isOpen) m_hasTyped = false;
    openIME();
    // The first tap chooses the text for typing, and a quick second one chooses all of it. Once
    // something was typed, a slow tap leaves the text alone, while a quick one chooses it for
    // typing again.
    if (!m_replacedByTyping || (m_hasTyped && !isQuickAgain)) return;
    keyboard.choose(isQuickAgain && !m_hasTyped ? Choice::All : Choice::ForTyping);
}
