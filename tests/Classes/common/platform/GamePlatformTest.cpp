#include "common/platform/GamePlatform.h"

#include "engine/scene/Scheduler.h"
#include "tests/Java.h"

namespace
{
std::string reports;

bool onLogin(const char* token)
{
    reports += std::string("login ") + token + "; ";
    return true;
}

bool onLogout(void* tag)
{
    reports += "logout " + std::to_string(reinterpret_cast<intptr_t>(tag)) + "; ";
    return true;
}

void* const One = reinterpret_cast<void*>(1);
}

class GamePlatformTest : public WithJava
{
protected:
    GamePlatformTest() { reports.clear(); }
    ~GamePlatformTest() override { GamePlatform::ShowGamePlatformLogin(nullptr, nullptr); }
};

TEST_F(GamePlatformTest, TheTokenComesFromJavaInALaterFrame)
{
    EXPECT_FALSE(GamePlatform::GamePlatformLoginCallBack(nullptr));
    GamePlatform::ShowGamePlatformLogin(onLogin, onLogout);
    EXPECT_EQ(reports, "");
    Scheduler::get().tick(0);
    EXPECT_TRUE(reports.starts_with("login tirn-")) << reports;
}

TEST_F(GamePlatformTest, ALogoutReportTakesTheLastTagOnce)
{
    GamePlatform::GamePlatformLogout(One);
    EXPECT_FALSE(GamePlatform::GamePlatformLogoutCallBack(nullptr));   // nobody listens, so the tag stays
    GamePlatform::ShowGamePlatformLogin(nullptr, onLogout);
    Scheduler::get().tick(0);   // Java reports the logout
    EXPECT_EQ(reports, "logout 1; ");

    GamePlatform::GamePlatformLogout(nullptr);
    GamePlatform::GamePlatformLogout(One);
    Scheduler::get().tick(0);
    EXPECT_EQ(reports, "logout 1; logout 1; logout 0; ");
}
