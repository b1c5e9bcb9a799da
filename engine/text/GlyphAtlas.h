#pragma once

#include "engine/render/Texture.h"

#include <unordered_map>
#include <vector>

// A letter, or its outline, as it lies in one of the atlas's textures.
struct Glyph
{
    Texture* texture = nullptr;   // null: there is nothing to draw
    Rect place;                   // in points from the pen
    Rect picture;                 // of the texture, 0 to 1 from the upper left
};

// The textures that all labels share. Each letter is drawn once for its size and outline, at the frame's own
// resolution; after that a changed text uploads nothing, and neighbouring labels become one draw call.
class GlyphAtlas
{
public:
    static GlyphAtlas& get();

    // Glyphs stay as long as this number does. It changes when everything was dropped, because there were too
    // many textures or the frame has another resolution.
    unsigned refresh();
    const Glyph& find(char32_t character, int size, float outline = 0);
    float getScale() const { return m_scale; }   // pixels a point

private:
    Glyph draw(char32_t character, int size, float outline);

    std::unordered_map<uint64_t, Glyph> m_glyphs;
    std::vector<RefPtr<Texture>> m_textures;
    int m_x = 0, m_y = 0, m_rowHeight = 0;   // where the next glyph goes, in the last texture
    float m_scale = 0;
    unsigned m_edition = 0;
};
