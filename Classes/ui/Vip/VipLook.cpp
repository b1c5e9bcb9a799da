/*
 * Builds the labels, tabs, buttons and questions that the VIP pages share. The functions that put
 * something add it straight to the given page and place it there. The questions end in a message
 * box, and offerPayment adds the notice that asks for the payment list.
 */
#include "ui/Vip/VipLook.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "ui/Pay/PayNotices.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/notices/MsgBox.h"

Label* strokedLabel(const std::string& text, int fontSize, Color3 color)
{
    return outlined(text, fontSize, color, 1, Soot);
}

// The captions' order must be that of the caller's tabs, whose numbers go to `click`.
TabRow* putVipTabs(Node* page, int firstCaption, int secondCaption, Handler<int> click)
{
    TabRow* tabs =
        TabRow::create({text(firstCaption), text(secondCaption)}, {.caption = {20, Cream, Cream, 4}});
    tabs->setClick(std::move(click));
    const auto [width, height] = tabSize(1);
    return put(page, tabs).at((getScreenWidth() - width) / 2 + 30, getScreenHeight() - height - 30);
}

UIGButton* strokedButton(const std::string& text, Handler<UIGButton*> click)
{
    UIGButton* button = textButton("", std::move(click));
    put(button, strokedLabel(text, 20, Pale)).center();
    return button;
}

// The glow is a child of the page, not of the button, so its place is counted from the button's
// middle: (100, 70) with the default glow gives (98.5, 72).
void putGlowingButton(Node* page, const std::string& text, Handler<UIGButton*> click, Point place, Point glow)
{
    constexpr int ButtonGlow = 129;
    const Point middle = getNodeMidPoint(put(page, textButton("", std::move(click))).at(place));
    putEffect(page, ButtonGlow, middle + glow);
    put(page, strokedLabel(text, 20, Pale)).at(middle);   // over the glow
}

void askVipQuestion(const std::string& question, Handler<Object*> ok)
{
    ShowMsgBox(question, "", MsgBox::OkCancel, {.ok = std::move(ok)});
}

void offerPayment(Object* owner, const std::string& question)
{
    askVipQuestion(question, {owner, [] { notify(PayNotice::OpenPayList); }});
}
