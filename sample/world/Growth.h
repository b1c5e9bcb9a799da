#pragma once

#include <functional>
#include <map>
#include <string>

class Connection;

namespace google::protobuf
{
class Message;
}

// What makes the hero stronger than others of his level.
namespace sample
{
int worthOf(const std::string& attribute, int amount);   // in fighting capacity

// For good, by its name in the tables: "physicalAttack". The client hears of it with the next sendAttributes.
void raise(const std::string& attribute, int amount);

// What a feature adds for as long as he wears it:
//     const Bonus bonus([](Bonus::Sum& sum) { if (isWorn) sum["hp"] += 20; });
// His level counts what he has when he first enters the game.
struct Bonus
{
    struct Sum : std::map<std::string, int>
    {
        void add(const google::protobuf::Message& record);   // its attributes
    };

    explicit Bonus(std::function<void(Sum& sum)> add);
};
void countBonuses(Connection& client);   // after a change to one
}
