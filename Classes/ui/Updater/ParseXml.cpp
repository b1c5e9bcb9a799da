/*
 * Opens a list in the writable path, checks its root element and hands each fitting row to the
 * listener. openXmlFile comes first, because doParseXml works on the document that it leaves
 * behind. The listener must be set before parsing, as it is called without a test.
 */
#include "ui/Updater/ParseXml.h"

#include "common/text/ToInt.h"
#include "engine/base/Log.h"
#include "engine/files/Files.h"
#include "ui/Updater/FileHelpers.h"

ParseXml::ParseXml() : m_folder(Files::get().getWritablePath()) {}

bool ParseXml::openXmlFile(const std::string& name)
{
    const std::string path = m_folder + name;
    logLine("xml file %s", name.c_str());
    // With XML_PARSE_RECOVER libxml2 also returns what it could read of a malformed file, so true
    // doesn't mean that the list is complete.
    m_document.reset(xmlReadFile(
        path.c_str(), "UTF-8",
        XML_PARSE_RECOVER | XML_PARSE_NOBLANKS | XML_PARSE_NONET | XML_PARSE_NOWARNING));
    logLine("xml file fullpath %s", path.c_str());
    logLine("xml doc %p", static_cast<void*>(m_document.get()));
    if (!isFileExistEx(path.c_str())) logLine("xml file not exist");
    if (!m_document) logLine("xmlParse open %s file error", name.c_str());
    return m_document != nullptr;
}

bool ParseXml::doParseXml(int type)
{
    const xmlNode* root = m_document ? xmlDocGetRootElement(m_document.get()) : nullptr;
    if (!root || !xmlStrEqual(root->name, BAD_CAST "VelmarSoft"))
    {
        logLine(root ? "parse xml root error" : "xmlDocGetRootElement pNode = NULL");
        m_document.reset();
        return false;
    }
    // Indexed by type, so the order must follow eDownloadType and a type outside 0 to 2 is not
    // allowed.
    static constexpr const char* Elements[] = {"DownloaderData", "Pack", "RemoveRes"};
    for (const xmlNode* element : childrenOf(root, Elements[type]))
    {
        if (!element->properties) continue;
        // A missing attribute arrives as an empty string; only an element without any is passed
        // over.
        auto attribute = [&](const char* name) { return attributeOf(element, name).value_or(""); };
        if (type == FileRemoval)
        {
            m_listener->onParseXmlCompleted(attribute("filePathName"));
            continue;
        }
        DownloadPackData pack{attribute("ver"), attribute("fileName"), attribute("url"), eDownloadType(type)};
        // For a client fileSize stays 0.
        if (type == PackDownload) pack.fileSize = ToInt(attribute("fileSize"));
        m_listener->onParseXmlCompleted(pack);
    }
    return true;
}
