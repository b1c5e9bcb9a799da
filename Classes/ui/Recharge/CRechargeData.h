#pragma once

#include "common/Notices.h"

#include <cstdint>

namespace RechargeNotice
{
constexpr UiNotice::Id Changed{593};   // what `CRechargeData` holds
}

// How much the player has recharged in all, and which of the rewards for that he has taken.
class CRechargeData : public Object
{
public:
    CRechargeData();
    void forgetPlayer();

    int64_t getTotal() const { return m_total; }
    bool getRewardIsGet(int bit) const;   // that of tier bit + 1
    bool isClaimed(int tier) const { return tier == 0 ? m_firstClaimed != 0 : getRewardIsGet(tier - 1); }

private:
    void observerAllData(const CReadNetData& packet);
    void observerFirstData(const CReadNetData& packet);
    void observerStateData(const CReadNetData& packet);

    int64_t m_total = 0;
    int m_firstClaimed = 0, m_rewardMask = 0;
};
