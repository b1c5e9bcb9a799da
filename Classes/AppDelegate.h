#pragma once

#include "engine/scene/Application.h"

// The game as the engine starts it.
class AppDelegate : public Application
{
public:
    static void surfaceCreated(int width, int height);

    ~AppDelegate() override;
    bool launch() override;
    void enterBackground() override;
    void enterForeground() override;

private:
    std::optional<int64_t> m_restsSince;   // in clock ticks
};
