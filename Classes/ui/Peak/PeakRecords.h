#pragma once

#include "common/text/NumberText.h"
#include "proto/LogRingProto.fwd.h"
#include "proto/RingProto.fwd.h"
#include "proto/RingRangeProto.fwd.h"
#include "ui/widgets/texts/ColorLabel.h"

struct __PeakVsData;

struct PeakPlayerData   // somebody on the ladder
{
    int level = 0;
    int range = 0;    // his place
    int battle = 0;   // his fighting power
    int occupation = 0, sex = 0;
    int playerBaseId = 0;
    std::string nickName;
};

// What the server tells of the ladder. `readPeakState` also fills the player's own record.
std::vector<PeakPlayerData> readPeakState(const proto::ring::Ring& message, __PeakVsData& own, int now);
std::vector<PeakPlayerData> readTopTen(const proto::ringRange::RingRange& message);
LabeTTFColorData peakLogLine(const proto::LogRing::LogRingInfo& duel);

std::string peakRewardText(const std::vector<_ComRewardInfo>& rewards);   // "2 Whetstone, 5 Potion "
std::string peakRewardTime(int rewardDay);
int peakRestPrice(int secondsLeft);   // the gold that ends the rest
