/*
 * Checks that a growing percentage uncovers the picture clockwise from the top, by reading its
 * four corners and two points on either side of the hand.
 */
#include "engine/scene/RadialProgress.h"

#include "tests/PictureStage.h"

using RadialProgressTest = PictureStage;

TEST_F(RadialProgressTest, UncoversItsPictureClockwise)
{
    RadialProgress* progress = put(scene, RadialProgress::create(Sprite::create("corners.png"))).at(50, 50);
    // Each quarter adds a corner, and values over 100 show the same as 100.
    const std::pair<float, const char*> shown[] = {{0, "...."},  {25, ".G.."},  {50, ".G.W"},
                                                   {75, ".GBW"}, {100, "RGBW"}, {130, "RGBW"}};
    for (auto [percentage, letters] : shown)
    {
        progress->setPercentage(percentage);
        EXPECT_EQ(corners(40, 40), letters) << percentage;
    }
    progress->setPercentage(10);   // the hand stands at 36 degrees
    step();
    // Seen from the centre, this point stands at about 23 degrees and the next one at 67, so only
    // this one is uncovered.
    EXPECT_EQ(letter(pixel(53, 57)), 'G');
    EXPECT_EQ(letter(pixel(57, 53)), '.');
    EXPECT_EQ(RadialProgress::create(nullptr), nullptr);
}
