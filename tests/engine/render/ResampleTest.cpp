#include "engine/render/Resample.h"

#include <gtest/gtest.h>

namespace
{
using Row = std::vector<int>;

// The first byte of every pixel of a row that was scaled to another width.
Row scaled(void (*zoom)(const ImagePiexData&, const ImagePiexData&), const Row& row, int width)
{
    std::vector<ImageARGB32> from, to(width);
    for (int value : row) from.push_back({uint8_t(value), 0, 0, 255});
    zoom({to.data(), 0, width, 1}, {from.data(), 0, int(from.size()), 1});
    Row result;
    for (const ImageARGB32& pixel : to)
    {
        EXPECT_EQ(pixel.bytes[1], 0);
        result.push_back(pixel.bytes[0]);
    }
    return result;
}
}

TEST(Resample, ScalesByNearestLinearAndCubic)
{
    const Row row = {10, 200, 90, 0, 255, 30};
    for (auto zoom : {PicZoom_FunOne, PicZoom_FunTwo, PicZoom_FunThree}) EXPECT_EQ(scaled(zoom, row, 6), row);

    EXPECT_EQ(scaled(PicZoom_FunOne, {0, 100}, 4), Row({0, 0, 100, 100}));
    EXPECT_EQ(scaled(PicZoom_FunTwo, {0, 100}, 4), Row({0, 25, 75, 100}));
    // Halfway between pixels the weights are -1, 9, 9 and -1 sixteenths; results stay within a byte.
    EXPECT_EQ(scaled(PicZoom_FunThree, {0, 160, 160, 0}, 2), Row({80, 80}));
    EXPECT_EQ(scaled(PicZoom_FunThree, {0, 0, 255, 255, 255, 255, 0, 0}, 4), Row({0, 255, 255, 0}));
}

TEST(Resample, NeverReadsBeyondTheSource)
{
    for (auto zoom : {PicZoom_FunOne, PicZoom_FunTwo, PicZoom_FunThree})
    {
        EXPECT_EQ(scaled(zoom, {7}, 3000).size(), 3000u);
        EXPECT_EQ(scaled(zoom, {}, 2), Row({0, 0}));
    }
}
