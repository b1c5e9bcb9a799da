/*
 * Looks up entries by name in a small pack held in memory, and cuts that pack at every length.
 */
#include "engine/render/ImagePack.h"

#include <gtest/gtest.h>

namespace
{
constexpr unsigned char Data[] = {3,   0,   4,   'a', '.', 'p', 'q', 2, 0, 0,   0, 7, 8, 5, 'b',
                                  'b', '.', 'p', 'q', 0,   0,   0,   0, 1, 'c', 1, 0, 0, 0, 9};
}

TEST(ImagePackTest, FindsByNameButForTheLastTwoCharacters)
{
    ImagePack pack(Data);
    ASSERT_EQ(pack.getEntries().size(), 3u);
    // An index of -1 means not found. "xy" without its last two characters is empty, and the first
    // entry answers to it.
    const std::pair<const char*, int> wanted[] = {{"a.pq", 0}, {"a.xy", 0},   {"bb.xy", 1}, {"xy", 0},
                                                  {"c", 2},    {"ax.pq", -1}, {"x", -1}};
    for (auto [name, index] : wanted)
        EXPECT_EQ(pack.find(name), index < 0 ? nullptr : &pack.getEntries()[index]) << name;
    EXPECT_EQ(pack.find("a.pq")->image[1], 8);
}

TEST(ImagePackTest, EndsWithItsData)
{
    for (std::size_t size = 0; size < sizeof Data; ++size)
    {
        // However short the data, no image may reach past the part handed in.
        ImagePack pack({Data, size});
        for (auto& entry : pack.getEntries()) EXPECT_LE(entry.image.data() + entry.image.size(), Data + size);
    }
    EXPECT_EQ(ImagePack({Data, sizeof Data - 1}).getEntries().size(), 2u);
    EXPECT_TRUE(ImagePack({}).getEntries().empty());
}
