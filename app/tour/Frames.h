#pragma once

#include "app/tour/WordLine.h"

#include <chrono>
#include <set>
#include <utility>

class Window;

// A tour's time. Every frame takes 1/60 s of it, and begins only when the sample world has answered what it
// was asked and the pictures that load in the background are there. So every run is the same, at any pace.
class Frames
{
public:
    Frames(Window& window, bool fast);
    ~Frames();

    // Each throws a TourFailure when the program has ended, or something was missing.
    void next(bool painted = false);   // without a screen only frames that are saved need that
    void pass(double seconds);
    void skip(double seconds);   // without frames
    int getCount() const { return m_count; }

    // The main thread's time in the game's own code: in the last touch, and in all frames and moves since.
    void touch(const std::function<void()>& deliver);
    void work(const std::function<void()>& run);
    double getWorkSinceTouch() const { return m_work; }   // seconds
    double takeSlowestWork();                             // the longest frame or touch since the last call

    void useRealTime();
    bool setFast(bool fast) { return std::exchange(m_fast, fast); }   // answers what it was
    bool awaitsOutside() const;   // for a connection or a web request; a fast tour's time stands still then
    void allow(const std::string& complaint) { m_allowed.push_back(complaint); }

    // Asks the sample world, see TourLine there.
    WordLine::Words ask(const WordLine::Words& question);
    void stage(WordLine::Words words);

private:
    void awaitConnection() const;
    void stepWorld();
    void complain(const std::string& missing);

    Window& m_window;
    bool m_fast;
    int m_count = 0;
    double m_work = 0, m_slowestWork = 0;
    std::optional<WordLine> m_world;
    bool m_hasConnected = false, m_isCutOff = false;
    std::chrono::steady_clock::time_point m_due = std::chrono::steady_clock::now();
    std::vector<std::string> m_allowed;
    std::set<std::string> m_complaints;
};
