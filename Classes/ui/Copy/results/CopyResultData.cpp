/*
 * Copies the server's result message into plain structs for the result screens, picks a chest's
 * picture, and works out the VIP's part of the experience.
 */
#include "ui/Copy/results/CopyResultData.h"

#include "proto/CopyResultProto.pb.h"

const char* CopyResultInfo::getChestPicture() const
{
    constexpr const char* Chests[] = {
        "Copy/copyResultGoldBox.png", "Copy/copyResultSilverBox.png", "Copy/copyResultCopperBox.png"};
    // Type 2 takes index 1, the silver box; 0, 4 or a negative type falls to iron.
    return boxType >= 1 && boxType <= 3 ? Chests[boxType - 1] : "Copy/copyResultIronBox.png";
}

void parserCopyResultInfo(CopyResultInfo& reward, const proto::CopyResult::CopyResultInfo& message)
{
    // Filled by position, so the order must follow the fields of CopyResultInfo.
    reward = {message.itemid(), message.itemtype(),     message.number(),    message.boxtype(),
              message.isself(), message.playerbaseid(), message.playername()};
}

void parserCopyResultData(CopyResultData& result, const proto::CopyResult::CopyResult& message)
{
    result.maxHit = message.maxhit();
    result.gameTime = message.gametime();
    result.finalScore = message.finalscore();
    result.hitAdd = message.hitadd();
    result.timeAdd = message.timeadd();
    result.killAdd = message.killadd();
    result.scoreLevel = message.scorelevel();
    result.killNumber = message.killnumber();
    result.money = message.money();
    result.exp = message.exp();
    // Entries past the eighth are dropped; with fewer, the remaining places keep what they held.
    for (int i = 0; i < std::min(message.copyresultinfo_size(), CopyResultData::Boxes); ++i)
        parserCopyResultInfo(result.copyResultInfo[i], message.copyresultinfo(i));
}

int vipShareOf(int exp, float multiplier)
{
    if (multiplier <= 0) return 0;
    const float plain = exp / multiplier;
    // The range is checked before the cast, since a tiny multiplier can push the quotient beyond
    // int. 150 at 1.5 gives 150 - 100 = 50; 100 at 1.5 gives 100 - 66 = 34, as the fraction is cut
    // from the plain part.
    return std::abs(plain) < float(INT_MAX) ? exp - int(plain) : 0;
}
