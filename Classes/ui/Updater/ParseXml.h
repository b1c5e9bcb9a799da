#pragma once

#include "common/files/XmlFile.h"

#include <string>

enum eDownloadType
{
    ClientDownload,   // apk.xml
    PackDownload,     // apkres.xml
    FileRemoval       // removeRes.xml
};

// What the server offers: a client or a resource pack.
struct DownloadPackData
{
    std::string ver;   // of the client or of the resources, once it is installed
    std::string fileName;
    std::string url;   // without the file name
    eDownloadType type = ClientDownload;
    int fileSize = 0;   // MB
};

class IParseXmlListener
{
public:
    virtual ~IParseXmlListener() = default;
    virtual void onParseXmlCompleted(const DownloadPackData& record) = 0;
    virtual void onParseXmlCompleted(const std::string& removedPath) = 0;
};

// Reads the updater's lists in the writable path. Used on the updater's threads.
class ParseXml
{
public:
    ParseXml();
    void setListener(IParseXmlListener* listener) { m_listener = listener; }
    const std::string& getSdcardPath() const { return m_folder; }   // the writable path

    bool openXmlFile(const std::string& name);
    bool doParseXml(int type);   // tells the listener of every record; false for another kind of document

private:
    IParseXmlListener* m_listener = nullptr;
    XmlDocument m_document;
    const std::string m_folder;
};
