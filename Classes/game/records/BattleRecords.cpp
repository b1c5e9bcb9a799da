#include "game/records/BattleRecords.h"

#include "common/files/Json.h"
#include "game/records/Enumerations.h"
#include "game/records/ReadList.h"
#include "proto/AddBattleMonster.pb.h"
#include "proto/CopyGateProto.pb.h"
#include "proto/InitBattleProto.pb.h"
#include "proto/InitPKProto.pb.h"

namespace
{
AIAction readAction(const std::string& text, bool withHurt)
{
    const Json::Value action = parseJson(text);
    const Json::Value& parameters = jsonObject(action, "param");
    return {
        jsonInt(action, "type").value_or(0), jsonInt(parameters, "level").value_or(0),
        jsonInt(parameters, "skillId").value_or(0),
        withHurt ? jsonInt(parameters, "staticHurtPer").value_or(0) : 0};
}

AICondition readCondition(const Json::Value& condition, bool withWaitTime)
{
    int type = jsonInt(condition, "type").value_or(0);
    for (const char* key : {"warnRange", "keepDistance", "appointHp", "aiFinish"})
        if (auto value = jsonInt(condition, key)) return {type, *value};
    return {type, withWaitTime ? jsonInt(condition, "waitTime").value_or(0) : 0};
}
}

void BattleAttribute::parser(const auto& message)
{
    occupation = message.occupation();
    strength = message.strength();
    sharp = message.sharp();
    clever = message.clever();
    body = message.body();
    hp = message.hp();
    mp = message.mp();
    physicalAttack = message.physicalattack();
    magicAttack = message.magicattack();
    physicalDefend = message.physicaldefend();
    magicDefend = message.magicdefend();
    critical = message.critical();
    avoid = message.avoid();
    tenacity = message.tenacity();
    penetrate = message.penetrate();
    stem = message.stem();
    hit = message.hit();
    level = message.level();
}

void DropInfo::parser(const auto& message)
{
    id = message.id();
    itemId = message.itemid();
    number = message.number();
    dropType = message.droptype();
}

void MonsterAi::parser(const auto& message)
{
    id = message.id();
    cd = message.cd();
    num = message.num();
    stop = message.stop();
    next = message.next();
    // Monsters that come later, and those of duels, go without staticHurtPer and waitTime.
    constexpr bool isFull = std::is_same_v<decltype(message), const proto::InitBattle::MonsterAi&>;
    action = readAction(message.action(), isFull);
    const Json::Value conditions = parseJson(message.condition());
    condition.clear();
    for (const Json::Value& one : jsonArray(conditions)) condition.push_back(readCondition(one, isFull));
}

void BattleMonster::parser(const auto& message)
{
    id = message.id();
    monsterId = message.monsterid();
    name = message.name();
    headModule = message.headmodule();
    readList(partList, message.partlist());
    readList(effectList, message.effectlist());
    readList(skillList, message.skilllist());
    x = message.x();
    y = message.y();
    hp = message.hp();
    mp = message.mp();
    level = message.level();
    quality = message.quality();
    occupation = message.occupation();
    type = message.type();
    move = message.move();
    movevelocity = message.movevelocity();
    moverangeMin = message.moverangemin();
    moverangeMax = message.moverangemax();
    minWaittime = message.minwaittime();
    maxWaittime = message.maxwaittime();
    minResponsetime = message.minresponsetime();
    maxResponsetime = message.maxresponsetime();
    minRecovertime = message.minrecovertime();
    maxRecovertime = message.maxrecovertime();
    aiType = message.aitype();
    monsterAttribute.parser(message.monsterattribute());
    range = message.range();
    attackRangeType = message.attackrangetype();
    invadeType = message.invadetype();
    listenAttackProp = message.listenattackprop();
    readList(monsterAiList, message.monsterailist());

    // Not every package has these.
    if constexpr (requires { message.initendure(); })
        initEndure = message.initendure();
    else
        initEndure = occupation >= Warrior && occupation <= Archer ? 20 : 0;
    if constexpr (requires { message.camp(); }) camp = message.camp();
    if constexpr (requires { message.droplist(); }) readList(dropList, message.droplist());
}

void Fighter::readFighter(const auto& message)
{
    playerBaseId = message.playerbaseid();
    name = message.name();
    sex = message.sex();
    occupation = message.occupation();
    vipLevel = message.viplevel();
    armyName = message.armyname();
    title = message.title();
    rank = message.rank();
    x = message.x();
    y = message.y();
    hp = message.hp();
    mp = message.mp();
    camp = message.camp();
    recoverTime = message.recovertime();
    battleAttribute.parser(message.battleattribute());
    readList(partList, message.partlist());
    readList(effectList, message.effectlist());
    readList(skillList, message.skilllist());
    magicWeaponIcon = message.magicweaponicon();
}

void BattlePlayer::parser(const proto::InitBattle::BattlePlayer& message)
{
    readFighter(message);
    maxHp = message.maxhp();
    maxMp = message.maxmp();
}

void PKPlayer::parser(const proto::InitPK::PKPlayer& message)
{
    readFighter(message);
    server = message.server();
    clecs = message.clecs();
    direct = message.direct();
    useBattleCoin = message.usebattlecoin();
}

void BattleInit::parser(const proto::InitBattle::InitBattle& message)
{
    type = message.type();
    sceneId = message.sceneid();
    mapId = message.mapid();
    mapName = message.mapname();
    finishType = message.finishtype();
    isUndoneCopy = message.isundonecopy();
    readList(battlePlayerList, message.battleplayerlist());
    readList(monsterList, message.monsterlist());
    readList(town, message.town());
}

void InitPK::parser(const proto::InitPK::InitPK& message)
{
    sceneId = message.sceneid();
    mapId = message.mapid();
    limitType = message.limittype();
    mapType = message.maptype();
    mapName = message.mapname();
    fightCamp1 = message.fightcamp1();
    fightCamp2 = message.fightcamp2();
    readList(battlePlayerList, message.battleplayerlist());
    readList(monsterList, message.monsterlist());
}

void AddBattleMonster::parser(const proto::AddBattleMonster::AddBattleMonster& message)
{
    readList(monsterList, message.monsterlist());
}

void CopyGate::parser(const proto::copyGateProto::CopyGate& message)
{
    for (const auto& gate : message.copygatelist())
        copyGateList.push_back({gate.gateid(), gate.x(), gate.y(), gate.mapid()});
}
