#pragma once

#include "engine/base/Color.h"

#include <array>
#include <vector>

struct ITEM_ATTRIBUTE;
struct PlayerEquipViceProp;
struct _xmlNode;

// The rules by which the extra properties of equipment are rolled anew, as config/recasting.xml has them.
class xilianHelper
{
public:
    static constexpr int Unpayable = 99999999;   // the price of what the table lacks

    static xilianHelper* getInstance();   // reads its table when it is first asked for
    xilianHelper();

    // For a roll of type 1 to 4, with so many properties locked.
    int getXilianStoneValue(const ITEM_ATTRIBUTE* item, int lockCount, int type) const;
    int getXilianGoldValue(const ITEM_ATTRIBUTE* item, int lockCount, int type) const;
    int getXilianSilverValue(const ITEM_ATTRIBUTE* item, int lockCount, int type) const;

    static int getXilianDisplayPercent(const PlayerEquipViceProp& extra);   // 100 is the best roll
    static Color3 getXilianDisplayColor(const PlayerEquipViceProp& extra);

private:
    struct XilianConsume
    {
        int level = 0;                          // the highest of the equipment that it is for
        std::vector<int> stone, gold, silver;   // by the number of locks

        void parse(const _xmlNode* row);
    };
    using Prices = std::vector<int> XilianConsume::*;

    int getValue(Prices prices, const ITEM_ATTRIBUTE* item, int lockCount, int type) const;

    std::array<std::vector<XilianConsume>, 4> m_types;
};

bool isTopProperty(const PlayerEquipViceProp& extra);
int getEquipLevelById(int itemId);   // that its wearer needs; 0 for what is no equipment
