#pragma once

#include "net/common/DecoderStandard.h"
#include "net/common/EncoderStandard.h"

// Bodies of typed values.

template <class... Values>
std::string typed(const Values&... values)
{
    CEncoderStandard body;
    (body.write(values), ...);
    return body.getAsString();
}

template <class... Values>   // false when one is missing
bool readTyped(const std::string& body, Values&... values)
{
    CDecoderStandard request;
    request.initWithString(body);
    return (request.read(values) && ...);
}
