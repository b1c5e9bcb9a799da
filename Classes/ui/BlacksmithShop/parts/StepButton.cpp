/*
 * Turns a held finger into steps and, in the stepper, steps into a number within limits. A touch
 * starts a timer, whose ticks call repeat; the longer the hold, the larger the steps it passes to
 * the handler. The stepper adds them to its value, sets both buttons anew and then tells its own
 * handler. Disabling a button ends its hold, which is how counting stops at a limit.
 */
#include "ui/BlacksmithShop/parts/StepButton.h"

#include "common/Notices.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/touch/UITouchable.h"

namespace
{
constexpr float TickSeconds = 0.05f;
constexpr int BeforeLists = -2;

float rateAfter(float secondsHeld)
{
    constexpr std::pair<float, float> Rates[] = {{4, 500}, {3, 300}, {2, 200}, {1, 20}};
    // The longest time comes first, as the first match wins: 2.5 seconds give 200. Up to and
    // including one second the rate is 0.5.
    for (auto [seconds, rate] : Rates)
        if (secondsHeld > seconds) return rate;
    return 0.5f;
}
}

StepButton*
StepButton::create(Direction direction, Handler<int> step, Node* normal, Node* touched, Node* disabled)
{
    StepButton* button = created(new StepButton, normal, touched, disabled);
    button->m_direction = direction;
    button->m_step = std::move(step);
    return button;
}

bool StepButton::init(Node* normal, Node* touched, Node* disabled)
{
    setIgnoreAnchorForPosition(false);
    setAnchorPoint({0, 0});
    if (!normal) normal = orRoom(nullptr, {50, 54});
    setContentSize(normal->getContentSize());
    m_normal = put(this, normal).center();
    m_touched = put(this, touched).center();
    m_disabled = put(this, disabled).center();
    showState();
    takeTouches(BeforeLists);
    listen(UiNotice::MessageBox, &StepButton::letGo);   // the box lies over the finger that holds the button
    return true;
}

void StepButton::setEnable(bool enabled)
{
    // Only a real change ends the hold. The stepper calls this after each change of its value, and
    // a held button must go on through that.
    if (std::exchange(m_enabled, enabled) != enabled) letGo();
}

void StepButton::showState()
{
    Node* wanted = !m_enabled ? m_disabled : m_underFinger ? m_touched : m_normal;
    // A state without a picture of its own shows the normal one.
    for (Node* picture : {m_normal, m_touched, m_disabled})
        if (picture) picture->setVisible(picture == (wanted ? wanted : m_normal));
}

bool StepButton::touchBegan(Touch* touch)
{
    // A second finger is refused while the first holds the button.
    if (!m_enabled || m_pressed || !isHit(this, touch)) return false;
    m_pressed = m_underFinger = true;
    m_held = m_gathered = 0;
    schedule(&StepButton::repeat, TickSeconds);
    showState();
    return true;
}

void StepButton::touchMoved(Touch* touch)
{
    if (!m_pressed) return;
    m_underFinger = touch->isOn(this);
    // Sliding off starts the hold anew, so a finger that returns begins with small steps. The
    // timer runs on meanwhile, but repeat does nothing.
    if (!m_underFinger) m_held = m_gathered = 0;
    showState();
}

void StepButton::touchEnded(Touch*)
{
    if (!m_pressed) return;
    // The hold ends before the handler is called, so the handler meets a button at rest.
    letGo();
    m_step(m_direction);
}

void StepButton::onExit()
{
    letGo();
    Layer::onExit();
}

void StepButton::letGo()
{
    m_pressed = m_underFinger = false;
    unschedule(&StepButton::repeat);
    showState();
}

// At a steady rate every third tick gives a step.
void StepButton::repeat(float seconds)
{
    if (!m_underFinger) return;
    m_held += std::min(seconds, 2 * TickSeconds);   // who sees no steps in a long frame wants no larger ones
    const float rate = rateAfter(m_held);
    // With a rate of 20, two ticks gather 20 and then 40, and the third gives a step of 20. A rate
    // of 0.5 takes three ticks as well, and its step is raised from 0 to 1.
    if (m_gathered <= rate)
    {
        m_gathered += rate;
        return;
    }
    m_gathered = 0;
    m_step(m_direction * std::max(1, int(rate)));
}

// The stepper

StepInputControl* StepInputControl::create(Handler<int> change, int maximum)
{
    auto* stepper = new StepInputControl;
    // Both must be set before init, which calls show and compares the value with the maximum.
    stepper->m_change = std::move(change);
    stepper->m_maximum = maximum;
    return created(stepper);
}

bool StepInputControl::init()
{
    m_minus = put(this, createButton(StepButton::Down, "BlacksmithShop/minus"));
    m_number = caption(putBox(this, {50, 7, 84, 40}, "FrameUnselectSmallIcon.png"), "", 25);
    m_plus = put(this, createButton(StepButton::Up, "BlacksmithShop/plus")).at(134, 0);
    show();
    return true;
}

StepButton* StepInputControl::createButton(StepButton::Direction direction, const std::string& name)
{
    return StepButton::create(
        direction, {this, &StepInputControl::doStep}, Sprite::create(name + "Normal.png"),
        Sprite::create(name + "Touch.png"), Sprite::create(name + "Disable.png"));
}

void StepInputControl::setValue(int value)
{
    // With a maximum of 99, a step of 20 from 95 is clamped to 99 by doStep; one more would change
    // nothing and tell nobody. The value is stored before the handler runs, so getValue is already
    // right there.
    if (std::exchange(m_value, value) == value) return;
    show();
    m_change(value);
}

void StepInputControl::show()
{
    m_minus->setEnable(m_value > 0);
    m_plus->setEnable(m_value < m_maximum);
    m_number->setText(std::to_string(m_value));
}
