/*
 * Turns a value into text through its stream output operator.
 */
#pragma once

#include <sstream>
#include <string>

// Unused.
template <class T>
std::string ToString(const T& value)
{
    std::ostringstream stream;
    stream << value;
    return stream.str();
}
