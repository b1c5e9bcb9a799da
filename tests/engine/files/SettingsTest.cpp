#include "engine/files/Settings.h"

#include <gtest/gtest.h>
#include <sys/resource.h>

#include <csignal>
#include <filesystem>
#include <fstream>

namespace
{
class SettingsTest : public testing::Test
{
protected:
    ~SettingsTest() override { std::filesystem::remove_all(folder); }

    const std::string folder = std::filesystem::absolute("settings-" + std::to_string(getpid()));
    const bool made = std::filesystem::create_directory(folder);
    const std::string path = folder + "/settings.json";
};
}

TEST_F(SettingsTest, ValuesOutlastTheProgram)
{
    const std::string text = "1.0 \"Đồ\"\n=\\";
    {
        Settings settings(path);
        EXPECT_FALSE(settings.getBool("done"));
        EXPECT_EQ(settings.getText("version", "none"), "none");
        settings.setBool("done", true);
        settings.setText("version", text);
        EXPECT_TRUE(settings.getBool("done"));
        settings.flush();
    }
    Settings settings(path);
    EXPECT_TRUE(settings.getBool("done"));
    EXPECT_EQ(settings.getText("version"), text);
    EXPECT_EQ(settings.getText("done", "none"), "none");   // of another type
}

TEST_F(SettingsTest, AFullDiskLeavesTheOldFile)
{
    Settings settings(path);
    settings.setText("key", "old");
    settings.flush();

    // A limit on the size of files fails a write as a full disk does.
    rlimit before;
    getrlimit(RLIMIT_FSIZE, &before);
    rlimit small = before;
    small.rlim_cur = 8000;
    auto handler = std::signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &small);
    settings.setText("key", std::string(10000, 'x'));
    testing::internal::CaptureStderr();
    settings.flush();
    const std::string log = testing::internal::GetCapturedStderr();
    setrlimit(RLIMIT_FSIZE, &before);
    std::signal(SIGXFSZ, handler);

    EXPECT_EQ(std::count(log.begin(), log.end(), '\n'), 1) << log;
    EXPECT_EQ(Settings(path).getText("key"), "old");
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder), {}), 1);   // nothing half written
    settings.flush();
    EXPECT_EQ(Settings(path).getText("key"), std::string(10000, 'x'));
}

TEST_F(SettingsTest, ADamagedFileStartsAnew)
{
    for (std::string content : {std::string("{\"key\": \"va"), std::string("[1]"), std::string(5000, '[')})
    {
        std::ofstream(path) << content;
        Settings settings(path);
        EXPECT_EQ(settings.getText("key", "none"), "none");
        settings.setText("key", "value");
        settings.flush();
        EXPECT_EQ(Settings(path).getText("key"), "value");
    }
}
