/*
 * Checks a loader that builds widgets from a text, and the reader that takes such a text apart.
 * The first line tells how many elements follow; each further line starts with a kind (0 for a
 * menu item, 1 for an input field, 2 for a label) and goes on with comma-separated values. The
 * elements become children of the given node and are found again by their tags.
 */
#include "ui/widgets/frames/UIGLayer.h"

#include "engine/widgets/Menu.h"
#include "tests/WidgetStage.h"
#include "ui/widgets/frames/AnalyticFile.h"
#include "ui/widgets/texts/InputTextField.h"

using UIGLayerTest = WidgetStage;

TEST_F(UIGLayerTest, PutsTheElementsWhereTheFileSays)
{
    UIGLayer::Load(
        scene, "4\n"
               "0,buy,0,0.5,0.25,0,1,2,3,7,11,90,ButtonNormal.png,ButtonSelect.png,\r\n"
               "0,frame,9,0,0,0,0,1,1,0,12,0,BoxFrame.png,,\n"
               "2,title,0.1,0.2,0,0,1,1,3,21,0,Hello there,Times,20,255,0,10\n"
               "1,name,0,0,0,0,1,1,0,31,0,Your name,Arial,18,1,2,3,12,yes,10,20,100,30\n");
    UIMenuItem* buy = UIGLayer::getItem(scene, 11);
    // The file gives fractions of the 960 x 640 window: 0.5 * 960 = 480 and 0.25 * 640 = 160.
    EXPECT_EQ(buy->getPosition(), (Point{480, 160}));
    EXPECT_EQ(buy->getAnchorPoint(), (Point{0, 1}));
    EXPECT_EQ(buy->getScaleX(), 2);
    EXPECT_EQ(buy->getScaleY(), 3);
    EXPECT_EQ(buy->getRotation(), 90);
    EXPECT_EQ(buy->getZOrder(), 7);
    EXPECT_TRUE(buy->isEnabled());
    EXPECT_FALSE(UIGLayer::getItem(scene, 12)->isEnabled());
    // Tag 21 belongs to a label, and getItem only gives menu items.
    EXPECT_EQ(UIGLayer::getItem(scene, 21), nullptr);

    auto* title = dynamic_cast<Label*>(scene->getChildByTag(21));
    EXPECT_EQ(title->getText(), "Hello there");
    EXPECT_EQ(title->getFontSize(), 20);
    EXPECT_EQ(title->getColor(), (Color3{255, 0, 10}));
    EXPECT_EQ(title->getPosition(), (Point{96, 128}));

    auto* name = dynamic_cast<InputTextField*>(scene->getChildByTag(31));
    name->setText("ab");
    // The qualified call reads the text that is drawn, where each letter is a star.
    EXPECT_EQ(name->Label::getText(), "**");
    tap(105, 45);
    EXPECT_EQ(Keyboard::get().getClient(), name);
    EXPECT_EQ(scene->getChildrenCount(), 3);
}

TEST_F(UIGLayerTest, EndsWithItsText)
{
    // The count may promise more than the text holds; loading has to stop at the end of the text
    // all the same.
    for (const char* text : {"", "0\n", "1000000000\n", "3\n0,", "2\n3,2", "nonsense"})
        UIGLayer::Load(scene, text);
    EXPECT_LE(scene->getChildrenCount(), 2);
    EXPECT_FALSE(UIGLayer::LoadLayer(scene, "no such file.txt"));
    EXPECT_FALSE(UIGLayer::LoadLayer(scene, ""));
    EXPECT_TRUE(UIGLayer::LoadLayer(scene, "Slide/Slide.txt"));
}

TEST(AnalyticFileTest, ReadsWhatStandsBetweenDelimiters)
{
    AnalyticFile file("12, -7,x,99999999999,3.5,+2,1,abc\r\n,,0,rest");
    EXPECT_EQ(file.GetInt(','), 12);
    EXPECT_EQ(file.GetInt(','), -7);
    // Neither a letter nor a number too large for an int is an error: both read as 0, and the
    // reader moves on to the next value.
    EXPECT_EQ(file.GetInt(','), 0);
    EXPECT_EQ(file.GetInt(','), 0);
    EXPECT_EQ(file.GetFloat(','), 3.5f);
    EXPECT_EQ(file.GetInt(','), 2);
    EXPECT_TRUE(file.GetBool(','));
    // The carriage return before the line feed is dropped too.
    EXPECT_EQ(file.GetString('\n'), "abc");
    EXPECT_EQ(file.GetString(','), "");
    EXPECT_EQ(file.GetInt(','), 0);
    EXPECT_FALSE(file.GetBool(','));
    EXPECT_EQ(file.GetString(','), "rest");
    EXPECT_TRUE(file.isAtEnd());
    EXPECT_EQ(file.GetString(','), "");
}
