/*
 * Declares the parsers with the records known by name only, so whoever creates one needs its full
 * definition from elsewhere.
 */
#pragma once

#include "proto/CopyClearProto.fwd.h"

struct CopyClear;
struct CopyClearInfo;
struct RewardItem;

// Each replaces what the record held.
void parserRewardItem(RewardItem& reward, const proto::CopyClear::RewardItem& message);
void parserCopyClearInfo(CopyClearInfo& round, const proto::CopyClear::CopyClearInfo& message);
void parserCopyClear(CopyClear& sweep, const proto::CopyClear::CopyClear& message);
