#pragma once

#include "game/records/SkillInfo.h"
#include "proto/AddBattleMonster.fwd.h"
#include "proto/CopyGateProto.fwd.h"
#include "proto/InitBattleProto.fwd.h"
#include "proto/InitPKProto.fwd.h"

// What the server sends when a battle starts or somebody joins it. Actors are made from these. Places are
// counted from the map's upper left corner.

struct BattleAttribute
{
    int occupation = 0;
    int strength = 0, sharp = 0, clever = 0, body = 0;
    int hp = 0, mp = 0;   // the most there can be
    int physicalAttack = 0, magicAttack = 0;
    int physicalDefend = 0, magicDefend = 0;
    int critical = 0, avoid = 0, tenacity = 0, penetrate = 0, stem = 0, hit = 0;
    int level = 0;

    void parser(const auto& message);
};

struct DropInfo
{
    int id = 0;
    int itemId = 0;
    int number = 0;
    int dropType = 0;

    void parser(const auto& message);
};

struct AICondition
{
    int type = 0;
    int value = 0;
};

struct AIAction
{
    int type = 0;
    int level = 0, skillId = 0, staticHurtPer = 0;
};

struct MonsterAi   // under these conditions a monster does this
{
    int id = 0;
    int cd = 0;   // milliseconds
    int num = 0;
    int stop = 0;
    int next = 0;
    AIAction action;
    std::vector<AICondition> condition;

    void parser(const auto& message);
};

struct BattleMonster
{
    int id = 0;          // this very monster
    int monsterId = 0;   // its kind
    std::string name;
    int headModule = 0;
    std::vector<int> partList, effectList;   // of its figure
    std::vector<SkillInfo> skillList;
    int x = 0, y = 0;
    int hp = 0, mp = 0;
    int level = 0;
    int quality = 0;   // 1 general, 2 elite, 3 boss
    int occupation = 0;
    int type = 0;   // 1: attacks by itself
    int move = 0;   // 1: wanders
    int movevelocity = 0;
    int moverangeMin = 0, moverangeMax = 0;
    int minWaittime = 0, maxWaittime = 0;   // milliseconds
    int minResponsetime = 0, maxResponsetime = 0;
    int minRecovertime = 0, maxRecovertime = 0;
    int aiType = 0;
    BattleAttribute monsterAttribute;
    int range = 0;
    int attackRangeType = 0;
    int invadeType = 0;
    int listenAttackProp = 0;
    int initEndure = 0;
    int camp = 0;   // only the start of a battle tells it
    std::vector<DropInfo> dropList;
    std::vector<MonsterAi> monsterAiList;

    void parser(const auto& message);
};

// What a player is in every fight.
struct Fighter
{
    int playerBaseId = 0;
    std::string name;
    int sex = 0;
    int occupation = 0;
    int vipLevel = 0;
    std::string armyName, title;
    int rank = 0;
    int x = 0, y = 0;
    int hp = 0, mp = 0;
    int camp = 0;
    bool isSameCamp = false;   // as the local player; whoever builds the scene tells it
    int recoverTime = 0;       // free revivals
    BattleAttribute battleAttribute;
    std::vector<int> partList, effectList;
    std::vector<SkillInfo> skillList;
    int magicWeaponIcon = 0;

protected:
    void readFighter(const auto& message);
};

struct BattlePlayer : Fighter   // in a dungeon
{
    int maxHp = 0, maxMp = 0;

    void parser(const proto::InitBattle::BattlePlayer& message);
};

struct PKPlayer : Fighter   // against other players
{
    std::string server, clecs;
    int direct = 0;
    int useBattleCoin = 0;

    void parser(const proto::InitPK::PKPlayer& message);
};

struct BattleInit
{
    int type = 0;
    int sceneId = 0;
    int mapId = 0;
    std::string mapName;
    int finishType = 0;
    int isUndoneCopy = 0;
    std::vector<BattlePlayer> battlePlayerList;
    std::vector<BattleMonster> monsterList;
    std::vector<BattleMonster> town;   // its towers

    void parser(const proto::InitBattle::InitBattle& message);
};

struct InitPK
{
    int sceneId = 0;
    int mapId = 0;
    int limitType = 0;
    int mapType = 0;
    std::string mapName;
    int fightCamp1 = 0, fightCamp2 = 0;
    std::vector<PKPlayer> battlePlayerList;
    std::vector<BattleMonster> monsterList;

    void parser(const proto::InitPK::InitPK& message);
};

struct AddBattleMonster
{
    std::vector<BattleMonster> monsterList;

    void parser(const proto::AddBattleMonster::AddBattleMonster& message);
};

struct CopyGateVo   // a portal in a dungeon
{
    int gateId = 0;
    int x = 0, y = 0;
    int mapId = 0;   // where it leads
};

struct CopyGate
{
    std::vector<CopyGateVo> copyGateList;

    void parser(const proto::copyGateProto::CopyGate& message);   // adds to the list
};
