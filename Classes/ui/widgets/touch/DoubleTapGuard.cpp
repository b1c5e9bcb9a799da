/*
 * Takes away taps that were meant for what stood here before. The guard is a child of the node it
 * protects, and its priority lets it judge a touch before the buttons do. countDown() runs two
 * clocks, one for the time in which the parent takes nothing and one for the guard's whole life.
 * touchBegan() decides by them, by the place of the last touch and by the widget that asked.
 */
#include "ui/widgets/touch/DoubleTapGuard.h"

#include "engine/input/TouchDispatcher.h"
#include "engine/scene/CoverLayer.h"
#include "engine/scene/Director.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/touch/UIObject.h"
#include "ui/widgets/touch/UITouchManager.h"

namespace
{
constexpr int Priority = TouchPriority::QuitMenu - 1;   // before every question and its buttons
constexpr float SlowestFrame = 1 / 20.0f;   // a longer one loads something, and shows nothing new meanwhile
}

DoubleTapGuard* DoubleTapGuard::create(float seconds, float reach)
{
    return created(new DoubleTapGuard, seconds, reach);
}

bool DoubleTapGuard::init(float seconds, float reach)
{
    // Read at creation, so the guard has to be made while the tap that caused the change is still
    // the last one.
    m_lastTouch = TouchDispatcher::get().getLastBegin();
    m_secondsLeft = seconds;
    m_reach = reach;
    takeTouches(Priority);
    schedule(&DoubleTapGuard::countDown);
    return true;
}

DoubleTapGuard* DoubleTapGuard::createForOpening(float secondsUnseen)
{
    // With 0.3 seconds unseen, all touches on the parent are lost for that time, and for another
    // 0.1 only those near the last one. With 0.6 both clocks end together.
    DoubleTapGuard* guard = create(std::max(secondsUnseen, 0.4f));
    guard->m_secondsUnseen = secondsUnseen;
    return guard;
}

DoubleTapGuard* DoubleTapGuard::createForReply(float seconds)
{
    DoubleTapGuard* guard = create(seconds);
    guard->m_asker = UITouchManager::getLastTapped();
    return guard;
}

bool DoubleTapGuard::liesOn(Node* node)
{
    const auto isGuard = [](const auto& child) { return dynamic_cast<DoubleTapGuard*>(child.get()); };
    return node && std::ranges::any_of(node->getChildren(), isGuard);
}

float DoubleTapGuard::secondsSeen(float frame)
{
    // A frame of half a second counts as 0.05, so that loading doesn't use up the guard before
    // anything was seen.
    return Director::get().isCatchingUp() ? 0 : std::min(frame, SlowestFrame);
}

void DoubleTapGuard::countDown(float seconds)
{
    // The clocks stand still while the guard is hidden.
    if (!isShown()) return;
    m_secondsUnseen -= secondsSeen(seconds);
    m_secondsLeft -= secondsSeen(seconds);
    if (m_secondsLeft <= 0) removeFromParent();
}

bool DoubleTapGuard::isOnUnseen(const Touch* touch) const
{
    return m_secondsUnseen > 0 && isShown() && touch->isOn(getParent());
}

bool DoubleTapGuard::touchBegan(Touch* touch)
{
    auto* window = dynamic_cast<CoverLayer*>(getParent());
    auto* widget = dynamic_cast<UIObject*>(getParent());
    // Touches beside a window or widget pass and leave the guard in place. With another kind of
    // parent, touches anywhere are judged.
    if (!isShown() || (window && !window->covers(touch)) || (widget && !touch->isOn(widget))) return false;
    if (isOnUnseen(touch)) return true;
    // m_asker is set by createForReply() alone; with the other factories this is false.
    const bool asksAgain = m_asker && m_asker->isRunning() && m_asker->isTouchValidZoom(touch) &&
                           !TouchDispatcher::get().isDoubleTap();
    // With a reach of 40, a tap 30 away from the last one is lost, and one 50 away passes and ends
    // the guard.
    const bool isLost = distance(touch->getLocation(), m_lastTouch) <= m_reach && !asksAgain;
    if (!isLost && m_secondsUnseen <= 0) removeFromParent();
    return isLost;
}

void changeMeaning(UIGButton* button)
{
    button->setTouchPriority(button->getTouchPriority());   // drops the finger on it
    put(button, DoubleTapGuard::createForOpening(DoubleTapGuard::ReadingTime));
}

void changeMeaning(UIGButton* textButton, const std::string& caption)
{
    if (setCaption(textButton, caption)) changeMeaning(textButton);
}
