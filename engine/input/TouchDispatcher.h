#pragma once

#include "engine/input/Touch.h"

#include <memory>
#include <vector>

// Asks the registered delegates for each touch: all targeted ones first, then the untargeted ones; within
// each kind the smaller priority number first, and among equals whoever registered last. Who claimed a touch,
// and every untargeted delegate that saw it begin, gets the rest of it.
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

    // From the view, in design points. Moves are delivered once the gesture, which lasts until no finger is
    // down, has left the place where it began.
    void begin(int finger, Point location);
    void move(int finger, Point location);
    void end(int finger, Point location);
    void cancel(int finger, Point location);
    void cancelAll();

    Point getLastBegin() const { return m_lastBegin; }   // where a finger came down last
    bool hasJustBegun() const;                           // a finger came down within the last half second
    // Whether the last touch began the second of two quick taps at one place; further ones are single.
    bool isDoubleTap() const { return m_isDoubleTap; }
    // Whether the last touch began within 0.4 s of the one before, at the same place.
    bool isQuickTap() const { return m_quickTaps > 1; }

private:
    struct Registration;
    using Registrations = std::vector<std::shared_ptr<Registration>>;

    struct Held
    {
        RefPtr<Touch> touch;
        Registrations followers;
    };
    using TouchCall = void (TouchDelegate::*)(Touch*);

    void countTaps(Point location);
    Registrations::iterator find(const TouchDelegate* delegate, bool targeted);
    void add(TouchDelegate* delegate, bool targeted, int priority, bool swallows);
    void insert(std::shared_ptr<Registration> registration);
    std::vector<Held>::iterator find(int finger);
    void deliver(Held held, TouchCall single, TouchCall several);
    void finish(int finger, Point location, TouchCall single, TouchCall several);

    Registrations m_registrations;   // in the order in which they are asked
    std::vector<Held> m_touches;
    Point m_gestureStart, m_lastBegin;
    int64_t m_lastBeginTicks = 0;
    int m_quickTaps = 0;   // at one place
    bool m_movesFlow = false, m_isDoubleTap = false;
};
