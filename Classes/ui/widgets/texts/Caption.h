#pragma once

#include "engine/text/Label.h"
#include "ui/widgets/texts/Colors.h"

struct TextStyle
{
    int fontSize = 20;
    Color3 color = Pale;
};

// A text in the windows' font, and one in lines of a width, from the left:
//
//     put(this, label(text(ShopText::Empty), 20, Gold)).at(480, 320);
Label* label(const std::string& text, int fontSize = 18, Color3 color = Pale);
Label* paragraph(const std::string& text, float width, int fontSize = 18, Color3 color = Pale);

Label*
outlined(const std::string& text, int fontSize, Color3 color, float outline = 1, Color3 outlineColor = Black);

// Writes on the middle of a button or a frame: caption(buy, text(Text::Buy)). Passes over null.
Placed<Label> caption(Node* on, const std::string& text, int fontSize = 20, Color3 color = Pale);
