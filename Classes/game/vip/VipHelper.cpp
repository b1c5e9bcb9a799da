/*
 * Reads the VIP table once and answers what a level allows and what further tries cost. The XML
 * fills three lists in VipData, from which the constructor derives m_steps, the levels at which a
 * new enhancement bonus appears. Nothing changes after that, so the shared instance is const.
 * Level questions go through find, and a missing level gets a neutral answer; a missing price
 * gives NoPrice.
 */
#include "game/vip/VipHelper.h"

#include "common/Texts.h"
#include "common/text/ParseBaseData.h"
#include "game/tables/CParseData.h"
#include "game/vip/VipPrivilegeTexts.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr const char* OtherAttribute = "not such combine type property";

VipData readTable()
{
    VipData data;
    parseTable("config/vip.xml", "Vip", data, "vip xml file is empty\n");
    return data;
}

std::string bonusCaption(int level)
{
    return "VIP" + std::to_string(level) + text(VipPrivilegeText::Bonus);
}
}

void VipNumber::parse(const xmlNode* row)
{
    logOthers(
        readAttributes(row, FIELDS(lv, trialsnumber, multiplayernumber, strengthenProbAdd, exp)),
        OtherAttribute);
}

// The body can stay in this source file because VipData::parse, which needs it for both price
// types, is here too.
template <class Price>
void VipPrice<Price>::parse(const xmlNode* row)
{
    logOthers(readAttributes(row, FIELDS(number, bindgold)), OtherAttribute);
}

void VipData::parse(const xmlNode* root)
{
    for (const xmlNode* list : childrenOf(root, "VipNumber")) parseRows(list, "vip", levels);
    for (const xmlNode* list : childrenOf(root, "TrialsConsumeGold")) parseRows(list, "consume", trialPrices);
    for (const xmlNode* list : childrenOf(root, "CopyConsumeGold")) parseRows(list, "consume", dungeonPrices);
}

const VipHelper* VipHelper::getInstance()
{
    static auto& instance = *new VipHelper(readTable());
    return &instance;
}

VipHelper::VipHelper(VipData data) : m_data(std::move(data))
{
    for (const VipNumber& row : m_data.levels)
    {
        const int bonus = row.strengthenProbAdd;
        // Bonuses of 0, 5, 5 and 10 at levels 1 to 4 give the steps (2, 5) and (4, 10). The first
        // row with a bonus counts, so the table has to list its levels in ascending order.
        if (bonus > 0 && std::ranges::count(m_steps, bonus, &VipStrongRank::bonus) == 0)
            m_steps.push_back({row.lv, bonus});
    }
}

const VipNumber* VipHelper::find(int level) const
{
    auto row = std::ranges::find(m_data.levels, level, &VipNumber::lv);
    return row == m_data.levels.end() ? nullptr : &*row;
}

float VipHelper::getStrongSuccseRateByVipLevel(int level, float rate) const
{
    const VipNumber* row = find(level);
    // The bonus scales the rate and isn't added to it: 60 with a bonus of 10 becomes 66, and 95
    // would be 104.5 but is capped at 100. For a missing level the rate comes back as it was,
    // uncapped.
    return row ? std::min(rate * (100.0f + row->strengthenProbAdd) / 100, 100.0f) : rate;
}

int VipHelper::getTrialsResetNum(int level) const
{
    const VipNumber* row = find(level);
    return row ? row->trialsnumber : 0;
}

int VipHelper::getCopyResetNum(int level) const
{
    const VipNumber* row = find(level);
    return row ? row->multiplayernumber : 0;
}

float VipHelper::getCopyExp(int level) const
{
    const VipNumber* row = find(level);
    // A factor of 1 leaves the experience unchanged for a level without a row.
    return row ? row->exp : 1;
}

int VipHelper::getTrialsConsumeGold(int number) const
{
    auto row = std::ranges::find(m_data.trialPrices, number, &TrialsConsumeGold::number);
    return row == m_data.trialPrices.end() ? NoPrice : row->bindgold;
}

int VipHelper::getCopyConsumeGold(int times, int number) const
{
    for (const CopyConsumeGold& row : m_data.dungeonPrices)
    {
        if (row.number != number) continue;
        std::vector<int> prices;
        parseBaseData(prices, row.bindgold);
        // With prices 10, 20 and 30, the second time costs 20. A fourth finds nothing in this row,
        // and the search goes on to later rows of the same number.
        if (times >= 1 && times <= int(prices.size())) return prices[times - 1];
    }
    return NoPrice;
}

void VipHelper::helpSetVipStrongButton(int level, std::string& caption, bool& enabled) const
{
    // A negative level blanks the button. Otherwise, with the first step at level 3, level 1 shows
    // a disabled button captioned for VIP3, and level 5 an enabled one for VIP5.
    if (level < 0)
    {
        caption.clear();
        enabled = false;
    }
    else if (!m_steps.empty())
    {
        enabled = level >= m_steps.front().level;
        caption = bonusCaption(enabled ? level : m_steps.front().level);
    }
}

Label* VipHelper::getVipStrongHelpContent() const
{
    std::string help;
    for (const VipStrongRank& step : m_steps)
    {
        // Comparing addresses tells the first step, which follows the introduction; the others
        // start a new line.
        help += &step == &m_steps.front() ? text(VipPrivilegeText::BonusHelp) : "\n";
        // A bonus of 10 reads as 110%. The sum is made in long long, so even a huge bonus can't
        // overflow.
        help += bonusCaption(step.level) + std::to_string(100LL + step.bonus) + "%";
    }
    Label* label = Label::create(help, "Arial", 18, {.align = Align::Left});
    label->setAnchorPoint({0, 0});
    label->setColor(Pale);
    return label;
}
