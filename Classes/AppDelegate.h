#pragma once

#include "engine/scene/Application.h"

// The game as the engine starts it.
class AppDelegate : public Application
{
public:
    ~AppDelegate() override;
    bool launch() override;
    void enterBackground() override;
    void enterForeground() override;
};
