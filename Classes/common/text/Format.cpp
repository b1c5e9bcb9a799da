#include "common/text/Format.h"

#include <cctype>
#include <charconv>
#include <optional>

namespace
{
struct Field
{
    bool left = false, zeros = false;
    std::string plus;   // the sign of numbers that are not negative
    int width = 0, precision = -1;
    char kind;   // 'd' and so on
    const char* end;
};

Field readField(const char* at)   // behind the per cent sign
{
    Field field;
    for (; *at && std::strchr("-0+ #", *at); ++at)
    {
        if (*at == '-') field.left = true;
        if (*at == '0') field.zeros = true;
        if (*at == '+' || *at == ' ') field.plus = *at;
    }
    auto number = [&] {   // what has more than three digits is no field
        int value = 0;
        while (std::isdigit(uint8_t(*at)) && value < 100) value = value * 10 + *at++ - '0';
        return value;
    };
    field.width = number();
    if (*at == '.') field.precision = (++at, number());
    while (*at && std::strchr("hlLqjzt", *at)) ++at;
    field.kind = *at;
    field.end = at + 1;
    return field;
}

std::string padded(const Field& field, const std::string& sign, std::string text, bool zeros)
{
    const int gap = std::max(0, field.width - int(sign.size() + text.size()));
    if (field.left) return sign + text + std::string(gap, ' ');
    if (zeros) return sign + std::string(gap, '0') + text;
    return std::string(gap, ' ') + sign + text;
}

std::optional<std::string> fill(const Field& field, std::string_view text)
{
    if (field.kind != 's') return {};
    return padded(field, "", std::string(text.substr(0, field.precision)), false);
}

std::optional<std::string> fill(const Field& field, long long number)
{
    if (field.kind == 'c') return padded(field, "", std::string(1, char(number)), false);
    if (!std::strchr("diux", field.kind)) return {};
    char digits[20];
    const auto size = number < 0 ? 0 - static_cast<unsigned long long>(number) : number;
    char* end = std::to_chars(digits, std::end(digits), size, field.kind == 'x' ? 16 : 10).ptr;
    std::string text(digits, end);
    if (int(text.size()) < field.precision) text.insert(0, field.precision - text.size(), '0');
    return padded(field, number < 0 ? "-" : field.plus, text, field.zeros && field.precision < 0);
}

std::optional<std::string> fill(const Field& field, double number)
{
    std::chars_format form;
    if (field.kind == 'f')
        form = std::chars_format::fixed;
    else if (field.kind == 'e')
        form = std::chars_format::scientific;
    else if (field.kind == 'g')
        form = std::chars_format::general;
    else
        return {};
    char digits[1400];   // 309 before the point and 999 behind it
    const int precision = field.precision < 0 ? 6 : field.precision;
    char* end = std::to_chars(digits, std::end(digits), std::abs(number), form, precision).ptr;
    return padded(field, std::signbit(number) ? "-" : field.plus, std::string(digits, end), field.zeros);
}
}

std::string fillFields(const std::string& format, std::initializer_list<FormatValue> values)
{
    std::string text;
    auto value = values.begin();
    for (const char* at = format.c_str(); *at;)
    {
        if (at[0] == '%' && at[1] == '%')
        {
            text += '%';
            at += 2;
            continue;
        }
        if (*at == '%' && value != values.end())
        {
            const Field field = readField(at + 1);
            if (field.kind && std::strchr("sdiuxcfeg", field.kind))
                if (auto filled = std::visit([&](auto given) { return fill(field, given); }, *value++))
                {
                    text += *filled;
                    at = field.end;
                    continue;
                }
        }
        text += *at++;
    }
    return text;
}

std::string cutText(const std::string& text, std::size_t size)
{
    if (text.size() <= size) return text;
    while (size > 0 && (text[size] & 0xC0) == 0x80) --size;
    return text.substr(0, size);
}
