/*
 * Runs the game in simulated time. Each call of `next` counts one step. When a frame is due,
 * `draw` moves the clock on by the steps gathered since the last one, steps the sample world,
 * finishes pictures, delivers held-up input and only then runs the director, in that order. The
 * game reads the time from the two counters below through hooks that the constructor sets.
 * Whatever is reported missing gathers in m_complaints and makes `draw` throw.
 */
#include "app/tour/Frames.h"

#include "app/Window.h"
#include "app/tour/Names.h"
#include "engine/base/Clock.h"
#include "engine/base/Missing.h"
#include "engine/net/HttpClient.h"
#include "engine/render/PackLoader.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Director.h"
#include "net/NetClient.h"
#include "net/NetMediator.h"

#include <atomic>
#include <thread>

namespace
{
// In microseconds: a step is 1,000,000 / 60, cut to 16,666 ticks.
constexpr int64_t Second = 1'000'000, StepTicks = Second / Frames::HighestRate;
constexpr std::chrono::microseconds Glance{50};   // between two looks at another thread

std::atomic<int64_t> ticks;   // since the launch
// In ticks; it stands still until the first connection, however long that takes.
std::atomic<int64_t> timeOfDay;

int64_t firstNoon()
{
    std::tm noon{};
    noon.tm_year = 2026 - 1900;
    noon.tm_mon = 5;
    noon.tm_mday = 10;
    noon.tm_hour = 12;
    noon.tm_isdst = -1;
    return std::mktime(&noon) * Second;
}

double threadSeconds()
{
    // Processor time of the calling thread alone, so that sleeping doesn't count.
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return time.tv_sec + time.tv_nsec / 1e9;
}

NetClient::Traffic traffic()
{
    NetClient* client = NetMediator::getInstance()->getClient();
    return client ? client->getTraffic() : NetClient::Traffic{};
}
}

Frames::Frames(Window& window, Pace pace) : m_window(window), m_pace(pace), m_dice(pace.hitches)
{
    PackLoader::get().setDelay(int64_t(pace.late * Second));
    // Without this variable there is no sample world: `stepWorld` then does nothing, `ask` throws,
    // and the wall clock isn't replaced.
    if (const char* socket = std::getenv(WordLine::Variable)) m_world.emplace(std::atoi(socket));
    timeOfDay = firstNoon();
    setClockTicks([] { return ticks.load(); });
    if (m_world) setWallClock([] { return timeval{timeOfDay / Second, timeOfDay % Second}; });
    setMissingListener([this](const std::string& what) { complain(what); });
}

Frames::~Frames()
{
    // The listener holds `this`, so it has to go before the object does.
    setMissingListener({});
    setClockTicks(nullptr);
    Renderer::get().setDry(false);
}

void Frames::touch(const std::function<void()>& deliver)
{
    // The reset is part of the job, so a touch held up by a hitch clears the sum only when it is
    // delivered, and `work` adds its time afterwards. The job keeps a copy of `deliver`, since it
    // may wait in m_heldUp after this call.
    work([=, this] {
        m_work = 0;
        deliver();
    });
}

void Frames::work(const std::function<void()>& run)
{
    if (m_hitch > 0) return m_heldUp.push_back(run);
    const double start = threadSeconds();
    run();
    const double seconds = threadSeconds() - start;
    m_work += seconds;
    m_slowestWork = std::max(m_slowestWork, seconds);
}

double Frames::takeSlowestWork()
{
    return std::exchange(m_slowestWork, 0);
}

void Frames::useRealTime()
{
    m_pace.fast = false;
    setClockTicks(nullptr);
}

bool Frames::awaitsOutside() const
{
    return m_isCutOff || traffic().changing || HttpClient::get().isBusy();
}

// Until web requests have their answers, and a connection is made or has ended. One that is cut off first
// gets a frame to hand over its last packets.
void Frames::sleepUntilAnswered() const
{
    while (HttpClient::get().isBusy() || (traffic().changing && (m_isCutOff || !traffic().port)))
        std::this_thread::sleep_for(Glance);
}

bool Frames::next(bool painted)
{
    if (!m_window.pumpEvents()) throw TourEnd("the window was closed");
    if (m_pace.fast) sleepUntilAnswered();
    ++m_stepsUntold;
    // Steps in a hitch aren't counted here but stay in m_stepsUntold, so at the full rate the
    // frame after a hitch of 6 steps covers 0.1 s.
    if (m_hitch == 0) ++m_stepCount;
    if (m_hasConnected) timeOfDay += StepTicks;

    m_progress += m_pace.rate;
    if (m_hitch > 0) --m_hitch;
    const bool isDue = m_progress >= HighestRate && m_hitch == 0;
    if (isDue) draw(painted);
    keepPace();
    return isDue;
}

void Frames::show(bool painted)
{
    while (!next(painted)) {}
}

void Frames::finish()
{
    if (m_stepsUntold > 0) show();
}

void Frames::draw(bool painted)
{
    // The rest carries over: at a rate of 40 progress goes 40, 80, then 20 + 40, which makes two
    // frames in three steps.
    m_progress %= HighestRate;
    const int steps = std::exchange(m_stepsUntold, 0);
    ticks += steps * StepTicks;   // only now: a phone hands over all touches of a frame at once
    stepWorld();
    PackLoader::get().finish();
    // m_hitch is 0 here, so `work` runs these at once instead of queueing them again.
    for (const auto& run : std::exchange(m_heldUp, {})) work(run);

    Renderer::get().setDry(!painted && !m_window.isSeen());
    work([&] { Director::get().frame(steps / float(HighestRate)); });
    if (m_window.isSeen()) m_window.show();
    if (m_pace.hitches) throwHitch();

    if (Director::get().hasEnded()) throw TourEnd("the program has ended");
    std::string missing;
    for (const std::string& complaint : m_complaints) missing += (missing.empty() ? "" : ", ") + complaint;
    if (!missing.empty()) throw TourFailure("missing: " + missing);
}

// Once a second or so the next frame takes 0.1 to 1 s.
void Frames::throwHitch()
{
    if (m_dice() % HighestRate == 0) m_hitch = 6 + int(m_dice() % 55);
}

void Frames::keepPace()
{
    const auto now = std::chrono::steady_clock::now();
    // A late step moves the due time to now, so lost time isn't caught up in a burst. Even a fast
    // tour keeps real time while something outside is awaited.
    m_due = std::max(now, m_due + std::chrono::microseconds(StepTicks));
    if (!m_pace.fast || awaitsOutside())
        std::this_thread::sleep_until(m_due);
    else
        m_due = now;
}

void Frames::pass(double seconds)
{
    // Rounded, but at least one step: 0.1 s is 6. A step after which a hitch is still pending
    // takes nothing off.
    for (int left = std::max(1, int(seconds * HighestRate + 0.5)); left > 0; left -= m_hitch == 0) next();
}

void Frames::skip(double seconds)
{
    ticks += int64_t(seconds * Second);
    timeOfDay += int64_t(seconds * Second);
}

void Frames::stepWorld()
{
    if (!m_world) return;
    const NetClient::Traffic before = traffic();
    m_hasConnected |= before.port != 0;
    const WordLine::Words state = ask(
        {"step", std::to_string(timeOfDay / 1000), std::to_string(before.port), std::to_string(before.sent)});
    // The answer holds how much the client is due to have received, then 0 if the connection is
    // cut off, then complaints.
    m_isCutOff = before.port && state.at(1) == "0";
    for (std::size_t i = 2; i < state.size(); ++i) complain("answer " + state[i]);

    const uint64_t due = std::stoull(state.at(0));
    // Waits until that much has arrived or, when cut off, until the client has noticed. A
    // connection that is changing or gone ends the wait.
    for (auto now = before; now.port && !now.changing && (m_isCutOff || now.received < due); now = traffic())
        std::this_thread::sleep_for(Glance);
}

WordLine::Words Frames::ask(const WordLine::Words& question)
{
    if (!m_world) throw TourFailure("this step needs the sample world");
    m_world->write(question);
    const auto answer = m_world->read();
    if (!answer) throw TourEnd("the sample world has ended");
    return *answer;
}

void Frames::tellTouch()
{
    if (m_world) ask({"touch"});
}

void Frames::stage(WordLine::Words words)
{
    const std::string word = words.at(0);
    words.insert(words.begin(), {"stage", std::to_string(traffic().port)});
    if (ask(words).at(0) == "0") throw TourFailure("the sample world can't stage \"" + word + '"');
}

void Frames::complain(const std::string& missing)
{
    const std::string what = nameMessageIn(missing);
    // An allowed text may be any part of the named form: "error LevelRanking" covers all codes of
    // that message.
    auto allows = [&](const std::string& allowed) { return what.find(allowed) != std::string::npos; };
    if (std::ranges::none_of(m_allowed, allows)) m_complaints.insert(what);
}
