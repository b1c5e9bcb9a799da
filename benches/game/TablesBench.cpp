#include "benches/Bench.h"
#include "common/files/XmlFile.h"
#include "game/tables/Tables.h"
#include "tests/Assets.h"

// Reading all tables, against libxml2's parse of the same files. The sample world's rows are repeated under
// new ids until each file has 2,000 elements.
namespace
{
constexpr int Rows = 2000;

// Gives all elements in one new keys; returns how many there are.
int renumber(xmlNode* element, int copy)
{
    int count = 1;
    const xmlAttr* first = element->properties;
    if (const std::string key = first ? textOf(reinterpret_cast<const xmlNode*>(first)) : "";
        copy && !key.empty())
        if (key.find_first_not_of("0123456789") == key.npos)
            xmlSetProp(
                element, first->name, BAD_CAST std::to_string(std::stoi(key) + copy * 10000000).c_str());
    for (const xmlNode* child : childrenOf(element)) count += renumber(const_cast<xmlNode*>(child), copy);
    return count;
}

std::string padded(const std::filesystem::path& file)
{
    const XmlDocument document(xmlReadFile(file.c_str(), nullptr, XML_PARSE_NOBLANKS));
    xmlNode* root = xmlDocGetRootElement(document.get());
    const std::vector<const xmlNode*> rows = childrenOf(root);
    int count = renumber(root, 0);
    for (int copy = 1; count < Rows; ++copy)
        for (const xmlNode* row : rows)
            if (count < Rows)
            {
                xmlNode* added =
                    xmlAddChild(root, xmlDocCopyNode(const_cast<xmlNode*>(row), document.get(), 1));
                count += renumber(added, copy);
            }
    xmlChar* text;
    int size;
    xmlDocDumpMemory(document.get(), &text, &size);
    const std::string content(reinterpret_cast<char*>(text), size);
    xmlFree(text);
    return content;
}

struct PaddedTables
{
    Assets assets;
    std::vector<std::string> files;

    PaddedTables()
    {
        const auto built =
            std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path() / "assets";
        for (const char* folder : {"config", "music"})
            for (const auto& entry : std::filesystem::recursive_directory_iterator(built / folder))
            {
                const std::string name = entry.path().lexically_relative(built);
                const bool isReadLater = name.ends_with("/equips.xm") || name.ends_with("/sword.xm") ||
                                         name.ends_with("/strengthen.xm") || name.ends_with("/jxshuoming.xm");
                if (entry.path().extension() != ".xm" || isReadLater) continue;   // sounds lie beside them
                files.push_back(padded(entry.path()));
                assets.write(name, files.back());
            }
    }

    void parse() const
    {
        for (const std::string& file : files)
            XmlDocument(xmlReadMemory(file.data(), int(file.size()), nullptr, "UTF-8", XML_PARSE_RECOVER));
    }
};

Bench tables("tables", 1.3, [] {
    auto padded = std::make_shared<PaddedTables>();
    return Comparison{.ours = [padded] { parseTables(); }, .floor = [padded] { padded->parse(); }};
});
}
