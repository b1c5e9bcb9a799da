#include "ui/Vip/VipLook.h"

#include "common/Texts.h"
#include "ui/Pay/PayNotices.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/notices/MsgBox.h"

Label* strokedLabel(const std::string& text, int fontSize, Color3 color)
{
    return Placed(Label::create(text, "Arial", fontSize, {.outline = 1, .outlineColor = {20, 20, 20}}))
        .color(color);
}

TabRow* putVipTabs(Node* page, int firstCaption, int secondCaption, Handler<int> click)
{
    TabRow* tabs = TabRow::create(
        {text(firstCaption), text(secondCaption)},
        {.fontSize = 20, .openColor = VipCream, .closedColor = VipCream});
    tabs->setClick(std::move(click));
    return put(page, tabs).at(426, 556);
}

void putGlowingButton(Node* page, const std::string& text, Handler<UIGButton*> click, float y)
{
    constexpr int ButtonGlow = 129;
    Node* button =
        put(page, textButton(text, std::move(click))).anchor(0.5f, 0.5f).at(480, y + WideButton.height / 2);
    addGlow(page, ButtonGlow, button->getPosition());
}

void askVipQuestion(const std::string& question, Handler<Object*> ok)
{
    ShowMsgBox(question, "", MsgBox::OkCancel, {.ok = std::move(ok)});
}

void offerPayment(Object* owner, const std::string& question)
{
    askVipQuestion(question, {owner, [] { notify(PayNotice::OpenPayList); }});
}
