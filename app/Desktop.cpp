#include "app/Desktop.h"

#include "AppDelegate.h"
#include "app/Java.h"
#include "app/MessageWindow.h"
#include "app/Tour.h"
#include "app/Window.h"
#include "engine/base/Clock.h"
#include "engine/base/MessageBox.h"
#include "engine/files/Files.h"
#include "engine/net/HttpClient.h"
#include "engine/scene/Director.h"

#include <chrono>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <sstream>
#include <thread>

namespace
{
constexpr char Usage[] = "usage: client [--storage FOLDER] [--tour SCRIPT [--out FOLDER] [--fast]]\n";
constexpr char BuiltInTour[] = "wait 1\nshot logo\nwait 4\nshot update\nwait 8\nshot login\n";
constexpr auto FrameTime = std::chrono::microseconds(1000000 / 60);

int64_t gameTicks = 0;

void play(Window& window)
{
    auto last = std::chrono::steady_clock::now();
    while (window.pumpEvents() && !Director::get().hasEnded())
    {
        auto now = std::chrono::steady_clock::now();
        Director::get().frame(std::chrono::duration<float>(now - last).count());
        window.show();
        last = now;
        std::this_thread::sleep_until(now + FrameTime);
    }
}

// A script's frames all take the same game time. They are paced by the real clock, so that servers can
// answer, unless nothing in the scene needs it.
int drive(Window& window, Tour& tour, bool fast)
{
    if (fast) setClockTicks([] { return gameTicks; });
    auto next = std::chrono::steady_clock::now();
    try
    {
        tour.run(window, [&] {
            if (!window.pumpEvents()) return false;
            gameTicks += FrameTime.count();
            Director::get().frame(1.0f / 60);
            window.show();
            if (!fast) std::this_thread::sleep_until(next += FrameTime);
            return !Director::get().hasEnded();
        });
    } catch (const Tour::Failure& failure)
    {
        std::fprintf(stderr, "The tour stopped at %s\n", failure.what());
        return 1;
    }
    for (const std::string& picture : tour.getPictures()) std::printf("%s\n", picture.c_str());
    return 0;
}

// Where the game may write on a player's machine.
std::string userFolder()
{
    if (const char* data = std::getenv("XDG_DATA_HOME")) return std::string(data) + "/client";
    const char* home = std::getenv("HOME");
    return std::string(home ? home : ".") + "/.local/share/client";
}

struct Options
{
    std::string script;   // of a tour; empty: none
    std::string out = "tour-pictures";
    std::string storage = userFolder();
    bool fast = false;
};

std::optional<Options> readOptions(int argc, char** argv)
{
    Options options;
    const std::map<std::string, std::string*> texts = {
        {"--tour", &options.script}, {"--out", &options.out}, {"--storage", &options.storage}};
    const std::map<std::string, bool*> switches = {{"--fast", &options.fast}};
    for (int i = 1; i < argc; ++i)
    {
        const auto text = texts.find(argv[i]);
        const auto option = switches.find(argv[i]);
        if (text != texts.end() && i + 1 < argc)
            *text->second = argv[++i];
        else if (option != switches.end())
            *option->second = true;
        else
            return {};
    }
    return options;
}

Tour readTour(const Options& options)
{
    if (options.script == "-") return Tour(std::cin, options.out);
    std::istringstream builtIn(BuiltInTour);
    if (options.script.empty()) return Tour(builtIn, options.out);
    std::ifstream file(options.script);
    if (!file) throw Tour::Failure("there is no script " + options.script);
    return Tour(file, options.out);
}

int run(const Options& options, Scene* (*firstScene)())
{
    Tour tour = readTour(options);
    Size size = tour.getFrameSize().value_or(Size{960, 640});
    Window window(int(size.width), int(size.height), "Client");
    const bool played = options.script.empty() && window.isSeen();

    const auto assets = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "assets";
    Files::get().setAssetsFolder(assets);
    startJava(options.storage, assets.string() + ".apk");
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
        result = drive(window, tour, options.fast);
    }
    Director::get().close();
    HttpClient::get().end();
    stopJava();
    return result;
}
}

int runOnDesktop(int argc, char** argv, Scene* (*firstScene)())
{
    if (wasMessageWindow(argc, argv)) return 0;
    auto options = readOptions(argc, argv);
    if (!options)
    {
        std::fputs(Usage, stderr);
        return 2;
    }
    try
    {
        return run(*options, firstScene);
    } catch (const Tour::Failure& failure)
    {
        std::fprintf(stderr, "The tour can't begin: %s\n", failure.what());
        return 2;
    }
}
