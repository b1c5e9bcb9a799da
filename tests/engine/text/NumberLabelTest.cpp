/*
 * Draws a number label from a strip of coloured cells and reads two pixels of each 10-pixel cell.
 */
#include "engine/text/NumberLabel.h"
#include "tests/PictureStage.h"

using NumberLabelTest = PictureStage;

TEST_F(NumberLabelTest, ShowsTheCellsOfItsPictureAndNothingElse)
{
    // "0" is red, "1" is green, and of "2" there is half a cell, in blue.
    assets.write("digits.png", Assets::png(25, 8, [](int x, int) {
                     return std::array<Color4, 3>{{{255, 0, 0}, {0, 255, 0}, {0, 0, 255}}}[x / 10];
                 }));
    auto* label = NumberLabel::create("", "digits.png", 10, 8, '0');
    put(scene, label).at(100, 100).anchor(0, 0);
    EXPECT_EQ(label->getContentSize(), (Size{0, 8}));
    label->setText("-102/9\xff");
    EXPECT_EQ(label->getContentSize(), (Size{70, 8}));
    step();
    std::string shown;
    for (int x = 102; x < 170; x += 5) shown += letter(pixel(x, 104));
    // The seven characters give 14 samples: "1" is GG, "0" is RR, and "2" is B and a gap, its cell
    // being cut off at 25 pixels. Characters without a cell stay empty but keep their width.
    EXPECT_EQ(shown, "..GGRRB.......");
    EXPECT_EQ(NumberLabel::create("12", "missing.png", 10, 8, '0')->getContentSize(), (Size{20, 8}));
}
