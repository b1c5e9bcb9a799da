/*
 * Checks how texts are made to fit a given room: by smaller letters, by cutting the end, by
 * shrinking a whole line or by breaking it in two. As a Chinese character is as wide as its font
 * size, the expected sizes can be worked out by counting characters. Lines that are already in the
 * scene adapt to a changed text after a step.
 */
#include "ui/widgets/texts/Fitted.h"

#include "engine/text/Label.h"
#include "tests/WidgetStage.h"
#include "ui/widgets/texts/FittedLine.h"

struct FittedTest : WidgetStage
{};

// Chinese characters are as wide as the font size.
TEST_F(FittedTest, NamesGetSmallerLettersAndThenLoseTheirEnd)
{
    // Four characters need 60 / 4 = 15 and five need 12, which is the smallest size used. Seven
    // don't fit at 12, so four and the dots remain. A label that starts at 10 keeps its size and
    // is only cut.
    const std::tuple<const char*, int, std::string, int> cases[]{
        {"一二三", 20, "一二三", 20},
        {"一二三四", 20, "一二三四", 15},
        {"一二三四五", 20, "一二三四五", 12},
        {"一二三四五六七", 20, "一二三四…", 12},
        {"一二三四五六七", 10, "一二三四五…", 10}};
    for (const auto& [name, size, shown, shownSize] : cases)
    {
        const Label* label = fitted(Label::create(name, "Arial", size), 60);
        EXPECT_EQ(label->getText(), shown);
        EXPECT_EQ(label->getFontSize(), shownSize);
        EXPECT_LE(label->getContentSize().width, 60);
    }
    // With no room at all the text is left as it is.
    EXPECT_EQ(fitted(Label::create("OK", "Arial", 20), -10)->getText(), "OK");
}

TEST_F(FittedTest, ALineIsSmallerWhileItsSumNeedsMoreThanItsRoom)
{
    Label* sum = Label::create("", "Arial", 20);
    const Node* line = put(scene, FittedLine::create(60, {Label::create("一", "Arial", 20), sum}));
    // The short text comes last to show that the line grows back after it was shrunk.
    for (const auto& [text, width] : {std::pair{"二三", 60.f}, {"二三四五六七", 60.f}, {"二", 40.f}})
    {
        sum->setText(text);
        step();
        EXPECT_NEAR(line->boundingBox().width, width, 0.1f) << text;
    }
}

TEST_F(FittedTest, APieceStandsInItsColumnUnlessTheOneBeforeItIsLonger)
{
    Label *sum = Label::create("", "Arial", 20), *next = Label::create("一", "Arial", 20);
    put(scene, Line::create({sum, next}, 5))->setColumns({0, 50});
    // Three characters end at 60, and with the gap of 5 the next piece moves to 65; two end at 45,
    // so the column at 50 holds.
    for (const auto& [text, x] : {std::pair{"一", 50.f}, {"一二三", 65.f}, {"一二", 50.f}})
    {
        sum->setText(text);
        step();
        EXPECT_NEAR(next->boundingBox().x, x, 0.1f) << text;
    }
}

TEST_F(FittedTest, SumsThatWouldGetTooSmallSideBySideStandOneUnderTheOther)
{
    // Four characters shrink to 15 to share a line. Five would need 12, so they stand in two lines
    // at full size: 3 * 20 wide and 2 * 20 high.
    const std::tuple<const char*, const char*, Size> cases[]{
        {"一", "二三", {60, 20}}, {"一二", "三四", {60, 15}}, {"一二三", "四五", {60, 40}}};
    for (const auto& [first, second, size] : cases)
    {
        // The null between the labels is skipped.
        const Rect box =
            fittedLines(60, {Label::create(first, "Arial", 20), nullptr, Label::create(second, "Arial", 20)})
                ->boundingBox();
        EXPECT_NEAR(box.width, size.width, 0.1f) << first;
        EXPECT_NEAR(box.height, size.height, 0.1f) << first;
    }
}
