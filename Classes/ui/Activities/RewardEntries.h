#pragma once

#include "common/text/NumberText.h"

// The rewards of a text like "5,1#7,2". An empty entry is left out, and what is no number is 0.
std::vector<_ComRewardInfo> splitRewards(const std::string& text);
_ComRewardInfo readReward(const std::string& entry);   // one of them; an empty one is 0 of item 0
