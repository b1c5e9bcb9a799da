#pragma once

#include "net/Refusal.h"

#include <optional>
#include <span>
#include <string>

struct RefusalText   // a row of a window's table
{
    Refusal reason;
    int text;
};

std::optional<std::string> findRefusal(std::span<const RefusalText> table, int code);
