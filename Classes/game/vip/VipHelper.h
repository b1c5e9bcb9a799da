#pragma once

#include <string>
#include <vector>

class Label;
struct _xmlNode;

struct VipNumber   // what a VIP level allows
{
    int lv = 0;
    int trialsnumber = 0, multiplayernumber = 0;   // resets of the trial land and of dungeons
    int strengthenProbAdd = 0;                     // per cent, on the chance of an enhancement
    float exp = 0;                                 // times the experience of a dungeon

    void parse(const _xmlNode* row);
};

template <class Price>
struct VipPrice
{
    int number = 0;
    Price bindgold{};

    void parse(const _xmlNode* row);
};
using TrialsConsumeGold = VipPrice<int>;         // of the trial land's reset with this number
using CopyConsumeGold = VipPrice<std::string>;   // of the first, second ... extra entry in this price group

struct VipStrongRank   // the first level with this bonus on enhancements
{
    int level = 0, bonus = 0;
};

struct VipData
{
    std::vector<VipNumber> levels;
    std::vector<TrialsConsumeGold> trialPrices;
    std::vector<CopyConsumeGold> dungeonPrices;

    void parse(const _xmlNode* root);
};

// The privileges of the VIP levels, and what extra tries cost in bound gold.
class VipHelper
{
public:
    static constexpr int NoPrice = -1;

    static const VipHelper* getInstance();   // reads its table when it is first asked for
    explicit VipHelper(VipData data);

    // A level that the table lacks has no privileges.
    float getStrongSuccseRateByVipLevel(int level, float rate) const;   // in per cent, at most 100
    int getTrialsResetNum(int level) const;                             // unused
    int getCopyResetNum(int level) const;                               // unused
    float getCopyExp(int level) const;                                  // 0 for a row that doesn't say

    int getTrialsConsumeGold(int number) const;            // unused
    int getCopyConsumeGold(int times, int number) const;   // times from 1

    // The blacksmith's button that tells of the bonus. Without any bonus both stay as they are. Unused.
    void helpSetVipStrongButton(int level, std::string& caption, bool& enabled) const;
    Label* getVipStrongHelpContent() const;   // unused

private:
    const VipNumber* find(int level) const;

    VipData m_data;
    std::vector<VipStrongRank> m_steps;
};
