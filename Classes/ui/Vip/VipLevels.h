#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

struct _xmlNode;
struct PlayerVip;

constexpr int HighestVipLevel = 13;

struct lineData   // of what a level brings
{
    std::string text;
    int linkId = 0;   // the feature that it leads to, if above 0
};

struct VipPowerData   // a row in the table of privileges
{
    static constexpr int Levels = 11;

    std::string named;
    std::array<std::string, Levels> values;   // from level 1; "e" is a tick

    void parse(const _xmlNode* row);
};

std::vector<lineData> LoadVipIntroduce(int level);
std::vector<lineData> readVipLines(const _xmlNode* root, int level);

int64_t getMissingVipScore(const PlayerVip& vip);    // for the next level; at least 0
int64_t getVipLevelUpAmount(const PlayerVip& vip);   // unused
