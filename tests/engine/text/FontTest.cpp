/*
 * Builds a font from a missing file and one cut off after 3000 bytes, and checks that it measures
 * and draws nothing yet still claims its size.
 */
#include "engine/text/Font.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

TEST(FontTest, MissingAndDamagedFilesGiveNoLetters)
{
    auto damaged = std::filesystem::temp_directory_path() / "damaged.ttf";
    const FontFile sound = findFont("Liberation Sans");
    // The whole file must have an 'a', or the zeros below would prove nothing.
    ASSERT_GT(Font{sound}.getAdvance('a', 20), 0) << sound.path;
    std::string start(3000, 0);
    std::ifstream(sound.path, std::ios::binary).read(start.data(), 3000);
    std::ofstream(damaged, std::ios::binary) << start;

    Font font{{"/nowhere.ttf"}, {damaged}};
    std::filesystem::remove(damaged);
    EXPECT_TRUE(font.hasSize(20));   // or there would be no labels either
    EXPECT_EQ(font.getAdvance('a', 20), 0);
    EXPECT_TRUE(font.draw('a', 20).coverage.empty());
}
