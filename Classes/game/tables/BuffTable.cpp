/*
 * Keeps the buffs by id and reads each from its row, building its effects from a JSON list inside
 * an attribute.
 */
#include "game/tables/BuffTable.h"

#include "common/Saturated.h"
#include "common/files/Json.h"
#include "engine/base/Log.h"
#include "game/tables/CParseData.h"
#include "game/world/World.h"

Table<BuffData>& World::getBuffDataMap()
{
    static Table<BuffData> buffs;
    return buffs;
}

void BuffData::parse(const xmlNode* row)
{
    std::string time, buffDate;   // JSON with single quotes
    readAttributes(row, "buffTime", time);
    readAttributes(
        row,
        FIELDS(
            id, name, description, buffType, buffIcon, buffImage, buffTimeType, buffDate, ifCycle, ifDeBuff));
    // Thirty days are 2592000000 milliseconds, while an int ends at 2147483647.
    buffTime = saturated(std::strtoll(time.c_str(), nullptr, 10));   // a month is more than an int
    // Every single quote is replaced, so an apostrophe inside a text would end its string early.
    std::ranges::replace(buffDate, '\'', '"');
    const Json::Value list = parseJson(buffDate);
    for (const Json::Value& effect : jsonArray(list))
    {
        // An effect that can't be made is logged and left out, and the others stay.
        if (BufferEffect* made = createBuffFromJson(effect))
            effects.push_back(made);
        else
            logLine("ERROR:::::::::BUFFER XML read failed with string: %s ", buffDate.c_str());
    }
}

BuffData* getBuffData(int buffId)
{
    return World::getBuffDataMap().find(buffId);
}
