#pragma once

#include "common/files/XmlFields.h"

// A table that a window reads when it opens. A box of the system's tells when the file is missing; with
// another root it is silently empty.
class WindowTable
{
public:
    WindowTable(const char* path, const char* rootName, const std::string& whenMissing = "");

    const xmlNode* getRoot() const { return m_root; }   // null when it is empty

private:
    XmlDocument m_document;
    const xmlNode* m_root = nullptr;
};
