#pragma once

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

#include <string>

class Node;

enum TipKind
{
    PlainTip,          // rises over the scene in its turn
    WarningTip,        // at once, beside an icon
    ConfirmationTip,   // the same with another icon
};

// Shows a short text that rises and goes by itself. Icon tips have their own times, and every tip its own
// font, whatever is given.
void ShowTexttip(
    const std::string& text, Color3 color, int kind = PlainTip, Point at = {480, 320}, float stay = 0,
    float flight = 2, float x = 0, float y = 200, const char* font = "Arial", int fontSize = 25);

// The same with a node in place of the text, for icon tips.
void ShowTexttip(
    Node* content, Color3 color, int kind, Point at = {480, 320}, float stay = 0, float flight = 2,
    float x = 0, float y = 200);
