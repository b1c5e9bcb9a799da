/*
 * Draws a text as a row of equal cells cut from one picture, one cell for each byte. The cell size
 * has to be set before setText, which works out the content size from it; draw then finds each
 * byte's column by its distance from the first code.
 */
#include "engine/text/NumberLabel.h"

#include "engine/render/TextureCache.h"

NumberLabel* NumberLabel::create(
    const std::string& text, const std::string& picture, int cellWidth, int cellHeight, int firstCode)
{
    auto* label = created(new NumberLabel);
    label->m_cellWidth = cellWidth;
    label->m_cellHeight = cellHeight;
    label->m_firstCode = firstCode;
    label->setTexture(TextureCache::get().load(picture));
    label->setText(text);
    return label;
}

void NumberLabel::setText(const std::string& text)
{
    m_text = text;
    setContentSize({float(text.size() * m_cellWidth), float(m_cellHeight)});
}

void NumberLabel::draw()
{
    if (!getTexture()) return;
    Size strip = getTexture()->getSize();
    Color4 color{getColor(), uint8_t(getOpacity())};
    for (std::size_t i = 0; i < m_text.size(); ++i)
    {
        // With a first code of 48, the byte 55 is column 7. Read as unsigned, bytes above 127
        // don't turn negative.
        int column = uint8_t(m_text[i]) - m_firstCode;
        float x = float(column * m_cellWidth);
        Rect cell =
            Rect{x, 0, float(m_cellWidth), float(m_cellHeight)}.cutBy({0, 0, strip.width, strip.height});
        if (cell.width <= 0 || cell.height <= 0) continue;
        // A cell that the strip's lower edge cuts short keeps to the top of its place.
        Rect place{float(i) * m_cellWidth, m_cellHeight - cell.height, cell.width, cell.height};
        Rect picture{cell.x / strip.width, 0, cell.width / strip.width, cell.height / strip.height};
        Renderer::get().add(
            Quad::box(getWorldTransform(), place, color, picture), getTexture(), getProgram(), getBlend());
    }
}
