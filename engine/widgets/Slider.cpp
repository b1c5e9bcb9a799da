/*
 * Turns the place of a finger on a track into a value and draws that value as thumb and progress.
 * Touches go through follow, which sets the value and reports it only when it has changed;
 * setValue alone redraws silently. init must have succeeded before setRange or setValue is called,
 * as both draw on the sprites it stores.
 */
#include "engine/widgets/Slider.h"

#include "engine/widgets/ScrollView.h"

#include <algorithm>

Slider* Slider::create(Sprite* track, Sprite* progress, Sprite* thumb)
{
    return created(new Slider, track, progress, thumb);
}

bool Slider::init(Sprite* track, Sprite* progress, Sprite* thumb)
{
    // follow divides by the track's width, so a track without width is refused.
    if (!track || !progress || !thumb || track->getContentSize().width <= 0) return false;
    setIgnoreAnchorForPosition(false);
    setContentSize(track->getContentSize());
    put(this, track).center();
    m_progress = put(this, progress).anchor(0, 0.5f).at(0, getContentSize().height / 2);
    m_wholeProgress = progress->getTextureRect();
    m_thumb = put(this, thumb).center();
    setValue(m_lowest);
    takeTouches(0);
    return true;
}

void Slider::setRange(float lowest, float highest)
{
    m_lowest = lowest;
    m_highest = std::max(lowest, highest);
    setValue(m_value);
}

void Slider::setValue(float value)
{
    m_value = std::clamp(value, m_lowest, m_highest);
    // In a range of 10 to 30 the value 15 gives 0.25, so on a track of 200 the thumb stands at 50.
    // Equal limits would divide 0 by 0.
    const float share = m_highest > m_lowest ? (m_value - m_lowest) / (m_highest - m_lowest) : 0;
    const auto [width, height] = getContentSize();
    m_thumb->setPosition(share * width, height / 2);

    Rect seen = m_wholeProgress;
    seen.width *= share;
    m_progress->setTextureRect(seen);
}

bool Slider::touchBegan(Touch* touch)
{
    if (!isEnabled() || !isShown() || !ScrollView::leavesTouchTo(this, touch)) return false;

    // Wherever the thumb can be, since a track may be too thin for a finger.
    const Rect thumb = m_thumb->boundingBox();
    // A thumb 40 wide on a track of 200 gives -20 to 220, the thumb's reach at both ends.
    const Rect way{-thumb.width / 2, thumb.y, getContentSize().width + thumb.width, thumb.height};
    if (!way.contains(toNodeSpace(touch)) && !touch->isOn(this)) return false;
    m_touch = touch;
    follow(touch);
    return true;
}

void Slider::touchMoved(Touch* touch)
{
    if (m_touch == touch) follow(touch);
}

void Slider::touchEnded(Touch* touch)
{
    touchMoved(touch);   // a short move comes only with the end
    touchCancelled(touch);
}

void Slider::touchCancelled(Touch* touch)
{
    if (m_touch == touch) letGo();
}

void Slider::onExit()
{
    letGo();
    Control::onExit();
}

void Slider::letGo()
{
    if (!m_touch) return;
    // Cleared before the handler runs, so a letGo from within it returns at once.
    m_touch = nullptr;
    m_letGo();
}

void Slider::follow(const Touch* touch)
{
    const float before = m_value;
    setValue(m_lowest + (m_highest - m_lowest) * toNodeSpace(touch).x / getContentSize().width);
    if (m_value != before) sendValueChanged();
}
