#include "game/guide/LockScreen.h"

#include "engine/scene/View.h"
#include "game/guide/GuideUIRegistry.h"

LockScreen* LockScreen::create()
{
    return created(new LockScreen);
}

bool LockScreen::init()
{
    takeTouches(Priority);
    return Layer::init();
}

void LockScreen::onExit()
{
    View::get().setMovesSuppressed(false);
    Layer::onExit();
}

void LockScreen::SetEnable(bool enabled)
{
    m_enabled = enabled;
    if (!enabled) View::get().setMovesSuppressed(false);
}

void LockScreen::SetTrackNode(Node* node, Size size)
{
    m_tracks = node;
    m_node = node;
    m_nodeSize = size;
}

void LockScreen::SetTrackTouchFun(Layer* layer, bool began, bool moved, bool ended)
{
    m_receiver = layer;
    m_passesBegan = began;
    m_passesMoved = moved;
    m_passesEnded = ended;
}

// Without its node the lock would leave the player nothing to touch.
void LockScreen::followNode()
{
    if (!m_tracks) return;
    if (!m_node || !m_node->isRunning()) return SetEnable(false);

    const Rect node = GuideUIRegistry::rectOfNode(m_node.get());
    const bool sized = m_nodeSize.width != 0 && m_nodeSize.height != 0;
    m_open = {
        node.x, node.y, sized ? m_nodeSize.width : m_open.width, sized ? m_nodeSize.height : m_open.height};
}

bool LockScreen::isInside(const Touch* touch)
{
    followNode();
    return m_enabled && m_open.contains(touch->getLocation());
}

bool LockScreen::touchBegan(Touch* touch)
{
    if (!isInside(touch)) return m_enabled;
    if (m_receiver && m_passesBegan)
    {
        call(m_receiver, &Layer::touchBegan, touch);
        return true;
    }
    View::get().setMovesSuppressed(!m_tracks);   // a list under a fixed rectangle must not scroll
    return false;
}

void LockScreen::touchMoved(Touch* touch)
{
    if (isInside(touch) && m_passesMoved) call(m_receiver, &Layer::touchMoved, touch);
}

void LockScreen::touchEnded(Touch* touch)
{
    if (isInside(touch) && m_passesEnded) call(m_receiver, &Layer::touchEnded, touch);
}
