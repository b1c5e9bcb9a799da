#pragma once

#include <curl/curl.h>

#include <string>

enum class eUnzipErrCode;

// Failures without a code
enum eTipsType
{
    CopyingFailed,
    FileDownloadFailed,
    NoSdCard
};

// Hears from the updater, on its worker thread, and while it is set up on the main thread.
class IDownloadListener
{
public:
    virtual ~IDownloadListener() = default;
    virtual void onDownloadSuccessed() = 0;     // unused
    virtual void onStartScheduleUpdate() = 0;   // a next phase waits for autoDownload, on the main thread
    virtual void onShowWarning() = 0;           // not enough space, see getCurrDownloadFileSize
    virtual void onShowUnzipFailed(eUnzipErrCode code) = 0;
    virtual void onShowConnectFailed(CURLcode code) = 0;
    virtual void onShowConnectUnusual(int response, int code) = 0;   // an HTTP status that is no success
    virtual void onReInstallApk() = 0;                               // a new client lies at getInstallPath
    virtual void refreshVersionLabel() = 0;
    virtual void onShowFailedTips(eTipsType type) = 0;
    virtual void onShowVerisonError(std::string version) = 0;   // the server doesn't know these resources
};
