#pragma once

#include "net/common/DecoderStandard.h"
#include "net/common/EncoderStandard.h"

#include <optional>
#include <variant>
#include <vector>

namespace google::protobuf
{
class Message;
}

// Bodies of typed values.

template <class... Values>
std::string typed(const Values&... values)
{
    CEncoderStandard body;
    (body.write(values), ...);
    return body.getAsString();
}

inline bool hasMetOtherType = false;

template <class... Values>   // false when one is missing
bool readTyped(const std::string& body, Values&... values)
{
    CDecoderStandard request;
    request.initWithString(body);
    const bool isComplete = (request.read(values) && ...);
    if (!isComplete && request.getCurType() != DataType::Null) hasMetOtherType = true;
    return isComplete;
}

// All values of a body, whatever they are; nothing when it is no typed stream.
using TypedValue = std::variant<std::string, char, short, int, float, double>;
std::optional<std::vector<TypedValue>> typedValues(const std::string& body);

// A body in the words of a tour: values, such as 5, "Selene", "byte 1", "short 5", "double 0.5" and
// "text 5", or one message of the schema, "InitScene.ScenePlayer { level: 3 }". Throws what can't be read.
std::string bodyOf(const std::vector<std::string>& words);

// The schema repeats its records in many packages. This copies the fields that two messages name alike.
void copyByName(const google::protobuf::Message& from, google::protobuf::Message& to);
