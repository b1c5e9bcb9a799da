#pragma once

#include <cstdio>
#include <string>
#include <string_view>

// Bytes as text: "04 ff" for two of them.
inline std::string hex(std::string_view bytes)
{
    std::string text;
    char digits[4];
    for (unsigned char byte : bytes)
    {
        std::snprintf(digits, sizeof digits, "%s%02x", text.empty() ? "" : " ", byte);
        text += digits;
    }
    return text;
}
