/*
 * Reads an int with from_chars, after dropping the blanks and the plus which that would not
 * accept.
 */
#include "common/text/ToInt.h"

#include <charconv>

int ToInt(std::string_view text)
{
    if (text.empty()) return 0;
    while (text.starts_with(' ') || text.starts_with('\t') || text.starts_with('\n')) text.remove_prefix(1);
    if (text.starts_with('+')) text.remove_prefix(1);
    // from_chars leaves it alone on failure, so a number too large for an int gives -1 too.
    int number = -1;
    std::from_chars(text.begin(), text.end(), number);
    return number;
}
