/*
 * Lays a text out in whole points and draws it as quads from the glyph atlas. Changes of text,
 * size, box or alignment run layOut, which breaks the lines, places the pens and sets the texture
 * rectangle back to the whole text. A new outline or cut keeps the layout and only sets
 * m_atlasEdition to 0. The next draw then fetches the parts anew, as it also does when the atlas
 * has another edition; otherwise it reuses them.
 */
#include "engine/text/Label.h"

#include "engine/base/Log.h"
#include "engine/scene/View.h"
#include "engine/text/GlyphAtlas.h"
#include "engine/text/Utf8.h"

namespace
{
// How far the base line stands above the lower edge of its line, in font sizes: capitals are in the middle.
constexpr float BaseLine = 0.15f;

// Letters are sharp only where their pixels meet the frame's.
Transform onWholePixels(Transform world)
{
    // A turned or scaled label is left where it is. For others the distance to the nearest whole
    // pixel is turned back into points: at 2 pixels a point, an edge at pixel 10.4 moves by -0.2.
    if (world.a != 1 || world.b != 0 || world.c != 0 || world.d != 1) return world;
    Rect pixel = View::get().toPixels({world.tx, world.ty, 1, 1});
    world.tx += (std::round(pixel.x) - pixel.x) / pixel.width;
    world.ty += (std::round(pixel.y) - pixel.y) / pixel.height;
    return world;
}
}

Label* Label::create(const std::string& text, const std::string& font, int size, const LabelStyle& style)
{
    return created(new Label, text, font, size, style);
}

bool Label::init(const std::string& text, const std::string& font, int size, const LabelStyle& style)
{
    if (!Font::get().hasSize(size))
    {
        logLine("no font %s of size %d", font.c_str(), size);
        return false;
    }
    m_fontName = font;
    m_fontSize = size;
    m_style = style;
    // An empty text equals the initial m_text, so setText may return early; this call makes the
    // box count all the same.
    layOut();
    setText(text);
    return true;
}

void Label::setText(const std::string& text)
{
    const Rect whole{0, 0, m_uncutSize.width, m_uncutSize.height};
    // The same text is skipped only while the label is uncut and has its own size. Otherwise
    // setting it again restores both.
    if (text == m_text && getTextureRect() == whole && getContentSize() == m_uncutSize) return;
    m_text = text;
    layOut();
}

void Label::setFontSize(int size)
{
    if (!Font::get().hasSize(size)) return;
    m_fontSize = size;
    layOut();
}

void Label::setBox(Size box)
{
    m_style.box = box;
    layOut();
}

void Label::setAlign(Align align, VerticalAlign verticalAlign)
{
    m_style.align = align;
    m_style.verticalAlign = verticalAlign;
    layOut();
}

void Label::setOutline(float width, Color3 color)
{
    m_style.outline = width;
    m_style.outlineColor = color;
    m_atlasEdition = 0;
}

void Label::setTextureRect(const Rect& rect)
{
    Sprite::setTextureRect(rect);
    // layOut ends in this method, so a new layout marks the parts for fetching too.
    m_atlasEdition = 0;
}

// Fills the letters, whose places count from the start of their line.
std::vector<Label::Line> Label::breakLines()
{
    std::vector<Line> lines;
    m_letters.clear();
    int x = 0, limit = int(m_style.box.width);
    std::size_t first = 0, chance = 0;   // the line's first letter; where it could best be broken

    // Blanks before the break take no room. What stands behind it moves to the next line.
    auto wrapBefore = [&](std::size_t letter) {
        // If the break comes before a letter not yet stored, the pen itself is where the next line
        // starts.
        int moved = letter < m_letters.size() ? m_letters[letter].x : x, width = moved;
        for (std::size_t i = letter; i > first && m_letters[i - 1].character == ' '; --i)
            width = m_letters[i - 1].x;
        for (std::size_t i = letter; i < m_letters.size(); ++i) m_letters[i].x -= moved;
        x -= moved;
        lines.push_back({letter, width});
        first = chance = letter;
    };

    std::string_view rest = m_text;
    while (char32_t character = takeCharacter(rest))
    {
        if (character == '\n')
        {
            lines.push_back({m_letters.size(), x});
            x = 0;
            first = chance = m_letters.size();
            continue;
        }
        int advance = Font::get().getAdvance(character, m_fontSize);
        if (isIdeograph(character)) chance = m_letters.size();
        // A blank never starts a wrap, it may stick out. A line keeps at least one letter, so a
        // letter wider than the box can't loop forever. Without a chance in this line the break
        // comes right here. With a limit of 50 and letters 10 wide, "abc def" overflows at e: the
        // break goes before d, the first line gets width 30, d moves from 40 to 0 and e lands at
        // 10.
        while (limit > 0 && x + advance > limit && character != ' ' && first < m_letters.size())
            wrapBefore(chance > first ? chance : m_letters.size());
        m_letters.push_back({character, x, 0});
        x += advance;
        if (character == ' ' || isIdeograph(character)) chance = m_letters.size();
    }
    // A text that ends in a line break gets an empty last line here; an empty text has no lines.
    if (!m_text.empty()) lines.push_back({m_letters.size(), x});
    return lines;
}

void Label::layOut()
{
    std::vector<Line> lines = breakLines();
    int textWidth = 0, textHeight = 0, pitch = m_fontSize + m_style.lineGap;
    for (const Line& line : lines) textWidth = std::max(textWidth, line.width);
    if (!lines.empty()) textHeight = int(lines.size()) * pitch - m_style.lineGap;

    m_uncutSize = m_style.box;
    if (m_uncutSize.width <= 0) m_uncutSize.width = float(textWidth);
    if (m_uncutSize.height <= 0) m_uncutSize.height = float(textHeight);
    int width = int(m_uncutSize.width), height = int(m_uncutSize.height);
    // The enum's 0, 1 or 2 halves of the free height go above the text. One line of size 20 in a
    // box 100 high has its base line at 83, 43 or 3. A text higher than its box makes the free
    // height negative and sticks out.
    int y = height - int(m_style.verticalAlign) * (height - textHeight) / 2 - m_fontSize +
            int(std::lround(m_fontSize * BaseLine));
    std::size_t i = 0;
    m_end = {};
    for (const Line& line : lines)
    {
        int indent = int(m_style.align) * (width - line.width) / 2;
        for (; i < line.end; ++i)
        {
            m_letters[i].x += indent;
            m_letters[i].y = y;
        }
        // Each line overwrites this, so the last one stays. Taking the base line's share off again
        // gives the line's lower edge.
        m_end = {float(indent + line.width), float(y) - std::lround(m_fontSize * BaseLine)};
        y -= pitch;
    }
    setTextureRect({0, 0, m_uncutSize.width, m_uncutSize.height});
}

// The lower left corner of the texture rectangle, in the uncut text.
Point Label::getCutCorner() const
{
    // The rectangle counts down from the top, points count up from the bottom: in a text 40 high,
    // a cut from 10 to 30 has its corner at 40 - 30 = 10.
    return {getTextureRect().x, m_uncutSize.height - getTextureRect().top()};
}

Point Label::getEnd() const
{
    return m_end - getCutCorner();
}

void Label::fetchParts(float outline)
{
    const Rect& cut = getTextureRect();
    Point corner = getCutCorner();
    // A side that isn't cut gets an infinite bound, so outlines and letters that stick out there
    // stay whole.
    float left = cut.x > 0 ? 0 : -HUGE_VALF, right = cut.right() < m_uncutSize.width ? cut.width : HUGE_VALF;
    float bottom = corner.y > 0 ? 0 : -HUGE_VALF, top = cut.y > 0 ? cut.height : HUGE_VALF;

    GlyphAtlas& atlas = GlyphAtlas::get();
    float scale = atlas.getScale();
    for (const Letter& letter : m_letters)
    {
        const Glyph& glyph = atlas.find(letter.character, m_fontSize, outline);
        if (!glyph.texture) continue;
        Rect whole = glyph.place, picture = glyph.picture;
        // The pen goes to a whole pixel, as the pictures were drawn at the frame's resolution: at
        // scale 1.5 a pen at 5 is pixel 7.5, rounded to 8, or 5.33 points.
        whole.x += std::round(letter.x * scale) / scale - corner.x;
        whole.y += std::round(letter.y * scale) / scale - corner.y;
        Rect place{std::max(whole.x, left), std::max(whole.y, bottom)};
        place.width = std::min(whole.right(), right) - place.x;
        place.height = std::min(whole.top(), top) - place.y;
        if (place.width <= 0 || place.height <= 0) continue;
        // The picture shrinks in proportion to the place, but its y runs downwards, so it moves by
        // what is cut at the top. With 5 of 20 points gone there, it starts a quarter lower and
        // keeps three quarters of its height.
        picture.x += (place.x - whole.x) / whole.width * picture.width;
        picture.y += (whole.top() - place.top()) / whole.height * picture.height;
        picture.width *= place.width / whole.width;
        picture.height *= place.height / whole.height;
        m_parts.push_back({glyph.texture, place, picture});
    }
}

void Label::draw()
{
    // Comes first: the parts hold bare texture pointers that are good for this edition only, and
    // fetchParts reads the scale set here.
    unsigned edition = GlyphAtlas::get().refresh();
    if (std::exchange(m_atlasEdition, edition) != edition)
    {
        m_parts.clear();
        // All outlines go before all letters, so that none covers the letter beside it.
        if (m_style.outline > 0) fetchParts(m_style.outline);
        m_outlines = m_parts.size();
        fetchParts(0);
    }
    Transform world = onWholePixels(getWorldTransform());
    Color4 outline(m_style.outlineColor, uint8_t(getOpacity())),
        fill(Sprite::getColor(), uint8_t(getOpacity()));
    for (std::size_t i = 0; i < m_parts.size(); ++i)
    {
        const Part& part = m_parts[i];
        Renderer::get().add(
            Quad::box(world, part.place, i < m_outlines ? outline : fill, part.picture), part.texture,
            getProgram(), getBlend());
    }
}
