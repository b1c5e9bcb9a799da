/*
 * Turns message bodies into values and back, and copies between messages of different packages.
 * typedValues walks a body from front to back: each take function reads from a view and removes
 * what it has read, so the next begins where it stopped. bodyOf goes the other way, either word by
 * word or through the text form of one schema message. The readers answer malformed input with
 * nothing, while bodyOf throws.
 */
#include "sample/server/Values.h"

#include <google/protobuf/message.h>
#include <google/protobuf/text_format.h>

#include <charconv>

namespace
{
// The stream has the highest byte first, so the bytes are copied in reverse for a little-endian
// machine: 01 02 read as a short gives 258. With too few bytes left nothing is removed.
template <class Number>
std::optional<Number> takeNumber(std::string_view& rest)
{
    Number number;
    if (rest.size() < sizeof number) return {};
    std::reverse_copy(rest.begin(), rest.begin() + sizeof number, reinterpret_cast<char*>(&number));
    rest.remove_prefix(sizeof number);
    return number;
}

// Two bytes of unsigned length come before the characters: 00 02 41 42 gives "AB".
std::optional<std::string> takeText(std::string_view& rest)
{
    const auto length = takeNumber<unsigned short>(rest);
    if (!length || *length > rest.size()) return {};
    std::string text(rest.substr(0, *length));
    rest.remove_prefix(*length);
    return text;
}

// Needs a non-empty rest, since the type byte is read unchecked; the loop in typedValues sees to
// that. An unknown type gives nothing, as its length can't be known.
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

void write(CEncoderStandard& body, const std::string& word)
{
    const std::size_t space = word.find(' ');
    const std::string type = word.substr(0, space), rest = space == word.npos ? "" : word.substr(space + 1);
    int whole;
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), whole);
    // The number must fill the whole word: 5 becomes an int, but "5 men" goes out as text, as does
    // a number too large for an int.
    if (error == std::errc() && end == word.data() + word.size())
        body.write(whole);
    else if (type == "byte")
        body.write(char(std::stoi(rest)));
    else if (type == "short")
        body.write(short(std::stoi(rest)));
    else if (type == "double")
        body.write(std::stod(rest));
    else
        body.write(type == "text" ? rest : word);
}

std::string serialized(const std::string& type, const std::string& fields)
{
    using namespace google::protobuf;
    const Descriptor* known = DescriptorPool::generated_pool()->FindMessageTypeByName("proto." + type);
    if (!known) throw std::invalid_argument("the schema has no message " + type);
    const std::unique_ptr<Message> message(MessageFactory::generated_factory()->GetPrototype(known)->New());
    if (!TextFormat::ParseFromString(fields, message.get()))
        throw std::invalid_argument(type + " has no such fields: " + fields);
    return message->SerializeAsString();
}
}

std::string bodyOf(const std::vector<std::string>& words)
{
    const std::string& first = words.empty() ? "" : words[0];
    // In "InitScene.ScenePlayer { level: 3 }" the brace is found at 21 of 34 characters, so the
    // type is the first 21 and the fields are the 10 between the braces. Further words are not
    // looked at.
    if (const std::size_t brace = first.find(" {"); brace != first.npos && first.ends_with('}'))
        return serialized(first.substr(0, brace), first.substr(brace + 2, first.size() - brace - 3));
    CEncoderStandard body;
    for (const std::string& word : words) write(body, word);
    return body.getAsString();
}

// One bad value discards those before it. An empty body gives an empty list, which is not the same
// as nothing.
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

// ListFields names just the fields that are set, so the others keep their value in the target.
// Lists are appended to, not replaced. Fields of one name must agree in being a list and in being
// a message, as reflection demands it.
void copyByName(const google::protobuf::Message& from, google::protobuf::Message& to)
{
    using namespace google::protobuf;
    const Reflection &source = *from.GetReflection(), &target = *to.GetReflection();
    std::vector<const FieldDescriptor*> fields;
    source.ListFields(from, &fields);
    for (const FieldDescriptor* field : fields)
    {
        const FieldDescriptor* copy = to.GetDescriptor()->FindFieldByName(field->name());
        if (!copy) continue;
        const bool isList = field->is_repeated();
        for (int i = 0; i < (isList ? source.FieldSize(from, field) : 1); ++i)
            if (field->cpp_type() == field->CPPTYPE_MESSAGE)
                copyByName(
                    isList ? source.GetRepeatedMessage(from, field, i) : source.GetMessage(from, field),
                    isList ? *target.AddMessage(&to, copy) : *target.MutableMessage(&to, copy));
            else
            {
                std::string value;
                // Going through text lets the number types differ and matches enums by name. The
                // index must be -1 for a field that is no list.
                TextFormat::PrintFieldValueToString(from, field, isList ? i : -1, &value);
                (void)TextFormat::ParseFieldValueFromString(value, copy, &to);
            }
    }
}
