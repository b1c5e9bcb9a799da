#pragma once

#include <cctype>
#include <string>
#include <string_view>

// What the option --dress adds to the sample's words (sample/dress.py), and to names and sums on their way to
// the client (sample/server/Dress.cpp). Tours and the sample's answers pass over it.
namespace dress
{
inline constexpr int Sum = 1'200'000'000;   // is added to sums, so that whoever could pay a price still can
inline constexpr char Wide[] = "WW";        // this letter at least twice fills a name

// As a text without anything added would be.
inline std::string undressed(std::string text)
{
    for (const std::string_view added : {"ế", "战"})
        for (std::size_t at = 1; (at = text.find(added, at)) != text.npos;)
            if (std::isalpha(uint8_t(text[at - 1])))
                text.erase(at, added.size());
            else
                ++at;
    for (std::size_t at = 0; (at = text.find(Wide, at)) != text.npos;)
    {
        text.erase(at, std::min(text.find_first_not_of(Wide[0], at), text.size()) - at);
        if (const std::string_view cut = "…"; text.compare(at, cut.size(), cut) == 0)
            text.erase(at, cut.size());
    }
    for (std::size_t at = 0; (at = text.find_first_of("0123456789", at)) != text.npos;)
    {
        std::string number = text.substr(at, text.find_first_not_of("0123456789", at) - at);
        if (number.size() == 10 && number.starts_with("12"))
        {
            text.erase(at, number.size());
            text.insert(at, number = std::to_string(std::stoll(number) - Sum));
        }
        at += number.size();
    }
    return text;
}
}
