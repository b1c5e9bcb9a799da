/*
 * Splits a text at # and appends the ints of its pieces to the caller's vectors; both overloads
 * get their pieces from piecesOf.
 */
#include "common/text/ParseBaseData.h"

#include "common/text/Split.h"
#include "common/text/ToInt.h"

namespace
{
std::vector<std::string> piecesOf(const std::string& text)
{
    std::vector<std::string> pieces = SplitStr(text, "#");
    // SplitStr gives an empty piece after a closing #, so "10#20#" would otherwise add a 0.
    if (text.ends_with('#')) pieces.pop_back();
    return pieces;
}
}

void parseBaseData(std::vector<int>& numbers, const std::string& text)
{
    for (const std::string& piece : piecesOf(text)) numbers.push_back(ToInt(piece));
}

void parseBaseData(std::vector<int>& ids, std::vector<int>& counts, const std::string& text)
{
    for (const std::string& piece : piecesOf(text))
    {
        // ToInt stops at the comma, so "1001,5" gives 1001.
        ids.push_back(ToInt(piece));
        const std::size_t comma = piece.find(',');
        if (comma != std::string::npos) counts.push_back(ToInt(piece.substr(comma + 1)));
    }
}
