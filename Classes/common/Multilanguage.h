#pragma once

#include <map>
#include <string>

// All texts that the player sees, by number. Windows ask text(Text::...) in common/Texts.h.
class Multilanguage
{
public:
    static Multilanguage* getInstance();

    void loadStrings();   // from the assets, once
    const std::string& getString(int id) const;
    bool isChinese() const { return false; }

private:
    std::map<int, std::string> m_texts;
};
