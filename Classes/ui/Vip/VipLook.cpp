#include "ui/Vip/VipLook.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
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
    TabRow* tabs =
        TabRow::create({text(firstCaption), text(secondCaption)}, {.caption = {20, VipCream, VipCream, 4}});
    tabs->setClick(std::move(click));
    const auto [width, height] = tabSize(1);
    return put(page, tabs).at((getScreenWidth() - width) / 2 + 30, getScreenHeight() - height - 30);
}

void putGlowingButton(Node* page, const std::string& text, Handler<UIGButton*> click, float y)
{
    constexpr int ButtonGlow = 129;
    const Rect button =
        put(page, textButton(text, std::move(click))).anchor(0.5f, 0).at(480, y)->boundingBox();
    addGlow(page, ButtonGlow, {480, button.y + button.height / 2});
}

void askVipQuestion(const std::string& question, Handler<Object*> ok)
{
    ShowMsgBox(question, "", MsgBox::OkCancel, {.ok = std::move(ok)});
}

void offerPayment(Object* owner, const std::string& question)
{
    askVipQuestion(question, {owner, [] { notify(PayNotice::OpenPayList); }});
}
