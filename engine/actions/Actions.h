#pragma once

#include "engine/actions/CallAction.h"
#include "engine/actions/TimedAction.h"

class Animation;

// What a node can do over time:
//
//     node->runAction(act::sequence(
//         {act::wait(0.4f), act::moveBy(0.2f, {0, 30}), act::call(this, &Panel::onDone)}));
//
// Times are seconds. What an action starts from is read when its turn comes.
namespace act
{
TimedAction* wait(float seconds);
TimedAction* moveTo(float seconds, Point to);
TimedAction* moveBy(float seconds, Point offset);
TimedAction* jumpBy(float seconds, Point offset, float height, int jumps);
TimedAction* bezierBy(float seconds, Point control1, Point control2, Point end);   // relative to the start
TimedAction* scaleTo(float seconds, float scale);
TimedAction* scaleTo(float seconds, float x, float y);
TimedAction* rotateTo(float seconds, float degrees);   // the shorter way round
TimedAction* rotateBy(float seconds, float degrees);
TimedAction* fadeIn(float seconds);    // from nothing to 255
TimedAction* fadeOut(float seconds);   // from 255 to nothing
TimedAction* fadeTo(float seconds, int opacity);
TimedAction* blink(float seconds, int times);               // visible at its end, and when it is stopped
Action* show();                                             // unused
Action* hide();                                             // unused
TimedAction* animate(Animation* animation);                 // of a sprite; leaves the last frame
TimedAction* progressTo(float seconds, float percentage);   // of a RadialProgress; unused
TimedAction* splitRows(float seconds, int rows);   // tears the node's children, which are hidden from then on

Action* easeOut(TimedAction* action);   // along a sine

// Null steps are left out. Time that one step leaves over goes to the next.
Action* sequence(const std::vector<Action*>& steps);
Action* spawn(const std::vector<Action*>& actions);   // all at the same time
Action* repeat(Action* action, int times);
Action* repeatForever(Action* action);

// Calls a member function or a lambda, with the node that runs the action if it takes one.
template <class Target, class Function>
CallAction* call(Target* target, Function function)
{
    auto* action = new CallAction({target, function});
    action->autorelease();
    return action;
}

// The same for a function that takes the node and one more value.
template <class Target, class Owner, class Value>
CallAction* call(Target* target, void (Owner::*function)(Node*, Value), std::type_identity_t<Value> value)
{
    return call(target, [=](Node* node) { (target->*function)(node, value); });
}
}
