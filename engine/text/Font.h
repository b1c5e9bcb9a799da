#pragma once

#include "engine/base/Geometry.h"

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

struct FT_FaceRec_;
struct FT_GlyphSlotRec_;
struct FT_LibraryRec_;
struct FT_StrokerRec_;

// A letter, or its outline, one byte of coverage a pixel. Left and top lead from the pen to the upper left
// corner; y points up.
struct LetterPicture
{
    int left = 0, top = 0, width = 0, height = 0;
    std::vector<uint8_t> coverage = {};
};

// Where the letters of a font are. A file may hold several fonts.
struct FontFile
{
    std::string path;
    int index = 0;
};

// The file of an installed font by its own name, or of the one that the system puts in its place.
FontFile findFont(const char* name);

// The letters behind every font name. What the first file lacks is looked for in the next.
//
// Letters advance by whole points and without kerning, and lines by exactly one font size: the game puts
// texts side by side by the sum of their characters.
class Font
{
public:
    static Font& get();
    explicit Font(std::initializer_list<FontFile> files);
    Font(const Font&) = delete;
    Font& operator=(const Font&) = delete;
    ~Font();

    bool hasSize(int size) const;
    int getAdvance(char32_t character, int size);
    LetterPicture draw(char32_t character, float size, float outline = 0);   // 0: the letter itself

private:
    struct Face
    {
        FT_FaceRec_* face;
        long size = 0;   // that is set, in 64ths
    };

    FT_GlyphSlotRec_* load(char32_t character, float size);

    FT_LibraryRec_* m_library = nullptr;
    FT_StrokerRec_* m_stroker = nullptr;
    std::vector<Face> m_faces;
    std::unordered_map<uint64_t, int> m_advances;
};

// What a label of this text would measure without a box; 0 x 0 when it can't be made.
Size measureText(std::string_view text, std::string_view font, int size);
