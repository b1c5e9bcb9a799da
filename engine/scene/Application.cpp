/*
 * Creates the game's application with the first surface, hands it out and deletes it when the
 * director closes.
 */
#include "engine/scene/Application.h"

#include "engine/scene/Director.h"
#include "engine/scene/View.h"

#include <cstdlib>

namespace
{
Application* application = nullptr;
}

void Application::surfaceCreated(int width, int height, Application* (*create)())
{
    if (Director::get().getView()) return;
    View::get().setFrameSize(float(width), float(height));
    application = create();
    // This only asks for the end; the application is deleted later, when the director's `close`
    // calls `end`.
    if (!application->launch()) Director::get().end();
}

Application* Application::get()
{
    return application;
}

void Application::end()
{
    // The pointer is cleared first, so `get` returns null while the destructor runs.
    delete std::exchange(application, nullptr);
}

void Application::setAnimationInterval(double seconds)
{
    Director::get().setAnimationInterval(seconds);
}

std::string Application::getCurrentLanguage() const
{
    const char* locale = std::getenv("LANG");
    // "de_DE.UTF-8" gives "de"; an unset variable or a single letter such as "C" gives "en".
    return locale && std::strlen(locale) >= 2 ? std::string(locale, 2) : "en";
}

std::string Application::getTargetPlatform() const
{
    return "linux";
}
