/*
 * Gives windows their size, close button, rule for touches beside them and protection against
 * hasty double taps. One guard is added at the start, and another may be left in the scene when
 * the window goes. A touch is remembered as begun beside the window, and its end then decides
 * whether it closes.
 */
#include "ui/widgets/frames/GameWindow.h"

#include "common/nodes/Screen.h"
#include "engine/input/TouchDispatcher.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

bool GameWindow::init(Size size, Beside beside)
{
    setContentSize(size);
    m_beside = beside;
    put(this, DoubleTapGuard::create());
    return true;
}

GameWindow::~GameWindow()
{
    if (m_announcesEnd) notify(ShellNotice::PanelClosed);
}

Placed<UIGButton>
GameWindow::addCloseButton(const CloseCorner& corner, const std::string& normal, const std::string& pressed)
{
    const auto [width, height] = getContentSize();
    // By default a window of 590 by 380 has the button's upper right corner at (589, 369).
    return put(this, button(normal, pressed, this, &GameWindow::close))
        .anchor(corner.anchor.x, corner.anchor.y)
        .at(width - corner.left, height - corner.down)
        .z(1);
}

// A quick second tap on what closed it isn't meant for what lay under it. After a touch beside a tip it is.
void GameWindow::onExit()
{
    CoverLayer::onExit();
    // Rebuilt from the last place where a touch began, to tell whether that was on the window.
    const Touch last(0, TouchDispatcher::get().getLastBegin());
    const bool wasMeant = m_beside == Beside::Closes && !last.isOn(this);
    Node* scene = windowScene();
    // The guard goes into the scene because the window is leaving. A hidden window, or one that
    // let the touch pass, needs none.
    if (scene && scene->isRunning() && isShown() && covers(&last) && !wasMeant &&
        TouchDispatcher::get().hasJustBegun())
        put(scene, DoubleTapGuard::create(0.35f));
}

bool GameWindow::touchBegan(Touch* touch)
{
    m_beganBeside = !touch->isOn(this);
    return CoverLayer::touchBegan(touch);
}

void GameWindow::touchEnded(Touch* touch)
{
    // Both ends of the touch must lie beside the window, so a drag out of it or into it doesn't
    // close it.
    if (m_beside == Beside::Closes && m_beganBeside && !touch->isOn(this)) close();
}

bool openInScene(Node* window, int tag, int zOrder)
{
    if (!window) return false;
    window->setZOrder(zOrder);
    addNodeToScene(window, tag);
    // A window without a parent was refused by the scene, so it must not be placed.
    if (!window->getParent()) return false;
    Placed(window).center().at(getScreenMiddle());
    return true;
}
