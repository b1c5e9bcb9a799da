/*
 * Opens an XML file, owns the document for as long as root is in use, and shows a box and leaves
 * root null when the file or the expected root element is missing.
 */
#include "game/guide/GuideXml.h"

#include "engine/base/MessageBox.h"

GuideXml::GuideXml(const char* path, const char* rootName, const std::string& reader, const char* wrongRoot)
    : m_document(OpenXmlFile(path))
{
    const xmlNode* found = m_document ? xmlDocGetRootElement(m_document.get()) : nullptr;
    if (found && xmlStrEqual(found->name, BAD_CAST rootName))
    {
        root = found;
        return;
    }
    const char* trouble = !m_document ? "FileOpenError" : !found ? "FileIsEmpty" : wrongRoot;
    showNativeMessageBox(reader + "::LoadXml " + trouble + " ", "Warring");
}
