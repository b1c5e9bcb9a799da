#pragma once

#include "app/tour/Script.h"
#include "app/tour/WordLine.h"

#include <chrono>
#include <random>
#include <set>
#include <utility>

class Window;

// A failure after which no step can follow.
struct TourEnd : TourFailure
{
    using TourFailure::TourFailure;
};

// A tour's time. It passes in steps of 1/60 s, in which the fingers move. At a lower rate or in a hitch not
// every step brings a frame. A frame begins only when the sample world has answered what it was asked, on the
// web, too, and the pictures that are due from the background are there. So every run is the same, at any
// pace.
class Frames
{
public:
    static constexpr int HighestRate = 60;   // frames a second

    struct Pace
    {
        bool fast = false;   // frames don't wait for the real time to pass
        int rate = HighestRate;
        unsigned hitches = 0;   // their seed; 0: none
        double late = 0;        // seconds that a picture from the background takes
    };
    Frames(Window& window, Pace pace);
    ~Frames();

    // Each throws a TourEnd when the program has ended, and a TourFailure when something was missing.
    bool next(bool painted = false);   // true if a frame came. Without a screen only saved frames need paint
    void show(bool painted = false);   // until a frame has come
    void finish();                     // the same, unless the last step has brought one
    void pass(double seconds);         // hitches come on top
    void skip(double seconds);         // without frames
    int getStepCount() const { return m_stepCount; }   // without those that hitches took

    // Both run something in the game and measure the main thread's time for it; `touch` begins to count anew.
    // What comes during a hitch is done after it.
    void touch(const std::function<void()>& deliver);
    void work(const std::function<void()>& run);
    double getWorkSinceTouch() const { return m_work; }   // seconds
    double takeSlowestWork();                             // the longest frame or touch since the last call

    void useRealTime();
    bool setFast(bool fast) { return std::exchange(m_pace.fast, fast); }   // answers what it was
    bool awaitsOutside() const;   // for a connection or a web request
    void allow(const std::string& complaint) { m_allowed.push_back(complaint); }

    // Asks the sample world, see TourLine there.
    WordLine::Words ask(const WordLine::Words& question);
    void tellTouch();
    void stage(WordLine::Words words);

private:
    void draw(bool painted);
    void throwHitch();
    void keepPace();
    void sleepUntilAnswered() const;
    void stepWorld();
    void complain(const std::string& missing);

    Window& m_window;
    Pace m_pace;
    std::minstd_rand m_dice;
    int m_hitch = 0;   // steps that it still takes
    std::vector<std::function<void()>> m_heldUp;
    int m_progress = 0;      // towards the next frame, which comes at HighestRate
    int m_stepsUntold = 0;   // since the last frame
    int m_stepCount = 0;
    double m_work = 0, m_slowestWork = 0;
    std::optional<WordLine> m_world;
    bool m_hasConnected = false, m_isCutOff = false;
    std::chrono::steady_clock::time_point m_due = std::chrono::steady_clock::now();
    std::vector<std::string> m_allowed;
    std::set<std::string> m_complaints;
};
