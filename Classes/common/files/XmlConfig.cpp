/*
 * Loads a required XML file and, if it has no usable root, picks the complaint that fits, fills in
 * the path and shows it.
 */
#include "common/files/XmlConfig.h"

#include "common/Texts.h"
#include "engine/base/Log.h"
#include "engine/base/MessageBox.h"

namespace ConfigText
{
enum : int
{
    Missing = 48,
    IndexEmpty = 49,
    Empty = 50,
    WrongRoot = 84,
};
}

XmlConfig::Complaints XmlConfig::usualComplaints()
{
    return {
        text(ConfigText::Missing), text(ConfigText::Empty), text(ConfigText::WrongRoot), text(Text::Notice)};
}

XmlConfig::Complaints XmlConfig::indexComplaints()
{
    Complaints complaints = usualComplaints();
    complaints.empty = text(ConfigText::IndexEmpty);
    return complaints;
}

// m_root is read from m_document, so the order of the two in the class matters; a null document
// gives a null root.
XmlConfig::XmlConfig(const std::string& path, const char* rootName, const Complaints& complaints)
    : m_document(OpenXmlFile(path.c_str())),
      m_root(xmlDocGetRootElement(m_document.get()))
{
    if (m_root && (!rootName || xmlStrEqual(m_root->name, BAD_CAST rootName))) return;
    // A root that is still here has the wrong name; a document without one is empty.
    const std::string& format = m_root       ? complaints.wrongRoot
                                : m_document ? complaints.empty
                                             : complaints.missing;
    m_root = nullptr;
    showNativeMessageBox(formatText(format, path), complaints.title);
    logLine("%s line %d", __FILE__, __LINE__);
}

std::vector<std::string> attributeValuesOf(const xmlNode* element)
{
    std::vector<std::string> values;
    // libxml2 lists the attributes in the order of the file, on which reading by position rests.
    for (const xmlAttr* attribute = element->properties; attribute; attribute = attribute->next)
        values.push_back(textOf(reinterpret_cast<const xmlNode*>(attribute)));
    return values;
}
