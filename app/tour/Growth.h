#pragma once

#include "engine/base/Census.h"

#include <functional>
#include <vector>

// Once a census has begun, tells what piles up while the same thing is done again and again: objects by their
// class (textures among them), observers and timers.
class Growth
{
public:
    // After each round: looks now and after each of some pauses, so that what is just passing doesn't count.
    void look(const std::function<void()>& pause);
    // After the last one: looks on for a good while, as long as anything seems to pile up: what is only
    // passing gets fewer meanwhile.
    void settle(const std::function<void()>& pause);

    // Those of which there were more all through the later rounds than ever in the earlier ones; what only
    // comes and goes with the passers-by is not among them.
    std::string getPiles() const;
    std::string getSummary() const;   // the first round against the last

private:
    void lookAgain();
    std::vector<int> countsOf(const std::string& kind) const;

    std::vector<Census> m_rounds;
};
