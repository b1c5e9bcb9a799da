#pragma once

#include "proto/InitSceneProto.fwd.h"
#include "proto/statuInfo.fwd.h"

#include <string>
#include <vector>

// What the server sends of a town or a waiting hall. Places are counted from the map's upper left corner.

struct ScenePlayer
{
    int playerBaseId = 0;
    int movex = 0, movey = 0;
    int occupation = 0;
    int sex = 0;
    int level = 0;
    int vip = 0;
    int fight = 0;
    int rank = 0;   // military
    std::string nickName, title, armyName;
    std::vector<int> partList, effectList;   // of the figure
    int magicWeaponIcon = 0;                 // the talisman that follows him

    void parser(const auto& message);   // of a scene's start, or of one who comes later
};

struct NpcObject
{
    int id = 0;
    int x = 0, y = 0;
    int headPart = 0;
    int functionId = 0;
    int passDoorId = 0;
    std::vector<int> shopIdList;
    std::string name, dialog;
    std::vector<int> partList;

    void parser(const proto::InitScene::BaseNpc& message);
};

struct SceneInit
{
    enum : int   // any other type is a town
    {
        WorldBossHall = 1,
        SiegeHall = 2,
    };

    int sceneType = 0;
    int sceneId = 0;
    int mapId = 0;
    std::string mapName;
    int x = 0, y = 0;
    std::vector<int> partList, effectList;
    std::vector<NpcObject> npcList;
    std::vector<int> areaIdList;
    std::vector<ScenePlayer> scenePlayerList;

    void parser(const proto::InitScene::InitScene& message);
};

struct SculptureModelData   // of the player whom the town's statue shows
{
    std::string nickName;
    int playerBaseType = 0;
    int statueType = 0;
    int fight = 0;
    int beWorshipTimes = 0;
    std::string hightTip, lowTip, title;
    int totalScore = 0;

    void parse(const proto::statue::StatueInfo& message);
};
