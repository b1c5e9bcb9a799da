#include <gtest/gtest.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <string>

// The server's packs are damaged at the second start: whoever unpacks the package again needs one, and fails.
TEST(Desktop, TheSecondStartFindsWhatTheFirstHasInstalled)
{
    const std::string storage = "twice-" + std::to_string(getpid());   // as ./play gives it: no whole path
    auto start = [&](const std::string& steps) {
        const std::string command = "printf '" + steps + "' | ./with-world ./client --fast --storage " +
                                    storage + " --out " + storage + " --tour -";
        return std::system(command.c_str());
    };
    EXPECT_EQ(start("wait 7\noutwait \"Enter game\" 90\n"), 0);
    EXPECT_EQ(start("server \"web\" \"zip\"\nwait 7\noutwait \"Enter game\" 90\n"), 0);
    std::filesystem::remove_all(storage);
}
