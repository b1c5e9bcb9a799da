/*
 * Cuts fields off the front of a view without copying the text, then converts them to numbers or
 * strings. Each read moves on past its delimiter, so fields must be read in the order they stand.
 */
#include "ui/widgets/frames/AnalyticFile.h"

#include <algorithm>
#include <charconv>

namespace
{
template <class Number>
Number toNumber(std::string_view field)
{
    // from_chars accepts neither leading blanks nor a plus, so " +12" would otherwise read as 0.
    field.remove_prefix(std::min(field.find_first_not_of(" \t\r\n"), field.size()));
    if (field.starts_with('+')) field.remove_prefix(1);
    Number number = 0;
    std::from_chars(field.data(), field.data() + field.size(), number);
    return number;
}
}

std::string_view AnalyticFile::take(char delimiter)
{
    std::size_t length = std::min(m_rest.find(delimiter), m_rest.size());
    std::string_view field = m_rest.substr(0, length);
    // From "7,8" this leaves "8". After the last field there's no delimiter to skip, hence the
    // limit.
    m_rest.remove_prefix(std::min(length + 1, m_rest.size()));
    return field;
}

int AnalyticFile::GetInt(char delimiter)
{
    return toNumber<int>(take(delimiter));
}

float AnalyticFile::GetFloat(char delimiter)
{
    return toNumber<float>(take(delimiter));
}

std::string AnalyticFile::GetString(char delimiter)
{
    std::string_view field = take(delimiter);
    if (field.ends_with('\r')) field.remove_suffix(1);
    return std::string(field);
}
