/*
 * Shows one of two pictures on an inner node and turns that node between 0 and 90 degrees. A tap
 * passes through touchBegan, which shows the pressed picture, and touchEnded, which flips the
 * state through rotate. Taps are refused while a turn runs, which is known by the tag of its
 * action.
 */
#include "ui/widgets/buttons/UIRotateButton.h"

#include "engine/actions/Actions.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/touch/UITouchable.h"

namespace
{
constexpr int TurnTag = 1;
constexpr float TurnSeconds = 0.5f, TurnedDegrees = 90;
}

UIRotateButton* UIRotateButton::create(Node* first, Node* second, int touchPriority)
{
    return created(new UIRotateButton, first, second, touchPriority);
}

bool UIRotateButton::init(Node* first, Node* second, int touchPriority)
{
    first = lookAtRest({first, second});
    // With an empty node as second picture, showPressed has two separate nodes to switch and needs
    // no null test.
    if (!second || second == first) second = Node::create();
    Size size = first->getContentSize();
    // A square has room for the picture both upright and turned: 60 by 40 gives 60 by 60, with the
    // pivot at (30, 30).
    float side = std::max(size.width, size.height);
    setAnchorPoint({0, 0});
    setContentSize({side, side});
    put(this, m_inner = Node::create()).at(side / 2, side / 2);
    put(m_inner, m_first = first).at(0, 0);
    put(m_inner, m_second = second).at(0, 0).visible(false);
    takeTouches(touchPriority);
    return true;
}

bool UIRotateButton::isRotating() const
{
    return m_inner->getActionByTag(TurnTag);
}

void UIRotateButton::showPressed(bool pressed)
{
    m_first->setVisible(!pressed);
    m_second->setVisible(pressed);
}

void UIRotateButton::rotate(bool state)
{
    if (m_state == state) return;
    m_state = state;
    Action* turn = act::rotateTo(TurnSeconds, state ? 0 : TurnedDegrees);
    turn->setTag(TurnTag);
    // A call from outside may come in the middle of a turn, so the old action has to go before the
    // new one starts.
    m_inner->stopActionByTag(TurnTag);
    m_inner->runAction(turn);
    // The handler hears of the new state as the turn begins, not half a second later.
    m_handler(this, state);
}

bool UIRotateButton::touchBegan(Touch* touch)
{
    if (isRotating() || !isTapped(this, touch)) return false;
    showPressed(true);
    return true;
}

void UIRotateButton::touchEnded(Touch* touch)
{
    showPressed(false);
    if (!isRotating() && isTapped(this, touch)) rotate(!m_state);
}
