#pragma once

#include <string>

struct ArmyMemberData;
struct PlayerFriend;
struct ScenePlayer;

// What lists show of another player, wherever he is known from.
struct PlayerSummary
{
    int id = 0;
    std::string name = {};
    int sex = 0, occupation = 0, level = 0, fight = 0;
    std::string armyName = {};
    int status = 0;   // 0 online

    static PlayerSummary of(const PlayerFriend& entry);
    static PlayerSummary of(const ArmyMemberData& member);   // of the player's own army
    static PlayerSummary of(const ScenePlayer& player);

    bool isOnline() const { return status == 0; }
    bool operator==(const PlayerSummary&) const = default;
};
