/*
 * Reads the rune settings from config/incantation.xml the first time the helper is asked for, and
 * answers from memory after that. The parse fills a map of rune kinds and lists of slot levels and
 * invitation rows. The look-ups stand in a default for what the file lacks, so callers need no
 * error path.
 */
#include "ui/Rune/RuneHelper.h"

#include "common/files/XmlFields.h"
#include "common/text/Format.h"
#include "game/records/PlayerData.h"
#include "game/tables/CParseData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Rune/RuneModel.h"
#include "ui/widgets/Looks.h"

RuneHelper* RuneHelper::getInstance()
{
    // A static local is initialised once, on the first call, so the table is parsed before anyone
    // can ask the helper for a value.
    static RuneHelper* const instance = [] {
        auto* helper = new RuneHelper;
        parseTable("config/incantation.xml", "fuwen", *helper, "incantation xml file is empty");
        return helper;
    }();
    return instance;
}

void RuneHelper::parse(const xmlNode* root)
{
    for (const xmlNode* gate : childrenOf(root, "openYiJianZhuanXie"))
        readAttributes(gate, "needVipLev, elsePlayerLev", m_nOneKeyWriteVipLevel, m_nOneKeyWritePlayerLevel);

    // A slot without openNeedLev adds no entry, so getBoxOpenLevel counts only the slots that have
    // one.
    for (const xmlNode* grid : childrenOf(root, "openFuwenGrid"))
        for (const xmlNode* slot : childrenOf(grid, "gridDate"))
            if (attributeOf(slot, "openNeedLev"))
                readAttributes(slot, "openNeedLev", m_gridOpenLevels.emplace_back());

    for (const xmlNode* kinds : childrenOf(root, "property"))
        for (const xmlNode* kind : childrenOf(kinds, "data"))
            if (const std::optional<int> key = keyOf(kind, {.keylessText = "icon xml id must first parse"}))
            {
                auto& [id, name, icon] = m_baseProps[*key];
                readAttributes(kind, FIELDS(id, name, icon));
            }

    for (const xmlNode* invitation : childrenOf(root, "yaoqing"))
    {
        auto& [lv, type, num] = m_yaoQingRows.emplace_back();
        if (const auto rows = childrenOf(invitation); !rows.empty())
            readAttributes(rows.front(), FIELDS(lv, type, num));
    }
}

const RuneBaseProp* RuneHelper::getRuneBaseProp(int amuletId) const
{
    const auto found = m_baseProps.find(amuletId);
    return found == m_baseProps.end() ? nullptr : &found->second;
}

std::string RuneHelper::getRuneName(int amuletId) const
{
    const RuneBaseProp* kind = getRuneBaseProp(amuletId);
    return kind ? kind->name : "";
}

Sprite* RuneHelper::getRuneSprite(int amuletId) const
{
    const RuneBaseProp* kind = getRuneBaseProp(amuletId);
    Sprite* icon = kind ? Sprite::create(formatText("ItemIcon/%d.png", kind->icon)) : nullptr;
    return icon ? icon : orRoom(Sprite::create("Rune/RuneSlot.png"), {78, 78});
}

int RuneHelper::getBoxOpenLevel(int slotIndex) const
{
    // A negative index becomes a huge unsigned number, so one comparison guards both ends.
    return std::size_t(slotIndex) < m_gridOpenLevels.size() ? m_gridOpenLevels[slotIndex] : -1;
}

bool RuneHelper::isOnekeyWriteRuneCanOpen() const
{
    // Both start at -1 and stay there if the file lacks them; without this test any player would
    // reach level -1.
    if (m_nOneKeyWritePlayerLevel < 0 || m_nOneKeyWriteVipLevel < 0) return false;
    return player().level >= m_nOneKeyWritePlayerLevel || RuneModel::isReachVipLevel(m_nOneKeyWriteVipLevel);
}

int RuneHelper::getMinimalVipLevelOpenNormalMaster() const
{
    // Only the first number of a row counts, and rows are tried in file order. With {0} at level 1
    // and {2} at level 3 the answer is 3. If no row allows an invitation, the last row's level is
    // given.
    for (const YaoQingData& row : m_yaoQingRows)
        if (!row.num.empty() && row.num.front() > 0) return row.lv;
    return m_yaoQingRows.empty() ? 0 : m_yaoQingRows.back().lv;
}
