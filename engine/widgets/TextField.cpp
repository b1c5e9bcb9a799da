/*
 * Keeps the entered text and its colour apart from what the label draws, so the placeholder does
 * not leak into getText(). The text and placeholder setters store their value and let show()
 * choose what Label gets.
 */
#include "engine/widgets/TextField.h"

namespace
{
constexpr Color3 PlaceholderColor{127, 127, 127};
}

TextField*
TextField::create(const std::string& placeholder, const std::string& font, int size, const LabelStyle& style)
{
    TextField* field = created(new TextField, "", font, size, style);
    if (field) field->setPlaceholder(placeholder);
    return field;
}

void TextField::setPlaceholder(const std::string& placeholder)
{
    m_placeholder = placeholder;
    show();
}

void TextField::setText(const std::string& text)
{
    m_entered = text;
    show();
}

void TextField::setColor(Color3 color)
{
    m_color = color;
    // An empty field stays in the placeholder's grey; the new colour waits in m_color until show()
    // finds text.
    if (!m_entered.empty()) Label::setColor(color);
}

void TextField::show()
{
    Label::setText(m_entered.empty() ? m_placeholder : getShownText());
    Label::setColor(m_entered.empty() ? PlaceholderColor : m_color);
}

void TextField::insertText(const std::string& text, bool withEnter)
{
    // The new text replaces the whole entry and is not appended to it.
    setText(text);
    if (withEnter) detachKeyboard();
}

Rect TextField::getWritingPlace() const
{
    Size size = getContentSize();
    return getWorldTransform().box({0, 0, size.width, size.height});
}

void TextField::onExit()
{
    detachKeyboard();
    Label::onExit();
}
