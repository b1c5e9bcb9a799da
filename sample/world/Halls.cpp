/*
 * Sells a fallen hero his return to the hall for gold, and reads the hits that the client reports.
 */
#include "sample/world/Halls.h"

#include "sample/server/Values.h"
#include "sample/world/Fights.h"
#include "sample/world/Hero.h"
#include "sample/world/Purse.h"

bool sample::HallVisit::sellRevival(Connection& client)
{
    constexpr Refusal CannotRevive{MessageId::Revive, 1};
    if (!isOn()) return false;
    // A refused payment returns true as well: false only means that he isn't in this hall.
    if (!payAnyGold(client, RevivalPrice, CannotRevive)) return true;
    revival = {};
    revive(client, hero().id());
    return true;
}

std::optional<sample::ReportedHit> sample::readHit(const std::string& body)
{
    int id, type, x, y, direction, kind, damage;
    if (!readTyped(body, id, type, x, y, direction, kind, damage)) return {};
    return ReportedHit{id, damage};
}
