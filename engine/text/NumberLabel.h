#pragma once

#include "engine/scene/Sprite.h"

// A number in the digits of a picture: cells side by side, in the order of their character codes. What the
// picture lacks leaves its cell empty, and without the picture all are.
class NumberLabel : public Sprite
{
public:
    static NumberLabel*
    create(const std::string& text, const std::string& picture, int cellWidth, int cellHeight, int firstCode);

    void setText(const std::string& text);
    const std::string& getText() const { return m_text; }
    void draw() override;

private:
    std::string m_text;
    int m_cellWidth = 0, m_cellHeight = 0, m_firstCode = 0;
};
