/*
 * Loads the festival's table once, on the first request, and shares it as a constant object.
 */
#include "ui/Dumplings/DumplingHelper.h"

#include "game/tables/CParseData.h"

const DumplingHelper* DumplingHelper::getInstance()
{
    static const DumplingHelper table = [] {
        DumplingHelper read;
        parseTable("config/jiaozi.xml", "huodong4", read, "vip xml file is empty\n");
        return read;
    }();
    return &table;
}

void DumplingHelper::parse(const xmlNode* root)
{
    // Converting a float beyond the range of int is undefined, so both values are first limited to
    // a size that int can hold.
    constexpr float Largest = 1e9;
    float id, name, num, exnum, gold, duihuanNum, card, titleId;   // known, but of no use here
    // These two start at 0 because they are used even when the table has no row.
    float exgold = 0, second = 0;
    for (const xmlNode* row : childrenOf(root, "jiaozi"))
        logOthers(
            readAttributes(
                row, FIELDS(id, name, num, exnum, exgold, gold, second, duihuanNum, card, titleId)),
            "not such combine type property");
    m_exgold = int(std::clamp(exgold, -Largest, Largest));
    m_second = int(std::clamp(second, -Largest, Largest));
}
