/*
 * Turns gestures at places in the world into touches on the View. `tap`, `doubleTap` and `drag`
 * are made of `press`, `slide` and `release`, each of which sends its touch through Frames and
 * then lets a step pass. m_fingers keeps where each finger is, so that `release` needs no place.
 */
#include "app/tour/Hand.h"

#include "engine/scene/Director.h"
#include "engine/scene/View.h"
#include "engine/widgets/ScrollView.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
// How long a player reads, and at most waits for a reply. In steps, since the clock also goes on in the
// background.
constexpr int ReadingSteps = 30, WaitingSteps = 180;

Point toPixel(Point world)
{
    View& view = View::get();
    // The y axis is turned over: in a frame 640 high, 100 becomes 540.
    const Rect pixels = view.toPixels({world.x, world.y, 0, 0});
    return {pixels.x, view.getFrameSize().height - pixels.y};
}

bool isUnseen(Node* node, const Touch& touch)   // it, or what lies in it, where that touch is
{
    const auto* guard = dynamic_cast<DoubleTapGuard*>(node);
    const auto* view = dynamic_cast<ScrollView*>(node);
    if ((guard && guard->isOnUnseen(&touch)) || (view && view->isShown() && !view->isSettled(&touch)))
        return true;
    return std::ranges::any_of(
        node->getChildren(), [&](const auto& child) { return isUnseen(child, touch); });
}
}

Point Hand::read(const std::function<Point()>& find)
{
    find();
    const int begin = m_frames.getStepCount();
    // Steps in a hitch don't count, so a hitch can't use up the 180 steps, which are 3 s.
    while (LoadingManager::Instance()->IsLoading() && m_frames.getStepCount() - begin < WaitingSteps)
    {
        m_frames.next();
        m_lastTapStep = m_frames.getStepCount();   // what the reply brings is read, too
    }
    // The place is found anew after each wait, as it may have moved. Near the last tap, 30 steps
    // or 0.5 s must have passed since it.
    if (distance(find(), m_lastTap) <= DoubleTapGuard::SamePlace)
        while (m_frames.getStepCount() - m_lastTapStep < ReadingSteps) m_frames.next();
    while (isUnseen(Director::get().getRunningScene(), Touch(0, find()))) m_frames.next();
    return find();
}

void Hand::tap(Point place)
{
    drag(place, place, 0);
    m_lastTap = place;
    m_lastTapStep = m_frames.getStepCount();
}

void Hand::doubleTap(Point place)
{
    tap(place);
    for (int step = 0; step < 3; ++step) m_frames.next();
    tap(place);
}

void Hand::drag(Point from, Point to, double seconds)
{
    press(0, from);
    // 0.1 s gives 6 slides, the last exactly at `to`. Below 1/60 s there is none, so a single
    // slide makes the whole way.
    const int moves = int(seconds * 60);
    for (int i = 1; i <= moves; ++i) slide(0, from + (to - from) * (float(i) / moves));
    if (!moves && from != to) slide(0, to);
    release(0);
}

void Hand::press(int finger, Point place)
{
    m_fingers[finger] = place;
    m_frames.touch([=] { View::get().touchBegan(finger, toPixel(place)); });
    m_frames.next();
}

void Hand::slide(int finger, Point place)
{
    // A finger that stays where it is sends no move, but its step passes all the same.
    if (std::exchange(m_fingers[finger], place) != place)
        m_frames.work([=] { View::get().touchMoved(finger, toPixel(place)); });
    m_frames.next();
}

void Hand::release(int finger)
{
    const Point place = m_fingers[finger];
    m_fingers.erase(finger);
    m_frames.work([=] { View::get().touchEnded(finger, toPixel(place)); });
    m_frames.next();
}
