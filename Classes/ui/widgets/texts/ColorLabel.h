#pragma once

#include "engine/text/Label.h"

// Text in several colours, piece by piece:
//
//     put(this, CreatColorLabeTTF({{text(Text::Left), Pale}, {"3", Green}}, "Arial", 18)).at(20, 40);
struct ColorText
{
    std::string text;
    Color3 color;
    bool underLine = false;
};
using LabeTTFColorData = std::vector<ColorText>;

// Reads the markup of texts from outside, as far as it is sound; a piece of it is
// #Color[0,255,0]#UnderLine[false]#String[24:00]#End.
LabeTTFColorData MakeColorLabeTTFData(std::string_view markup);   // unused

// One line, as large as its text.
Node* CreatColorLabeTTF(
    const LabeTTFColorData& data, const std::string& font, int fontSize, float outlineWidth = 0);

// One line in smaller letters, until it isn't wider: the names in it may be long.
Node* fittedColorLine(const LabeTTFColorData& data, int fontSize, float outlineWidth, float width);

// Several lines, the last one at the node's place. A piece that is empty or "\n" begins a new one.
Node* CreatColorLabeTTFExtern(
    const LabeTTFColorData& data, const std::string& font, int fontSize, float outlineWidth, int lineGap);

// Null without a text.
Label* CreatLabelWithUnderLine(
    const std::string& text, int fontSize, float outlineWidth, float lineThickness, Color3 textColor,
    Color3 lineColor, Color3 outlineColor = Black);
Label* CreatLabelWithUnderLineExtern(
    const std::string& text, int fontSize, float lineThickness, Color3 textColor, Color3 lineColor);
