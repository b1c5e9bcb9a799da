/*
 * Hands reports to one listener, held on the heap and never destroyed, and drops them while none
 * is set.
 */
#include "engine/base/Missing.h"

namespace
{
auto& currentListener = *new std::function<void(const std::string&)>;
}

void reportMissing(const std::string& what)
{
    if (currentListener) currentListener(what);
}

void reportMissing(const char* kind, int id)
{
    // The parentheses make a string first; `kind + ' '` would only move the pointer.
    if (currentListener) currentListener(kind + (' ' + std::to_string(id)));
}

void setMissingListener(std::function<void(const std::string&)> listener)
{
    currentListener = std::move(listener);
}
