#pragma once

#include "common/files/XmlFile.h"

// A table without which the player is stuck: a box of the system's tells, in the reader's name, when it is
// missing or holds something else. The root is null then.
class GuideXml
{
public:
    GuideXml(
        const char* path, const char* rootName, const std::string& reader,
        const char* wrongRoot = "RootIsEmpty");

    const xmlNode* root = nullptr;

private:
    const XmlDocument m_document;
};
