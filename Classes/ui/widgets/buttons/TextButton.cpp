/*
 * Puts the standard button together from its pictures and a caption that carries ButtonTextTag. By
 * that tag setCaption finds the caption again, changes it and shrinks it to the button's width.
 */
#include "ui/widgets/buttons/TextButton.h"

#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"

namespace
{
// Without any of its looks a button keeps the room for its caption.
Node* standardLook(Size size)
{
    constexpr Size Usual{198, 47};
    // The first picture that can be had serves, so the pressed one may stand in for the normal
    // one. Failing all three, a size of {120, 0} gives a room of 120 by 47.
    for (const char* file : {"ButtonNormal.png", "ButtonSelect.png", "ButtonDisable.png"})
        if (Node* look = stretched(file, size)) return look;
    return orRoom(
        nullptr, {size.width > 0 ? size.width : Usual.width, size.height > 0 ? size.height : Usual.height});
}
}

UIGButton* textButton(const std::string& text, Handler<UIGButton*> click, TextStyle style, Size size)
{
    UIGButton* button = UIGButton::create(
        standardLook(size), stretched("ButtonSelect.png", size), stretched("ButtonDisable.png", size));
    button->setClick(std::move(click));
    caption(button, "", style.fontSize, style.color).tag(ButtonTextTag);
    setCaption(button, text);
    return button;
}

Size buttonSize(float widthShare, float heightShare)
{
    const auto [width, height] = standardLook({})->getContentSize();
    return {width * widthShare, height * heightShare};
}

bool setCaption(UIGButton* textButton, const std::string& text)
{
    auto* label = dynamic_cast<Label*>(textButton->getChildByTag(ButtonTextTag));
    if (!label || label->getText() == text) return false;
    label->setText(text);
    // A button 198 wide has room for 188; a text 235 wide is then scaled to 0.8.
    const float room = textButton->getContentSize().width - 10, width = label->getContentSize().width;
    label->setScale(room > 0 && width > room ? room / width : 1);   // so that the next one may be large again
    return true;
}
