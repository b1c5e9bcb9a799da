/*
 * Holds back touches outside one open rectangle: touchBegan returns true to keep a touch and false
 * to let it through. The rectangle is asked for again at each step, so it may move or vanish
 * during a touch, and an empty one blocks nothing.
 */
#include "game/guide/LockScreen.h"

#include "engine/scene/View.h"

namespace
{
constexpr int EnoughTouches = 3;
}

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
    // The suppression is kept in View, which outlives this layer, so it has to be lifted here.
    View::get().setMovesSuppressed(false);
    Layer::onExit();
}

void LockScreen::SetEnable(bool enabled)
{
    m_enabled = enabled;
    if (!enabled) View::get().setMovesSuppressed(false);
}

void LockScreen::SetLockRect(const Rect& open)
{
    SetTrack([open] { return open; }, false);
}

void LockScreen::SetTrack(TargetFinder open, bool listsScroll)
{
    m_open = std::move(open);
    m_listsScroll = listsScroll;
    m_passed = 0;
}

void LockScreen::SetTrackTouchFun(Layer* layer, bool began, bool moved, bool ended)
{
    m_receiver = layer;
    m_passesBegan = began;
    m_passesMoved = moved;
    m_passesEnded = ended;
}

// The place that the player may touch; empty when he may touch everything.
std::optional<Rect> LockScreen::getOpen() const
{
    // m_open is tested before the call because an empty std::function throws. Touches let through
    // raise m_passed from 0 to 3; the fourth meets no limit until SetTrack sets the count back.
    return m_enabled && m_open && m_passed < EnoughTouches ? m_open() : std::nullopt;
}

bool LockScreen::isInside(const Touch* touch) const
{
    const std::optional<Rect> open = getOpen();
    return open && open->contains(touch->getLocation());
}

bool LockScreen::touchBegan(Touch* touch)
{
    const std::optional<Rect> open = getOpen();
    if (open && !open->contains(touch->getLocation())) return true;
    if (open && m_receiver && m_passesBegan)
    {
        call(m_receiver, &Layer::touchBegan, touch);
        return true;
    }
    View::get().setMovesSuppressed(open && !m_listsScroll);
    m_passed += open.has_value();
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
