#include "sample/server/Values.h"

#include <google/protobuf/message.h>
#include <google/protobuf/text_format.h>

namespace
{
template <class Number>
std::optional<Number> takeNumber(std::string_view& rest)
{
    Number number;
    if (rest.size() < sizeof number) return {};
    std::reverse_copy(rest.begin(), rest.begin() + sizeof number, reinterpret_cast<char*>(&number));
    rest.remove_prefix(sizeof number);
    return number;
}

std::optional<std::string> takeText(std::string_view& rest)
{
    const auto length = takeNumber<unsigned short>(rest);
    if (!length || *length > rest.size()) return {};
    std::string text(rest.substr(0, *length));
    rest.remove_prefix(*length);
    return text;
}

std::optional<TypedValue> takeValue(std::string_view& rest)
{
    switch (*takeNumber<char>(rest))
    {
    case DataType::String:
        return takeText(rest);
    case DataType::Byte:
        return takeNumber<char>(rest);
    case DataType::Short:
        return takeNumber<short>(rest);
    case DataType::Int:
        return takeNumber<int>(rest);
    case DataType::Float:
        return takeNumber<float>(rest);
    case DataType::Double:
        return takeNumber<double>(rest);
    }
    return {};
}
}

std::optional<std::vector<TypedValue>> typedValues(const std::string& body)
{
    std::vector<TypedValue> values;
    for (std::string_view rest = body; !rest.empty();)
    {
        const auto value = takeValue(rest);
        if (!value) return {};
        values.push_back(*value);
    }
    return values;
}

void copyByName(const google::protobuf::Message& from, google::protobuf::Message& to)
{
    google::protobuf::LogSilencer aboutUnknownFields;
    google::protobuf::TextFormat::Parser parser;
    parser.AllowUnknownField(true);
    parser.AllowPartialMessage(true);
    parser.MergeFromString(from.DebugString(), &to);
}
