/*
 * Reads the styles, limits and costs of raising attributes into three tables, spreading a cost for
 * a range of levels over one record per level.
 */
#include "game/tables/CultureTable.h"

#include "common/text/ToInt.h"
#include "game/tables/CParseData.h"
#include "game/world/World.h"

CultureData& World::getCultureData()
{
    static CultureData data;
    return data;
}

void CultureData::parse(const xmlNode* root)
{
    readAttributes(root, FIELDS(level));
    for (const xmlNode* list : childrenOf(root, "culture"))
        parseRows(list, "style", styles, {.key = "sign", .keyAnywhere = true});
    for (const xmlNode* list : childrenOf(root, "max"))
        parseRows(list, "data", maxima, {.key = "lv", .keyAnywhere = true});
    for (const xmlNode* list : childrenOf(root, "consume"))
        for (const xmlNode* row : childrenOf(list, "con"))
        {
            int sign = 0, num = 0;
            std::string level;   // "7" or "1-3"
            readAttributes(row, FIELDS(sign, num, level));
            const std::size_t dash = level.find('-');
            // Without a dash, npos + 1 is 0, so "7" is read whole as both first and last level;
            // "1-3" gives 1, 2 and 3.
            const int last = std::min(ToInt(level.substr(dash + 1)), 1000);
            if (sign < 0 || sign > 9) continue;   // it is the key's last digit
            // Level 12 with sign 3 has the key 123. A key that is already taken keeps its first
            // cost.
            for (int each = std::max(ToInt(level.substr(0, dash)), 0); each <= last; ++each)
                if (CultureConsume* cost = consumes.add(each * 10 + sign)) *cost = {sign, each, num};
        }
}
