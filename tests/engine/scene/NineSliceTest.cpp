/*
 * Checks that a nine-slice sprite keeps its borders while its middle stretches. The pictures are
 * made of plain colour bars, so a line of pixels can be compared as a string of letters. Each call
 * of row() steps a frame first, which makes changes of size visible.
 */
#include "engine/scene/NineSlice.h"

#include "tests/PictureStage.h"

namespace
{
class NineSliceTest : public PictureStage
{
protected:
    // The colours along a line from the lower left, one letter each 5 points.
    std::string row(int y, int width)
    {
        step();
        std::string letters;
        // Reads at 2, 7, 12 and so on, well inside each cell of 5 points. A width of 25 gives five
        // letters.
        for (int x = 2; x < width; x += 5) letters += letter(pixel(x, y));
        return letters;
    }
};
}

TEST_F(NineSliceTest, StretchesTheMiddleAlone)
{
    // Five columns of 5 pixels and a white foot of 5 pixels.
    assets.write(
        "bars.png", Assets::png(25, 20, [](int x, int y) {
            const Color4 bars[] = {{255, 0, 0}, {0, 255, 0}, {0, 0, 255}, {255, 255, 0}, {0, 255, 255}};
            // Pictures count rows from the top, so the white rows 15 to 19 are the foot.
            return y < 15 ? bars[x / 5] : Color4(255, 255, 255);
        }));
    NineSlice* slices =
        put(scene, NineSlice::create("bars.png", {0, 0, 25, 20}, {10, 5, 5, 10})).anchor(0, 0);
    EXPECT_EQ(slices->getContentSize(), (Size{25, 20}));
    EXPECT_EQ(row(10, 25), "RGBYC");

    slices->setContentSize({40, 60});
    EXPECT_EQ(row(30, 45), "RGBBBBYC.");
    EXPECT_EQ(row(7, 40), "RGBBBBYC");
    // The foot belongs to the lower border and stays 5 high: y = 3 is white, y = 7 is not.
    EXPECT_EQ(row(3, 40), "WWWWWWWW");

    slices->setContentSize({10, 60});   // too narrow for its borders: they shrink
    // Both borders of 10 share a width of 10, so each bar in them is 2.5 wide: red ends at 2.5 and
    // cyan begins at 7.5.
    EXPECT_EQ(row(30, 15).back(), '.');
    EXPECT_EQ(letter(pixel(1, 30)), 'R');
    EXPECT_EQ(letter(pixel(8, 30)), 'C');
    slices->setContentSize({0, 60});
    EXPECT_EQ(row(30, 15), "...");
}

TEST_F(NineSliceTest, ThePictureMayBeAllMiddleOrCutInThirds)
{
    assets.write("thirds.png", Assets::png(15, 15, [](int x, int) {
                     return x < 5 ? Color4(255, 0, 0) : x < 10 ? Color4(0, 255, 0) : Color4(0, 0, 255);
                 }));
    NineSlice* thirds = put(scene, NineSlice::create("thirds.png")).anchor(0, 0).size(30, 15);
    // Without a given middle each third is 5 wide. The outer ones stay so and green takes the
    // other 20.
    EXPECT_EQ(row(7, 30), "RGGGGB");
    thirds->removeFromParent();
    put(scene, NineSlice::create("thirds.png", {0, 0, 15, 15}, {0, 0, 15, 15})).anchor(0, 0).size(30, 15);
    // With no borders the whole picture is stretched to double width.
    EXPECT_EQ(row(7, 30), "RRGGBB");
    EXPECT_EQ(NineSlice::create("missing.png"), nullptr);
}
