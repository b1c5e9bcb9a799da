/*
 * Parses through a stream: leading blanks and trailing text are ignored, and an overflow gives -1.
 */
#include "common/ToInt.h"

#include <sstream>

int ToInt(const std::string& text)
{
    if (text.empty()) return 0;
    int number;
    return std::istringstream(text) >> number ? number : -1;
}
