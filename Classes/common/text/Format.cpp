/*
 * Fills printf-like fields in a text with typed values and prepares texts for display. fillFields
 * copies the format and has readField take each field apart; the fill overload for the value's
 * type turns it into text, which padded brings to its width. An empty result means that letter and
 * value don't fit, and the field then stays in the text as written. Line breaks and cutting are
 * separate helpers.
 */
#include "common/text/Format.h"

#include "engine/base/Missing.h"

#include <cctype>
#include <charconv>
#include <optional>

namespace
{
struct Field
{
    int place = 0;   // of its value, from 1; 0 takes the next one
    bool left = false, zeros = false;
    std::string plus;   // the sign of numbers that are not negative
    int width = 0, precision = -1;
    char kind;   // 'd' and so on
    const char* end;
};

Field readField(const char* at)   // behind the per cent sign
{
    Field field;
    // Reading stops after the third digit of 1234; the 4 then stands where the letter should be
    // and matches none.
    auto number = [&] {   // what has more than three digits is no field
        int value = 0;
        while (std::isdigit(uint8_t(*at)) && value < 100) value = value * 10 + *at++ - '0';
        return value;
    };
    const char* start = at;
    // Digits without a dollar sign are flags or width, so reading starts again: %05d has zeros and
    // width 5, while %2$s asks for the second value.
    if (const int place = number(); *at == '$')
    {
        field.place = place;
        start = at + 1;
    }
    for (at = start; *at && std::strchr("-0+ #", *at); ++at)
    {
        if (*at == '-') field.left = true;
        if (*at == '0') field.zeros = true;
        if (*at == '+' || *at == ' ') field.plus = *at;
    }
    field.width = number();
    // A point without digits means precision 0.
    if (*at == '.') field.precision = (++at, number());
    while (*at && std::strchr("hlLqjzt", *at)) ++at;
    field.kind = *at;
    field.end = at + 1;
    return field;
}

std::string padded(const Field& field, const std::string& sign, std::string text, bool zeros)
{
    // %+05d with 42 has a gap of 5 - 3 = 2 and gives +0042, the sign before the zeros.
    const int gap = std::max(0, field.width - int(sign.size() + text.size()));
    if (field.left) return sign + text + std::string(gap, ' ');
    if (zeros) return sign + std::string(gap, '0') + text;
    return std::string(gap, ' ') + sign + text;
}

std::optional<std::string> fill(const Field& field, std::string_view text)
{
    if (field.kind != 's') return {};
    // Precision -1 becomes the largest size here, so the whole text stays.
    return padded(field, "", std::string(text.substr(0, field.precision)), false);
}

std::optional<std::string> fill(const Field& field, long long number)
{
    if (field.kind == 'c') return padded(field, "", std::string(1, char(number)), false);
    if (!std::strchr("diuxX", field.kind)) return {};
    const int base = std::strchr("xX", field.kind) ? 16 : 10;
    char digits[20];
    // Negating as unsigned also works for the lowest long long, whose magnitude no long long
    // holds.
    const auto size = number < 0 ? 0 - static_cast<unsigned long long>(number) : number;
    char* end = std::to_chars(digits, std::end(digits), size, base).ptr;
    if (field.kind == 'X') std::transform(digits, end, digits, toupper);
    std::string text(digits, end);
    if (int(text.size()) < field.precision) text.insert(0, field.precision - text.size(), '0');
    // A precision turns zero padding off: %06.3d with 7 gives three spaces and 007.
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

std::optional<std::string> fill(const Field& field, const FormatValue& value)
{
    return std::visit([&](auto given) { return fill(field, given); }, value);
}
}

std::string fillFields(const std::string& format, std::initializer_list<FormatValue> values)
{
    std::string text;
    std::size_t taken = 0;   // of the values
    for (const char* at = format.c_str(); *at;)
    {
        if (at[0] == '%' && at[1] == '%')
        {
            text += '%';
            at += 2;
            continue;
        }
        if (*at == '%')
        {
            const Field field = readField(at + 1);
            // strchr also finds the closing null, so the end of the format must be ruled out
            // first.
            const bool isKnown = field.kind && std::strchr("sdiuxXcfeg", field.kind);
            // An explicit place doesn't move the count, and an unknown letter takes no value.
            const std::size_t place = field.place > 0 ? field.place - 1 : isKnown ? taken++ : 0;
            if (isKnown && place < values.size())
                if (const auto filled = fill(field, values.begin()[place]))
                {
                    text += *filled;
                    at = field.end;
                    continue;
                }
            if (isKnown)
                reportMissing("value for the field " + std::string(at, field.end) + " of \"" + format + '"');
        }
        // After a failed field just the per cent sign is copied here, and the rest follows as
        // plain text.
        text += *at++;
    }
    return text;
}

std::string withLineBreaks(std::string text)
{
    // Stepping on by one passes the new line break, as two characters have become one.
    for (std::size_t at = 0; (at = text.find("\\n", at)) != std::string::npos; ++at)
        text.replace(at, 2, 1, '\n');
    return text;
}

// text[size] is the first byte to go. When it continues a UTF-8 character, the cut moves back to
// that character's start: "aé" cut to 2 bytes gives "a".
std::string cutText(const std::string& text, std::size_t size)
{
    if (text.size() <= size) return text;
    while (size > 0 && (text[size] & 0xC0) == 0x80) --size;
    return text.substr(0, size);
}
