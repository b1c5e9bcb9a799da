/*
 * Fits out a GameWindow with a stretched frame, a title and a close button, and offers an inner
 * box and a row of two buttons. The init has to come first, as the later parts take their places
 * from the window's size.
 */
#include "ui/widgets/frames/DialogFrame.h"

#include "common/Texts.h"
#include "ui/widgets/frames/BlacksmithShopCommonBackground.h"

bool DialogFrame::init(Size size, const std::string& title, TextStyle titleStyle, const DialogLayout& layout)
{
    if (!GameWindow::init(size, layout.beside)) return false;
    Node* frame = layout.keepsBorders ? BlacksmithShopCommonBackground::genCommonBackground(size)
                                      : gen9Sprite("commonSmallBG.png", size);
    put(this, frame).center().z(-1);
    m_title = put(this, label(title, titleStyle.fontSize, titleStyle.color))
                  .at(size.width / 2, size.height - layout.titleDrop);
    m_closeButton = addCloseButton(layout.close);
    return true;
}

Node* DialogFrame::addInnerBox(float height)
{
    // Leaves 25 free on both sides: a window 590 wide gets a box of 540.
    return putBox(this, {25, 90, getContentSize().width - 50, height});
}

UIGButton* DialogFrame::addOkAndCancel(Handler<UIGButton*> ok, TextStyle captions)
{
    // Each button is held by its outer edge, 60 from its side of the window, so the captions'
    // widths don't move those edges.
    put(this, textButton(text(Text::Cancel), {this, &DialogFrame::close}, captions))
        .anchor(1, 0.5f)
        .at(getContentSize().width - 60, 50);
    return put(this, textButton(text(Text::Ok), std::move(ok), captions)).anchor(0, 0.5f).at(60, 50);
}
