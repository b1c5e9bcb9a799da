/*
 * Reads the numbered texts from an XML file into a map and looks them up. The strings must be
 * loaded before the first lookup, or it finds nothing.
 */
#include "common/Multilanguage.h"

#include "common/files/XmlFile.h"
#include "common/text/Format.h"
#include "common/text/ToInt.h"
#include "engine/base/Log.h"
#include "engine/base/MessageBox.h"
#include "engine/base/Missing.h"

namespace
{
constexpr char FileName[] = "chinese_string.xml";
}

Multilanguage* Multilanguage::getInstance()
{
    static auto& instance = *new Multilanguage;
    return &instance;
}

void Multilanguage::loadStrings()
{
    const XmlDocument document = OpenXmlFile(FileName);
    const xmlNode* root = xmlDocGetRootElement(document.get());
    // Without a root the map stays as it was, and lookups go on with empty texts.
    if (!root)
    {
        showNativeMessageBox(formatText("%s is missing or damaged", FileName), "prompt");
        logLine("%s line %d", __FILE__, __LINE__);
        return;
    }
    for (const xmlNode* info : childrenOf(root, "info"))
    {
        const auto id = attributeOf(info, "id"), text = attributeOf(info, "changeLanguage");
        if (!id || !text) continue;
        // The first text with a number stays; a second one is reported and dropped.
        if (!m_texts.try_emplace(ToInt(*id), withLineBreaks(*text)).second)
            showNativeMessageBox(formatText("strings ID %d is exist", ToInt(*id)), "prompt");
    }
}

const std::string& Multilanguage::getString(int id) const
{
    static const std::string none;
    auto found = m_texts.find(id);
    if (found != m_texts.end()) return found->second;
    // Numbers from 0 down give the empty text without a report, so they can stand for no text.
    if (id > 0) reportMissing("text", id);
    return none;
}
