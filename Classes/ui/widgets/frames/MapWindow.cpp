#include "ui/widgets/frames/MapWindow.h"

#include "common/nodes/Screen.h"
#include "engine/widgets/ScrollView.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/lists/Column.h"

bool MapWindow::init(Node* map, const std::string& title, const CloseCorner& close)
{
    if (!GameWindow::init(getScreenSize())) return false;

    const Rect screen = getWholeScreen();
    // On a high screen the title and the buttons hang from the map's edge, not over its margin.
    const float top = std::min(screen.top(), map->getContentSize().height);
    const Point corner{screen.right(), top};
    putBackdrop(this);
    m_mapView = putScrolling(this, screen, map, false);
    m_mapView->setDirection(ScrollView::Both);

    put(this, Sprite::create(title)).anchor(0.5f, 1).at(getScreenWidth() / 2, corner.y).z(1);
    m_closeButton = addCloseButton(close, "Copy/copyCloseDown.png", "Copy/copyCloseUp.png")
                        .at(corner - Point{close.left, close.down});
    return true;
}
