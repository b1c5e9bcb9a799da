/*
 * Builds the common frame of the notice windows: title, box, confirm button and a scroll view,
 * which is returned so the caller can attach a scroll bar.
 */
#include "ui/Shell/notes/NoticeWindow.h"

#include "engine/widgets/ScrollView.h"
#include "ui/Shell/ShellTexts.h"
#include "ui/widgets/lists/Column.h"

ScrollView* NoticeWindow::addFrame(int title, float boxHeight, Node* content, float margin, int priority)
{
    DialogFrame::init(FrameSize, text(title), {35, Yellow}, {.titleDrop = 52});
    if (UIGButton* corner = getCloseButton()) corner->setTouchPriority(priority);
    putBox(this, {BoxLeft, BoxBottom, BoxWidth, boxHeight});
    put(this, textButton(text(ShellText::Confirm), {this, &NoticeWindow::close}))
        .anchor(0.5f, 0.5f)
        .at(FrameSize.width / 2, BoxBottom / 2 + 5)
        .priority(priority);

    // With a margin of 5 and a box of 365 this is {30, 75, 750, 355}, as wide as GameTip's
    // message.
    const Rect view{BoxLeft + margin, BoxBottom + 5, BoxWidth - 2 * margin, boxHeight - 10};
    ScrollView* scrolling = putScrolling(this, view, content, false);
    scrolling->setTouchPriority(priority);
    return scrolling;
}
