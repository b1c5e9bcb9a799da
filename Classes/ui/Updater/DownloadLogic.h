#pragma once

#include "engine/java/Device.h"
#include "ui/Updater/IDownloadListener.h"
#include "ui/Updater/ParseXml.h"
#include "ui/Updater/UnpackZip.h"

#include <atomic>
#include <mutex>
#include <thread>
#include <vector>

enum class eDownloadStatus
{
    None,
    Checking,
    Downloading,
    Downloaded,
    Failed,
    Unzipping,
    Finished   // the game may start
};

// What the worker thread does.
enum class eRunningStatus
{
    None,
    UnpackPack,     // one that an earlier run has downloaded
    ResumePack,     // one that an earlier run has begun to download
    CheckVersion,   // asks the account centre for newer clients and resources
    DownloadPacks
};

// Brings client and resources up to date before the game starts. It goes from phase to phase; each runs on a
// worker thread and lets the listener start the next one. A failure is reported to the listener and ends the
// run; the next start of the program goes on where this one stopped.
//
// All of it is called on the main thread; the queries also while a phase runs.
class DownloadLogic : public IParseXmlListener
{
public:
    DownloadLogic();
    ~DownloadLogic() override;   // breaks off what is under way

    void setListener(IDownloadListener* listener) { m_listener = listener; }
    // Comes first, with the free space in MB; false when the updater can't run, and the listener knows why.
    bool initFilePath(int freeSpace = getSDCardFreeSpaceJNI());
    void run();
    void autoDownload();   // starts the phase that is due

    eDownloadStatus getDownloadStatus() const { return m_downloadStatus; }
    eRunningStatus getRunningStatus() const { return m_runningStatus; }
    float getDownloadPercent() const { return m_percent; }
    int getDownloadCount() const { return m_downloadCount; }        // 0 while it asks for versions
    int getCurrentCount() const { return m_currentCount; }          // from 1
    int getCurrDownloadFileSize() const { return m_neededSpace; }   // MB that are needed and not free
    int getZipTotallNum() const { return m_unzipper.getTotal(); }
    int getCurrZipNum() const { return m_unzipper.getCurrent(); }
    double getCurrentDownloadSpeed() const { return m_speed / 1024.0; }   // KB a second
    std::string getInstallPath() const;
    std::string getResPackVerison() const;
    const std::string& getCodeVersion() const { return m_codeVersion; }

    static bool copyFile(const char* source, const char* destination);   // unused

private:
    enum class Result
    {
        Done,
        Dropped,   // nothing came of it, and the run goes on
        Ended      // the run is over
    };

    enum class Transfer
    {
        List,
        File,   // a pack or a client
        RestOfFile
    };

    bool initConfigData();
    void __loadResPackFile();
    bool __saveResPackFile();   // false without room, which the listener is told

    void startThread(void (DownloadLogic::*phase)());
    void __startNewThreadDownload(eRunningStatus next);
    void _firstZipThreadfunc();
    void _unpackZipThreadfunc();
    void _downloadResumeBrokenThreadfunc();
    void _downloadXmlThreadfunc();
    void _downloadThreadfunc();

    void configCURL(const std::string& url, std::FILE* file);
    static int downloadProcessCallBack(
        void* logic, curl_off_t expected, curl_off_t received, curl_off_t toSend, curl_off_t sent);
    bool checkIsConnectNet(CURLcode code);
    int getResponseCode() const;
    Result fetch(const std::string& url, const std::string& path, Transfer what = Transfer::File);

    Result fetchList(const std::string& name, const std::string& page, eDownloadType type);
    void onParseXmlCompleted(const DownloadPackData& record) override;
    void onParseXmlCompleted(const std::string& removedPath) override;
    void downloaderProcess(const DownloadPackData& client);
    bool findNextVersion();

    Result download(const DownloadPackData& entry);
    Result downloadCompletedProcess(const std::string& path, const DownloadPackData& entry);
    void __setDownloadCount(int current, int count);

    std::string pathOfBegunPack() const;
    void removeBegunPack();
    Result unpack(const std::string& zip);
    Result installPack(const std::string& zip);
    bool __setResPackNewVerison(const std::string& version);   // also saves the record; false without room
    void __removeUnusedResFile();

    IDownloadListener* m_listener = nullptr;
    ParseXml m_parser;
    const std::string m_folder;   // the writable path
    UnpackZip m_unzipper;
    std::unique_ptr<CURL, void (*)(CURL*)> m_transfer;
    std::thread m_worker;
    std::atomic<bool> m_stopped = false;

    std::atomic<eDownloadStatus> m_downloadStatus = eDownloadStatus::None;
    std::atomic<eRunningStatus> m_runningStatus = eRunningStatus::None;
    std::atomic<float> m_percent = 0;
    std::atomic<long long> m_speed = 0;   // bytes a second
    std::atomic<int> m_downloadCount = 0, m_currentCount = 0, m_neededSpace = 0;

    mutable std::mutex m_mutex;   // guards the two texts that the screen reads
    std::string m_resourceVersion, m_installPath;

    int m_freeSpace = 0;   // MB
    bool m_zipEnabled = false, m_firstZipDone = false;
    std::string m_codeVersion, m_shippedVersion;
    std::string m_downloadUrl, m_packVersion;   // of the pack that was begun last
    long long m_resumeOffset = 0;
    bool m_isList = false, m_isTooLong = false;   // the transfer under way
    std::vector<DownloadPackData> m_packs;        // all that the server has, in its order
    std::vector<DownloadPackData> m_downloads;    // of this run: clients, then packs
    std::vector<std::string> m_removals;
};
