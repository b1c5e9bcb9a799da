#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Values.h"
#include "sample/world/Fights.h"
#include "sample/world/Hero.h"

// Stands in for the dungeons' window: a walk that ends at the entrance starts the first dungeon.
namespace
{
using namespace sample;

constexpr int Entrance = 100011, OldMill = 10011;

// A walk tells its goal as it begins, and once more as it ends.
bool arrive(Connection& client, const std::string& body)
{
    short x, y;
    if (!isInTown() || !readTyped(body, x, y)) return false;
    Spot& goal = hero().state<Whereabouts>().spot;
    const Spot told = Spot::fromWire(x, y), entrance = spotOfNpc(Entrance);
    auto isThere = [&](Spot spot) { return std::hypot(spot.x - entrance.x, spot.y - entrance.y) < 30; };
    if (!isThere(goal) || !isThere(told)) return false;
    goal = {entrance.x - 200, 130};
    startDungeon(client, OldMill);
    return true;
}

const Claims claims{{MessageId::Walk, arrive}};
}
