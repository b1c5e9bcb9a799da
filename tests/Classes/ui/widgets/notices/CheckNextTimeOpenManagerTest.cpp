/*
 * Writes a file, lets a new manager read it, and checks both the items and what the file holds
 * afterwards.
 */
#include "ui/widgets/notices/CheckNextTimeOpenManager.h"

#include "engine/files/Files.h"

#include <gtest/gtest.h>

#include <fstream>

TEST(CheckNextTimeOpenManager, ReadsItsFileOrMakesItAnew)
{
    Files::get().setStorageRoot(testing::TempDir());
    const std::string path = Files::get().getWritablePath() + "cnto.dat";
    const std::string magic = "\x01\xF0\x01\xF0", two("\2\0\0\0", 4), empty = magic + std::string(4, 0);
    // Two items take ten bytes. One byte less yields no items but leaves the file alone; without
    // the right beginning it is replaced by an empty list.
    const std::tuple<std::string, std::size_t, bool> cases[] = {
        {magic + two + "1234567890", 2, false},
        {magic + two + "123456789", 0, false},
        {"foreign text", 0, true},
        {"", 0, true}};
    for (const auto& [content, count, isNew] : cases)
    {
        std::ofstream(path, std::ios::binary) << content;
        EXPECT_EQ(CheckNextTimeOpenManager().getItems().size(), count);
        EXPECT_EQ(Files::get().getText(path), isNew ? empty : content);
    }
}
