#pragma once

#include "net/Requests.h"

// clang-format off
inline void NET_RequestOnlineReward() { tell(MessageId::OnlineRewardTimer); }
inline void NET_GetOnlineReward() { ask(MessageId::OnlineReward); }

// The western journey: `end` is 0 when a stage's fight begins, and 1 when its reward is taken.
inline void NET_WesternJourneyGetInfo() { ask(MessageId::WesternJourney); }
inline void NET_WesternJourneyRequestInfo(int stage, int end) { ask(MessageId::JourneyStage, stage, end); }
inline void NET_WesternJourneyResetTimes() { ask(MessageId::ResetJourney); }

// More entries of an activity dungeon: they are bought (1), or only asked for (0).
inline void NET_CopyActivityBuyTimes(int kind, int buy) { ask(MessageId::BuyActivityEntry, kind, buy); }
