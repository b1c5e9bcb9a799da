/*
 * Unpacks what the server tells of a town or hall. SceneInit takes the scene's own values and
 * passes the nested lists to readList, which creates a record for each entry and calls that
 * record's parser. Lists are replaced, not extended, so a record can be parsed into again.
 */
#include "game/records/SceneRecords.h"

#include "game/records/ReadList.h"
#include "proto/AddSceneProto.pb.h"
#include "proto/InitSceneProto.pb.h"
#include "proto/statuInfo.pb.h"

void ScenePlayer::parser(const auto& message)
{
    playerBaseId = message.playerbaseid();
    movex = message.movex();
    movey = message.movey();
    occupation = message.occupation();
    sex = message.sex();
    level = message.level();
    vip = message.vip();
    fight = message.fight();
    rank = message.rank();
    nickName = message.nickname();
    title = message.title();
    armyName = message.armyname();
    readList(partList, message.partlist());
    readList(effectList, message.effectlist());
    magicWeaponIcon = message.magicweaponicon();
}
// The header only declares this template, so other sources link against these two instantiations.
// A further message type needs its own line here, below the definition.
template void ScenePlayer::parser(const proto::InitScene::ScenePlayer&);
template void ScenePlayer::parser(const proto::AddScene::ScenePlayer&);

void NpcObject::parser(const proto::InitScene::BaseNpc& message)
{
    id = message.id();
    x = message.x();
    y = message.y();
    headPart = message.headpart();
    functionId = message.functionid();
    passDoorId = message.passdoorid();
    // A repeated field despite its singular name; readList's overload for ints copies it.
    readList(shopIdList, message.shopid());
    name = message.name();
    dialog = message.dialog();
    readList(partList, message.partlist());
}

void SceneInit::parser(const proto::InitScene::InitScene& message)
{
    sceneType = message.scenetype();
    sceneId = message.sceneid();
    mapId = message.mapid();
    mapName = message.mapname();
    x = message.x();
    y = message.y();
    readList(partList, message.partlist());
    readList(effectList, message.effectlist());
    readList(npcList, message.npclist());
    readList(areaIdList, message.areaidlist());
    readList(scenePlayerList, message.sceneplayerlist());
}

// Named `parse`, so readList, which calls `parser`, cannot fill a list of these.
void SculptureModelData::parse(const proto::statue::StatueInfo& message)
{
    nickName = message.nickname();
    playerBaseType = message.playerbasetype();
    statueType = message.statuetype();
    fight = message.fight();
    beWorshipTimes = message.beworshiptimes();
    hightTip = message.highttip();
    lowTip = message.lowtip();
    title = message.title();
    totalScore = message.totalscore();
}
