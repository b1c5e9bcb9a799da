/*
 * Copies a sweep message into the player's plain records, from the sweep through its rounds down
 * to the single rewards, each level calling the parser of the next.
 */
#include "ui/Copy/sweeps/SweepRecords.h"

#include "game/records/PlayerData.h"
#include "proto/CopyClearProto.pb.h"

void parserRewardItem(RewardItem& reward, const proto::CopyClear::RewardItem& message)
{
    reward = {message.type(), message.id(), message.number(), message.issell()};
}

void parserCopyClearInfo(CopyClearInfo& round, const proto::CopyClear::CopyClearInfo& message)
{
    round = {message.times(), message.exp(), message.silver(), {}};
    for (const auto& reward : message.rewarditemlist())
        parserRewardItem(round.rewardItemList.emplace_back(), reward);
}

void parserCopyClear(CopyClear& sweep, const proto::CopyClear::CopyClear& message)
{
    sweep = {message.isfinished(), message.copyid(),      message.areaid(),
             message.remaintime(), message.remaintimes(), {}};
    // The assignment above has emptied the list, so a record filled twice does not keep the
    // earlier rounds.
    for (const auto& round : message.copyclearlist())
        parserCopyClearInfo(sweep.copyClearList.emplace_back(), round);
}
