#pragma once

#include <array>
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
// Attributes go by the numbers of EAdditionPropertyType, and in the tables by names: "physicalAttack".
std::string nameOfAttribute(int attribute);
int attributeCalled(const std::string& name);

using Gain = std::map<int, int>;   // by the attribute
int worthOf(const Gain& gain);     // in fighting capacity, as the client tells it of a piece of equipment

// What a feature adds for as long as he has it:
//     const Bonus bonus([](Bonus::Sum& sum) { if (isWorn) sum.add({{5, 20}}); });
// What he has when he first enters the game counts as part of his level's attributes.
struct Bonus
{
    // The worth of each thing is rounded down: added in pieces, it could raise his power by less than the
    // client tells.
    struct Sum
    {
        void add(const Gain& thing);
        void add(const google::protobuf::Message& thing);   // its attributes
        void addBuff(int id);                               // for good, as that of a title
        bool operator==(const Sum&) const = default;

        std::array<int, 17> gain{};   // by the attribute
        int worth = 0;
    };

    explicit Bonus(std::function<void(Sum& sum)> add);
};
void countBonuses(Connection& client);   // after a change to one
}
