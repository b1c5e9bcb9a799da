/*
 * Turns the server's protobuf messages about a player into the plain records of the header.
 * Attributes come both inside the login's reply and alone in a later update, so both paths run
 * through one helper and map the fields alike. No state is kept between calls: each function
 * writes straight into the record it is given.
 */
#include "game/records/PlayerData.h"

#include "proto/GetPlayerBaseArmyProto.pb.h"
#include "proto/GetPlayerSettingProto.pb.h"
#include "proto/PlayerBase.pb.h"
#include "proto/UpdatePlayerAttributeProto.pb.h"

namespace
{
// A template, so that the attribute block of either message fits whatever its generated type is,
// as long as its accessors bear these names.
template <class Message>
PlayerAttribute readAttribute(const Message& message)
{
    // Designators must follow the order in which the struct declares its fields. Braces refuse
    // narrowing, hence the explicit double() on the two experience values. A field added to the
    // struct but not here falls back to its default with each message.
    return {
        .strength = message.strength(),
        .sharp = message.sharp(),
        .clever = message.clever(),
        .body = message.body(),
        .hp = message.hp(),
        .mp = message.mp(),
        .physicalAttack = message.physicalattack(),
        .magicAttack = message.magicattack(),
        .physicalDefend = message.physicaldefend(),
        .magicDefend = message.magicdefend(),
        .critical = message.critical(),
        .avoid = message.avoid(),
        .tenacity = message.tenacity(),
        .penetrate = message.penetrate(),
        .stem = message.stem(),
        .hit = message.hit(),
        .fight = message.fight(),
        .levelExp = double(message.levelexp()),
        .currentLevelExp = double(message.currentlevelexp()),
        .playerRank = message.playerrank(),
        .playerRankChange = message.playerrankchange()};
}

// isVip is worked out here and not sent, so it stays as it is until the next parse, even if the
// time runs out meanwhile. Level 3 with 0 seconds left gives 1, level 3 with -1 gives 0, and level
// 0 gives 0 whatever the time.
PlayerVip readVip(const proto::playerbase::PlayerVip& message)
{
    return {
        .level = message.level(),
        .vipScore = message.vipscore(),
        .leftSecond = message.leftsecond(),
        .isVip = message.level() >= 1 && message.leftsecond() >= 0,
        .vipBagRecord = message.vipbagrecord()};
}
}

void parserPlayerData(PlayerData& player, const proto::playerbase::PlayerBase& message)
{
    player.playerBaseId = message.playerbaseid();
    player.sex = message.sex();
    player.nickName = message.nickname();
    player.occupation = message.occupation();
    player.level = message.level();
    player.experience = int(message.experience());
    player.gold = message.gold();
    player.silver = message.silver();
    player.bindGold = message.bindgold();
    player.starStone = message.starstone();
    player.stone = message.stone();
    player.techPoint = message.techpoint();
    player.power = message.power();
    player.bagNumber = message.bagnumber();
    player.wareNumber = message.warenumber();
    player.magicBottle = message.magicbottle();
    player.armyId = message.armyid();
    player.armyName = message.armyname();
    player.status = message.status();
    player.movex = message.movex();
    player.movey = message.movey();
    player.wallow = message.wallow();
    // Milliseconds become seconds, and the division has to come before the cast: 1700000000123 is
    // far too big for an int, but 1700000000 fits.
    player.systemTime = int(message.systemtime() / 1000);
    player.createTime = int(message.createtime() / 1000);
    // assign drops the former contents, so parsing into a used record does not pile up parts.
    player.bodyIdList.assign(message.bodyidlist().begin(), message.bodyidlist().end());
    player.effectList.assign(message.effectlist().begin(), message.effectlist().end());
    player.playerVip = readVip(message.playervip());
    player.playerAttribute = readAttribute(message.playerattribute());
    // Without the reset, the item ids of an earlier parse would still count as worn.
    player.playerBaseEquip = {};   // the character's window fills it from the items
}

void parserUpdatePlayerAttribute(
    PlayerAttribute& attribute, const proto::updatePlayerAttribute::UpdatePlayerAttribute& message)
{
    // Replaces the whole record and merges nothing: a value that the sender leaves out arrives as
    // the message's default and wipes the old one.
    attribute = readAttribute(message.playerattribute());
}

void parserPlayerSetting(PlayerSetting& setting, const proto::getPlayerSetting::PlayerSetting& message)
{
    setting = {
        .playerSettingId = message.playersettingid(),
        .playerBaseId = message.playerbaseid(),
        .settingId = message.settingid(),
        .settingType = message.settingtype(),
        .position = message.position(),
        .level = message.level()};
}

void PlayerBaseArmy::parser(const proto::getPlayerBaseArmy::PlayerBaseArmy& message)
{
    playerBaseId = message.playerbaseid();
    armyPosition = message.armyposition();
    useContribute = message.usecontribute();
    armyContribute = message.armycontribute();
    forbid = message.forbid();
    contributeRanking = message.contributeranking();
    isArmyReword = message.isarmyreword();
}
