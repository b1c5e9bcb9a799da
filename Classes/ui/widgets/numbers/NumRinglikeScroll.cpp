/*
 * Scrolls an endless reel of digits made of two equal strips, one continuing the other. m_turned,
 * the way turned from the 0, decides their places and the digit in the middle. A finger drags the
 * reel, and its release starts a glide that slows down, then a snap to the nearest digit. update
 * drives both, and changeTo switches to them and tells the notifier.
 */
#include "ui/widgets/numbers/NumRinglikeScroll.h"

#include "engine/base/Clock.h"
#include "engine/scene/Sprite.h"
#include "engine/scene/View.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/touch/UITouchable.h"

namespace
{
constexpr int Digits = 10;
constexpr float TicksPerSecond = 1000000;
constexpr int64_t LongestTime = 1000000;   // ticks, after which the finger's speed is measured anew
// Moves that come with one frame are told together, and have no speed.
constexpr int64_t ShortestTime = 5000;
constexpr float Deceleration = 5000, SettleSeconds = 0.1f;
}

NumRinglikeScroll* NumRinglikeScroll::create()
{
    return created(new NumRinglikeScroll);
}

bool NumRinglikeScroll::init()
{
    for (Node*& column : m_columns)   // the 0 is on top
        column = put(this, orRoom(Sprite::create("Slide/ScrollNum.png"), {100, 410})).anchor(0, 0);
    Size column = m_columns[0]->getContentSize();
    m_digitHeight = column.height / Digits;
    // Three digits show. m_digitHeight must be set by now, as turnBy takes a remainder by the
    // strip's length.
    setContentSize({column.width, 3 * m_digitHeight});
    takeTouches(0);
    return true;
}

void NumRinglikeScroll::setContentSize(Size size)
{
    Layer::setContentSize(size);
    turnBy(0);
}

void NumRinglikeScroll::turnBy(float way)
{
    const float length = Digits * m_digitHeight;
    // fmod keeps the sign, so a negative rest gets a length added: -10 of 400 becomes 390.
    m_turned = std::fmod(m_turned + way, length);
    if (m_turned < 0) m_turned += length;
    // With digits of 40 and a height of 120, m_turned 0 gives -320: the strip's top is at 80, and
    // its 0 fills the middle from 40 to 80.
    float y = (getContentSize().height + m_digitHeight) / 2 - length + m_turned;
    m_columns[0]->setPosition(0, y);
    m_columns[1]->setPosition(0, m_turned < length / 2 ? y + length : y - length);
}

int NumRinglikeScroll::getFocusNum() const
{
    // 9.6 digits round to 10, which is the 0 again.
    return int(std::lround(m_turned / m_digitHeight)) % Digits;
}

void NumRinglikeScroll::setFocusNum(int number)
{
    if (number < 0 || number >= Digits || (number == getFocusNum() && !isScrolling())) return;
    turnBy(number * m_digitHeight - m_turned);
    // Set directly, so a scroll that is broken off here reports no end; update unschedules itself
    // on the next frame.
    m_phase = Resting;
    call(m_notifier, &NumRingLikeScrollNotify::onStartFixCellPosition, this);
    call(m_notifier, &NumRingLikeScrollNotify::onChangeValue, this);
}

void NumRinglikeScroll::changeTo(Phase next)
{
    using Notify = NumRingLikeScrollNotify;
    const Phase before = std::exchange(m_phase, next);
    if (before == Gliding) call(m_notifier, &Notify::onEndScrollling, this);
    if (before == Snapping) call(m_notifier, &Notify::onEndFixCellPosition, this);
    if (next < Gliding) return;
    m_settling = SettleSeconds;
    scheduleUpdate();
    call(m_notifier, next == Gliding ? &Notify::onStartScrolling : &Notify::onStartFixCellPosition, this);
}

void NumRinglikeScroll::update(float seconds)
{
    if (m_phase == Gliding)
        glide(seconds);
    else if (m_phase == Snapping)
        snap(seconds);
    else
        unscheduleUpdate();
}

void NumRinglikeScroll::glide(float seconds)
{
    // A speed of 1000 is used up after 0.2 seconds. The way is taken at the mean speed of the
    // step, so the glide's length doesn't depend on the frame rate.
    const float time = std::min(seconds, std::abs(m_speed) / Deceleration);
    const float loss = std::copysign(Deceleration * time, m_speed);
    turnBy((m_speed - loss / 2) * time);
    m_speed -= loss;
    if (time < seconds) changeTo(Snapping);
}

void NumRinglikeScroll::snap(float seconds)
{
    const float way = std::round(m_turned / m_digitHeight) * m_digitHeight - m_turned;
    // Dividing by the time left makes the motion even: of a way of 10 in 0.1 seconds, each 0.02
    // takes 2.
    turnBy(seconds < m_settling ? way * seconds / m_settling : way);
    m_settling -= seconds;
    if (m_settling <= 0) changeTo(Resting);
}

bool NumRinglikeScroll::touchBegan(Touch* touch)
{
    if (m_touch || !isTapped(this, touch)) return false;
    m_touch = touch;
    m_moved = false;
    m_start = m_last = {toNodeSpace(touch).y, clockTicks()};
    if (isScrolling()) changeTo(InHand);
    return true;
}

void NumRinglikeScroll::touchMoved(Touch* touch)
{
    if (m_touch != touch) return;
    Moment now{toNodeSpace(touch).y, clockTicks()};
    float way = now.finger - m_last.finger;
    // After a change of direction, or more than a second, the speed is measured from the last
    // point, so that older movement doesn't count.
    if (way * (m_last.finger - m_start.finger) < 0 || now.ticks - m_start.ticks > LongestTime)
        m_start = m_last;
    m_last = now;
    if (way == 0) return;
    m_moved = true;
    m_phase = InHand;
    // Off the reel the finger turns nothing, but its speed is still measured.
    if (isHit(this, touch)) turnBy(way);
}

void NumRinglikeScroll::touchEnded(Touch* touch)
{
    if (m_touch != touch) return;
    touchMoved(touch);   // the whole way of a quick flick may come with its end
    // Cleared only now, since touchMoved ignores a touch that isn't m_touch.
    m_touch = nullptr;
    int64_t ticks = m_last.ticks - m_start.ticks;
    // A way of 50 in 100000 ticks is 500 a second.
    m_speed = ticks >= ShortestTime ? (m_last.finger - m_start.finger) * TicksPerSecond / ticks : 0;
    changeTo(m_moved ? Gliding : Snapping);
}

void NumRinglikeScroll::touchCancelled(Touch* touch)
{
    if (m_touch != touch) return;
    m_touch = nullptr;
    changeTo(Snapping);
}

void NumRinglikeScroll::visit()
{
    if (!isVisible()) return;
    Size size = getContentSize();
    // The strips reach beyond the reel and are cut to its box. The return above comes before the
    // push, so push and pop stay paired.
    Renderer::get().pushClip(View::get().toPixels(getWorldTransform().box({0, 0, size.width, size.height})));
    Layer::visit();
    Renderer::get().popClip();
}
