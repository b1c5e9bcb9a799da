#include "ui/Recharge/CRechargeData.h"

#include "net/MessageIds.h"
#include "net/common/ReadNetData.h"

#include <cmath>

CRechargeData::CRechargeData()
{
    listen(UiNotice::FirstRecharge, &CRechargeData::observerAllData);
    listen(UiNotice::FirstRechargeReward, &CRechargeData::observerFirstData);
    listen(UiNotice::RechargeReward, &CRechargeData::observerStateData);
}

void CRechargeData::forgetPlayer()
{
    m_total = 0;
    m_firstClaimed = m_rewardMask = 0;
}

bool CRechargeData::getRewardIsGet(int bit) const
{
    return bit >= 0 && bit < 32 && (unsigned(m_rewardMask) >> bit & 1) != 0;
}

// The message has another body too, which begins with an int and is for the hub.
void CRechargeData::observerAllData(const CReadNetData& packet)
{
    double total = 0;
    if (!packet.read(total)) return;

    packet.read(total, m_firstClaimed, m_rewardMask);
    if (std::abs(total) < 0x1p63) m_total = int64_t(total);
    notify(RechargeNotice::Changed);
}

// The reward for a day's first recharge brings the same notice.
void CRechargeData::observerFirstData(const CReadNetData& packet)
{
    if (packet.getHead() == MessageId::FirstRechargeReward) m_firstClaimed = 1;
    notify(RechargeNotice::Changed);
}

void CRechargeData::observerStateData(const CReadNetData& packet)
{
    packet.read(m_rewardMask);
    notify(RechargeNotice::Changed);
}
