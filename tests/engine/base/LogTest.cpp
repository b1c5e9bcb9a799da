#include "engine/base/Log.h"

#include <gtest/gtest.h>

TEST(Log, CutsALongTextAndWritesOneLine)
{
    testing::internal::CaptureStderr();
    logLine("%s", std::string(100000, 'x').c_str());
    std::string line = testing::internal::GetCapturedStderr();
    EXPECT_LT(line.size(), 5000u);
    EXPECT_EQ(line.find('\n'), line.size() - 1);
}
