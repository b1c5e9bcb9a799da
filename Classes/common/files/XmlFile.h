#pragma once

#include <libxml/parser.h>

#include <memory>
#include <optional>
#include <string>
#include <vector>

struct XmlRelease
{
    void operator()(xmlDoc* document) const { xmlFreeDoc(document); }
};
using XmlDocument = std::unique_ptr<xmlDoc, XmlRelease>;

// Reads an XML file of the game's data, as far as it is sound; null when there is none. A file that the code
// names "x.xml" is stored as "x.xm".
XmlDocument OpenXmlFile(const char* name);

// The elements in an element, of one name or all; none when it is null.
std::vector<const xmlNode*> childrenOf(const xmlNode* node, const char* name = nullptr);
// The elements `name` in all elements `section` of the root; those without attributes are left out.
std::vector<const xmlNode*> rowsOf(const xmlNode* root, const char* section, const char* name);
std::optional<std::string> attributeOf(const xmlNode* node, const char* name);
std::string textOf(const xmlNode* node);   // of an element or an attribute

std::string getFullPath(const char* name);   // without the rule for stored names
std::string utf8(const std::string& text);   // unchanged: all texts are UTF-8; unused
