#include "ui/widgets/frames/ScreenFrame.h"

#include "common/nodes/Screen.h"
#include "ui/widgets/frames/Backdrop.h"

bool ScreenFrame::init(const std::string& title, TextStyle titleStyle)
{
    if (!GameWindow::init({getScreenWidth(), getScreenHeight()})) return false;
    putBlackBehind(this);
    put(this, Sprite::create("SystemBackground.jpg")).anchor(0, 0).z(-1);
    m_title = put(this, label(title, titleStyle.fontSize, titleStyle.color)).anchor(0, 0.5f).at(50, TitleY);
    m_closeButton = addCloseButton();
    return true;
}
