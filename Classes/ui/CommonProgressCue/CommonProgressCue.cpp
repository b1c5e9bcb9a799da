/*
 * Reads the tips from an XML file at the first use and hands out a random one at each call.
 */
#include "ui/CommonProgressCue/CommonProgressCue.h"

#include "common/files/XmlConfig.h"

#include <cstdlib>

CommonProgressCue* CommonProgressCue::GetInstance()
{
    static auto* instance = new CommonProgressCue("config/progressCue.xml");
    return instance;
}

CommonProgressCue::CommonProgressCue(const std::string& file)
{
    const XmlConfig table(file, nullptr);
    // Only a row whose first attribute is "prompt" counts, as that first value is the one taken.
    for (const xmlNode* row : childrenOf(table.getRoot()))
        if (row->properties && xmlStrEqual(row->properties->name, BAD_CAST "prompt"))
            m_vCues.push_back(attributeValuesOf(row).front());
}

std::string CommonProgressCue::GetCue() const
{
    // The check also keeps the remainder from dividing by zero.
    return m_vCues.empty() ? "" : m_vCues[lrand48() % m_vCues.size()];
}
