/*
 * Checks the size of labels by arithmetic and their looks by comparing pixels read back from the
 * frame. Most tests draw a label alone at a fixed place, change it or build a second one that
 * should look the same, and compare the two pictures exactly or count the pixels of one colour. A
 * picture is a row-by-row copy of the frame, lowest row first, with a margin around the label so
 * that outlines beyond its box are seen too.
 */
#include "engine/text/Label.h"

#include "engine/text/GlyphAtlas.h"
#include "tests/Stage.h"

#include <GLES2/gl2.h>

namespace
{
class LabelTest : public Stage
{
protected:
    using Picture = std::vector<uint32_t>;

    // The part of a new frame around a node's place, with `edge` points on every side.
    Picture draw(const Rect& place, int edge = 10)
    {
        // The frame has to be drawn before it is read, or the picture would show the state before
        // the last change.
        step();
        int width = int(place.width) + 2 * edge, height = int(place.height) + 2 * edge;
        Picture pixels(width * height);
        glReadPixels(
            int(place.x) - edge, int(place.y) - edge, width, height, GL_RGBA, GL_UNSIGNED_BYTE,
            pixels.data());
        return pixels;
    }
    Picture drawAlone(Label* label)
    {
        // What an earlier call drew must not show in the margin. The label's lower left corner
        // goes to whole coordinates, so pictures of different labels can be compared pixel by
        // pixel.
        scene->removeAllChildren();
        put(scene, label).at(100, 100).anchor(0, 0);
        return draw(label->boundingBox());
    }
    static int count(const Picture& picture, Color3 color)
    {
        // The bytes lie in memory as red, green, blue, alpha, which a little-endian integer reads
        // with red lowest: {255, 0, 0} becomes 0xff0000ff. Blended pixels at the edges of letters
        // don't match and aren't counted.
        uint32_t pixel = color.r | color.g << 8 | color.b << 16 | 0xff000000u;
        return int(std::count(picture.begin(), picture.end(), pixel));
    }
};
}

TEST_F(LabelTest, IsAsWideAsItsCharactersAndAsHighAsItsLines)
{
    for (std::string text : {"AVA To We", "Nhiệm vụ hằng ngày", "每日任务 한국어 gjpqy"})
    {
        float sum = 0;
        for (std::size_t i = 0, length; i < text.size(); i += length)
        {
            // Bytes of the form 10xxxxxx continue a UTF-8 character, so the length grows over
            // them: 每 is e6 af 8f and gives 3.
            length = 1;
            while (i + length < text.size() && (text[i + length] & 0xc0) == 0x80) ++length;
            float width = measureText(text.substr(i, length), "Arial", 18).width;
            // Whole widths add up without rounding, which lets the sum be compared exactly.
            EXPECT_EQ(width, int(width));
            sum += width;
        }
        // The characters were measured in Arial and without an outline; neither the other font
        // name nor the outline may change the size.
        Label* label = Label::create(text, "Thonburi", 18, {.outline = 3});
        EXPECT_EQ(label->getContentSize(), (Size{sum, 18})) << text;
        EXPECT_EQ(measureText(text, "Thonburi", 18), (Size{sum, 18})) << text;
    }
    // A line break alone parts two empty lines, 2 * 20 high.
    EXPECT_EQ(measureText("\n", "Arial", 20), (Size{0, 40}));
    EXPECT_EQ(measureText(" ", "Arial", 20).height, 20);
    EXPECT_EQ(measureText("", "Arial", 20), (Size{0, 0}));
    EXPECT_EQ(measureText("a", "Arial", 0), (Size{0, 0}));
}

TEST_F(LabelTest, HasItsNewSizeAtOnce)
{
    Label* label = Label::create("", "Arial", 20);
    EXPECT_EQ(label->getContentSize(), (Size{0, 0}));
    label->setText("a\nmm\na");
    // The widest line sets the width, and three lines of 20 make 60.
    EXPECT_EQ(label->getContentSize(), (Size{measureText("mm", "Arial", 20).width, 60}));
    label->setFontSize(10);
    EXPECT_EQ(label->getContentSize(), (Size{measureText("mm", "Arial", 10).width, 30}));
    label->setBox({300, 0});
    // A box height of 0 leaves the height to the text, here 3 * 10.
    EXPECT_EQ(label->getContentSize(), (Size{300, 30}));
    label->setBox({300, 200});
    EXPECT_EQ(label->getContentSize(), (Size{300, 200}));
    // The gap counts only between lines: 20 + 6 + 20 = 46.
    EXPECT_EQ(Label::create("a\nb", "Arial", 20, {.lineGap = 6})->getContentSize().height, 46);
    EXPECT_EQ(Label::create("a", "Arial", 0), nullptr);
    EXPECT_EQ(Label::create("a", "Arial", 1 << 30), nullptr);
}

// A text in a box looks like the one whose lines were broken by hand.
TEST_F(LabelTest, WrapsInItsBox)
{
    // The width of `widest` becomes the width of the box. Spaces at a break vanish, a break may
    // fall between two Chinese characters, a word wider than the box is cut, and empty lines stay.
    struct
    {
        const char *text, *widest, *broken;
    } cases[] = {
        {"one two three", "one two", "one two\nthree"},
        {"one two   three", "one two", "one two\nthree"},
        {"一二三四五", "一二三", "一二三\n四五"},
        {"ab一二三", "ab一二", "ab一二\n三"},
        {"mmmmmmm", "mmm", "mmm\nmmm\nm"},
        {"a mmmm", "mmm", "a\nmmm\nm"},
        {"one\n\ntwo", "one two", "one\n\ntwo"}};
    for (auto& [text, widest, broken] : cases)
        for (Align align : {Align::Left, Align::Center, Align::Right})
        {
            float width = measureText(widest, "Arial", 20).width;
            Picture wrapped =
                drawAlone(Label::create(text, "Arial", 20, {.box = {width, 0}, .align = align}));
            Picture expected =
                drawAlone(Label::create(broken, "Arial", 20, {.box = {width, 0}, .align = align}));
            EXPECT_EQ(wrapped, expected) << text;
            // Two blank pictures would be equal as well.
            EXPECT_GT(count(expected, White), 0);
        }
}

TEST_F(LabelTest, StandsWhereItIsAligned)
{
    auto letterBox = [&](Align align, VerticalAlign vertical) {
        Picture picture = drawAlone(
            Label::create("H", "Arial", 20, {.box = {100, 100}, .align = align, .verticalAlign = vertical}));
        // The picture is 120 pixels wide and high, the box of 100 with its margins, so 120 lies
        // beyond every index and the first lit pixel replaces it. Taking off the margin of 10
        // makes the result relative to the box.
        int left = 120, bottom = 120;
        for (int i = 0; i < 120 * 120; ++i)
            if (picture[i] != 0xff000000u) left = std::min(left, i % 120), bottom = std::min(bottom, i / 120);
        return Point{float(left - 10), float(bottom - 10)};
    };
    Point upperLeft = letterBox(Align::Left, VerticalAlign::Top);
    float letter = measureText("H", "Arial", 20).width;
    EXPECT_NEAR(upperLeft.x, 1, 1);
    EXPECT_NEAR(upperLeft.y, 83, 1);
    Point center = letterBox(Align::Center, VerticalAlign::Center) - upperLeft;
    Point lowerRight = letterBox(Align::Right, VerticalAlign::Bottom) - upperLeft;
    // The line is 20 high in a box of 100, so the centre is (100 - 20) / 2 = 40 below the top
    // position and the bottom 80. The floor keeps the letter on a whole pixel.
    EXPECT_EQ(center, (Point{std::floor((100 - letter) / 2), -40}));
    EXPECT_EQ(lowerRight, (Point{100 - letter, -80}));
}

TEST_F(LabelTest, ColourTintsTheLettersAndLeavesTheOutline)
{
    Label* label = Label::create("HHH", "Arial", 40, {.outline = 3, .outlineColor = Red});
    Picture white = drawAlone(label);
    label->setColor(Green);
    // The label is still in the scene, so draw() is enough; drawAlone() would take it out first.
    Picture green = draw(label->boundingBox());
    EXPECT_GT(count(white, White), 100);
    EXPECT_EQ(count(green, Green), count(white, White));
    EXPECT_GT(count(green, Red), 100);
    EXPECT_EQ(count(green, Red), count(white, Red));
    label->setOpacity(0);
    EXPECT_EQ(count(draw(label->boundingBox()), Black), int(green.size()));
}

TEST_F(LabelTest, IsDrawnBeyondItsBoxAndCutByATextureRectangle)
{
    Label* label = Label::create("ẤgjẤgj", "Arial", 40, {.outline = 3, .outlineColor = Red});
    Picture whole = drawAlone(label);
    int width = int(label->getContentSize().width), row = width + 20;
    // Collects the bytes of one column over 60 rows, which are the label's 40 and two margins of
    // 10.
    auto column = [&](const Picture& picture, int x, int width) {
        std::string text;
        for (int y = 0; y < 60; ++y) text.append((const char*)&picture[y * width + x], 4);
        return text;
    };
    auto reddish = [](uint32_t pixel) { return (pixel & 0xff) > 100; };
    EXPECT_TRUE(std::any_of(whole.begin(), whole.begin() + 10 * row, reddish));   // below the box
    EXPECT_TRUE(std::any_of(whole.end() - 10 * row, whole.end(), reddish));       // above it

    // Its right part keeps everything but what is left of the cut.
    label->setTextureRect({50, 0, float(width - 50), 40});
    EXPECT_EQ(label->getContentSize(), (Size{float(width - 50), 40}));
    Picture part = draw(label->boundingBox());
    // The margin left of the cut must be as empty as the first column of the whole picture, even
    // where the outline of a cut letter would reach into it.
    for (int x = 0; x < 10; ++x) EXPECT_EQ(column(part, x, row - 50), std::string(column(whole, 0, row)));
    for (int x = 10; x < row - 50; ++x) EXPECT_EQ(column(part, x, row - 50), column(whole, x + 50, row)) << x;

    // Setting a text lifts the cut, even when the text is the same.
    label->setText("ẤgjẤgj");
    EXPECT_EQ(draw(label->boundingBox()), whole);
}

TEST_F(LabelTest, SurvivesTextThatBreaksInsideACharacter)
{
    Picture expected = drawAlone(Label::create("ab", "Arial", 20, {.align = Align::Left}));
    // These are a character without its last byte, a continuation byte without a start, bytes
    // UTF-8 doesn't use, and a five-byte form it doesn't have. Each must vanish without taking the
    // "b" after it along.
    for (std::string broken : {"\xe4\xb8", "\x80", "\xff\xfe", "\xf8\x88\x80\x80\x80"})
        EXPECT_EQ(drawAlone(Label::create("a" + broken + "b" + broken, "Arial", 20)), expected);
}

TEST_F(LabelTest, LabelsSideBySideAreOneDrawCall)
{
    std::vector<Label*> labels;
    for (int i = 0; i < 20; ++i)
        labels.push_back(put(scene, Label::create("0123456789", "Arial", 20, {.outline = float(i % 3)}))
                             .at(200, 20.0f * i));
    step();
    // The change after a first frame makes the second one draw new letters, and these too must
    // share a call across three outline widths.
    for (Label* label : labels) label->setText("9876543210");
    step();
    EXPECT_EQ(Renderer::get().getDrawCalls(), 1);
}

// More different letters than the shared textures hold, and a frame of another resolution.
TEST_F(LabelTest, LooksTheSameAfterItsLettersWereDropped)
{
    Label* label = Label::create("Ngọc 每日", "Arial", 30, {.outline = 2, .outlineColor = Red});
    Picture before = drawAlone(label);
    std::string many;
    for (int i = 0; i < 1000; ++i)
    {
        // Writes the character as three UTF-8 bytes of 4, 6 and 6 bits: 0x4e00 gives e4 b8 80.
        int code = 0x4e00 + i;
        many += {char(0xe0 | code >> 12), char(0x80 | (code >> 6 & 0x3f)), char(0x80 | (code & 0x3f))};
    }
    Label* crowd = put(scene, Label::create(many, "Arial", 100)).at(5000, 5000);
    step();
    crowd->removeFromParent();
    EXPECT_EQ(draw(label->boundingBox()), before);

    auto setFrame = [](float width, float height) {
        View::get().setFrameSize(width, height);
        View::get().setDesignSize(960, 640, View::ShowAll);
    };
    setFrame(480, 320);
    step();
    // The letters follow the frame: 480 / 960 = 0.5.
    EXPECT_EQ(GlyphAtlas::get().getScale(), 0.5f);
    setFrame(960, 640);
    EXPECT_EQ(draw(label->boundingBox()), before);
}

// Half a pixel off, every letter would be a blur.
TEST_F(LabelTest, StandsOnWholePixels)
{
    Label* label = Label::create("HHH", "Arial", 21, {.outline = 1});
    Picture sharp = drawAlone(label);
    label->setPosition(100.4f, 99.7f);
    // Both coordinates round to 100. The place is written out because draw() cuts off fractions
    // and would read from 99 for a label at 99.7.
    EXPECT_EQ(draw({100, 100, label->getContentSize().width, 21}), sharp);
}
