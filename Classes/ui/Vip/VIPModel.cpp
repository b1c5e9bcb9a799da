/*
 * Copies name and membership; later changes show only after getVipMediatorData.
 */
#include "ui/Vip/VIPModel.h"

#include "game/world/OwnPlayer.h"

VIPModel::VIPModel() : m_name(player().nickName)
{
    getVipMediatorData();
}

void VIPModel::getVipMediatorData()
{
    m_vip = player().playerVip;
}
