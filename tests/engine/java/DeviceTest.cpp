#include "engine/java/Device.h"

#include "engine/base/Object.h"
#include "engine/files/Files.h"
#include "tests/Java.h"

#include <thread>

using DeviceTest = WithJava;

TEST_F(DeviceTest, AsksTheJavaSide)
{
    EXPECT_EQ(Files::get().getWritablePath(), testing::TempDir() + "client-tests/");
    EXPECT_EQ(getApkPath(), "/installed.apk");
    EXPECT_GT(getSDCardFreeSpaceJNI(), 0);
    EXPECT_GT(getDataFreeSpaceJNI(), 0);
    EXPECT_STREQ(getVersionNameJNI(), "1.0.0");
    drainPool();
}

// A thread that Java does not know finds no method, as the whole program does on a machine without Java.
TEST_F(DeviceTest, FallsBackWithoutJava)
{
    std::thread([] {
        EXPECT_EQ(getSDCardFreeSpaceJNI(), 0);
        EXPECT_EQ(getVersionNameJNI(), nullptr);
        EXPECT_EQ(getUniqueId(), "");
        EXPECT_EQ(getTotalMemoryJNI(), 0);
        EXPECT_FALSE(getisWifiOpenJNI());
        EXPECT_EQ(stopRecord(), 0);
        InstallApkJNI("/some.apk");
    }).join();
}
