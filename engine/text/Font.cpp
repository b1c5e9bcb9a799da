/*
 * Finds font files through fontconfig and turns characters into whole-point advances and coverage
 * pictures through FreeType. Both getAdvance and draw go through load, which picks a face, sets it
 * to the wanted size and leaves the glyph in that face's single slot, so the result has to be read
 * or copied before the next load. measureText adds up the same advances that a label is laid out
 * with.
 */
#include "engine/text/Font.h"

#include "engine/base/Log.h"
#include "engine/text/Utf8.h"

#include <fontconfig/fontconfig.h>
#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

namespace
{
constexpr int LargestSize = 256;

using Pattern = std::unique_ptr<FcPattern, decltype(&FcPatternDestroy)>;

// Walks the family names by index until fontconfig has no more. The comparison is exact, so a name
// in another case counts as another font.
bool isCalled(const FcPattern* font, const char* name)   // by one of its names, in any language
{
    FcChar8* family;
    for (int i = 0; FcPatternGetString(font, FC_FAMILY, i, &family) == FcResultMatch; ++i)
        if (std::strcmp(reinterpret_cast<const char*>(family), name) == 0) return true;
    return false;
}
}

FontFile findFont(const char* name)
{
    const Pattern wanted(FcPatternBuild(nullptr, FC_FAMILY, FcTypeString, name, nullptr), &FcPatternDestroy);
    FcConfigSubstitute(nullptr, wanted.get(), FcMatchPattern);
    FcDefaultSubstitute(wanted.get());   // the regular one, and of several versions the newest
    FcResult ignored;
    // Fontconfig answers with the nearest font even when none has that name, which is why the
    // names are compared below.
    const Pattern found(FcFontMatch(nullptr, wanted.get(), &ignored), &FcPatternDestroy);

    FcChar8* path = nullptr;
    // Until a file is found the path holds the bare name, so the constructor's log line still
    // tells which font failed.
    FontFile file{name};
    if (!found || FcPatternGetString(found.get(), FC_FILE, 0, &path) != FcResultMatch) return file;
    file.path = reinterpret_cast<const char*>(path);
    FcPatternGetInteger(found.get(), FC_INDEX, 0, &file.index);
    if (!isCalled(found.get(), name))
        logLine("the font %s isn't installed: %s takes its place", name, file.path.c_str());
    return file;
}

Font& Font::get()
{
    // Never deleted, so it can be used even while other statics are destroyed at exit. The order
    // counts: load asks the first file first.
    static auto& font = *new Font{findFont("Liberation Sans"), findFont("WenQuanYi Micro Hei")};
    return font;
}

Font::Font(std::initializer_list<FontFile> files)
{
    FT_Init_FreeType(&m_library);
    FT_Stroker_New(m_library, &m_stroker);
    for (const auto& [path, index] : files)
    {
        FT_Face face = nullptr;
        if (FT_New_Face(m_library, path.c_str(), index, &face) == 0)
            m_faces.push_back({face});
        else
            logLine("the font %s can't be used", path.c_str());
    }
}

Font::~Font()
{
    // The stroker is freed through the library's memory manager, so it has to go before the
    // library.
    FT_Stroker_Done(m_stroker);
    FT_Done_FreeType(m_library);   // with the faces
}

bool Font::hasSize(int size) const
{
    return size > 0 && size <= LargestSize;
}

// Null for what has no picture in any font.
FT_GlyphSlot Font::load(char32_t character, float size)
{
    // Must come before the test below, which counts a tab among the control characters and would
    // give it no width.
    if (character == '\t') character = ' ';
    if (isInvisible(character) || m_faces.empty()) return nullptr;
    Face* face = &m_faces[0];   // its empty box stands for what no font has
    unsigned glyph = 0;
    for (Face& candidate : m_faces)
    {
        glyph = FT_Get_Char_Index(candidate.face, character);
        if (glyph == 0) continue;
        face = &candidate;
        break;
    }
    // A mark that no font has is dropped, since a box after its letter would look like another
    // character.
    if (glyph == 0 && isMark(character)) return nullptr;
    // FreeType takes sizes in 64ths of a point, and at 72 dpi a point is a pixel: 20 becomes 1280.
    long exactSize = std::lround(size * 64);
    if (std::exchange(face->size, exactSize) != exactSize) FT_Set_Char_Size(face->face, 0, exactSize, 72, 72);
    // Light hinting fits the lines to whole pixels and leaves the shapes as they are.
    int error = FT_Load_Glyph(face->face, glyph, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP);
    return error ? nullptr : face->face->glyph;
}

int Font::getAdvance(char32_t character, int size)
{
    // The size fills the upper half of the key, the character the lower. A character without a
    // picture is remembered too, with an advance of 0. Adding 32 before the shift rounds 64ths to
    // the nearest whole: 600 gives 9, 608 gives 10.
    auto [known, isNew] = m_advances.try_emplace(uint64_t(size) << 32 | character, 0);
    if (isNew)
        if (FT_GlyphSlot slot = load(character, float(size))) known->second = int(slot->advance.x + 32) >> 6;
    return known->second;
}

LetterPicture Font::draw(char32_t character, float size, float outline)
{
    FT_GlyphSlot slot = load(character, size);
    FT_Glyph glyph = nullptr;
    // This copy belongs to draw. Stroking and rendering each replace it and free the one before,
    // so a single FT_Done_Glyph at the end is enough.
    if (!slot || FT_Get_Glyph(slot, &glyph) != 0) return {};
    if (outline > 0)
    {
        // The radius is in 64ths of a pixel and reaches to both sides of the contour; Label lays
        // the letter over the inner half.
        FT_Stroker_Set(
            m_stroker, std::lround(outline * 64), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
        FT_Glyph_Stroke(&glyph, m_stroker, true);
    }
    LetterPicture picture;
    if (FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true) == 0)
    {
        auto* drawn = reinterpret_cast<FT_BitmapGlyph>(glyph);
        const FT_Bitmap& bitmap = drawn->bitmap;
        picture = {drawn->left, drawn->top, int(bitmap.width), int(bitmap.rows)};
        for (int y = 0; y < picture.height; ++y)
        {
            // Rows lie pitch bytes apart, which can be more than the width, so each is copied by
            // itself.
            const uint8_t* row = bitmap.buffer + y * bitmap.pitch;
            picture.coverage.insert(picture.coverage.end(), row, row + picture.width);
        }
    }
    FT_Done_Glyph(glyph);
    return picture;
}

// The font name has no influence. A line break at the end opens one more line, as in
// Label::breakLines: "ab\n" at size 20 is 40 high.
Size measureText(std::string_view text, std::string_view, int size)
{
    Font& font = Font::get();
    if (text.empty() || !font.hasSize(size)) return {};
    int widest = 0, width = 0, lines = 1;
    while (char32_t character = takeCharacter(text))
    {
        if (character == '\n')
        {
            ++lines;
            width = 0;
            continue;
        }
        width += font.getAdvance(character, size);
        widest = std::max(widest, width);
    }
    return {float(widest), float(lines * size)};
}
