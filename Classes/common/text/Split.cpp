/*
 * Cuts a text by searching on from behind each separator found, so "a##b" at "#" gives "a", "" and
 * "b".
 */
#include "common/text/Split.h"

std::vector<std::string> SplitStr(const std::string& text, const std::string& separator)
{
    std::vector<std::string> pieces;
    if (text.empty()) return pieces;
    std::size_t begin = 0, end;
    // Needs a separator of at least one character, since begin moves on by its length.
    while ((end = text.find(separator, begin)) != std::string::npos)
    {
        pieces.push_back(text.substr(begin, end - begin));
        begin = end + separator.size();
    }
    pieces.push_back(text.substr(begin));
    return pieces;
}
