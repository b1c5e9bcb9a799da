#pragma once

#include "game/tables/ItemTables.h"

struct ITEM_ATTRIBUTE;

struct DecomposesEquip   // what equipment of some levels is taken apart into
{
    int minlv = 0, maxlv = 0;
    std::vector<ConsumeItem> mustGoods, probabilityGoods;

    void parse(const xmlNode* row);
};

struct DecomposesProp   // the same for a material
{
    int ID = 0;
    std::vector<ConsumeItem> mustGoods, probabilityGoods;
    int decomposePrice = 0;

    void parse(const xmlNode* row);
};

enum class InheritError
{
    None,
    OtherKind,
    SourceNotHigher,
    BeyondTarget,   // the source's level is above the target's highest
    NoItem
};

// What decomposing and inheriting take and bring, as config/stithy.xml has it.
class ExplodeInheriteHleper
{
public:
    static constexpr int NoRule = -1;   // in place of a price

    static ExplodeInheriteHleper* getInstance();   // reads its table when it is first asked for
    ExplodeInheriteHleper();

    int getEquipMinLv() const;   // the lowest level of equipment that can be taken apart
    const std::vector<DecomposesProp>& getExplodeDecomposesProp() const { return m_decomposesProps; }

    // Null when there is none.
    const DecomposesEquip* getDecomposesEquipDataByItemId(int itemId) const;
    const DecomposesProp* getDecomposePropDataByItemId(int itemId) const;

    int64_t getExplodeMoney(int itemId, int count) const;
    int64_t getInheritMoney(const ITEM_ATTRIBUTE* target) const;
    int getInheritGold(const ITEM_ATTRIBUTE* target) const;   // for the extra properties as well

    static InheritError judgeInheritError(const ITEM_ATTRIBUTE* source, const ITEM_ATTRIBUTE* target);

private:
    struct Proportion
    {
        int id = 0;
        float num = 0;

        void parse(const xmlNode* row);
    };

    struct ExplodeInheriteComsume
    {
        int lv = 0, decompose = 0, descent = 0, price = 0;

        void parse(const xmlNode* row);
    };

    const ExplodeInheriteComsume* findConsume(int itemId) const;
    int64_t getSilver(int itemId, int ExplodeInheriteComsume::*base) const;

    // Rows count by their place in the file: from quality 1, and from level 1.
    std::vector<Proportion> m_proportions;
    std::vector<ExplodeInheriteComsume> m_consumes;

    std::vector<DecomposesEquip> m_decomposesEquips;
    std::vector<DecomposesProp> m_decomposesProps;
};
