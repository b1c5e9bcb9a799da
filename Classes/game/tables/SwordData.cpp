/*
 * Reads a number for each property row when the instance is first asked for, then answers lookups
 * by property. The row's element name, found in PropertyNames, decides its slot.
 */
#include "game/tables/SwordData.h"

#include "engine/base/Log.h"
#include "game/tables/CParseData.h"
#include "game/tables/PropertyNames.h"

const SwordData* SwordData::getInstance()
{
    static const SwordData instance;
    return &instance;
}

SwordData::SwordData()
{
    const CParseData file("config/sword.xml", "sword", "sword xml file is empty");
    for (const xmlNode* row : childrenOf(file.root))
    {
        const auto name = std::ranges::find(PropertyNames, reinterpret_cast<const char*>(row->name));
        if (name != std::end(PropertyNames))
            readAttributes(row, "num", m_values[name - PropertyNames]);
        else
            logLine("no such sword node");
    }
}

float SwordData::getValue(EAdditionPropertyType property) const
{
    // Property 1 reads slot 0. Property 0 wraps round to a huge number, fails the range check and
    // yields 0.
    const std::size_t place = std::size_t(property) - 1;
    return place < m_values.size() ? m_values[place] : 0;
}
