#pragma once

#include <set>

namespace sample
{
struct Hero;

// What a hero has been taught: hero().state<Lessons>(). The veteran knows it all, and so does everybody after
// the staging "taught".
struct Lessons
{
    explicit Lessons(Hero& hero);
    void learnAll();

    std::set<int> finishedGuides;
    bool hasSeenOpeningStory = false;
};
}
