/*
 * Checks a text that is broken into lines while at rest and runs through its rectangle as one line
 * when rolling. Position and pixels are read after counted steps, as the text moves by half a unit
 * in each.
 */
#include "ui/widgets/texts/FontRoll.h"

#include "tests/WidgetStage.h"

TEST_F(WidgetStage, ARunningTextStaysInItsRectangle)
{
    FontRoll* roll = put(scene, FontRoll::create("████████████", {100, 100, 60, 20}, "Arial", 20, Gold));
    Label* label = static_cast<Label*>(roll->getChildren()[0].get());
    EXPECT_LE(label->getContentSize().width, 60);   // in lines
    EXPECT_GT(label->getContentSize().height, 20);
    roll->setRollIs(true);
    const float width = label->getContentSize().width;
    EXPECT_GT(width, 60);
    steps(20);
    // 20 steps of 0.5 take it from 100 to 90.
    EXPECT_EQ(label->getPositionX(), 90);
    EXPECT_NE(pixel(130, 110), Color4(Black));
    // The rectangle spans 100 to 160, so nothing may be drawn at 98 or 162.
    EXPECT_EQ(pixel(98, 110), Color4(Black));
    EXPECT_EQ(pixel(162, 110), Color4(Black));
    // After twice its width in steps the text has moved by its whole width and starts again at
    // 100.
    steps(int(width * 2) - 20);
    EXPECT_EQ(label->getPositionX(), 100);
    steps(5);
    roll->setRollIs(false);
    EXPECT_EQ(label->getPositionX(), 100);

    FontRoll* short_ = put(scene, FontRoll::create("i", {100, 200, 60, 20}, "Arial", 20, Gold));
    short_->setRollIs(true);
    steps(5);
    // A text that fits doesn't roll.
    EXPECT_EQ(short_->getChildren()[0]->getPosition(), (Point{100, 200}));
}
