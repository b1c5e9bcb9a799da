/*
 * Copies the server's message about another player into the plain records that the character panel
 * takes. parserGetFriendInfo is the way in: it fills the player with his attributes and lists,
 * then adds the equipment. The equipment is appended to what info already holds, so the caller
 * should pass a fresh one, as FriendMediator does.
 */
#include "ui/Friends/GetFriendInfo.h"

#include "game/records/ReadList.h"
#include "proto/GetFriendInfoProto.pb.h"

namespace
{
constexpr std::size_t EquipmentSlots = 10;

void parserFriendPlayerAttribute(
    PlayerAttribute& values, const proto::getfriendinfo::PlayerAttribute& message)
{
    values.strength = message.strength();
    values.sharp = message.sharp();
    values.clever = message.clever();
    values.body = message.body();
    values.hp = message.hp();
    values.mp = message.mp();
    values.physicalAttack = message.physicalattack();
    values.physicalDefend = message.physicaldefend();
    values.magicAttack = message.magicattack();
    values.magicDefend = message.magicdefend();
    values.critical = message.critical();
    values.avoid = message.avoid();
    values.tenacity = message.tenacity();
    values.penetrate = message.penetrate();
    values.stem = message.stem();
    values.hit = message.hit();
    values.fight = message.fight();
    // A double holds whole numbers exactly up to 2 to the power of 53, about 9 * 10^15; larger
    // ones would be rounded.
    values.levelExp = double(message.levelexp());
    values.currentLevelExp = double(message.currentlevelexp());
    values.playerRank = message.playerrank();
    values.playerRankChange = message.playerrankchange();
}

void parserFriendInfoPlayerBase(PlayerData& player, const proto::getfriendinfo::InfoPlayerBase& message)
{
    player.sex = message.sex();
    player.nickName = message.name();
    player.occupation = message.occupation();
    player.status = message.status();
    player.level = message.level();
    player.armyName = message.armyname();
    // Reads armyName, so it has to follow the line that sets it. The 1 is a mark and no real id:
    // it can be tested against 0, but two players with 1 need not share an army.
    player.armyId = player.armyName.empty() ? 0 : 1;   // the message only tells whether he has one
    player.playerVip.level = message.playervip().level();
    player.playerVip.isVip = message.playervip().vip();
    parserFriendPlayerAttribute(player.playerAttribute, message.playerattribute());
    readList(player.bodyIdList, message.bodyidlist());
    readList(player.effectList, message.effectlist());
}
}

void parserGetFriendInfo(GetFriendInfo& info, const proto::getfriendinfo::GetFriendInfo& message)
{
    parserFriendInfoPlayerBase(info.player, message.infoplayerbase());
    // Keeps the first ten in the order of the message; of twelve items, the last two are passed
    // over. Pieces already in info count towards the ten.
    for (const auto& item : message.playeritemlist())
        if (info.equipment.size() < EquipmentSlots) parserItemAttribute(info.equipment.emplace_back(), item);
}
