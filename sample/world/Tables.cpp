/*
 * Reads the XML tables from the assets folder into trees of rows, each when it is first asked for,
 * and keeps them as long as the process runs. Lookups in a row answer with a default or null where
 * something is missing.
 */
#include "sample/world/Tables.h"

#include <dlfcn.h>
#include <libxml/parser.h>

#include <filesystem>

namespace sample
{
namespace
{
// The build puts them beside this library's folder.
std::filesystem::path assets()
{
    Dl_info library;
    // The address of table() tells which file it was loaded from: /app/lib/x.so leads to
    // /app/assets.
    dladdr(reinterpret_cast<void*>(&table), &library);
    return std::filesystem::path(library.dli_fname).parent_path().parent_path() / "assets";
}

Row rowOf(const xmlNode* element)
{
    auto text = [](const xmlChar* letters) { return std::string(reinterpret_cast<const char*>(letters)); };
    Row row;
    row.name = text(element->name);
    for (const xmlAttr* attribute = element->properties; attribute; attribute = attribute->next)
        row.attributes[text(attribute->name)] = attribute->children ? text(attribute->children->content) : "";
    // Text and comments between the elements are dropped.
    for (const xmlNode* node = element->children; node; node = node->next)
        if (node->type == XML_ELEMENT_NODE) row.children.push_back(rowOf(node));
    return row;
}
}

int Row::number(const std::string& attribute, int otherwise) const
{
    const auto found = attributes.find(attribute);
    // The default is only for a missing attribute: one that doesn't begin with a number gives 0.
    return found == attributes.end() ? otherwise : std::atoi(found->second.c_str());
}

std::string Row::text(const std::string& attribute) const
{
    const auto found = attributes.find(attribute);
    return found == attributes.end() ? "" : found->second;
}

const Row* Row::child(const std::string& wanted) const
{
    const auto found = std::ranges::find(children, wanted, &Row::name);
    return found == children.end() ? nullptr : &*found;
}

const Row* Row::find(int value, const std::string& attribute) const
{
    // A row without the attribute counts as 0, so a search for 0 finds the first of those.
    const auto found =
        std::ranges::find_if(children, [&](const Row& row) { return row.number(attribute) == value; });
    return found == children.end() ? nullptr : &*found;
}

const Row& table(const std::string& name)
{
    // The map is never destroyed, so references to its rows hold even while other statics are
    // being torn down, and adding tables doesn't move them.
    static auto& tables = *new std::map<std::string, Row>;
    // The entry is made before the file is read, so a missing file leaves an empty row and isn't
    // tried again.
    const auto [entry, isNew] = tables.try_emplace(name);
    if (!isNew) return entry->second;
    if (xmlDoc* document = xmlReadFile((assets() / (name + ".xm")).c_str(), nullptr, 0))
    {
        entry->second = rowOf(xmlDocGetRootElement(document));
        xmlFreeDoc(document);
    }
    return entry->second;
}
}
