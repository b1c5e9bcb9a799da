#pragma once

#include <string>
#include <vector>

// The cities of the realm, for which armies bid and then fight.
namespace sample
{
struct Banner   // an army
{
    int id = 0;
    std::string name;
};

struct City
{
    enum Period
    {
        BeforeBidding = 1,
        Bidding,
        Fighting,
    };

    int id;
    std::string name;
    int level;
    Banner holder{}, bidder{};
    int bid = 0;
    Period period = Bidding;
};

Banner herosBanner();
City* findCity(int id);   // null when there is none

// Battlefields are open from the moment at which the hero's army bids highest for a city until it holds it.
City* besiegedCity();
}
