#include <gtest/gtest.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <string>

namespace
{
// A machine with a decimal comma, a proxy, and no locale for the letters in the folder's name.
struct DesktopTest : testing::Test
{
    DesktopTest()
    {
        std::filesystem::create_directory(folder);
        std::ofstream(folder + "/letters") << "CHARMAP\nEND CHARMAP\n";
        std::ofstream(folder + "/numbers")
            << "LC_NUMERIC\ndecimal_point \",\"\nthousands_sep \"\"\ngrouping -1\nEND LC_NUMERIC\n";
        run("localedef -c -f ./letters -i numbers ./comma >/dev/null 2>&1");   // complains of what is missing
    }
    ~DesktopTest() override { std::filesystem::remove_all(folder); }

    int run(const std::string& command) { return std::system(("cd '" + folder + "' && " + command).c_str()); }
    // The storage's path isn't whole, like that of ./play.
    int start(const std::string& steps, const std::string& storage = "storage")
    {
        return run(
            "printf '" + steps +
            "' | LC_ALL= LANG=C LC_NUMERIC=comma LOCPATH=$PWD http_proxy=http://127.0.0.1:1 no_proxy= "
            "../with-world ../client --fast --tour - --storage " +
            storage);
    }

    const std::string folder = "Spiele für " + std::to_string(getpid());
};
}

// The server's packs are damaged at the second start: whoever unpacks the package again needs one, and fails.
TEST_F(DesktopTest, TheSecondStartFindsWhatTheFirstHasInstalled)
{
    ASSERT_TRUE(std::filesystem::exists(folder + "/comma/LC_NUMERIC"));
    EXPECT_EQ(start("wait 7\noutwait \"Enter game\" 90\n"), 0);
    EXPECT_EQ(start("server \"web\" \"zip\"\nwait 7\noutwait \"Enter game\" 90\n"), 0);
}

// Java, through which the login leads, would never find it.
TEST_F(DesktopTest, AStorageWhoseNameIsNoUtf8IsRefused)
{
    EXPECT_EQ(WEXITSTATUS(start("wait 1\n", "st\xe4tte")), 2);
}
