#include "ui/Vip/VIPModel.h"

#include "game/world/World.h"

VIPModel::VIPModel() : m_name(World::getInstance()->getPlayerData().nickName)
{
    getVipMediatorData();
}

void VIPModel::getVipMediatorData()
{
    m_vip = World::getInstance()->getPlayerData().playerVip;
}
