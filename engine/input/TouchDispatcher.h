#pragma once

#include "engine/input/Touch.h"

// Asks the registered delegates for each touch: all targeted ones first, then the untargeted ones; within
// each kind the smaller priority number first, and among equals whoever registered last.
//
// A delegate must be an Object. One that is no node is kept alive until it is removed; a node is held weakly.
class TouchDispatcher
{
public:
    static TouchDispatcher& get();

    // Adding a delegate that is registered in the same way changes nothing.
    void addTargeted(TouchDelegate* delegate, int priority, bool swallows);
    void addUntargeted(TouchDelegate* delegate, int priority);
    void remove(TouchDelegate* delegate);   // both kinds
    void setPriority(TouchDelegate* delegate, int priority);

    // From the view, in design points.
    void begin(int finger, Point location);
    void move(int finger, Point location);
    void end(int finger, Point location);
    void cancel(int finger, Point location);
};
