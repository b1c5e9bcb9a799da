/*
 * Keeps the record of the hero's rest in step with the server. Its listeners read each packet
 * straight into the record, which OnHookPanel shows and to which it adds the time.
 */
#include "ui/Shell/OnHookMediator.h"

#include "common/Notices.h"
#include "game/world/WorldNotices.h"
#include "net/common/PacketOf.h"

#include <climits>

void OnHook::addTime(int milliseconds)
{
    constexpr int64_t Hour = 3'600'000;
    // The sum is made in 64 bits and then capped. With 2 hours allowed, 7'199'500 + 1000 gives
    // 7'200'000; a negative limit counts as 0 hours.
    time = int(std::min({int64_t(time) + milliseconds, std::max(totalTime, 0) * Hour, int64_t(INT_MAX)}));
}

OnHookMediator::OnHookMediator()
{
    listen("UI", UiNotice::OnHookStart, &OnHookMediator::__onhookStart);
    listen("UI", UiNotice::StopOnHook, &OnHookMediator::__onhookStop);
    listen("UI", UiNotice::OnHookGain, &OnHookMediator::__onhookPushTotalExperience);
    listen("UI", UiNotice::RetrieveOnHook, &OnHookMediator::__onhookRepurchaseExperience);
    listen("UI", UiNotice::OnHookLoss, &OnHookMediator::__onhookPushLoseExperience);
    listen("APP", WorldNotice::HeroLeft, &OnHookMediator::forgetHero);
}

void OnHookMediator::__onhookStart(int, void* packet)
{
    // Not kept, but it has to be read to reach the hours that follow it in the packet.
    double unused = 0;
    packetOf(packet).read(unused, m_onHook.totalTime);
    m_onHook.running = true;
}

void OnHookMediator::__onhookPushTotalExperience(int, void* packet)
{
    packetOf(packet).read(m_onHook.nowExp);
}

void OnHookMediator::__onhookPushLoseExperience(int, void* packet)
{
    packetOf(packet).read(m_onHook.lastExp);
}
