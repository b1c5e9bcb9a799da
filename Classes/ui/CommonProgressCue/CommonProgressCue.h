#pragma once

#include <string>
#include <vector>

// The tips of the loading screen.
class CommonProgressCue
{
public:
    static CommonProgressCue* GetInstance();
    explicit CommonProgressCue(const std::string& file);

    std::string GetCue() const;   // one by chance; empty when there are none

private:
    std::vector<std::string> m_vCues;
};
