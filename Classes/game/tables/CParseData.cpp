/*
 * Opens a data file and checks its root element, and finds the key of a row for the table
 * templates. A failed check leaves root null.
 */
#include "game/tables/CParseData.h"

#include "common/text/ToInt.h"
#include "engine/base/Log.h"

CParseData::CParseData(
    const char* path, const char* rootName, const char* emptyText, const char* wrongRootText)
    : m_document(OpenXmlFile(path))
{
    if (!m_document) logLine("xmlParse open %s file error", path);
    // For a missing document libxml2 gives a null root, so the checks below need no case of their
    // own.
    const xmlNode* found = xmlDocGetRootElement(m_document.get());
    if (!found && *emptyText) logLine("%s", emptyText);
    if (found && xmlStrEqual(found->name, BAD_CAST rootName)) root = found;
    if (found && !root && *wrongRootText) logLine("%s", wrongRootText);
}

std::optional<int> keyOf(const xmlNode* row, const TableRules& rules)
{
    const xmlAttr* attribute = rules.keyAnywhere ? xmlHasProp(row, BAD_CAST rules.key) : row->properties;
    const xmlNode* element = xmlFirstElementChild(const_cast<xmlNode*>(row));
    // The cast works because libxml2's attributes and nodes begin with the same fields, the name
    // among them.
    for (const xmlNode* key : {reinterpret_cast<const xmlNode*>(attribute), element})
        if (key && xmlStrEqual(key->name, BAD_CAST rules.key)) return ToInt(textOf(key));
    logLine("%s", rules.keylessText);
    return {};
}
