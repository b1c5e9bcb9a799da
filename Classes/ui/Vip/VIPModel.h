#pragma once

#include "game/records/PlayerData.h"

// What the VIP window works on: the player's membership as it was when it last looked, and the card he chose.
class VIPModel
{
public:
    VIPModel();
    void getVipMediatorData();   // looks again

    bool getIsVip() const { return m_vip.isVip == 1; }
    PlayerVip getVIPdata() const { return m_vip; }
    std::string getName() const { return m_name; }
    int getSelectVipType() const { return m_selectedType; }
    void setSelectVipType(int type) { m_selectedType = type; }   // unused

private:
    PlayerVip m_vip;
    std::string m_name;
    int m_selectedType = 0;
};
