#include "ui/widgets/buttons/TextButton.h"

#include "ui/widgets/Pictures.h"

namespace
{
constexpr int CaptionTag = 1;
}

UIGButton* textButton(const std::string& text, Handler<UIGButton*> click, TextStyle style, Size size)
{
    UIGButton* button = UIGButton::create(
        stretched("ButtonNormal.png", size), stretched("ButtonSelect.png", size),
        stretched("ButtonDisable.png", size));
    button->setClick(std::move(click));
    caption(button, text, style.fontSize, style.color).tag(CaptionTag);
    return button;
}

Size buttonSize(float widthShare, float heightShare)
{
    const auto [width, height] = pictureSize("ButtonNormal.png");
    return {width * widthShare, height * heightShare};
}

void setCaption(UIGButton* textButton, const std::string& text)
{
    if (auto* label = dynamic_cast<Label*>(textButton->getChildByTag(CaptionTag))) label->setText(text);
}
