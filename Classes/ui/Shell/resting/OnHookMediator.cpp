/*
 * Keeps one record of the hero's rest and changes it as notices come in. The server's packets set
 * the length, the gain and the loss, while the passing time is added from outside through
 * `addTime`. When the hero leaves, the whole record is emptied.
 */
#include "ui/Shell/resting/OnHookMediator.h"

#include "common/Notices.h"
#include "game/world/WorldNotices.h"
#include "net/common/ReadNetData.h"

#include <climits>

void OnHook::addTime(int milliseconds)
{
    constexpr int64_t Hour = 3'600'000;
    // The sum is made in 64 bits and then cut to the allowed hours and to what an `int` holds.
    // With 2 hours allowed, 7,199,500 + 1000 gives 7,200,000. A negative total counts as 0.
    time = int(std::min({int64_t(time) + milliseconds, std::max(totalTime, 0) * Hour, int64_t(INT_MAX)}));
}

OnHookMediator::OnHookMediator()
{
    listen(UiNotice::OnHookStart, &OnHookMediator::__onhookStart);
    listen(UiNotice::StopOnHook, &OnHookMediator::__onhookStop);
    listen(UiNotice::OnHookGain, &OnHookMediator::__onhookPushTotalExperience);
    listen(UiNotice::RetrieveOnHook, &OnHookMediator::__onhookRepurchaseExperience);
    listen(UiNotice::OnHookLoss, &OnHookMediator::__onhookPushLoseExperience);
    listen(WorldNotice::HeroLeft, &OnHookMediator::forgetHero);
}

void OnHookMediator::__onhookStart(const CReadNetData& packet)
{
    // The values are read in their order, so the first must be taken out to reach the hours.
    double unused = 0;
    packet.read(unused, m_onHook.totalTime);
    m_onHook.running = true;
}

void OnHookMediator::__onhookPushTotalExperience(const CReadNetData& packet)
{
    packet.read(m_onHook.nowExp);
}

void OnHookMediator::__onhookPushLoseExperience(const CReadNetData& packet)
{
    packet.read(m_onHook.lastExp);
}
