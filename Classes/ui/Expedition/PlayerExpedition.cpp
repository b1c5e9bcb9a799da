/*
 * Takes the server's state into bounds and numbers the dungeons of each tier.
 */
#include "ui/Expedition/PlayerExpedition.h"

#include "proto/GetPlayerExpeditionProto.pb.h"

namespace
{
constexpr int FirstDungeons[PlayerExpedition::Tiers] = {40011, 40021, 40036, 40056, 40081, 40106, 40131};
constexpr int MostStages = 9999;
}

void PlayerExpedition::parser(const proto::getPlayerExpedition::PlayerExpedition& message)
{
    // The tier indexes FirstDungeons, and a level of at least 1 keeps the stop that
    // ExpeditionPanel derives from it from being negative.
    parentLevel = std::clamp(message.parentlevel(), 1, Tiers);
    level = std::max(message.level(), 1);
    maxAutoLevel = std::clamp(message.maxautolevel(), 0, MostStages);
    refreshTimes = message.refreshtimes();
    goods = parseStageGoods(message.goods());
}

int PlayerExpedition::getDungeonId(int stage) const
{
    // Stage 3 of tier 2 is 40021 + 3 = 40024.
    return FirstDungeons[parentLevel - 1] + stage;
}
