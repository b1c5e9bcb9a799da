#pragma once

#include "engine/scene/Node.h"

struct HttpResponse;

class IHttpDownloadListener
{
public:
    virtual void onDownloadCompleted() = 0;
    virtual void onDownloadFailed() = 0;

protected:
    ~IHttpDownloadListener() = default;
};

// Fetches one file. As a child of the window that wants it, it tells nobody once the window has closed; the
// file is still written then.
class HttpDownload : public Node
{
public:
    static HttpDownload* create(const std::string& path);   // of the file that it writes
    bool init(const std::string& path);
    void setListener(IHttpDownloadListener* listener) { m_listener = listener; }
    void sendHttpRequest(const std::string& url);
    void onHttpRequestCompleted(Node* node, HttpResponse* response);
    void onExit() override;

private:
    std::string m_path;
    WeakPtr<IHttpDownloadListener> m_listener;
};
