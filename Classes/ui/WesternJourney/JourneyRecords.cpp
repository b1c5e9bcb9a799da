/*
 * Turns the server's message about the journey into records the map can draw. The message carries
 * a single state, that of the current stage; the states of the others follow from their place
 * before or after it. When a reward is taken, the records move on by themselves, without a new
 * message.
 */
#include "ui/WesternJourney/JourneyRecords.h"

#include "proto/PlayerValleysWarProto.pb.h"

namespace
{
FightPlayerData::State stateOf(int index, int current, FightPlayerData::State stateOfCurrent)
{
    using enum FightPlayerData::State;
    // At the start of a journey its first stage is open until it is won, whatever the server says of it.
    if (index == 0 && current == 0) return stateOfCurrent == Won ? Won : Open;
    if (index < current) return Taken;
    if (index == current) return stateOfCurrent;
    // With current 2 and its reward taken, stage 3 is Open and stage 4 Locked. While stage 2 is
    // Open or Won, stage 3 stays Locked too.
    return index - 1 == current && stateOfCurrent == Taken ? Open : Locked;
}
}

void FightPlayerData::parser(const proto::PlayerValleysWar::ValleysData& message)
{
    occupation = message.occupation();
    sex = message.sex();
    level = message.level();
    fight = message.fight();
    nickName = message.nickname();
    armyName = message.armyname();
    rewardType = message.rewardtype();
    // A later message is parsed into the same records, as resize() keeps them, so the old rewards
    // have to go first.
    rewards.clear();
    for (const auto& reward : message.vr()) rewards.push_back({reward.itemid(), reward.itemnum()});
}

void PlayerValleysWarData::parser(const proto::PlayerValleysWar::PlayerValleysWar& message)
{
    maxLayer = message.maxlayer();
    leaveCount = message.leavecount();
    currLayer = message.currlayer();
    leaveHp = message.leavehp();
    stages.resize(message.valleysdata_size());
    for (int index = 0; hasStage(index); ++index)
    {
        stages[index].parser(message.valleysdata(index));
        stages[index].state = stateOf(index, currLayer, FightPlayerData::State(message.currstate()));
    }
}

bool PlayerValleysWarData::takeReward(int index)
{
    if (!hasStage(index)) return false;
    stages[index].state = FightPlayerData::Taken;
    // After the last stage there is none to open: the reward still counts as taken, but currLayer
    // stays.
    if (!hasStage(index + 1)) return false;
    currLayer = index + 1;
    stages[currLayer].state = FightPlayerData::Open;
    return true;
}
