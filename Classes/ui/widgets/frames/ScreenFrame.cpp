#include "ui/widgets/frames/ScreenFrame.h"

#include "common/nodes/Screen.h"
#include "ui/widgets/frames/Backdrop.h"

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
