/*
 * Turns coloured pieces of text into nodes: a line is a node with one label after another, and a
 * block is a node with such lines. The pieces may be read from markup by MakeColorLabeTTFData.
 * Fitted lines and blocks are both built with CreatColorLabeTTF, and one label that can't be
 * created makes the whole result null.
 */
#include "ui/widgets/texts/ColorLabel.h"

#include "common/text/NumberText.h"
#include "engine/scene/Layer.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
// Takes the text's beginning away, up to the end of the field, and gives what stands in it; empty when there
// is no such field.
std::string_view takeField(std::string_view& markup, std::string_view start, std::string_view end)
{
    std::string_view field = GetMidBuffer(markup, start, end);
    // The field points into the markup, so the two pointers can be subtracted. One more byte goes,
    // the closing bracket: after 0,255,0 the rest begins with #UnderLine[, which is what the next
    // call looks for.
    if (!field.empty()) markup.remove_prefix(field.data() + field.size() + 1 - markup.data());
    return field;
}

Node* createPiece(const ColorText& piece, const std::string& font, int fontSize, float outlineWidth)
{
    // An underlined piece is in Arial and has no outline, whatever the arguments say.
    if (piece.underLine)
        return CreatLabelWithUnderLineExtern(piece.text, fontSize, 2, piece.color, piece.color);
    Label* label = Label::create(piece.text, font, fontSize, {.outline = outlineWidth});
    if (label) label->setColor(piece.color);
    return label;
}

bool isBreak(const ColorText& piece)
{
    return piece.text.empty() || piece.text == "\n";
}
}

LabeTTFColorData MakeColorLabeTTFData(std::string_view markup)
{
    LabeTTFColorData data;
    while (true)
    {
        std::vector<int> color = GetIntInfo(takeField(markup, "#Color[", "]#UnderLine"));
        std::string_view underLine = takeField(markup, "#UnderLine[", "]#String");
        std::string_view text = takeField(markup, "#String[", "]#End");
        // The flag is told by its length, 4 for true and 5 for false, and then by its first
        // letter. The length has to be checked before that letter is read.
        bool isFlag = underLine.size() == 4 || underLine.size() == 5;
        // Ends the loop at the end of the markup as well as at the first unsound piece; the pieces
        // before it are kept.
        if (color.size() < 3 || !isFlag || text.empty()) return data;
        bool plain = underLine[0] == 'f' || underLine[0] == 'F';
        data.push_back(
            {std::string(text), {uint8_t(color[0]), uint8_t(color[1]), uint8_t(color[2])}, !plain});
    }
}

Node* CreatColorLabeTTF(
    const LabeTTFColorData& data, const std::string& font, int fontSize, float outlineWidth)
{
    Node* line = Node::create();
    Size size;
    for (const ColorText& piece : data)
    {
        Node* label = createPiece(piece, font, fontSize, outlineWidth);
        if (!label) return nullptr;
        put(line, label).anchor(0, 0).at(size.width, 0);
        // Cuts the width to a whole number, where the next piece begins: after widths of 10.6 and
        // 20.7 the third stands at 30. The height is that of the last piece.
        size = {std::trunc(size.width + label->getContentSize().width), label->getContentSize().height};
    }
    line->setContentSize(size);
    return line;
}

Node* fittedColorLine(const LabeTTFColorData& data, int fontSize, float outlineWidth, float width)
{
    constexpr int smallest = 12;
    Node* line = CreatColorLabeTTF(data, "Arial", fontSize, outlineWidth);
    // Builds the line anew for each size, from 18 at most six times. What is too wide even at 12
    // is scaled instead.
    while (line && fontSize > smallest && line->getContentSize().width > width)
        line = CreatColorLabeTTF(data, "Arial", --fontSize, outlineWidth);
    return line && line->getContentSize().width > width ? FittedLine::create(width, {line}) : line;
}

Node* CreatColorLabeTTFExtern(
    const LabeTTFColorData& data, const std::string& font, int fontSize, float outlineWidth, int lineGap)
{
    Node* lines = Node::create();
    // Counted beforehand, because the first line stands highest: with size 18, a gap of 4 and two
    // breaks the lines are at 44, 22 and 0.
    auto breaks = std::count_if(data.begin(), data.end(), isBreak);
    for (auto first = data.begin();; --breaks)
    {
        auto end = std::find_if(first, data.end(), isBreak);
        Node* line = CreatColorLabeTTF({first, end}, font, fontSize, outlineWidth);
        if (!line) return nullptr;
        put(lines, line).at(0, float((fontSize + lineGap) * breaks));
        if (end == data.end()) return lines;
        // The break itself isn't drawn. Two in a row, or one at the end, leave an empty line.
        first = end + 1;
    }
}

Label* CreatLabelWithUnderLine(
    const std::string& text, int fontSize, float outlineWidth, float lineThickness, Color3 textColor,
    Color3 lineColor, Color3 outlineColor)
{
    if (text.empty()) return nullptr;
    Label* label =
        Label::create(text, "Arial", fontSize, {.outline = outlineWidth, .outlineColor = outlineColor});
    if (!label) return nullptr;
    label->setColor(textColor);
    Size size = label->getContentSize();
    // One stroke for each row of letters: a height of 40 with size 18 gives strokes at 0 and 18.
    for (float y = 0; y + fontSize <= size.height; y += fontSize)
        put(label, ColorLayer::create(lineColor, size.width, lineThickness)).at(0, y);
    return label;
}

Label* CreatLabelWithUnderLineExtern(
    const std::string& text, int fontSize, float lineThickness, Color3 textColor, Color3 lineColor)
{
    return CreatLabelWithUnderLine(text, fontSize, 0, lineThickness, textColor, lineColor);
}
