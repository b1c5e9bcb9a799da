#pragma once

#include <functional>
#include <initializer_list>
#include <string>
#include <utility>

class Connection;

// What a feature answers to the client's messages, in a source file of its own below sample/world:
//     static const Answers answers{{7, ping}};
// An answer gets the body of the request. Answers run one at a time, so they may share what they remember.
struct Answers
{
    using Answer = std::function<void(Connection& client, const std::string& body)>;

    Answers(std::initializer_list<std::pair<int, Answer>> answers);
    static void run(int id, Connection& client, const std::string& body);
};
