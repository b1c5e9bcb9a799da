#pragma once

#include <string>

enum ECharSet
{
    Utf8,
    Gbk,
};

// Unused.
// Turns text of the second character set into the first. 0, or negative when that can't be done.
int CharSetConvert(ECharSet to, ECharSet from, const std::string& in, std::string& out);
int iconv_convert(const char* toCode, const char* fromCode, const std::string& in, std::string& out);
