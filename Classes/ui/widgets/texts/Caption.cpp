/*
 * Creates Arial labels and colours them; outlined and caption add an outline or a place to what
 * label returns.
 */
#include "ui/widgets/texts/Caption.h"

Label* label(const std::string& text, int fontSize, Color3 color)
{
    Label* label = Label::create(text, "Arial", fontSize);
    label->setColor(color);
    return label;
}

Label* paragraph(const std::string& text, float width, int fontSize, Color3 color)
{
    Label* label = Label::create(text, "Arial", fontSize, {.box = {width, 0}, .align = Align::Left});
    label->setColor(color);
    return label;
}

Label* outlined(const std::string& text, int fontSize, Color3 color, float outline, Color3 outlineColor)
{
    // A variable named label would hide the function that is called here.
    Label* words = label(text, fontSize, color);
    words->setOutline(outline, outlineColor);
    return words;
}

Placed<Label> caption(Node* on, const std::string& text, int fontSize, Color3 color)
{
    // Without a node to write on, no label is created, as it would have no parent.
    return put(on, on ? label(text, fontSize, color) : nullptr).center();
}
