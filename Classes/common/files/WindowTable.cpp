/*
 * Opens a table and keeps its root only if the name fits; the root points into the document, so
 * both are held together.
 */
#include "common/files/WindowTable.h"

#include "common/Texts.h"
#include "engine/base/MessageBox.h"

WindowTable::WindowTable(const char* path, const char* rootName, const std::string& whenMissing)
    : m_document(OpenXmlFile(path))
{
    if (!m_document && !whenMissing.empty()) showNativeMessageBox(whenMissing, text(Text::Notice));
    const xmlNode* root = m_document ? xmlDocGetRootElement(m_document.get()) : nullptr;
    if (root && xmlStrEqual(root->name, BAD_CAST rootName)) m_root = root;
}
