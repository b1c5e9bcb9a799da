/*
 * Loads XML files of the game's data through Files and offers read-only queries on the libxml2
 * tree. OpenXmlFile resolves the name, adapts it to the stored one, loads the bytes and parses
 * them. The nodes that childrenOf and rowsOf return belong to the document, so it must outlive
 * them; texts and attribute values come back as copies.
 */
#include "common/files/XmlFile.h"

#include "engine/base/Log.h"
#include "engine/files/Files.h"

XmlDocument OpenXmlFile(const char* name)
{
    logLine("0000000000000000000000000000000000000000xml file %s", name);
    std::string path = getFullPath(name);
    logLine("xml full path %s", path.c_str());
    // Shortened only now, so that the path is looked up under the name with its full ending.
    if (path.ends_with("xml")) path.pop_back();
    logLine("-----------substr-----------xml file---------------- %s", path.c_str());

    unsigned long size;
    const std::unique_ptr<unsigned char[]> data(Files::get().getFileData(path.c_str(), "rb", &size));
    if (!data)
    {
        logLine("xml file not exist , or can't read ");
        return nullptr;
    }
    // The tree keeps no reference to the buffer, which is freed on return. Compact nodes hold
    // short texts inside themselves, so the tree must not be changed.
    return XmlDocument(xmlReadMemory(
        reinterpret_cast<char*>(data.get()), int(size), nullptr, "UTF-8",
        XML_PARSE_RECOVER | XML_PARSE_NOBLANKS | XML_PARSE_COMPACT));
}

std::vector<const xmlNode*> childrenOf(const xmlNode* node, const char* name)
{
    std::vector<const xmlNode*> children;
    for (const xmlNode* child = node ? node->children : nullptr; child; child = child->next)
        if (child->type == XML_ELEMENT_NODE && (!name || xmlStrEqual(child->name, BAD_CAST name)))
            children.push_back(child);
    return children;
}

std::vector<const xmlNode*> rowsOf(const xmlNode* root, const char* section, const char* name)
{
    std::vector<const xmlNode*> rows;
    for (const xmlNode* part : childrenOf(root, section))
        for (const xmlNode* row : childrenOf(part, name))
            if (row->properties) rows.push_back(row);
    return rows;
}

std::optional<std::string> attributeOf(const xmlNode* node, const char* name)
{
    const std::unique_ptr<xmlChar, xmlFreeFunc> value(xmlGetProp(node, BAD_CAST name), xmlFree);
    // A missing attribute gives nothing, an empty one an empty string.
    if (!value) return {};
    return reinterpret_cast<char*>(value.get());
}

std::string textOf(const xmlNode* node)
{
    const xmlNode* only = node->children;
    // A single text is copied directly; several pieces, CDATA or nested elements are joined by
    // libxml2.
    if (only && only->type == XML_TEXT_NODE && !only->next)
        return reinterpret_cast<const char*>(only->content);
    const std::unique_ptr<xmlChar, xmlFreeFunc> text(xmlNodeGetContent(node), xmlFree);
    return text ? reinterpret_cast<char*>(text.get()) : "";
}

std::string getFullPath(const char* name)
{
    return Files::get().fullPathForFilename(name);
}

std::string utf8(const std::string& text)
{
    return text;
}
