#pragma once

#include "engine/text/Label.h"

// The colours of most texts in the windows, besides those of the engine.
inline constexpr Color3 Pale{204, 191, 132}, Bright{255, 240, 170}, Yellow{255, 255, 0}, Amber{255, 220, 0};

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

// Writes on the middle of a button or a frame: caption(buy, text(Text::Buy)). Passes over null.
Placed<Label> caption(Node* on, const std::string& text, int fontSize = 20, Color3 color = Pale);
