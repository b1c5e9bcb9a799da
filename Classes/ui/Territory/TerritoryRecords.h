#pragma once

#include "game/tables/ItemTables.h"

namespace proto::playerTerritorys
{
class PlayerTerritoryInfo;
}

enum eTerritoryType : int   // the kinds of buildings; all but the last one produce goods
{
    FirstBuilding = 1,
    BonusBuilding = 5,
};

// One building of the player's territory.
struct OUTPUTTAG
{
    static constexpr int HighestLevel = 5;

    struct Yield   // of a level
    {
        int speed = 0, maxProduce = 0;
        int physicalAttack = 0, magicAttack = 0, physicalDefend = 0, magicDefend = 0;
    };

    void parser(const proto::playerTerritorys::PlayerTerritoryInfo& message);
    int getKindIndex() const;   // from 0; an unknown kind counts as the last one
    std::string getName() const;
    std::string getPicture(int atLevel) const;   // it changes at every second level
    int getMinutesLeft() const;                  // a begun one counts

    int id = 0;
    eTerritoryType type = FirstBuilding;
    int level = 0;        // 0: not built
    bool isIdle = true;   // or else it is being built or upgraded,
    int buildTime = 0;    // for so many more seconds
    int produce = 0;      // what waits to be collected
    int rewardId = 0;     // its kind of item
    Yield yield, nextYield;
    int nextRiseTime = 0;   // minutes
    std::vector<ConsumeItem> cost;
};
