#include "ui/widgets/buttons/TextButton.h"

#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Fitted.h"

UIGButton* textButton(const std::string& text, Handler<UIGButton*> click, TextStyle style, Size size)
{
    UIGButton* button = UIGButton::create(
        stretched("ButtonNormal.png", size), stretched("ButtonSelect.png", size),
        stretched("ButtonDisable.png", size));
    button->setClick(std::move(click));
    caption(button, "", style.fontSize, style.color).tag(ButtonTextTag);
    setCaption(button, text);
    return button;
}

Size buttonSize(float widthShare, float heightShare)
{
    Node* look = Sprite::create("ButtonNormal.png");
    if (!look) look = lookAtRest({Sprite::create("ButtonSelect.png"), Sprite::create("ButtonDisable.png")});
    const auto [width, height] = look->getContentSize();
    return {width * widthShare, height * heightShare};
}

void setCaption(UIGButton* textButton, const std::string& text)
{
    auto* label = dynamic_cast<Label*>(textButton->getChildByTag(ButtonTextTag));
    if (!label) return;
    label->setText(text);
    fitted(label, textButton->getContentSize().width - 10);
}
