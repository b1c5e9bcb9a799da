/*
 * Draws a panel with its close button on a frame node and decides which touches the panel claims.
 * During a claimed touch the button's look follows the finger, and a release on the button runs
 * the callback and removes the whole layer. Two rectangles are kept apart: one places the picture
 * and the button, the other tells what counts as the panel for touches.
 */
#include "ui/widgets/frames/CommonBackGround.h"

#include "common/nodes/Screen.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"

CommonBackGround* CommonBackGround::create(
    const std::string& imageName, const Rect& panelRect, bool swallowOutside, int touchPriority)
{
    CommonBackGround* frame = created(new CommonBackGround, imageName, panelRect);
    if (!frame) return nullptr;
    frame->m_panelRect = panelRect;
    frame->m_bSwallowOutside = swallowOutside;
    frame->takeTouches(touchPriority);
    return frame;
}

Sprite* CommonBackGround::createPicture(const std::string& imageName, Size size)
{
    constexpr Size Corner{80, 100};
    Sprite* picture = Sprite::create(imageName);
    if (!picture || picture->getContentSize() == size) return picture;
    auto [width, height] = picture->getContentSize();
    // Corners of 80 by 100 keep their size. A picture of 400 by 500 has a middle of 240 by 300 to
    // stretch.
    Rect middle{Corner.width, Corner.height, width - 2 * Corner.width, height - 2 * Corner.height};
    return gen9Sprite(imageName, {0, 0, width, height}, middle, size);
}

bool CommonBackGround::init(const std::string& imageName, const Rect& rect)
{
    if (!Layer::init()) return false;
    m_rect = rect;
    // When reset runs this again, both pointers still name nodes of the removed frame. They must
    // be cleared before SetCloseButtonImage looks at them.
    m_close = m_closePressed = nullptr;
    put(this, m_frame = Node::create());
    put(m_frame, createPicture(imageName, {rect.width, rect.height})).anchor(0, 0).at(rect.x, rect.y);
    SetCloseButtonImage("CloseButtonNormal.png", "CloseButtonDown.png");
    return true;
}

bool CommonBackGround::reset(const std::string& imageName, const Rect& rect)
{
    m_frame->removeFromParent();
    return init(imageName, rect);
}

void CommonBackGround::SetCloseButtonImage(
    const std::string& normalName, const std::string& pressedName, std::optional<Point> position,
    std::optional<Rect> touchRect)
{
    Sprite *normal = Sprite::create(normalName), *pressed = Sprite::create(pressedName);
    // Only a button that exists can be kept, so the first call goes on even without pictures.
    if (m_close && !normal && !pressed) return;
    for (Node* old : {m_close, m_closePressed})
        if (old) old->removeFromParent();
    // For a rectangle that ends at (800, 600) the button's lower left corner is at (719, 509).
    Point place = position.value_or(Point{m_rect.right() - 81, m_rect.top() - 91});
    m_close = put(m_frame, lookAtRest({normal, pressed})).anchor(0, 0).at(place);
    // With a single picture both pointers name the same node, which showClosePressed has to allow
    // for.
    m_closePressed = m_close;
    if (normal && pressed) m_closePressed = put(m_frame, pressed).anchor(0, 0).at(place);
    m_closeRect = touchRect.value_or(m_closePressed->boundingBox());
    showClosePressed(false);
}

void CommonBackGround::showClosePressed(bool pressed)
{
    m_closePressed->setVisible(pressed);
    // This must come second: with one picture for both states it shows again what the line above
    // has hidden.
    m_close->setVisible(!pressed || m_close == m_closePressed);
}

void CommonBackGround::SetColorBackGround(Color4 color)
{
    const Rect screen = getWholeScreen();
    put(this, ColorLayer::create(color, screen.width, screen.height)).at(screen.x, screen.y).z(-1);
}

bool CommonBackGround::touchBegan(Touch* touch)
{
    if (!isShown()) return false;
    Point place = toNodeSpace(touch);
    bool closes = m_closeRect.contains(place);
    showClosePressed(closes);
    // A touch on the close button is claimed even where the button stands outside the panel.
    return closes || m_bSwallowOutside || m_panelRect.contains(place);
}

void CommonBackGround::touchMoved(Touch* touch)
{
    showClosePressed(m_closeRect.contains(toNodeSpace(touch)));
}

void CommonBackGround::touchEnded(Touch* touch)
{
    bool closes = m_closeRect.contains(toNodeSpace(touch));
    showClosePressed(closes);
    // Only the place of release counts. A claimed touch that slides onto the button closes the
    // panel, and one that slides off doesn't.
    if (!closes) return;
    // The callback is a member, so it runs before the removal, which may destroy the frame.
    m_closeCallback();
    removeFromParent();
}
