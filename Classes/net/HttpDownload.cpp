/*
 * Requests a URL, writes the body of a successful answer to the path given at creation, and then
 * tells the listener which of the two outcomes it was.
 */
#include "net/HttpDownload.h"

#include "engine/base/Log.h"
#include "engine/files/Files.h"
#include "engine/net/HttpClient.h"

HttpDownload* HttpDownload::create(const std::string& path)
{
    return created(new HttpDownload, path);
}

bool HttpDownload::init(const std::string& path)
{
    m_path = path;
    return true;
}

void HttpDownload::sendHttpRequest(const std::string& url)
{
    HttpRequest* request = HttpRequest::create(url);
    request->tag = "velmarGet";
    request->callback = {this, &HttpDownload::onHttpRequestCompleted};
    HttpClient::get().send(request);
}

void HttpDownload::onHttpRequestCompleted(Node*, HttpResponse* response)
{
    if (!response->succeeded) logLine("getResponseCode = %d", response->status);
    // A failed request never reaches replace(), so its body does not end up in the file; a write
    // that fails counts as a failed download too.
    bool stored = response->succeeded && Files::get().replace(m_path, response->body);
    call(
        m_listener,
        stored ? &IHttpDownloadListener::onDownloadCompleted : &IHttpDownloadListener::onDownloadFailed);
}

void HttpDownload::onExit()
{
    m_listener = nullptr;
    Node::onExit();
}
