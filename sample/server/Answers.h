#pragma once

#include <functional>
#include <initializer_list>
#include <string>
#include <utility>

class Connection;

// What a feature answers to the client's messages, in a source file of its own below sample/answers:
//     const Answers answers{{MessageId::ServerClock, sendTime}, {MessageId::Walk, Answers::none}};
// An answer gets the body of the request. Answers run one at a time, so they may share what they remember.
struct Answers
{
    using Answer = std::function<void(Connection& client, const std::string& body)>;

    Answers(std::initializer_list<std::pair<int, Answer>> answers);   // a message has one answer at most
    static void none(Connection&, const std::string&) {}              // for a message that has no reply

    // False when nobody knows the message, or its answer has met a value of another type than it reads.
    static bool run(int id, Connection& client, const std::string& body);
};

// For a message that several features share, such as the use of an item: a claim is asked before the answer,
// and says true when the request was its own.
struct Claims
{
    using Claim = std::function<bool(Connection& client, const std::string& body)>;

    Claims(std::initializer_list<std::pair<int, Claim>> claims);
};
