#pragma once

#include <string_view>

// Unused.
// Whether a text will do as an account, a password or an address. Lengths are in bytes, both included.
// An account has letters, digits and underscores.
bool IsAccountValid(std::string_view text, std::size_t minLength, std::size_t maxLength);
bool IsPasswordValid(std::string_view text, std::size_t minLength, std::size_t maxLength);   // letters only
bool IsEmailValid(std::string_view text);
