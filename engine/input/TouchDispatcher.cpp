#include "engine/input/TouchDispatcher.h"

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/scene/CoverLayer.h"

namespace
{
constexpr float HeldBackDistance = 10;
constexpr float SamePlace = 40;
constexpr int64_t DoubleTapTicks = 200'000, QuickTapTicks = 400'000;   // from one begin to the next

// Leaves out untargeted delegates and the nodes that the cover hides, and asks the cover last. A delegate
// that is no node has to ask `hides` itself.
void coverWith(CoverLayer* cover, auto& registrations)
{
    std::erase_if(registrations, [=](auto& registration) {
        Node* node = dynamic_cast<Node*>(registration->object.get());
        return !registration->targeted || cover->hides(node, registration->priority);
    });
    std::ranges::stable_partition(
        registrations, [=](auto& registration) { return registration->delegate != cover; });
}
}

struct TouchDispatcher::Registration
{
    TouchDelegate* delegate;
    WeakPtr<Object> object;   // the delegate; null once it is gone or removed
    RefPtr<Object> owned;     // the delegate, when it is no node
    bool targeted;
    int priority;
    bool swallows;

    bool isAskedBefore(const Registration& other) const
    {
        return targeted != other.targeted ? targeted : priority < other.priority;
    }
};

TouchDispatcher& TouchDispatcher::get()
{
    static auto& dispatcher = *new TouchDispatcher;
    return dispatcher;
}

void TouchDispatcher::addTargeted(TouchDelegate* delegate, int priority, bool swallows)
{
    add(delegate, true, priority, swallows);
}

void TouchDispatcher::addUntargeted(TouchDelegate* delegate, int priority)
{
    add(delegate, false, priority, false);
}

void TouchDispatcher::add(TouchDelegate* delegate, bool targeted, int priority, bool swallows)
{
    if (find(delegate, targeted) != m_registrations.end()) return;
    auto* object = dynamic_cast<Object*>(delegate);
    ASSERT(object, "a touch delegate must be an Object");
    if (!object) return;
    Object* owned = dynamic_cast<Node*>(object) ? nullptr : object;
    insert(std::make_shared<Registration>(delegate, object, owned, targeted, priority, swallows));
}

void TouchDispatcher::insert(std::shared_ptr<Registration> registration)
{
    auto place = std::find_if(m_registrations.begin(), m_registrations.end(), [&](auto& other) {
        return !other->isAskedBefore(*registration);
    });
    m_registrations.insert(place, std::move(registration));
}

void TouchDispatcher::remove(TouchDelegate* delegate)
{
    std::vector<RefPtr<Object>> released;   // last of all: a destructor may come back here
    std::erase_if(m_registrations, [&](auto& registration) {
        if (registration->delegate != delegate) return false;
        registration->object = nullptr;
        released.push_back(std::move(registration->owned));
        return true;
    });
}

void TouchDispatcher::setPriority(TouchDelegate* delegate, int priority)
{
    auto place = find(delegate, true);
    if (place == m_registrations.end()) place = find(delegate, false);
    if (place == m_registrations.end()) return;
    auto registration = *place;
    m_registrations.erase(place);
    registration->priority = priority;
    insert(registration);
}

TouchDispatcher::Registrations::iterator TouchDispatcher::find(const TouchDelegate* delegate, bool targeted)
{
    return std::find_if(m_registrations.begin(), m_registrations.end(), [&](auto& registration) {
        return registration->delegate == delegate && registration->targeted == targeted &&
               registration->object;
    });
}

std::vector<TouchDispatcher::Held>::iterator TouchDispatcher::find(int finger)
{
    return std::find_if(
        m_touches.begin(), m_touches.end(), [&](auto& held) { return held.touch->getFinger() == finger; });
}

void TouchDispatcher::begin(int finger, Point location)
{
    cancel(finger, location);   // its end was lost
    countTaps(location);
    if (m_touches.empty())
    {
        m_gestureStart = location;
        m_movesFlow = false;
    }
    RefPtr<Touch> touch = new Touch(finger, location);
    touch->autorelease();
    m_touches.push_back({touch, {}});

    std::erase_if(m_registrations, [](auto& registration) { return !registration->object; });
    Registrations asked = m_registrations, followers;   // calls add and remove
    if (CoverLayer* cover = CoverLayer::findTop(touch)) coverWith(cover, asked);
    for (auto& registration : asked)
    {
        Object* object = registration->object.get();
        if (!object) continue;
        CallGuard guard(object);
        if (!registration->targeted)
            registration->delegate->touchesBegan(touch);
        else if (!registration->delegate->touchBegan(touch))
            continue;
        followers.push_back(registration);
        if (registration->swallows) break;
    }
    if (auto held = find(finger); held != m_touches.end()) held->followers = std::move(followers);
}

void TouchDispatcher::countTaps(Point location)
{
    const int64_t now = clockTicks(), pause = now - std::exchange(m_lastBeginTicks, now);
    const bool goesOn = pause < QuickTapTicks && distance(location, m_lastBegin) <= SamePlace;
    m_quickTaps = goesOn ? m_quickTaps + 1 : 1;
    m_isDoubleTap = m_quickTaps == 2 && pause < DoubleTapTicks;
    m_lastBegin = location;
}

bool TouchDispatcher::hasJustBegun() const
{
    return clockTicks() - m_lastBeginTicks < 500'000;
}

void TouchDispatcher::move(int finger, Point location)
{
    auto held = find(finger);
    if (held == m_touches.end()) return;
    held->touch->moveTo(location);
    if (m_movesFlow)
        deliver(*held, &TouchDelegate::touchMoved, &TouchDelegate::touchesMoved);
    else
        m_movesFlow = distance(location, m_gestureStart) > HeldBackDistance;
}

void TouchDispatcher::end(int finger, Point location)
{
    finish(finger, location, &TouchDelegate::touchEnded, &TouchDelegate::touchesEnded);
}

void TouchDispatcher::cancel(int finger, Point location)
{
    finish(finger, location, &TouchDelegate::touchCancelled, &TouchDelegate::touchesCancelled);
}

void TouchDispatcher::cancelAll()
{
    while (!m_touches.empty())
    {
        const RefPtr<Touch> touch = m_touches.front().touch;
        cancel(touch->getFinger(), touch->getLocation());
    }
}

void TouchDispatcher::finish(int finger, Point location, TouchCall single, TouchCall several)
{
    auto place = find(finger);
    if (place == m_touches.end()) return;
    Held held = std::move(*place);
    m_touches.erase(place);
    held.touch->moveTo(location);
    deliver(std::move(held), single, several);
}

void TouchDispatcher::deliver(Held held, TouchCall single, TouchCall several)
{
    for (auto& registration : held.followers)
    {
        Object* object = registration->object.get();
        if (!object) continue;
        CallGuard guard(object);
        (registration->delegate->*(registration->targeted ? single : several))(held.touch);
    }
}
