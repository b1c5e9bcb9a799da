/*
 * Shows who did how much damage to the boss, and redraws the whole table whenever a ranking with
 * entries comes. The leaders come first in the ranking and the hero last, while the table has him
 * on top.
 */
#include "ui/WorldBoss/WorldBossRank.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "net/common/ReadNetData.h"
#include "proto/GetWorldBossRangeProto.pb.h"
#include "ui/WorldBoss/WorldBossTexts.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
// One colour for each row: the hero's own, then places 1 to 5. Leaders is counted from it, so a
// colour more makes a row more.
constexpr Color3 nameColorArray[] = {Papaya, Red, {224, 102, 255}, Green, Papaya, Papaya};
constexpr int Leaders = std::size(nameColorArray) - 1;
}

WorldBossRank* WorldBossRank::create()
{
    return created(new WorldBossRank);
}

bool WorldBossRank::init()
{
    setContentSize({314, 221});
    setAnchorPoint({0, 0.5f});
    setPosition(5 - getScreenOffsetX(), getScreenHeight() + getScreenOffsetY() - 335);
    listen(NetNotice::WorldBossRanking, &WorldBossRank::onUpdateRank);
    return true;
}

void WorldBossRank::onUpdateRank(const CReadNetData& packet)
{
    GetWorldBossRange ranking;
    ranking.parser(packet.parse<proto::getWorldBossRange::GetWorldBossRange>());
    updateRank(ranking);
}

void WorldBossRank::updateRank(const GetWorldBossRange& ranking)
{
    const std::vector<BossRange>& entries = ranking.playerBossRangeList;
    // Leaves before the old rows are removed, and before back() is called, which needs an entry.
    if (entries.empty()) return;
    removeAllChildren();
    // Three spaces match the digit and two spaces before a leader's name. With four entries, entry
    // 3 fills this row and entries 0 to 2 the places 1 to 3.
    addRow(0, "   " + text(WorldBossText::OwnDamage), entries.back());
    // The last entry is the hero's own, and no place.
    for (int place = 1; place <= Leaders && place < std::ssize(entries); ++place)
        addRow(place, formatText("%d  %s", place, entries[place - 1].nickName), entries[place - 1]);
}

void WorldBossRank::addRow(int row, const std::string& name, const BossRange& entry)
{
    const auto write = [=, this](const std::string& words, float x, float end) {
        put(this, fitted(outlined(words, 18, nameColorArray[row]), end - x))
            .anchor(0, 0)
            .at(x, 190 - 38 * row);
    };
    write(name, 10, 155);
    write(std::to_string(entry.killBlood), 160, 250);
    // The rate comes in hundredths of a per cent: 1234 reads 12.34%.
    write(formatText("%0.2f%%", entry.killRate / 100.0), 255, 330);
}
