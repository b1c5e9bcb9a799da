/*
 * Reads what the levels bring from XML and works out how far the player is from the next one.
 * LoadVipIntroduce opens the table and leaves the search to readVipLines; the amount for a new
 * level is built on the missing score.
 */
#include "ui/Vip/VipLevels.h"

#include "common/Texts.h"
#include "common/files/WindowTable.h"
#include "common/files/XmlConfig.h"
#include "game/records/PlayerData.h"
#include "game/world/World.h"
#include "ui/Vip/VipTexts.h"

// The levels count only in rising order.
void VipPowerData::parse(const xmlNode* row)
{
    readAttributes(row, FIELDS(named));
    int level = 1;
    // With vip1, vip3, vip2 in a row, vip3 passes while vip2 is awaited, so the first two values
    // are filled and the third stays empty.
    for (const xmlAttr* attribute = row->properties; attribute && level <= Levels;
         attribute = attribute->next)
        if (formatText("vip%d", level) == reinterpret_cast<const char*>(attribute->name))
            values[level++ - 1] = textOf(reinterpret_cast<const xmlNode*>(attribute));
}

std::vector<lineData> LoadVipIntroduce(int level)
{
    const WindowTable table("config/vipprompt.xml", "vipprompt", text(VipText::PromptsMissing));
    return readVipLines(table.getRoot(), level);
}

std::vector<lineData> readVipLines(const xmlNode* root, int wanted)
{
    std::vector<lineData> lines;
    for (const xmlNode* group : childrenOf(root, "Vipdescription"))
        for (const xmlNode* vip : childrenOf(group, "Vip"))
        {
            int level = -1;
            OrderedAttributes(vip).take(FIELDS(level));
            if (level != wanted) continue;
            for (const xmlNode* row : childrenOf(vip, "description"))
            {
                lineData& line = lines.emplace_back();
                readAttributes(row, "line, id", line.text, line.linkId);
            }
        }
    return lines;
}

int64_t getMissingVipScore(const PlayerVip& vip)
{
    const ConfigItem* next =
        World::getInstance()->getVipConfigByLevel(std::min(vip.level, HighestVipLevel) + 1);
    // A score of 300 with 1000 needed gives 700, and 1200 gives 0. Without an entry for the next
    // level it is 0 too.
    return next ? std::max<int64_t>(int64_t(next->scroe) - vip.vipScore, 0) : 0;
}

int64_t getVipLevelUpAmount(const PlayerVip& vip)
{
    return 100 * getMissingVipScore(vip);
}
