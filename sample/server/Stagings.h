#pragma once

#include <functional>
#include <initializer_list>
#include <string>
#include <vector>

class Connection;

// What follows the first word of a tour's line `server "item" 2010101 5`.
struct Words
{
    std::vector<std::string> all;

    int number(std::size_t place, int otherwise = 0) const;
    std::string text(std::size_t place, const std::string& otherwise = "") const;
};

// What a feature lets a tour bring about with `server "WORD" ...`:
//     const Stagings stagings{{"poor", [](Connection& client, const Words&) { ... }}};
// It runs at once when a hero is in the game. Before that it waits for the next one who enters, and runs
// before the client hears anything of him: what it sends then is dropped. One that takes only the words
// always runs at once.
struct Stagings
{
    using ForHero = std::function<void(Connection& client, const Words& words)>;
    using ForWorld = std::function<void(const Words& words)>;
    struct Staging
    {
        Staging(const char* word, ForHero run) : word(word), forHero(std::move(run)) {}
        Staging(const char* word, ForWorld run) : word(word), forWorld(std::move(run)) {}

        std::string word;
        ForHero forHero;
        ForWorld forWorld;
    };

    Stagings(std::initializer_list<Staging> stagings);

    // False when nobody offers the word. The client may be null.
    static bool run(const std::string& word, Connection* client, const Words& words);
    static void runWaiting(Connection& client);
};
