#include "engine/base/MessageBox.h"

#include <gtest/gtest.h>

TEST(MessageBox, TakesItsTextAsData)
{
    static std::string shown;
    setMessageBoxDisplay(
        [](const std::string& text, const std::string& title) { shown = title + "|" + text; });
    testing::internal::CaptureStderr();
    showNativeMessageBox("50%s %n", "");
    EXPECT_NE(testing::internal::GetCapturedStderr().find("50%s %n"), std::string::npos);
    EXPECT_EQ(shown, "|50%s %n");
    setMessageBoxDisplay(nullptr);
}
