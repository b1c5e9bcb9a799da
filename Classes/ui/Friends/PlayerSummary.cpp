/*
 * Brings friends, army members and players in the scene into one form, so that lists need not know
 * the source. The fields are filled by position and must keep the order of the struct.
 */
#include "ui/Friends/PlayerSummary.h"

#include "game/records/PlayerData.h"
#include "game/records/SceneRecords.h"
#include "game/world/OwnPlayer.h"
#include "ui/Army/ArmyRecords.h"
#include "ui/Friends/Friend.h"

PlayerSummary PlayerSummary::of(const PlayerFriend& entry)
{
    return {entry.friendId, entry.name,  entry.sex,      entry.occupation,
            entry.level,    entry.fight, entry.armyName, entry.status};
}

PlayerSummary PlayerSummary::of(const ArmyMemberData& member)
{
    // The army's name comes from the own player, not from the member's record.
    const std::string& army = player().armyName;
    // Turned round, because status 0 means online: an online member gives false, which is 0.
    return {member.playerbaseid, member.nickname, member.sex, member.occupation,
            member.level,        member.fight,    army,       !member.isOnline()};
}

PlayerSummary PlayerSummary::of(const ScenePlayer& player)
{
    // Without a status the default 0 stays, so a player in the scene counts as online.
    return {player.playerBaseId, player.nickName, player.sex,     player.occupation,
            player.level,        player.fight,    player.armyName};
}
