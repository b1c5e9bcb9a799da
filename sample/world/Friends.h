#pragma once

#include "sample/world/Players.h"

#include <optional>

// Other players as the hero's friends and contacts.
namespace sample
{
// Of the forty, or of the crowd in the town, as he is now.
std::optional<OtherPlayer> findAnybody(const std::string& name);
std::optional<OtherPlayer> findAnybody(int id);
OtherPlayer heroAsPlayer();   // as the others meet him
bool isFriend(int id);
std::string armyOf(const OtherPlayer& player);   // empty without one

void describeFriend(auto& message, const OtherPlayer& player)   // the Friend of any package
{
    message.set_playerfriendid(player.id);
    message.set_friendid(player.id);
    message.set_name(player.name);
    message.set_sex(player.sex);
    message.set_status(!player.online);
    message.set_occupation(player.occupation);
    message.set_level(player.level);
    message.set_armyname(armyOf(player));
    message.set_fight(player.fight);
}
}
