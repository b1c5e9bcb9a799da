#pragma once

#include <string>

// What the engine starts, sends to the background and wakes. The game derives the one that there is.
class Application
{
public:
    virtual ~Application() = default;
    virtual bool launch() = 0;   // once; false: it can't go on
    virtual void enterBackground() = 0;
    virtual void enterForeground() = 0;
    virtual void setAnimationInterval(double seconds);   // unused
    virtual std::string getCurrentLanguage() const;      // unused; two letters
    virtual std::string getTargetPlatform() const;       // unused

    // The platform has made a surface of this size in pixels. The first one starts the application; when a
    // later one takes its place, nothing has to be done.
    static void surfaceCreated(int width, int height, Application* (*create)());
    static Application* get();   // null before the start and after the end
    static void end();           // the director's call, when the last scene is gone
};
