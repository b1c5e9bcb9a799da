#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>

using FormatValue = std::variant<long long, double, std::string_view>;

template <class T>
FormatValue formatValue(const T& value)
{
    if constexpr (std::is_convertible_v<const T&, std::string_view>)
        return std::string_view(value);
    else if constexpr (std::is_floating_point_v<T>)
        return double(value);
    else
        return static_cast<long long>(value);
}

std::string fillFields(const std::string& format, std::initializer_list<FormatValue> values);

// Fills the fields of a text, as printf would: %d, %u, %x, %X, %c, %s, %f, %e and %g with flags, width and
// precision, %2$s for the second value, and %% for a per cent sign. A field that gets no value, or one of
// another type, stays as it stands. So any text will do, wherever it comes from, and any integer for any %d.
template <class... Values>
std::string formatText(const std::string& format, const Values&... values)
{
    return fillFields(format, {formatValue(values)...});
}

std::string withLineBreaks(std::string text);   // where a backslash and an n are written

// At most so many bytes of a text, which end with a whole character.
std::string cutText(const std::string& text, std::size_t size);
