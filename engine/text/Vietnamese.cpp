/*
 * Joins a letter and an accent by position in parallel strings. Each tone's row holds the same
 * vowels in the order of Vowels, so an index found in one row is good in the others, and a change
 * of order has to be made in all of them.
 */
#include "engine/text/Vietnamese.h"

#include <string_view>

namespace
{
// The vowels without a tone, and with each of them.
struct Tone
{
    char32_t mark;
    std::u32string_view vowels;
};
constexpr std::u32string_view Vowels = U"aăâeêioôơuưyAĂÂEÊIOÔƠUƯY";
constexpr Tone Tones[] = {
    {0, Vowels},
    {0x300, U"àằầèềìòồờùừỳÀẰẦÈỀÌÒỒỜÙỪỲ"},
    {0x301, U"áắấéếíóốớúứýÁẮẤÉẾÍÓỐỚÚỨÝ"},
    {0x303, U"ãẵẫẽễĩõỗỡũữỹÃẴẪẼỄĨÕỖỠŨỮỸ"},
    {0x309, U"ảẳẩẻểỉỏổởủửỷẢẲẨẺỂỈỎỔỞỦỬỶ"},
    {0x323, U"ạặậẹệịọộợụựỵẠẶẬẸỆỊỌỘỢỤỰỴ"}};

struct Shape
{
    char32_t mark;
    std::u32string_view plain, shaped;
};
constexpr Shape Shapes[] = {{0x302, U"aeoAEO", U"âêôÂÊÔ"}, {0x306, U"aA", U"ăĂ"}, {0x31b, U"ouOU", U"ơưƠƯ"}};
}

// The tone may come before the shape.
char32_t compose(char32_t letter, char32_t accent)
{
    for (const Tone& tone : Tones)
    {
        const std::size_t vowel = tone.vowels.find(letter);
        if (vowel == tone.vowels.npos) continue;
        // Only a vowel without a tone takes one; a second tone makes no letter.
        for (const Tone& added : Tones)
            if (added.mark == accent && tone.mark == 0) return added.vowels[vowel];
        // The shape is looked up on the toneless vowel and the result read from the letter's own
        // row, which keeps the tone: á with 0x306 goes from a to ă, index 1, and gives ắ.
        for (const Shape& shape : Shapes)
            if (const std::size_t plain = shape.plain.find(Vowels[vowel]);
                shape.mark == accent && plain != shape.plain.npos)
                return tone.vowels[Vowels.find(shape.shaped[plain])];
    }
    return 0;
}
