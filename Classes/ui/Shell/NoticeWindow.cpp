/*
 * Builds the parts that announcement windows share. addFrame draws the background, the title, the
 * box and the two closing buttons, and addScrollView lays the content into that box. Both measure
 * from the same box constants, so they need the same boxHeight to fit together.
 */
#include "ui/Shell/NoticeWindow.h"

#include "engine/widgets/Menu.h"
#include "engine/widgets/ScrollView.h"
#include "ui/Shell/ShellTexts.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"

void NoticeWindow::addFrame(int title, float boxHeight, int buttonPriority)
{
    put(this, Creat9Sprite("commonSmallBG.png", Width, Height));
    put(this, Label::create(text(title), "Arial", 35)).at(Width / 2, 503).color({255, 255, 0});
    put(this, Creat9Sprite("BoxFrame.png", BoxWidth, boxHeight)).at(BoxLeft, BoxBottom);

    const MenuItem::Click onClose{this, &NoticeWindow::close};
    Menu* menu = put(this, Menu::create()).at(0, 0).priority(buttonPriority);
    put(menu, UIMenuItem::create(
                  Sprite::create("CloseButtonNormal.png"), Sprite::create("CloseButtonDown.png"), onClose))
        .anchor(1, 1)
        .at(Width - 1, Height - 11);
    // Halfway up the strip below the box, and a little higher: 70 / 2 + 5 = 40. The caption is a
    // separate label over the button.
    const Point ok{Width / 2, BoxBottom / 2 + 5};
    put(menu,
        UIMenuItem::create(Sprite::create("ButtonNormal.png"), Sprite::create("ButtonSelect.png"), onClose))
        .at(ok);
    put(this, Label::create(text(ShellText::Confirm), "Arial", 20)).at(ok).color({204, 191, 132});
}

ScrollView* NoticeWindow::addScrollView(Node* content, float contentHeight, float margin, float boxHeight)
{
    const float width = BoxWidth - 2 * margin;
    // Leaves 5 units free below and above: in a box 400 high the view is 390 high and reaches from
    // 75 to 465.
    ScrollView* view = put(this, ScrollView::create({width, boxHeight - 10}))
                           .at(BoxLeft + margin, BoxBottom + 5)
                           .priority(getTouchPriority() - 1);
    view->setDirection(ScrollView::Vertical);
    put(view, content);
    view->setContentSize({width, contentHeight});
    view->setContentOffset({0, view->getMinOffset().y});
    return view;
}
