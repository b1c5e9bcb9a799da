#pragma once

#include <sstream>
#include <string>

template <class T>   // unused
std::string ToString(const T& value)
{
    std::ostringstream stream;
    stream << value;
    return stream.str();
}
