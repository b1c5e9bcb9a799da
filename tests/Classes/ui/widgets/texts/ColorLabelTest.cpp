/*
 * Checks labels built from coloured pieces: the markup is read into data, the data is laid out as
 * nodes, and underlines are drawn beneath text. The parser is judged by the pieces it returns, the
 * layout by positions and sizes, and the underline by pixels of a drawn frame.
 */
#include "ui/widgets/texts/ColorLabel.h"

#include "tests/WidgetStage.h"

namespace
{
struct ColorLabelTest : WidgetStage
{};

std::string piece(const std::string& color, const std::string& underLine, const std::string& text)
{
    return "#Color[" + color + "]#UnderLine[" + underLine + "]#String[" + text + "]#End";
}
}

TEST_F(ColorLabelTest, ReadsMarkupAsFarAsItIsSound)
{
    // The second piece is odd but sound: blanks part its numbers, the fourth number is dropped,
    // 300 wraps to 300 - 256 = 44, and a bracket may stand in the text.
    std::string good = piece("0,255,0", "false", "24:00") + " \t" + piece("300 1 2 3", "TRUE", "a]b");
    LabeTTFColorData data = MakeColorLabeTTFData(good);
    ASSERT_EQ(data.size(), 2u);
    EXPECT_EQ(data[0].text, "24:00");
    EXPECT_EQ(data[0].color, (Color3{0, 255, 0}));
    EXPECT_FALSE(data[0].underLine);
    EXPECT_EQ(data[1].text, "a]b");
    EXPECT_EQ(data[1].color, (Color3{44, 1, 2}));
    EXPECT_TRUE(data[1].underLine);
    EXPECT_FALSE(MakeColorLabeTTFData(piece("1,2,3", "FALSE", "x"))[0].underLine);

    const std::string faults[] = {
        piece("1,2", "false", "x"),
        piece("1,2,3", "yes", "x"),
        piece("1,2,3", "false", ""),
        piece("", "false", "x"),
        "#Color[1,2,3]",
        ""};
    // A faulty piece ends the reading but doesn't cost the two good ones before it.
    for (auto& fault : faults) EXPECT_EQ(MakeColorLabeTTFData(good + fault).size(), 2u) << fault;
}

TEST_F(ColorLabelTest, LaysPiecesOutInLines)
{
    Node* line = CreatColorLabeTTF({{"Left: ", White}, {"3", Green}}, "Arial", 18);
    auto labels = line->getChildren();
    float width = labels[0]->getContentSize().width;
    EXPECT_EQ(labels[1]->getPosition(), (Point{width, 0}));
    EXPECT_EQ(line->getContentSize().width, width + labels[1]->getContentSize().width);
    EXPECT_EQ(labels[1]->getColor(), Green);
    EXPECT_EQ(CreatColorLabeTTF({}, "Arial", 18)->getContentSize(), Size());

    Node* lines = CreatColorLabeTTFExtern({{"A", White}, {"\n", White}, {"B", White}}, "Arial", 18, 0, 12);
    // The upper line stands 18 of font size plus 12 of gap above the lower one.
    EXPECT_EQ(lines->getChildren()[0]->getPosition(), (Point{0, 30}));
    EXPECT_EQ(lines->getChildren()[1]->getPosition(), (Point{0, 0}));
}

TEST_F(ColorLabelTest, UnderlinesEveryLine)
{
    Label* label = CreatLabelWithUnderLine("One\nTwo", 20, 0, 2, White, Red);
    put(scene, label).anchor(0, 0).at(100, 100);
    // Pixels can be read only after a frame has been drawn.
    step();
    for (int y : {100, 101, 120, 121}) EXPECT_EQ(pixel(102, y), Color4(Red)) << y;
    // An empty text gives no label, so callers have to expect null.
    EXPECT_EQ(CreatLabelWithUnderLineExtern("", 20, 2, White, Red), nullptr);
}
