#pragma once

#include "common/Format.h"
#include "common/Multilanguage.h"

// The texts that the code knows by name. Their wording comes with the assets.
namespace Text
{
enum : int
{
    QuitQuestion = 8,
    Notice = 9,   // the title of most message boxes
    Traffic = 104,
    Delay = 105,
    TimeLeft = 2519,
};
}

// Empty when there is no such text.
inline const std::string& text(int id)
{
    return Multilanguage::getInstance()->getString(id);
}

// The text with its fields filled.
template <class... Values>
std::string formatText(int id, const Values&... values)
{
    return formatText(text(id), values...);
}
