#pragma once

#include "sample/world/Deadline.h"
#include "sample/world/Towns.h"

#include <optional>

// What the halls of the world boss and of a siege share.
namespace sample
{
// The hero's stay in a hall, to which he comes back when he has fallen.
struct HallVisit
{
    static constexpr int RevivalSeconds = 30, RevivalPrice = 20;

    void begin() { scene = sceneCount(); }   // call it after the hall has been sent
    bool isOn() const { return scene == sceneCount(); }
    bool sellRevival(Connection& client);   // false when he is not in this hall

    int scene = -1;
    Deadline start, end, revival;
};

// For the claims on hits at a boss or a tower, whose HP a Fight doesn't keep.
struct ReportedHit
{
    int id, damage;
};
std::optional<ReportedHit> readHit(const std::string& body);
}
