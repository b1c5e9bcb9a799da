#pragma once

#include "common/Notices.h"

namespace VipNotice
{
constexpr UiNotice::Id RecordChanged{73};   // the player's PlayerVip
}

// Keeps the player's VIP record as the server states it, counts the membership down, and knows what energy he
// may still buy today.
class VIPMediator : public Object
{
public:
    static VIPMediator* getInstance();

    int getBuyEneryRemainCount() const { return m_purchasesLeft; }
    int getBuyEneryPrice() const { return m_purchasePrice; }
    int getGainEnery() const { return m_energyGained; }

    bool getIsOnMsg() const { return m_stateCame; }      // since it was set to false; unused
    void setIsOnMsg(bool came) { m_stateCame = came; }   // unused
    bool getVipIsLvlUP() const { return m_levelRose; }

private:
    VIPMediator();

    void getVIPPushMsg(const CReadNetData& packet);
    void getVIPBuyEneryRemainCount(const CReadNetData& packet);
    void countDown();
    void forgetHero();

    int m_purchasesLeft = 0, m_purchasePrice = 0, m_energyGained = 0;
    bool m_stateCame = false, m_levelRose = false;
};

int getPlayerVipLevel();   // 0 while he is no member
