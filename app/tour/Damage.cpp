/*
 * Breaks asset files reproducibly by a seed and writes the broken copies below the writable path.
 * damageAssets goes through the matching files in sorted order, rolls for each whether to take it,
 * and draws a new seed for those it takes. With that, damaged picks one kind of harm, from one
 * list for text and another for binaries. The helpers share the generator passed to them, so one
 * more or one fewer draw changes all that follows for the same seed.
 */
#include "app/tour/Damage.h"

#include "engine/files/Files.h"

#include <fnmatch.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <random>
#include <sstream>

namespace
{
using Dice = std::mt19937;
constexpr char Digits[] = "0123456789";

template <class List>
auto oneOf(const List& list, Dice& dice)
{
    return list[dice() % std::size(list)];
}

// Headers say most, so every other place is in the first bytes.
std::size_t placeIn(const std::string& content, Dice& dice)
{
    // Content must not be empty, or this is a division by zero. The place is always below its
    // size.
    return dice() % (dice() % 2 ? content.size() : std::min<std::size_t>(content.size(), 48));
}

void cutShort(std::string& content, Dice& dice)
{
    content.resize(placeIn(content, dice));
}

void changeBytes(std::string& content, Dice& dice)
{
    for (int left = 1 + dice() % 12; left > 0; --left) content[placeIn(content, dice)] = char(dice());
}

void changeBinaryNumber(std::string& content, Dice& dice)
{
    // The first needs its length, as a plain literal would end at its first zero byte.
    constexpr std::string_view Extremes[] = {
        {"\0\0\0\0", 4}, "\xff\xff\xff\xff", "\x7f\xff\xff\xff", "\xff\xff\xff\x7f", "\x01"};
    const std::string_view number = oneOf(Extremes, dice);
    // At the last byte only one is replaced, so four new ones make the content three longer.
    content.replace(placeIn(content, dice), number.size(), number);
}

// Some become another number of the same text: records then refer to wrong ones, or to themselves.
void changeNumbers(std::string& text, Dice& dice)
{
    constexpr const char* Absurd[] = {"0",          "0",           "-1",   "1",   "-70000", "99999999",
                                      "2147483647", "-2147483648", "1e38", "nan", ""};
    // Between one number in 2 and one in 32 is replaced.
    const unsigned rarity = 2 << dice() % 5;
    std::string result, earlier = "0";
    std::size_t done = 0;
    for (std::size_t begin; (begin = text.find_first_of(Digits, done)) != std::string::npos;)
    {
        const std::size_t end = std::min(text.find_first_not_of("0123456789.", begin), text.size());
        const std::string number = text.substr(begin, end - begin);
        result += text.substr(done, begin - done);
        result += dice() % rarity ? number : dice() % 6 ? oneOf(Absurd, dice) : earlier;
        // Keeps the number as it was read: in `id="7" next="8"` the 7 can later take the place of
        // the 8.
        if (dice() % 4 == 0) earlier = number;
        done = end;
    }
    text = result + text.substr(done);
}

void dropAttributes(std::string& text, Dice& dice)
{
    const unsigned rarity = 3 << dice() % 4;
    for (std::size_t at = 0; (at = text.find("=\"", at + 1)) != std::string::npos;)
    {
        // The space before the name goes, too: `<a b="1" c="2"/>` becomes `<a c="2"/>`.
        const std::size_t begin = text.rfind(' ', at), end = text.find('"', at + 2);
        if (dice() % rarity || begin == std::string::npos || end == std::string::npos) continue;
        text.erase(begin, end + 1 - begin);
        at = begin;
    }
}

// Only lines that close all elements that they open.
void dropLines(std::string& text, Dice& dice)
{
    // With 1 every whole line goes, with 8 about one in eight.
    const unsigned rarity = 1 << dice() % 4;
    std::istringstream lines(std::exchange(text, ""));
    for (std::string line; std::getline(lines, line);)
    {
        const bool closesWhatItOpens =
            line.find("</") != std::string::npos && std::ranges::count(line, '<') > 1;
        // A lone `<a>` or `</a>` stays, so the nesting holds; a line that doesn't end in a tag
        // counts as whole.
        const bool isWhole = closesWhatItOpens || line.ends_with("/>") || !line.ends_with('>');
        if (!isWhole || dice() % rarity) text += line + '\n';
    }
}
}

std::string damaged(std::string content, unsigned seed)
{
    using Harm = void (*)(std::string&, Dice&);
    constexpr Harm OfBinaries[] = {cutShort, changeBytes, changeBinaryNumber};
    constexpr Harm OfTexts[] = {cutShort,      changeBytes,    changeNumbers, changeNumbers,
                                changeNumbers, dropAttributes, dropLines};
    Dice dice(seed);
    const bool isText = content.find('\0') == std::string::npos;
    // Text is whatever has no zero byte. Empty content stays as it is, since placeIn needs at
    // least one byte.
    if (!content.empty()) (isText ? oneOf(OfTexts, dice) : oneOf(OfBinaries, dice))(content, dice);
    return content;
}

std::vector<std::string> assetsMatching(const std::string& pattern)
{
    namespace fs = std::filesystem;
    const fs::path folder = fs::path(Files::get().fullPathForFilename("/@config.txt")).parent_path();
    std::vector<std::string> names;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder))
    {
        const std::string name = entry.path().string().substr(folder.string().size() + 1);
        if (entry.is_regular_file() && fnmatch(pattern.c_str(), name.c_str(), FNM_EXTMATCH) == 0)
            names.push_back(name);
    }
    // Directories are listed in no fixed order, but the rolls in damageAssets go by position.
    std::ranges::sort(names);
    return names;
}

std::string install(const std::string& name, const std::string& content)
{
    const std::filesystem::path path = Files::get().getSystemWritablePath() + name;
    std::filesystem::create_directories(path.parent_path());
    std::ofstream(path, std::ios::binary) << content;
    return path;
}

void damageAssets(const std::string& pattern, unsigned seed)
{
    Dice dice(seed);
    for (const std::string& name : assetsMatching(pattern))
        if (dice() % 2) install(name, damaged(Files::get().getText("/@" + name), dice()));
}
