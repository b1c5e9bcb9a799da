/*
 * Fills the result window of a fight between players from one of three packets. Each begins with
 * the result, which showOutcome() turns into the title. The arena's adds points and a count, an
 * activity's gets a line with the opponent's name, and a city fight's shows the title alone.
 */
#include "ui/Athletics/AthleticsReward.h"

#include "common/Texts.h"
#include "game/actors/Player.h"
#include "game/records/PlayerData.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/world/OwnPlayer.h"
#include "net/common/ReadNetData.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Point Details{139, 38};

// Of several the one with the highest id.
std::string findOpponent()
{
    // Stays empty if no other player is in the scene.
    std::string name;
    for (const auto& [id, other] : GameMediator::getInstance()->getPlayers())
        if (other && other->getPKPlayer().playerBaseId != player().playerBaseId)
            name = other->getPKPlayer().name;
    return name;
}
}

AthleticsReward* AthleticsReward::create()
{
    return created(new AthleticsReward);
}

bool AthleticsReward::init()
{
    if (!StageResult::init("Athletics/rewardBox.png", -20)) return false;
    leaveEvery(7);
    return true;
}

StageResult::Outcome AthleticsReward::showOutcome(const CReadNetData& packet)
{
    int result = 0;
    packet.read(result);
    // 1 is a win and 0 a defeat; any other value, such as 2, is a draw.
    const Outcome outcome = result == 1 ? Outcome::Won : result == 0 ? Outcome::Lost : Outcome::Drawn;
    showTitle(outcome, 125);
    return outcome;
}

void AthleticsReward::setReward(const CReadNetData& packet)
{
    constexpr int WarPoints = 1;
    showOutcome(packet);
    int result = 0, points = 0, count = 0, currency = 0;
    // Relies on read() starting from the packet's first value again: the result, already read by
    // showOutcome(), is read once more to get to the points.
    packet.read(result, points, count, currency);

    Line* amount = createAmount(currency == WarPoints ? "Athletics/emblem.png" : "zhanhuenIcon.png", points);
    put(this, Line::create({orRoom(Sprite::create("Copy/copyResultAcquire.png"), {100, 28}), amount}, 20))
        .at(Details);
    if (count > 0)
        put(this, label(text(ArenaText::ResultCount) + std::to_string(count), 25, {255, 192, 0}))
            .anchor(0, 1)
            .at(Details - Point{0, 7});
}

void AthleticsReward::setActionReward(const CReadNetData& packet)
{
    const std::string line =
        showOutcome(packet) == Outcome::Won
            ? text(ArenaText::HasBeaten) + findOpponent() + "]"
            : text(ArenaText::BeatenBy) + findOpponent() + text(ArenaText::EndOfBeatenBy);
    const Map* map = Map::getRunningInstance();
    // The line is left out on a copy activity map. Elsewhere it is fitted between Details.x and 20
    // short of the right edge: 441 wide in a window of 600.
    if (!map || !map->isCopyActivityMap())
        put(this, fitted(label(line, 18, White), getContentSize().width - Details.x - 20))
            .anchor(0, 0)
            .at(Details);
}

void AthleticsReward::setCityFightReward(const CReadNetData& packet)
{
    showOutcome(packet);
}
