/*
 * Keeps the player's VIP record and energy offers in step with the server's packets. A state
 * packet overwrites the shared PlayerVip, tells the listeners and the tutorial, and starts a
 * countdown of one tick a second. When the time has run out, the countdown stops and a VipState
 * message goes out. When the hero leaves, the countdown and his figures are dropped.
 */
#include "game/vip/VIPMediator.h"

#include "engine/scene/Scheduler.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/WorldNotices.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/UpdatePlayerVipProto.pb.h"

namespace
{
constexpr int LastAnnouncedLevel = 12;

PlayerVip& membership()
{
    return player().playerVip;
}
}

VIPMediator* VIPMediator::getInstance()
{
    // Never deleted, so it still exists while other statics are destroyed at exit.
    static auto& instance = *new VIPMediator;
    return &instance;
}

VIPMediator::VIPMediator()
{
    listen(UiNotice::VipState, &VIPMediator::getVIPPushMsg);
    listen(UiNotice::EnergyPurchases, &VIPMediator::getVIPBuyEneryRemainCount);
    listen(WorldNotice::HeroLeft, &VIPMediator::forgetHero);
}

void VIPMediator::forgetHero()
{
    // A countdown left running would go on lowering the time in the next hero's record.
    Scheduler::get().cancelAll(this);
    m_purchasesLeft = m_purchasePrice = m_energyGained = 0;
    m_levelRose = false;
}

void VIPMediator::getVIPPushMsg(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::updatePlayerVip::UpdatePlayerVip>();
    PlayerVip& vip = membership();
    m_stateCame = true;
    // Must come before the new level is stored, or the two would always be equal. Once set, the
    // flag outlasts later packets with the same level.
    if (message.level() > vip.level) m_levelRose = true;
    vip.level = message.level();
    vip.vipScore = message.vipscore();
    vip.leftSecond = message.leftsecond();
    vip.vipBagRecord = message.vipbagrecord();
    vip.isVip = vip.level > 0;   // unlike at the login, where the time left counts, too
    // A rise from 11 to 12 is reported, one from 12 to 13 is not.
    if (vip.level > LastAnnouncedLevel) m_levelRose = false;

    notify(VipNotice::RecordChanged);
    tutorial().ReciveMsgWithObjects(ConditionType_Enum::VipUpdated, GuideResultManager::Audience::Vip);
    if (vip.isVip && vip.leftSecond > 0) Scheduler::get().schedule({this, &VIPMediator::countDown}, 1);
}

void VIPMediator::countDown()
{
    // With 1 second left, this tick brings it to 0 and the next one ends the countdown.
    if (membership().leftSecond > 0)
    {
        --membership().leftSecond;
        return;
    }
    Scheduler::get().cancelAll(this);
    tell(MessageId::VipState);
}

void VIPMediator::getVIPBuyEneryRemainCount(const CReadNetData& packet)
{
    m_purchasesLeft = m_purchasePrice = m_energyGained = 0;
    packet.read(m_purchasesLeft, m_purchasePrice, m_energyGained);
    // A negative number of purchases voids the price and the gain as well.
    if (m_purchasesLeft < 0) m_purchasesLeft = m_purchasePrice = m_energyGained = 0;
}

int getPlayerVipLevel()
{
    return membership().isVip ? membership().level : 0;
}
