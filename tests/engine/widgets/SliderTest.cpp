/*
 * Plays touches on a slider and compares the values it reports, in order, with the ones its
 * geometry calls for. The fixture's callback appends each reported value to a list, so the tests
 * see repeats and silence as well as the final value.
 */
#include "engine/widgets/Slider.h"

#include "tests/Stage.h"

namespace
{
struct SliderTest : Stage
{
    SliderTest()
    {
        slider->setRange(10, 110);
        slider->onValueChanged({scene, [this] { told.push_back(slider->getValue()); }});
    }
    static Sprite* picture(float width, float height)
    {
        Sprite* sprite = Sprite::create();
        sprite->setTextureRect({0, 0, width, height});
        return sprite;
    }

    Sprite *progress = picture(200, 10), *thumb = picture(40, 40);
    Slider* slider =
        put(scene, Slider::create(picture(200, 10), progress, thumb)).anchor(0, 0.5f).at(100, 100);
    std::vector<float> told;
};
}

TEST_F(SliderTest, FollowsAFingerThatBeganWhereTheThumbCanBe)
{
    // The track spans x 100 to 300, and half of the 40-wide thumb reaches 20 past it: y 125 and x
    // 325 both miss, x 85 counts.
    tap(200, 125);
    tap(325, 100);
    press(200, 118);
    EXPECT_EQ(thumb->getPosition(), Point(100, 5));
    EXPECT_EQ(progress->getContentSize().width, 100);
    // At x 150 the value is 10 + 50 / 200 * 100 = 35. Both 500 and 600 end at 110, which is
    // reported once.
    for (float x : {200, 150, 500, 600}) slide(x, 300);
    lift(600, 300);
    tap(85, 100);
    press(200, 100);
    lift(206, 100);   // a correction, too short for a move
    EXPECT_EQ(told, (std::vector<float>{60, 35, 110, 10, 60, 63}));
}

TEST_F(SliderTest, KeepsItsValueInTheRangeAndToItself)
{
    slider->setValue(500);
    EXPECT_EQ(slider->getValue(), 110);
    slider->setEnabled(false);
    tap(200, 100);
    slider->setRange(5, 5);
    EXPECT_EQ(slider->getValue(), 5);
    EXPECT_EQ(thumb->getPosition().x, 0);
    EXPECT_TRUE(told.empty());
    EXPECT_FALSE(Slider::create(picture(200, 10), nullptr, picture(40, 40)));
}
