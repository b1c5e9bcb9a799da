#pragma once

#include <string>
#include <string_view>

// Reads values off a text, one after another. Each ends at a delimiter, and the last one at the latest with
// the text. A number that is none is 0.
class AnalyticFile
{
public:
    explicit AnalyticFile(std::string_view text) : m_rest(text) {}   // which must outlive it

    bool isAtEnd() const { return m_rest.empty(); }
    int GetInt(char delimiter);
    float GetFloat(char delimiter);
    bool GetBool(char delimiter) { return GetInt(delimiter) != 0; }   // unused
    std::string GetString(char delimiter);   // without the carriage return of a line's end

private:
    std::string_view take(char delimiter);

    std::string_view m_rest;
};
