/*
 * Sizes the window by its background picture, or by the screen if there is none, and puts the
 * title and the close button on it. The title is fitted beside the tabs only in onEnter(), when
 * the tabs added after init() are there.
 */
#include "ui/widgets/frames/ScreenFrame.h"

#include "common/nodes/Screen.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/texts/Fitted.h"

bool ScreenFrame::init(const std::string& title, TextStyle titleStyle, const CloseCorner& close)
{
    Sprite* background = Sprite::create("SystemBackground.jpg");
    const Size screen = getScreenSize();
    if (!GameWindow::init(background ? background->getContentSize() : screen)) return false;
    putBackdrop(this);
    put(this, background).anchor(0, 0).z(-1);
    m_title =
        put(this, label(title, titleStyle.fontSize, titleStyle.color)).anchor(0, 0.5f).at(50, getTitleY());
    m_closeButton = addCloseButton(close);
    return true;
}

void ScreenFrame::onEnter()
{
    for (Node* child : getChildren())
        if (const auto* tabs = dynamic_cast<TabRow*>(child)) leaveRoomFor(tabs);
    GameWindow::onEnter();
}

void ScreenFrame::leaveRoomFor(const TabRow* tabs)
{
    // With the title at 50 and tabs at 300, 240 are left. Without any room the title stays as it
    // is.
    const float room = tabs->boundingBox().x - m_title->boundingBox().x - 10;
    if (room > 0) fitted(m_title, room);
}
