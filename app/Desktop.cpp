/*
 * Runs the game on a desktop, live in a window or as a scripted tour that saves pictures.
 * runOnDesktop first deals with the message box process, then reads the options and calls run,
 * which opens the window, finds assets and storage, starts Java, creates the surface and then
 * plays or drives the tour. The exit code is 0 for success, 1 for a tour that stopped on its way,
 * and 2 when the options or the start failed.
 */
#include "app/Desktop.h"

#include "AppDelegate.h"
#include "app/Java.h"
#include "app/MessageWindow.h"
#include "app/Tour.h"
#include "app/Window.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/MessageBox.h"
#include "engine/files/Files.h"
#include "engine/net/HttpClient.h"
#include "engine/scene/Director.h"
#include "engine/scene/Rest.h"

#include <libxml/xmlstring.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <filesystem>
#include <iostream>
#include <sstream>
#include <thread>

namespace
{
constexpr char Usage[] =
    "usage: client [--storage FOLDER] [--tour SCRIPT [--out FOLDER] [--fast] [--places] [--rate 1...60]\n"
    "              [--hitches SEED] [--late SECONDS]]\n"
    "./play also takes --no-world, --gallery and --dress.\n";
constexpr char BuiltInTour[] = "wait 1\nshot logo\nwait 4\nshot update\nwait 8\nshot login\n";
constexpr auto FrameTime = std::chrono::microseconds(1000000 / 60);

void play(Window& window)
{
    constexpr float LongestFrame = 5;   // a longer one is a rest: the machine has slept
    int64_t last = clockTicks();
    while (window.pumpEvents() && !Director::get().hasEnded())
    {
        const auto start = std::chrono::steady_clock::now();
        const int64_t now = clockTicks();
        float seconds = float(now - last) / 1'000'000;
        // After a gap of 7 seconds makeUpFor gets the 7 and the frame gets 0, so no animation
        // leaps ahead by the whole rest.
        if (seconds > LongestFrame) makeUpFor(std::exchange(seconds, 0.0f));
        Director::get().frame(seconds);
        window.show();
        last = now;
        // Counted from the start of this frame: after a slow one the time has already passed, the
        // call returns at once, and lost frames aren't caught up.
        std::this_thread::sleep_until(start + FrameTime);
    }
}

struct Options
{
    std::string script;   // of a tour; empty: none
    Tour::Options tour;
    std::string storage;
};

// The terminal is left to the tour's own words.
void logBesidePictures(const Options& options)
{
    // "tours/login.txt" logs into login.log. An empty name, or "-" for the standard input, is too
    // short and gives tour.log.
    const std::string script = std::filesystem::path(options.script).stem();
    const std::string file = options.tour.out + "/" + (script.size() > 1 ? script : "tour") + ".log";
    std::error_code ignored;
    std::filesystem::create_directories(options.tour.out, ignored);
    if (setLogFile(file)) std::fprintf(stderr, "The log is in %s\n", file.c_str());
}

int drive(Tour& tour)
{
    int result = 0;
    try
    {
        tour.run();
    } catch (const TourFailure& failure)
    {
        std::fprintf(stderr, "The tour stopped at %s\n", failure.what());
        result = 1;
    }
    // Also after a failure, since the pictures saved until then help to find its cause.
    for (const std::string& picture : tour.getPictures()) std::printf("%s\n", picture.c_str());
    return result;
}

// A tour begins on a new installation, unless it is given one.
struct NewFolder
{
    NewFolder()
    {
        std::error_code missing;   // then it is made where the program was started
        path = std::filesystem::temp_directory_path(missing) / "client-XXXXXX";
        // mkdtemp puts the unique letters in place of the six X, right in path, and makes the
        // folder.
        if (!mkdtemp(path.data())) throw TourFailure("can't make " + path);
    }
    ~NewFolder() { std::filesystem::remove_all(path); }

    std::string path;
};

// Where the game may write on a player's machine.
std::string userFolder()
{
    const char* data = std::getenv("XDG_DATA_HOME");
    if (data && *data == '/') return std::string(data) + "/client";   // only a whole path counts
    const char* home = std::getenv("HOME");
    return std::string(home ? home : ".") + "/.local/share/client";
}

bool canWriteInto(const std::string& folder)
{
    std::error_code fault;
    // A folder that exists already is no error here, even if it is read-only; hence the separate
    // question to access.
    std::filesystem::create_directories(folder, fault);
    if (!fault && access(folder.c_str(), W_OK) != 0) fault.assign(errno, std::system_category());
    if (!xmlCheckUTF8(BAD_CAST folder.c_str()))
        fault = make_error_code(std::errc::illegal_byte_sequence);   // Java would never find it
    if (fault)
        std::fprintf(
            stderr, "The game can't write into %s: %s. Name another folder with --storage.\n", folder.c_str(),
            fault.message().c_str());
    return !fault;
}

std::optional<Options> readOptions(int argc, char** argv)
{
    Options options;
    Frames::Pace& pace = options.tour.pace;
    // The numbers are read as text first. Each starts with the text of its default, so that an
    // option not given comes out of the parsing unchanged.
    std::string rate = std::to_string(pace.rate), hitches = "0", late = "0";
    const std::map<std::string, std::string*> texts = {
        {"--tour", &options.script}, {"--out", &options.tour.out}, {"--storage", &options.storage},
        {"--rate", &rate},           {"--hitches", &hitches},      {"--late", &late}};
    const std::map<std::string, bool*> switches = {
        {"--fast", &pace.fast}, {"--places", &options.tour.places}};
    for (int i = 1; i < argc; ++i)
    {
        const auto text = texts.find(argv[i]);
        const auto option = switches.find(argv[i]);
        // The next argument is taken as it stands, even if it begins with dashes. When a text
        // option comes last, it has no value and ends in the complaint below.
        if (text != texts.end() && i + 1 < argc)
            *text->second = argv[++i];
        else if (option != switches.end())
            *option->second = true;
        else
        {
            // --help takes the same way out without the complaint: the empty answer makes the
            // caller print the usage.
            if (argv[i] != std::string_view("--help"))
                std::fprintf(stderr, "%s is no option, or needs a value.\n", argv[i]);
            return {};
        }
    }
    // atoi gives 0 for a word, so "--rate quick" fails the range check below.
    pace.rate = std::atoi(rate.c_str());
    pace.hitches = unsigned(std::atoi(hitches.c_str()));
    pace.late = std::atof(late.c_str());
    if (pace.rate < 1 || pace.rate > Frames::HighestRate) return {};
    return options;
}

Script readScript(const std::string& file)
{
    std::istringstream builtIn(BuiltInTour);
    if (file.empty()) return Script::fromStream(builtIn, "the short tour");
    return file == "-" ? Script::fromStream(std::cin, "input") : Script::fromFile(file);
}

int run(const Options& options, Scene* (*firstScene)())
{
    // Read before the window opens, because the script may set its size.
    Script script = readScript(options.script);
    Size size = script.frameSize.value_or(Size{960, 640});
    Window window(int(size.width), int(size.height), "Client", options.script.empty());
    // Without a script and without a display the built-in tour runs in place of the game.
    const bool played = options.script.empty() && window.isSeen();
    if (!played) logBesidePictures(options);

    // Found from the program's own place, so it can be started from any working folder.
    const auto assets = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "assets";
    Files::get().setAssetsFolder(assets);
    // Stands outside the condition because its destructor deletes the folder: that must wait until
    // run is left, after Java has stopped.
    std::optional<NewFolder> installation;
    std::string storage = options.storage;
    // A temporary folder is made only for a given script without --storage. The built-in tour uses
    // the player's folder.
    if (storage.empty()) storage = options.script.empty() ? userFolder() : installation.emplace().path;
    // Nothing that needs an orderly end has been started yet, so leaving here is enough.
    if (!canWriteInto(storage)) return 2;
    startJava(storage, assets.string() + ".apk");
    if (played) setMessageBoxDisplay(openMessageWindow);
    AppDelegate::surfaceCreated(window.getWidth(), window.getHeight());
    if (firstScene) Director::get().runScene(firstScene());

    int result = 0;
    if (played)
        play(window);
    else
    {
        if (options.script.empty())
            std::printf("There is no display: a short tour saves pictures instead.\n");
        Tour tour(std::move(script), options.tour, window);
        result = drive(tour);
    }
    // The scenes close while the web client and Java are still there for whatever they call on
    // their way out.
    Director::get().close();
    HttpClient::get().end();
    stopJava();
    return result;
}
}

int runOnDesktop(int argc, char** argv, Scene* (*firstScene)())
{
    // Has to come before readOptions, which would refuse the arguments of the message box process.
    if (wasMessageWindow(argc, argv)) return 0;
    auto options = readOptions(argc, argv);
    if (!options)
    {
        std::fputs(Usage, stderr);
        return 2;
    }
    try
    {
        // A failure during the tour is caught in drive; what arrives here comes from the
        // preparations, such as reading the script or making the folder.
        return run(*options, firstScene);
    } catch (const TourFailure& failure)
    {
        std::fprintf(stderr, "The tour can't begin: %s\n", failure.what());
        return 2;
    }
}
