#pragma once

#include <optional>
#include <span>
#include <string>

class CReadNetData;

struct RefusalText   // a row of a window's table of errors
{
    int error, text;
};

std::optional<std::string> findRefusal(std::span<const RefusalText> table, int error);
int errorOf(const CReadNetData& packet);   // that a notice leads to: 19502 is error 2 of message 195
