#include <gtest/gtest.h>

#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <string>
#include <string_view>

namespace
{
// Temporary files go into a folder of this process, since others run the same tests at the same time.
struct TemporaryFolder
{
    TemporaryFolder()
    {
        if (mkdtemp(path.data())) setenv("TMPDIR", path.c_str(), true);
    }
    ~TemporaryFolder()
    {
        std::error_code ignored;
        std::filesystem::remove_all(path, ignored);
    }

    std::string path = std::filesystem::temp_directory_path() / "tests-XXXXXX";
};
}

// "--file SOURCE" runs the tests that stand in that source file, whatever their suites are called.
int main(int argc, char** argv)
{
    static const TemporaryFolder folder;   // goes after the Java VM, which writes there
    testing::InitGoogleTest(&argc, argv);
    if (argc == 3 && std::strcmp(argv[1], "--file") == 0)
    {
        std::string filter;
        const auto& tests = *testing::UnitTest::GetInstance();
        for (int i = 0; i < tests.total_test_suite_count(); ++i)
        {
            const auto& suite = *tests.GetTestSuite(i);
            for (int j = 0; j < suite.total_test_count(); ++j)
            {
                const auto& test = *suite.GetTestInfo(j);
                if (std::string_view(test.file()).ends_with(argv[2]))
                    filter += std::string(suite.name()) + "." + test.name() + ":";
            }
        }
        if (filter.empty())
        {
            std::fprintf(stderr, "%s holds no test\n", argv[2]);
            return 1;
        }
        GTEST_FLAG_SET(filter, filter);
    }
    return RUN_ALL_TESTS();
}
