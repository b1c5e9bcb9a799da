#pragma once

#include "engine/scene/Layer.h"
#include "engine/text/Label.h"

// Unused.
// A text in a rectangle, beyond which nothing of it shows. A long one has several lines, or runs through.
class FontRoll : public Layer
{
public:
    static FontRoll* create(
        const std::string& text, const Rect& rectangle, const std::string& font, int fontSize, Color3 color);
    bool
    init(const std::string& text, const Rect& rectangle, const std::string& font, int fontSize, Color3 color);

    void setRollIs(bool rolls);   // a text that fits stays still
    void visit() override;

private:
    Rect m_rectangle;
    Label* m_label = nullptr;
    float m_offset = 0;
    bool m_rolls = false;
};
