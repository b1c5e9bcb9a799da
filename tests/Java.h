#pragma once

#include "app/Java.h"

#include <gtest/gtest.h>

#include <cstdlib>

// A process can have one Java VM in its life.
class WithJava : public testing::Test
{
protected:
    WithJava()
    {
        [[maybe_unused]] static const bool started =
            (startJava(testing::TempDir() + "client-tests", testing::TempDir() + "installed.apk"),
             std::atexit(stopJava) == 0);
    }
};
