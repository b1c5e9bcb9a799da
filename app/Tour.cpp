/*
 * Plays a script's steps against the running game and throws TourFailure when one can't be done.
 * run passes each step to take, which finds its handler in StepKinds. The form beside the handler
 * tells which arguments the step has, and handlers index into them unchecked, so the two must
 * agree. Steps that wait go through await, which runs frames until a condition holds or patience
 * ends; touches go through m_hand. Once damage has been done, failed steps are logged and passed
 * over.
 */
#include "app/Tour.h"

#include "app/Java.h"
#include "app/Window.h"
#include "app/tour/Damage.h"
#include "app/tour/Growth.h"
#include "app/tour/Lesson.h"
#include "app/tour/Monkey.h"
#include "app/tour/Names.h"
#include "app/tour/Overlaps.h"
#include "app/tour/Places.h"
#include "app/tour/Sight.h"
#include "common/Notices.h"
#include "engine/base/Log.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/input/Keyboard.h"
#include "engine/scene/Application.h"
#include "engine/scene/Director.h"
#include "game/world/World.h"
#include "ui/Login/LoginTexts.h"
#include "ui/Login/RoleTexts.h"
#include "ui/Shell/UIMediator.h"

#include <fstream>
#include <span>

namespace
{
constexpr double Patience = 10, PatienceOfATouch = 3;   // seconds

const std::map<std::string, int> PadKeys = {
    {"a", AndroidKey::A},           {"b", AndroidKey::B},        {"x", AndroidKey::X},
    {"y", AndroidKey::Y},           {"l1", AndroidKey::L1},      {"start", AndroidKey::Start},
    {"select", AndroidKey::Select}, {"up", AndroidKey::Up},      {"down", AndroidKey::Down},
    {"left", AndroidKey::Left},     {"right", AndroidKey::Right}};

// Remembers that at least one of several notices has come, whichever it was.
struct Ear : Object
{
    bool init(std::initializer_list<int> notices)
    {
        for (int notice : notices) listen(UiNotice::Id(notice), &Ear::hear);
        return true;
    }
    void hear() { heard = true; }

    bool heard = false;
};

// Random numbers begin anew, as at the launch: the updater may have seeded them by the real clock.
void resetDice()
{
    unsigned short unseeded[3] = {};
    seed48(unseeded);
    // C's rand behaves as if seeded with 1 when nobody has seeded it.
    std::srand(1);
}

// A script can give its own limit in seconds as the step's number; otherwise it is ten.
double patienceOf(const Step& step)
{
    return step.numbers.empty() ? Patience : step.numbers[0];
}

std::string quoted(const Thing& thing)
{
    return '"' + thing.name + '"';
}

// The pattern may be shorter than the values, but not longer: "*", "5" fits 9, 5, 7 and doesn't
// fit 9 alone.
bool beginsWith(std::span<const std::string> values, const std::vector<std::string>& pattern)
{
    auto fits = [](const std::string& wanted, const std::string& value) {
        return wanted == "*" || wanted == value;
    };
    return pattern.size() <= values.size() &&
           std::equal(pattern.begin(), pattern.end(), values.begin(), fits);
}
}

Tour::Tour(Script script, Options options, Window& window)
    : m_script(std::move(script)),
      m_options(std::move(options)),
      m_window(window),
      m_frames(window, m_options.pace)
{}

void Tour::run()
{
    if (std::ranges::count(m_script.steps, "steady", &Step::name)) beginCensus();
    for (const Step& step : m_script.steps)
    {
        try
        {
            take(step);
            // Work that takes longer than a sixtieth of a second is logged with the step that
            // caused it: 0.025 gives "a frame of 25 ms".
            if (const double seconds = m_frames.takeSlowestWork(); seconds > 1.0 / 60)
                logLine("%s had a frame of %.0f ms", step.origin.c_str(), seconds * 1000);
        } catch (const TourFailure& failure)
        {
            // Damaged assets may well make a step impossible, so the tour goes on without it. A
            // TourEnd stops it even then.
            if (!m_isDamaged || dynamic_cast<const TourEnd*>(&failure))
                throw TourFailure(step.origin + ": " + failure.what() + "\nIn sight:" + textsInSight());
            logLine("passed over %s: %s", step.origin.c_str(), failure.what());
        }
    }
}

// What each step takes, and does. T is a thing, n a number, m a message, f a feature, g a window of the
// tutorial's and e any of its elements, w a word, and * any words. What follows a ? may be left out.
struct Tour::StepKind
{
    std::string_view form;
    std::function<void(Tour&, const Step&)> take;
};

// clang-format off
const std::map<std::string, Tour::StepKind> Tour::StepKinds = {
    // The script's own
    {"size", {"nn", {}}},
    {"include", {"w", {}}},

    {"realtime", {"", [](Tour& tour, const Step&) { tour.m_frames.useRealTime(); }}},
    {"repeat", {"wTn", &Tour::repeat}},
    {"steady", {"wn", &Tour::steady}},
    {"login", {"", &Tour::login}},
    {"enter", {"w", &Tour::enter}},

    {"until", {"T?n", &Tour::until}},
    {"outwait", {"T?n", &Tour::outwait}},
    {"gone", {"T?n", &Tour::gone}},
    {"count", {"Tn", &Tour::count}},
    {"opens", {"wT", &Tour::opens}},
    {"wait", {"n", [](Tour& tour, const Step& step) { tour.m_frames.pass(step.numbers[0]); }}},
    {"shot", {"w", &Tour::shot}},

    {"tap", {"T", [](Tour& tour, const Step& step) { tour.m_hand.tap(tour.readPlaceOf(step.things[0])); }}},
    {"doubletap", {"T", [](Tour& tour, const Step& step) {
        tour.m_hand.doubleTap(tour.readPlaceOf(step.things[0]));
    }}},
    {"hold", {"Tn", &Tour::drag}},
    {"drag", {"TTn", &Tour::drag}},
    {"press", {"nT", [](Tour& tour, const Step& step) {
        tour.m_hand.press(int(step.numbers[0]), tour.placeOf(step.things[0]));
    }}},
    {"slide", {"nT", [](Tour& tour, const Step& step) {
        tour.m_hand.slide(int(step.numbers[0]), tour.placeOf(step.things[0]));
    }}},
    {"release", {"n", [](Tour& tour, const Step& step) { tour.m_hand.release(int(step.numbers[0])); }}},
    {"type", {"w", &Tour::type}},
    {"key", {"w", &Tour::key}},
    {"pad", {"w?w", &Tour::pad}},
    {"keyboard", {"n", &Tour::keyboard}},
    {"open", {"f", &Tour::open}},
    {"guide", {"ge", &Tour::guide}},
    {"background", {"n", &Tour::background}},
    {"monkey", {"nn", [](Tour& tour, const Step& step) {
        runMonkey(unsigned(step.numbers[0]), int(step.numbers[1]), tour.m_hand, tour.m_frames);
    }}},
    {"damage", {"wn", &Tour::damage}},
    {"without", {"w", &Tour::without}},

    {"server", {"w*", &Tour::server}},
    {"sent", {"m*", &Tour::sent}},
    {"once", {"m*", &Tour::sent}},
    {"unsent", {"m", &Tour::unsent}},
    {"platform", {"w", &Tour::platform}},
    {"allow", {"w", [](Tour& tour, const Step& step) { tour.m_frames.allow(step.words[0]); }}},
};
// clang-format on

std::string_view Tour::formOf(const std::string& step)
{
    const auto kind = StepKinds.find(step);
    if (kind == StepKinds.end()) throw TourFailure("there is no step " + step);
    return kind->second.form;
}

void Tour::take(const Step& step)
{
    // The steps that begin a touch or press a key. From there on work is measured for opens; slide
    // and release merely carry on what press began.
    static const std::set<std::string_view> Touches = {"tap",  "doubletap", "hold", "drag", "press",
                                                       "open", "guide",     "key",  "pad"};
    if (Touches.contains(step.name)) m_frames.tellTouch();
    // size and include have a form but an empty handler, and calling that would throw. They must
    // be dealt with before the steps are taken.
    StepKinds.at(step.name).take(*this, step);
}

// The time that a connection or a web request takes doesn't count, up to a minute.
void Tour::await(const std::function<bool()>& isDone, double seconds, const std::string& otherwise)
{
    // Patience is counted in frames, 10 seconds being 600 of them, and grace is 3600 for the whole
    // wait. The condition is looked at before the first frame, so one that holds already costs no
    // time. The text of the failure is read when it is thrown; count relies on that.
    for (int left = int(seconds * 60), grace = 60 * 60; !isDone(); m_frames.next())
        if (--(m_frames.awaitsOutside() ? grace : left) < 0) throw TourFailure(otherwise);
}

void Tour::awaitNotice(
    const std::function<void()>& cause, std::initializer_list<int> notices, const char* otherwise)
{
    // Must listen before the cause runs, or a notice sent at once would be missed.
    const RefPtr<Ear> ear = created(new Ear, notices);
    cause();
    // An answer from the server gets twice the usual patience.
    await([&] { return ear->heard; }, 2 * Patience, otherwise);
    m_frames.pass(0.1);
}

Point Tour::placeOf(const Thing& thing)
{
    if (!thing.name.empty()) m_frames.finish();   // things are looked for in a frame that is up to date
    await([&] { return find(thing).has_value(); }, PatienceOfATouch, quoted(thing) + " is not in sight");
    // No frame has passed since the look that ended the wait, so the thing is still found.
    return *find(thing);
}

Point Tour::readPlaceOf(const Thing& thing)
{
    return m_hand.read([&] { return placeOf(thing); });
}

void Tour::login(const Step&)
{
    // At the first login nothing may be on the stage yet; with a scene there, the world has
    // started.
    if (!World::getInstance()->getScene()) World::getInstance()->startup();
    const Thing button{text(LoginText::EnterGame)};
    await([&] { return find(button).has_value(); }, Patience, "the account login never showed");
    // Only before the first login of a tour; later ones go on with the running sequence.
    if (!std::exchange(m_hasLoggedIn, true)) resetDice();
    // The tap is part of the cause, so the ear is already open when the button goes down.
    awaitNotice(
        [&] { m_hand.tap(readPlaceOf(button)); }, {UiNotice::Login},
        "the game server never answered the login");
}

void Tour::enter(const Step& step)
{
    const Thing card{step.words[0]};
    // Brings the picture up to date, so that the search for the card doesn't judge by an old
    // frame.
    if (World::getInstance()->getScene()) m_frames.show();
    // Without the card in sight the login comes first, so a script can begin with enter right
    // after the launch.
    if (!find(card)) login(step);
    m_hand.tap(readPlaceOf(card));
    // Seeded again here, so that what is rolled on arrival doesn't depend on how many numbers were
    // used before.
    std::srand(1);
    // A hero may arrive in a town or in the middle of a battle; either will do.
    awaitNotice(
        [&] { m_hand.tap(readPlaceOf({'=' + text(RoleText::Start)})); },
        {UiNotice::TownEntered, UiNotice::BattleEntered}, "the hero never arrived");
}

void Tour::until(const Step& step)
{
    const Thing& thing = step.things[0];
    await([&] { return find(thing).has_value(); }, patienceOf(step), quoted(thing) + " never showed");
}

void Tour::outwait(const Step& step)
{
    // The same wait as until, but with the fast pace switched off; setFast answers what was set
    // before.
    const bool wasFast = m_frames.setFast(false);
    until(step);
    m_frames.setFast(wasFast);
}

void Tour::repeat(const Step& step)
{
    // Looks for the thing after each inner step, not after each round, so it can stop halfway
    // through one. The first step is taken even if the thing is already in sight.
    for (int round = 0; round < step.numbers[0]; ++round)
        for (const Step& inner : step.repeated)
        {
            take(inner);
            if (find(step.things[0])) return;
        }
    throw TourFailure(quoted(step.things[0]) + " never showed");
}

void Tour::steady(const Step& step)
{
    Growth growth;
    const auto pause = [&] { m_frames.pass(0.5); };
    // One round more than the number: "5" gives six rounds and five looks at the growth.
    for (int round = 0; round <= step.numbers[0]; ++round)
    {
        for (const Step& inner : step.repeated)
        {
            try
            {
                if (inner.name == "shot")
                    m_frames.show();   // takes as long as with its picture
                else
                    take(inner);
            } catch (const TourFailure& failure)
            {
                // The step alone wouldn't tell how long things went well, so the round is added.
                throw TourFailure(
                    "round " + std::to_string(round) + ", " + inner.origin + ": " + failure.what());
            }
        }
        if (round > 0) growth.look(pause);   // the first round fills the caches
    }
    growth.settle(pause);
    // Printed before the verdict, so the figures are there for a failed tour, too.
    std::printf("%s: %s\n", step.words[0].c_str(), growth.getSummary().c_str());
    if (const std::string piles = growth.getPiles(); !piles.empty())
        throw TourFailure("these pile up:" + piles);
}

void Tour::opens(const Step& step)
{
    until(step);
    // In microseconds, from the last step that told a touch: 0.0123 seconds are printed as 12300
    // us.
    std::printf("opened in %.0f us: %s\n", m_frames.getWorkSinceTouch() * 1e6, step.words[0].c_str());
}

void Tour::gone(const Step& step)
{
    const Thing& thing = step.things[0];
    await([&] { return !find(thing); }, patienceOf(step), quoted(thing) + " never went");
}

void Tour::count(const Step& step)
{
    const Thing& thing = step.things[0];
    std::string otherwise;   // what the last look saw
    // Each look also rewrites the text above, so a failure tells the number that was seen last.
    auto isRight = [&] {
        const std::size_t seen = findAll(thing.name).size();
        otherwise = quoted(thing) + " was in sight " + std::to_string(seen) + " times";
        return seen == step.numbers[0];
    };
    // A positive number may take time to be reached. Zero gets a single look at a finished frame:
    // a thing in sight fails at once, where gone would wait for it to leave.
    if (step.numbers[0] > 0) return await(isRight, Patience, otherwise);
    m_frames.finish();
    if (!isRight()) throw TourFailure(otherwise);
}

void Tour::shot(const Step& step)
{
    m_frames.show(true);
    const std::string path = m_options.out + "/" + step.words[0];
    // A picture enters the list only after it has been written, so the list names no missing file.
    if (!m_window.savePicture(path + ".png")) throw TourFailure("can't write " + path + ".png");
    m_pictures.push_back(path + ".png");
    // With --places, "shot login" leaves login.txt beside login.png.
    if (m_options.places) std::ofstream(path + ".txt") << describeOverlaps() << describePlaces();
}

void Tour::drag(const Step& step)
{
    const Point from = placeOf(step.things.front());
    // hold comes here with one thing: the finger then goes from a place to the same place and
    // stays for the given time.
    m_hand.drag(from, step.things.size() > 1 ? placeOf(step.things[1]) : from, step.numbers[0]);
}

void Tour::type(const Step& step)
{
    m_frames.work([&] { Keyboard::get().type(step.words[0]); });
    m_frames.show();
}

void Tour::open(const Step& step)
{
    // Goes straight to the mediator with the feature's number, so no button for it has to be in
    // sight.
    m_frames.touch([&] { UIMediator::getInstance()->onIntoMenu(int(step.numbers[0])); });
    m_frames.show();
}

void Tour::guide(const Step& step)
{
    // The first number is the window and the rest are its elements, tapped in their order: 12, 3,
    // 4 means element 3 and then 4 of window 12.
    for (std::size_t i = 1; i < step.numbers.size(); ++i)
    {
        const Lesson lesson(int(step.numbers[0]), int(step.numbers[i]));
        // Each tap can bring up the next arrow only after some frames, so every element gets a
        // wait of its own.
        await(
            [&] { return lesson.findFrame().has_value(); }, PatienceOfATouch,
            "no arrow led to " + std::to_string(int(step.numbers[i])));
        m_hand.tap(m_hand.read([&] { return lesson.findFrame().value(); }));
    }
}

void Tour::background(const Step& step)
{
    Application::get()->enterBackground();
    m_frames.skip(step.numbers[0]);
    Application::get()->enterForeground();
    m_frames.show();
}

void Tour::server(const Step& step)
{
    m_frames.stage(step.words);
    // The server may be set up before the first scene runs; there is nothing to show then.
    if (Director::get().getRunningScene()) m_frames.show();
}

void Tour::key(const Step& step)
{
    // The first two edit a text and the others steer the game. None has a release; for that there
    // is pad.
    static const std::map<std::string, void (*)()> Keys = {
        {"backspace", [] { Keyboard::get().backspace(); }},
        {"enter", [] { Keyboard::get().pressEnter(); }},
        {"back", [] { KeyDispatcher::get().deliver(AndroidKey::Back); }},
        {"menu", [] { KeyDispatcher::get().deliver(AndroidKey::Menu); }}};
    const auto key = Keys.find(step.words[0]);
    if (key == Keys.end()) throw TourFailure("there is no key " + step.words[0]);
    m_frames.work(key->second);
    m_frames.show();
}

void Tour::pad(const Step& step)
{
    const auto key = PadKeys.find(step.words[0]);
    if (key == PadKeys.end()) throw TourFailure("the pad has no key " + step.words[0]);
    const std::string way = step.words.size() > 1 ? step.words[1] : "";
    const auto deliver = [this](int code) { m_frames.work([code] { KeyDispatcher::get().deliver(code); }); };
    // Without a second word the key goes down, stays so for a frame and comes up. "down" leaves it
    // held until a later step with "up", so several can be held together.
    if (way != "up") deliver(key->second);
    // Without this frame the game would get press and release together, with no moment in which
    // the key is held.
    m_frames.next();
    if (way != "down") deliver(-key->second);
}

void Tour::keyboard(const Step& step)
{
    // A height of 300 reports a keyboard over the lowest 300 units of a view 960 wide; 0 reports
    // that it goes away.
    m_frames.work([height = float(step.numbers[0])] {
        if (height > 0)
            Keyboard::get().willShow({}, {0, 0, 960, height});
        else
            Keyboard::get().willHide({}, {});
    });
    m_frames.show();
}

void Tour::damage(const Step& step)
{
    damageAssets(step.words[0], unsigned(step.numbers[0]));
    m_frames.allow("");
    // From here on run passes over failed steps.
    m_isDamaged = true;
}

void Tour::without(const Step& step)
{
    // One pattern may match many assets, and each gets an allowance under its own name.
    for (const std::string& name : assetsMatching(step.words[0]))
    {
        install(name, "");
        m_frames.allow("picture " + name);
    }
}

void Tour::sent(const Step& step)
{
    const std::string id = std::to_string(int(step.numbers[0]));
    // Outlives the wait, so that a failure can tell which values the last message really had.
    WordLine::Words last;
    auto hasCome = [&] {
        last = m_frames.ask({"sent", id});
        // The answer begins with a count, and the last message's values follow: with 2, 7, 40 it
        // came twice, and a step that asks for 7 is content.
        return !last.empty() && last[0] != "0" && beginsWith(std::span(last).subspan(1), step.words);
    };
    try
    {
        await(hasCome, Patience, "the server never got " + nameOfMessage(int(step.numbers[0])));
    } catch (const TourFailure& failure)
    {
        std::string values;
        for (std::size_t i = 1; i < last.size(); ++i) values += " " + last[i];
        throw TourFailure(failure.what() + (last.empty() ? "" : "; the last one had" + values));
    }
    if (step.name == "once")
    {
        // Gives a second copy half a second to arrive before the count is trusted.
        m_frames.pass(0.5);
        if (const std::string count = m_frames.ask({"sent", id}).at(0); count != "1")
            throw TourFailure("the server got it " + count + " times");
    }
    // The next step about this message then needs a new one and isn't satisfied by the old.
    m_frames.ask({"forget", id});
    m_frames.show();
}

void Tour::unsent(const Step& step)
{
    const std::string id = std::to_string(int(step.numbers[0]));
    // A message already on its way gets a tenth of a second to arrive, or the step would pass too
    // early.
    m_frames.pass(0.1);
    if (!m_frames.ask({"sent", id}).empty())
        throw TourFailure("the server got " + nameOfMessage(int(step.numbers[0])));
}

void Tour::platform(const Step& step)
{
    const std::string& note = step.words[0];
    // Each look takes the notes away. Those that came together with the one found are gone for
    // later steps.
    await(
        [&] { return takePlatformNotes().find(note) != std::string::npos; }, Patience,
        "the platform never logged \"" + note + '"');
}
