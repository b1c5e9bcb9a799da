#include "ui/widgets/texts/Caption.h"

Placed<Label> caption(Node* on, const std::string& text, int fontSize, Color3 color)
{
    return put(on, on ? Label::create(text, "Arial", fontSize) : nullptr).center().color(color);
}
