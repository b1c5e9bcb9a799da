#pragma once

#include "app/tour/Hand.h"
#include "app/tour/Script.h"

#include <map>
#include <string_view>

class Window;

// Drives the program by a script, a step a line; `#` begins a comment. Times are seconds of game time. With
// `--rate 20` only so many frames are made in one, while the finger still moves at 60. With `--hitches 7`, a
// seed, a frame now and then takes 0.1 to 1 s. With `--late 2` the pictures that load in the background come
// so long after they were asked for.
//
//     size 1280 720               the frame, as the first step only
//     realtime                    by the real clock from here on, for what works on threads of its own
//     include "../common.txt"     the steps of another script
//     repeat "a.steps" THING 9    the same, at most so often, until the thing is in sight. It looks
//                                 after each step and ends there, so the last round may be left half done
//     steady "a.steps" 4          once and then so many rounds, without shots; fails if anything piles up
//     login                       to the role screen: from the launch (no logo, no updater) or the login
//     enter "Aldric"              from any of these on into that hero's first scene
//
//     until THING [20]            until it is in sight, for 10 s at most unless said otherwise
//     outwait THING [20]          the same at the pace of the real clock, for the updater's threads. It must
//                                 end before the game starts, or the game's timers differ from run to run
//     gone THING [20]             until it isn't
//     count THING 3               until it is in sight so many times. With 0 it must not be there now
//     opens "bag" THING           until it is in sight; prints what that took the game since the last touch
//     wait 1.5
//     shot login                  saves login.png
//
//     tap THING                   every touch waits up to 3 s for its thing to come into sight. A tap also
//                                 waits, as a player would, while the game shows that it awaits a reply,
//                                 until he can have seen what has just opened or moved there, and half a
//                                 second where the last one was, for reading
//     doubletap THING             two taps, the second before anybody could see what the first one did
//     hold THING 2
//     drag THING THING 0.3        from, to, seconds
//     press 1 THING               a finger, 1 to 4, that stays down during other steps,
//     slide 1 THING               moves
//     release 1                   and goes
//     type "abc"
//     key back                    or menu, backspace, enter
//     pad a                       or b, x, y, l1, start, select, up, down, left, right
//     pad left down               and later: pad left up
//     keyboard 300                one on the screen rises so high; 0: it goes
//     open Friends                the window of a feature, as a link to it does
//     guide Skills 801 904 Close  taps these elements of a window as the tutorial leads to them: each must
//                                 have the arrow's frame on it, and nothing else can be touched meanwhile.
//                                 Items in the bag go by their kind
//     background 60               the application pauses for so long
//     monkey 7 300                with that seed, so many touches and keys at random
//     damage "config/*" 7         half of the assets that match, with that seed. From here on a step that
//                                 fails is passed over: only a crash, a hang or the program's end fails
//                                 the tour
//     without "ButtonNormal.png"  the pictures that match are missing, and nobody complains
//
//     server "item" 2010101 5     stages something in the sample world, see sample/README.md
//     server "send" RemovePlayer 101   has it send any message, see there, too
//     server "slow" 1500          has it answer so many milliseconds later
//     sent UseItem 2010101 * 1    until the server has got that message since the last touch, lastly with
//                                 these first values
//     once UseItem 2010101        the same, and half a second later it has still got only one such message
//     unsent UseItem              the server has got none since the last "sent" or "once" for that message
//     platform "payment of 6.0"   until the platform's stand-in has logged that, since the last such step
//     allow "reply 65"            see below
//
// A message goes by its name in net/MessageIds.h, a feature by that in game/guide/Features.h, and a window of
// the tutorial's and its elements by those in game/guide/GuideIds.h, or by their numbers.
//
// A THING is a place in design points (480 320), a label that contains a text ("Enter game"; one that is just
// that text comes first, and "=5" finds only those), or a picture by its file or frame
// ("CloseButtonNormal.png"), or "effect 155". Of several it is the one in front, unless there follows:
//     nth 2                       the second, from the top and from the left
//     near THING                  the nearest to that: tap "Buy" near "Whetstone"
//     near THING within 20        and none that is further from it
//     by 0 -80                    and so far beside its middle
// After the first THING of a drag, `to` may stand.
//
// A tour fails when something is asked for and missing: "picture NAME", "sound NAME", "text ID", "effect ID",
// "value ..." (a text's field has none of its kind), "answer MESSAGE" (the sample server doesn't know the
// request, or reads other types), "route MESSAGE" (net/ReplyRoutes.cpp has no row for what a reply brings),
// "error MESSAGE 2" (net/ErrorNotices.cpp has none for that refusal), "reply MESSAGE" (its wait ran out) or
// "feature ID" (config/openfun.xml has no row for it). `allow` passes those that contain its text. A step
// with a frame of more than 1/60 s is logged: in the optimised build, a stutter.
//
// The log lies beside the pictures, under the script's name.
class Tour
{
public:
    struct Options
    {
        std::string out = "tour-pictures";
        bool places = false;   // beside each picture a text of what lies where: Places.h, Overlaps.h
        Frames::Pace pace;
    };
    Tour(Script script, Options options, Window& window);

    void run();                                                // throws a TourFailure that names the line
    static std::string_view formOf(const std::string& step);   // what follows the step's name, see StepKinds
    const std::vector<std::string>& getPictures() const { return m_pictures; }

private:
    struct StepKind;
    static const std::map<std::string, StepKind> StepKinds;

    void take(const Step& step);
    void await(const std::function<bool()>& isDone, double seconds, const std::string& otherwise);
    void awaitNotice(
        const std::function<void()>& cause, std::initializer_list<int> notices, const char* otherwise);
    Point placeOf(const Thing& thing);
    Point readPlaceOf(const Thing& thing);

    void login(const Step&);
    void enter(const Step& step);
    void until(const Step& step);
    void outwait(const Step& step);
    void repeat(const Step& step);
    void steady(const Step& step);
    void opens(const Step& step);
    void gone(const Step& step);
    void count(const Step& step);
    void shot(const Step& step);
    void drag(const Step& step);
    void type(const Step& step);
    void key(const Step& step);
    void pad(const Step& step);
    void keyboard(const Step& step);
    void open(const Step& step);
    void guide(const Step& step);
    void background(const Step& step);
    void damage(const Step& step);
    void without(const Step& step);
    void server(const Step& step);
    void sent(const Step& step);
    void unsent(const Step& step);
    void platform(const Step& step);

    Script m_script;
    Options m_options;
    std::vector<std::string> m_pictures;
    Window& m_window;
    Frames m_frames;
    Hand m_hand{m_frames};
    bool m_hasLoggedIn = false, m_isDamaged = false;
};
