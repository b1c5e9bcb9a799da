/*
 * Packs letters into shared textures, row by row, and remembers where each one lies. Label::draw
 * calls refresh before any find, because refresh takes over the frame's scale at which letters are
 * drawn. When it returns a new number, the glyphs found earlier must no longer be used: the atlas
 * has let go of their textures.
 */
#include "engine/text/GlyphAtlas.h"

#include "engine/scene/View.h"
#include "engine/text/Font.h"

namespace
{
constexpr int Side = 1024, MostTextures = 8;
}

GlyphAtlas& GlyphAtlas::get()
{
    static auto& atlas = *new GlyphAtlas;
    return atlas;
}

unsigned GlyphAtlas::refresh()
{
    float scale = View::get().toPixels({0, 0, 1, 1}).height;
    // The number of textures is checked only here, so find may go past the limit while a label
    // fetches its parts. The scale starts at 0, so the first real one already raises the edition
    // to 1, and 0 stays free for labels that have yet to fetch.
    if (m_textures.size() <= MostTextures && scale == m_scale) return m_edition;
    m_scale = scale;
    m_glyphs.clear();
    m_textures.clear();
    return ++m_edition;
}

const Glyph& GlyphAtlas::find(char32_t character, int size, float outline)
{
    // The character takes the upper 32 bits, the size the next 16 and the outline, in 64ths of a
    // point, the lowest 16: an outline of 2 is 128.
    uint64_t key = uint64_t(character) << 32 | uint64_t(size) << 16 | uint16_t(std::lround(outline * 64));
    auto [known, isNew] = m_glyphs.try_emplace(key);
    if (isNew) known->second = draw(character, size, outline);
    return known->second;
}

Glyph GlyphAtlas::draw(char32_t character, int size, float outline)
{
    LetterPicture letter = Font::get().draw(character, size * m_scale, outline * m_scale);
    // A transparent edge keeps the neighbours out and the borders smooth when the label is turned or scaled.
    int width = letter.width + 2, height = letter.height + 2;
    if (letter.coverage.empty() || width > Side || height > Side) return {};

    // The row is ended first, because the new m_y decides whether the glyph still fits this
    // texture.
    if (m_x + width > Side)
    {
        m_x = 0;
        m_y += std::exchange(m_rowHeight, 0);
    }
    if (m_textures.empty() || m_y + height > Side)
    {
        std::vector<uint32_t> clear(Side * Side);
        m_textures.push_back(Texture::create(clear.data(), PixelFormat::RGBA8888, Side, Side));
        m_x = m_y = m_rowHeight = 0;
    }

    std::vector<uint32_t> pixels(width * height);
    // The factor repeats the coverage in all four channels: 0x80 becomes 0x80808080.
    for (int y = 0; y < letter.height; ++y)
        for (int x = 0; x < letter.width; ++x)
            pixels[(y + 1) * width + x + 1] = letter.coverage[y * letter.width + x] * 0x01010101u;
    Texture* texture = m_textures.back();
    texture->replace(pixels.data(), m_x, m_y, width, height);

    float point = 1 / m_scale, side = 1.0f / Side;
    // The place includes the transparent edge. At scale 1 a letter with top 10 and 12 rows has
    // height 14 here, and its place starts at 10 + 1 - 14 = -3, one below the letter's own lower
    // edge.
    Glyph glyph{
        texture,
        {(letter.left - 1) * point, (letter.top + 1 - height) * point, width * point, height * point},
        {m_x * side, m_y * side, width * side, height * side}};
    m_x += width;
    m_rowHeight = std::max(m_rowHeight, height);
    return glyph;
}
