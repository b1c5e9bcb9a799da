#include "engine/java/Device.h"

#include "engine/base/Object.h"
#include "engine/files/Files.h"
#include "engine/scene/Scheduler.h"
#include "sample/http/Zip.h"
#include "tests/Java.h"
#include "tests/Patience.h"

#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <thread>

using DeviceTest = WithJava;

TEST_F(DeviceTest, AsksTheJavaSide)
{
    EXPECT_EQ(Files::get().getWritablePath(), testing::TempDir() + "client-tests/");
    EXPECT_EQ(getApkPath(), testing::TempDir() + "installed.apk");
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

TEST_F(DeviceTest, KnowsWhoSignedTheInstalledPackage)
{
    const std::string folder = testing::TempDir() + "signed";
    std::filesystem::create_directories(folder);
    auto run = [&](const std::string& tool) {
        return std::system(("cd " + folder + " && " JAVA_TOOLS "/" + tool + " >/dev/null 2>&1").c_str()) == 0;
    };
    const std::string store = " -keystore keys -storepass secret ";
    for (std::string name : {"publisher", "stranger"})
        ASSERT_TRUE(run("keytool -genkeypair -keyalg EC -dname CN=" + name + " -alias " + name + store));
    for (std::string package : {"installed", "next", "foreign", "unsigned"})
        writeZip(folder + "/" + package, {{"classes.dex", package}});
    ASSERT_TRUE(run("jarsigner" + store + "installed publisher"));
    ASSERT_TRUE(run("jarsigner" + store + "next publisher"));
    ASSERT_TRUE(run("jarsigner" + store + "foreign stranger"));
    std::filesystem::rename(folder + "/installed", getApkPath());

    const RefPtr<Object> asker = new Object;
    asker->release();   // the RefPtr holds it now
    auto isOurs = [&](const std::string& package) {
        std::optional<bool> answer;
        checkSignatureJNI(
            (folder + "/" + package).c_str(), {asker.get(), [&](bool isSigned) { answer = isSigned; }});
        EXPECT_FALSE(answer);   // the frames go on
        outlast([&] { return answer.has_value(); }, [] { Scheduler::get().tick(0); });
        return answer.value();
    };
    EXPECT_TRUE(isOurs("next"));
    EXPECT_FALSE(isOurs("foreign"));
    EXPECT_FALSE(isOurs("unsigned"));
    EXPECT_FALSE(isOurs("missing"));
    // An archive whose directory, of 128 MB, is larger than the memory that Java has here.
    std::ofstream(folder + "/huge").seekp(128 << 20)
        << std::string_view("PK\5\6\0\0\0\0\1\0\1\0\0\0\0\x8\0\0\0\0\0\0", 22);
    EXPECT_FALSE(isOurs("huge"));
    // Something was added to a signed archive.
    ASSERT_TRUE(run("jar uf next keys"));
    EXPECT_FALSE(isOurs("next"));
    std::filesystem::remove(getApkPath());
    std::filesystem::remove_all(folder);
}
