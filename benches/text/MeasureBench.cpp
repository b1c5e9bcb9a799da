#include "benches/Bench.h"
#include "engine/text/Font.h"
#include "engine/text/Utf8.h"

#include <memory>
#include <string_view>
#include <vector>

// The characters of 1,000 chat lines, each measured by itself as the game does, against adding up widths from
// a bare table. One call into the font library would cost more than a whole line.
namespace
{
constexpr int Lines = 1000, FontSize = 18;
constexpr std::string_view Line = "[Thế giới] Ngọc Lan: cần 2 người đi phụ bản, 有人吗?";

template <class Width>
void measureLines(Width width)
{
    int sum = 0;
    for (int i = 0; i < Lines; ++i)
    {
        std::string_view rest = Line;
        while (!rest.empty())
        {
            std::string_view before = rest;
            char32_t character = takeCharacter(rest);
            sum += width(character, before.substr(0, before.size() - rest.size()));
        }
    }
    asm volatile("" : : "r"(sum));
}

Bench measure("measure", 12, [] {
    auto widths = std::make_shared<std::vector<uint8_t>>(0x10000);
    for (std::string_view rest = Line; char32_t character = takeCharacter(rest);)
        (*widths)[character] = uint8_t(Font::get().getAdvance(character, FontSize));
    return Comparison{
        [] {
            measureLines([](char32_t, std::string_view text) {
                return int(measureText(text, "Arial", FontSize).width);
            });
        },
        [widths] {
            measureLines([&](char32_t character, std::string_view) { return (*widths)[character]; });
        }};
});
}
