/*
 * Converts text between UTF-8 and GBK with iconv; out changes only on success.
 */
#include "net/common/CharSet.h"

#include <iconv.h>

// Indexed by ECharSet, so the order must match the enum.
static constexpr const char* CharSetCodes[] = {"utf-8", "gbk"};

int CharSetConvert(ECharSet to, ECharSet from, const std::string& in, std::string& out)
{
    if (to != from) return iconv_convert(CharSetCodes[to], CharSetCodes[from], in, out);
    out = in;
    return 0;
}

int iconv_convert(const char* toCode, const char* fromCode, const std::string& in, std::string& out)
{
    iconv_t converter = iconv_open(toCode, fromCode);
    if (converter == iconv_t(-1)) return -1;

    std::string converted(in.size() * 3, '\0');   // no character grows more between the two
    char* from = const_cast<char*>(in.data());
    char* to = converted.data();
    size_t fromLeft = in.size(), toLeft = converted.size();
    const bool whole = iconv(converter, &from, &fromLeft, &to, &toLeft) != size_t(-1);
    iconv_close(converter);
    if (!whole) return -1;

    // toLeft counts the bytes that iconv left unused: 4 bytes of input reserve 12, and if 6
    // remain, the text is 6 long.
    converted.resize(converted.size() - toLeft);
    out = std::move(converted);
    return 0;
}
