#include "ui/widgets/texts/Fitted.h"

#include "engine/text/Label.h"
#include "tests/WidgetStage.h"

struct FittedTest : WidgetStage
{};

// Chinese characters are as wide as the font size.
TEST_F(FittedTest, NamesGetSmallerLettersAndThenLoseTheirEnd)
{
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
    EXPECT_EQ(fitted(Label::create("OK", "Arial", 20), -10)->getText(), "OK");
}
