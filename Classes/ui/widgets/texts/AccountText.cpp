/*
 * Checks texts byte by byte against fixed ranges of ASCII characters, so a letter outside ASCII
 * fails in all three functions.
 */
#include "ui/widgets/texts/AccountText.h"

#include <algorithm>

namespace
{
bool isLetter(char c)
{
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}

bool isLetterOrDigit(char c)
{
    return isLetter(c) || (c >= '0' && c <= '9');
}
}

bool IsAccountValid(std::string_view text, std::size_t minLength, std::size_t maxLength)
{
    return text.size() >= minLength && text.size() <= maxLength &&
           std::ranges::all_of(text, [](char c) { return isLetterOrDigit(c) || c == '_'; });
}

bool IsPasswordValid(std::string_view text, std::size_t minLength, std::size_t maxLength)
{
    return text.size() >= minLength && text.size() <= maxLength && std::ranges::all_of(text, isLetter);
}

bool IsEmailValid(std::string_view text)
{
    auto belongs = [](char c) {
        return isLetterOrDigit(c) || std::string_view("-.@_").find(c) != std::string_view::npos;
    };
    if (text.size() <= 4 || !isLetterOrDigit(text[0]) || !std::ranges::all_of(text, belongs)) return false;
    std::size_t at = text.find('@');
    if (at == text.npos || at != text.rfind('@') || text.ends_with('.')) return false;
    auto dots = std::ranges::count(text.substr(at), '.');
    // The text begins with a letter or digit, so there is a byte before the @. If the @ is the
    // last byte, no dots follow it and the test ends before it reads beyond.
    return dots >= 1 && dots <= 3 && text[at - 1] != '.' && text[at + 1] != '.';
}
