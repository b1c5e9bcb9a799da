/*
 * Holds a flag for each kind of spending and fills them from the world's stored text, both on a
 * notice and at each get. What set changes stays here until sendToNetConfig passes it on.
 */
#include "ui/SystemSet/SystemConsumesHelper.h"

#include "common/Notices.h"
#include "engine/base/Log.h"
#include "game/world/SystemSetData.h"
#include "game/world/World.h"
#include "game/world/WorldNotices.h"
#include "net/requests/TradeRequests.h"

SystemConsumesHelper* SystemConsumesHelper::getInstance()
{
    static auto& instance = *new SystemConsumesHelper;
    return &instance;
}

SystemConsumesHelper::SystemConsumesHelper()
{
    listen(UiNotice::ConsumptionTips, &SystemConsumesHelper::onSystemConsumeSetUpdate);
    // A short text fills only the front of m_flags, so the last hero's choices would otherwise
    // remain behind it.
    listen(WorldNotice::HeroLeft, &SystemConsumesHelper::forgetHero);
}

// A single character stands for all; a short text leaves the others as they are.
void SystemConsumesHelper::onSystemConsumeSetUpdate()
{
    const auto& stored = World::getInstance()->getSystemSetData().consumptionTips;
    // Ends at the first '\0' or, if there is none, at the end of the array.
    const std::string_view text(stored, std::find(stored, std::end(stored), '\0'));
    if (text == "0" || text == "1")
        m_flags.assign(m_flags.size(), text[0]);
    else
        std::copy_n(text.begin(), std::min(text.size(), m_flags.size()), m_flags.begin());

    logLine("len %d", int(text.size()));
    for (const std::string& flags : {std::string(text), m_flags})
        logLine("SystemConsumesHelper ---------------------------------------\n%s", flags.c_str());
}

// `tag` indexes m_flags directly, so it must be from 0 to 34.
bool SystemConsumesHelper::get(int tag)
{
    onSystemConsumeSetUpdate();
    return m_flags[tag] == '1';
}

void SystemConsumesHelper::sendToNetConfig()
{
    NET_SetConsumes(m_flags.c_str());
}
