/*
 * Brings the client and its resources up to date in phases, which run one after another on a
 * worker thread. initFilePath must come first, as it reads the settings and the resume record from
 * which run picks the first phase. A phase that wants another sets the next status and tells the
 * listener; autoDownload then starts that phase. Among the results, Done means go on, Dropped that
 * this file is lost but the caller may carry on, and Ended that the phase stops. The record on the
 * disk and the names of the files tell the next start how far the last one came.
 */
#include "ui/Updater/DownloadLogic.h"

#include "common/platform/AccountCentre.h"
#include "common/platform/GamePlatform.h"
#include "engine/base/Log.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/net/HttpClient.h"
#include "ui/Updater/FileHelpers.h"

#include <cstdio>
#include <filesystem>

namespace
{
constexpr char FirstZipFinished[] = "FIRST_ZIP_FINISHED";   // the package's resources have been unpacked
constexpr char PreviousVersion[] = "PREV_CODE_VER";         // the version of the client that was set up last
constexpr char ResumeRecord[] = "resPack.save";
constexpr char Begun[] = ".tmp";     // ends the name of a download under way
constexpr int FirstZipSpace = 200;   // MB
constexpr long ConnectSeconds = 12, SilenceSeconds = 60;
constexpr int Withdrawn = 404;
constexpr int NothingBehind = 416;   // the status when a file that is to be resumed is whole

// libcurl's global set-up comes before the first handle; the destructor undoes both in the
// opposite order.
CURL* createTransfer()
{
    curl_global_init(CURL_GLOBAL_ALL);
    return curl_easy_init();
}

// A value of the configuration that the package carries: key="value".
std::string loadConfigData(const std::string& key)
{
    // For the key ver this looks for ver=" and gives back what stands before the next quotation
    // mark. The first match counts, even at the end of a longer key, and a missing key or closing
    // mark gives an empty text.
    const std::string text = Files::get().getText("/@config.txt"), start = key + "=\"";
    const std::size_t place = text.find(start);
    if (place == std::string::npos) return "";
    const std::size_t begin = place + start.size(), end = text.find('"', begin);
    return end == std::string::npos ? "" : text.substr(begin, end - begin);
}

bool checkIsZip(const std::string& name)
{
    return name.find(".zip") != std::string::npos;
}

bool checkIsApk(const std::string& name)
{
    return name.find(".apk") != std::string::npos;
}

// Puts the length in four bytes before the text, so that texts can follow one another without a
// separator: 1.20 takes 4 + 4 = 8 bytes.
void __commonWriteFile(std::string& record, const std::string& text)
{
    const auto length = int32_t(text.size());
    record.append(reinterpret_cast<const char*>(&length), sizeof length).append(text);
}

// Takes a text from the front; false when the record is damaged.
bool __commonReadFile(std::string_view& record, std::string& text)
{
    int32_t length;
    if (record.size() < sizeof length) return false;
    // Copied bytewise, because the length may lie at an address that is not aligned for an
    // int32_t.
    std::memcpy(&length, record.data(), sizeof length);
    record.remove_prefix(sizeof length);
    // The length comes from the disk, so it is checked against what is left of the record before
    // it is used.
    if (length < 0 || std::size_t(length) > record.size()) return false;
    text = record.substr(0, length);
    record.remove_prefix(length);
    return true;
}
}

// m_folder is filled by m_parser, so the class has to declare m_parser before it.
DownloadLogic::DownloadLogic()
    : m_folder(m_parser.getSdcardPath()),
      m_transfer(createTransfer(), curl_easy_cleanup)
{
    m_parser.setListener(this);
}

// The flag makes a running transfer break off at its next progress call, and stop does the same
// for the unzipper, so that the join need not wait for a whole pack. The handle goes after the
// join, because the worker uses it, and before the global clean-up, which must be the last call to
// libcurl.
DownloadLogic::~DownloadLogic()
{
    m_stopped = true;
    m_unzipper.stop();
    if (m_worker.joinable()) m_worker.join();
    m_transfer.reset();
    curl_global_cleanup();
}

// Locked, because the worker sets the path while another thread may ask for it.
std::string DownloadLogic::getInstallPath() const
{
    std::lock_guard lock(m_mutex);
    return m_installPath;
}

std::string DownloadLogic::getResPackVerison() const
{
    std::lock_guard lock(m_mutex);
    return m_resourceVersion;
}

bool DownloadLogic::copyFile(const char* source, const char* destination)
{
    std::error_code fault;
    if (!isFileExistEx(source))
        logLine("CopyFile  srcFile = %s  open Fail", source);
    else if (!std::filesystem::copy_file(
                 source, destination, std::filesystem::copy_options::overwrite_existing, fault))
        logLine("CopyFile  destFile = %s  create fail", destination);
    else
        return true;
    return false;
}

// Set-up

bool DownloadLogic::initFilePath(int freeSpace)
{
    m_freeSpace = freeSpace;
    const bool hasStorage = createDir(m_folder.c_str());
    // The listener hears one of two reasons: if the folder could be made, the storage is full,
    // otherwise it is missing.
    if (m_freeSpace <= 0)
    {
        if (hasStorage)
            m_listener->onShowUnzipFailed(eUnzipErrCode::NoSpace);
        else
            m_listener->onShowFailedTips(NoSdCard);
        return false;
    }
    const char* version = getVersionNameJNI();
    m_codeVersion = version ? version : "";
    if (!initConfigData()) return false;
    __loadResPackFile();
    return true;
}

// Finds out whether the package's own resources must be unpacked first. A package of a type other
// than 1 counts as done. One of type 1 is done only if the same client was set up before and the
// mark is set: with 1.0 on record and 1.1 running, it is unpacked again in spite of the mark.
bool DownloadLogic::initConfigData()
{
    const std::string zip = loadConfigData("zip");
    m_zipEnabled = zip == "true" || zip == "True" || zip == "TRUE";
    if (!m_zipEnabled) return true;

    Settings& settings = Settings::get();
    const bool isFullPackage = getCodePackType() == 1;
    const bool isNewClient = settings.getText(PreviousVersion) != m_codeVersion;
    // For a full package the version is written only after the unpacking, in _firstZipThreadfunc.
    // Written here, it would let the next start take a broken-off unpacking for done, as the
    // former client's mark may still be set.
    if (isNewClient && !isFullPackage)
    {
        settings.setText(PreviousVersion, m_codeVersion);
        settings.flush();
    }
    m_firstZipDone = !isFullPackage || (!isNewClient && settings.getBool(FirstZipFinished));
    if (m_firstZipDone) return true;

    m_shippedVersion = loadConfigData("ver");
    if (m_freeSpace >= FirstZipSpace) return true;
    m_neededSpace = FirstZipSpace;
    m_listener->onShowWarning();
    return false;
}

void DownloadLogic::__loadResPackFile()
{
    unsigned long size;
    const std::unique_ptr<unsigned char[]> data(loadFile((m_folder + ResumeRecord).c_str(), "rb", &size));
    if (!data) return;
    std::string_view record(reinterpret_cast<char*>(data.get()), size);
    // All three texts go into locals first, so a damaged record changes no member.
    std::string version, url, packVersion;
    if (!__commonReadFile(record, version) || !__commonReadFile(record, url) ||
        !__commonReadFile(record, packVersion))
        return;
    m_resourceVersion = version;
    m_downloadUrl = url;
    m_packVersion = packVersion;
}

// The record is replaced whole: a lost version would have all resources loaded anew, and a wrong one none.
bool DownloadLogic::__saveResPackFile()
{
    std::string record;
    // __loadResPackFile reads the texts in this same order.
    for (const std::string* text : {&m_resourceVersion, &m_downloadUrl, &m_packVersion})
        __commonWriteFile(record, *text);
    if (Files::get().replace(m_folder + ResumeRecord, record)) return true;
    m_listener->onShowUnzipFailed(eUnzipErrCode::NoSpace);
    return false;
}

// Phases

void DownloadLogic::run()
{
    __removeUnusedResFile();
    if (m_runningStatus != eRunningStatus::None) return;
    if (m_zipEnabled && !m_firstZipDone) return startThread(&DownloadLogic::_firstZipThreadfunc);

    m_downloadStatus = eDownloadStatus::Checking;
    // A pack under its final name is complete and only has to be unpacked; one that still ends in
    // .tmp is a part and is resumed if it holds at least one byte.
    if (isFileExistEx(pathOfBegunPack().c_str()))
        m_runningStatus = eRunningStatus::UnpackPack;
    else if (getFileSize(pathOfBegunPack() + Begun) > 0)
        m_runningStatus = eRunningStatus::ResumePack;
    else
        m_runningStatus = eRunningStatus::CheckVersion;
    autoDownload();
}

void DownloadLogic::autoDownload()
{
    switch (m_runningStatus)
    {
    case eRunningStatus::None:
        break;
    case eRunningStatus::UnpackPack:
        return startThread(&DownloadLogic::_unpackZipThreadfunc);
    case eRunningStatus::ResumePack:
        return startThread(&DownloadLogic::_downloadResumeBrokenThreadfunc);
    case eRunningStatus::CheckVersion:
        return startThread(&DownloadLogic::_downloadXmlThreadfunc);
    case eRunningStatus::DownloadPacks:
        return startThread(&DownloadLogic::_downloadThreadfunc);
    }
}

// Must be called from a thread other than the worker, which cannot join itself. The join is needed
// even when the phase has returned, since assigning to a joinable std::thread terminates the
// program.
void DownloadLogic::startThread(void (DownloadLogic::*phase)())
{
    if (m_worker.joinable()) m_worker.join();   // the phase before has done its work
    m_worker = std::thread(phase, this);
}

// Runs on the worker, so it starts no thread itself. The listener is told last, when autoDownload
// can already read the new status.
void DownloadLogic::__startNewThreadDownload(eRunningStatus next)
{
    m_runningStatus = next;
    m_percent = 0;
    m_downloadStatus = eDownloadStatus::Checking;
    m_listener->onStartScheduleUpdate();
}

void DownloadLogic::_firstZipThreadfunc()
{
    m_downloadStatus = eDownloadStatus::Unzipping;
    const eUnzipErrCode code = m_unzipper.UnpackApkToDir(getApkPath(), m_folder, "assets/");
    if (code != eUnzipErrCode::Success) return m_listener->onShowUnzipFailed(code);

    // The mark comes last: until then the next start does all of this again.
    removeBegunPack();
    // If the record cannot be saved, the phase ends here with the mark still unset.
    if (!m_shippedVersion.empty() && !__setResPackNewVerison(m_shippedVersion)) return;
    m_firstZipDone = true;
    Settings& settings = Settings::get();
    settings.setBool(FirstZipFinished, true);
    settings.setText(PreviousVersion, m_codeVersion);
    settings.flush();
    __startNewThreadDownload(eRunningStatus::CheckVersion);
}

// A damaged pack is deleted, and the version check has it loaded again.
void DownloadLogic::_unpackZipThreadfunc()
{
    // An installed pack leads to the version check as well, because later packs may follow it.
    if (installPack(pathOfBegunPack()) != Result::Ended)
        __startNewThreadDownload(eRunningStatus::CheckVersion);
}

// Fetches the rest of the pack that the resume record names. A complete pack gets its final name
// and is unpacked on this same thread. A part whose address answers 404 is deleted, and unless the
// fetch has ended the phase, the version check takes over.
void DownloadLogic::_downloadResumeBrokenThreadfunc()
{
    const std::string path = pathOfBegunPack();
    __setDownloadCount(1, 1);
    const Result result = fetch(m_downloadUrl, path + Begun, Transfer::RestOfFile);
    if (result == Result::Ended) return;
    if (result == Result::Done && std::rename((path + Begun).c_str(), path.c_str()) == 0)
        return _unpackZipThreadfunc();
    if (getResponseCode() == Withdrawn) std::remove((path + Begun).c_str());
    __startNewThreadDownload(eRunningStatus::CheckVersion);
}

void DownloadLogic::_downloadXmlThreadfunc()
{
    m_downloadCount = 0;
    // A client list that is lost is passed over, as the packs can be loaded without it; with packs
    // enabled, a lost pack list is reported.
    if (fetchList("apk.xml", "code-version", ClientDownload) == Result::Ended) return;
    const Result packs = fetchList("apkres.xml", "res-version", PackDownload);
    if (packs == Result::Ended) return;
    if (!m_zipEnabled)
        m_downloadStatus = eDownloadStatus::Finished;
    else if (packs == Result::Dropped)   // a hotel's login page, say
        m_listener->onShowConnectFailed(CURLE_WEIRD_SERVER_REPLY);
    else
        __startNewThreadDownload(eRunningStatus::DownloadPacks);
}

void DownloadLogic::_downloadThreadfunc()
{
    if (!findNextVersion()) return;
    const int count = int(m_downloads.size());
    for (int i = 0; i < count; ++i)
    {
        // Client files stand before the packs, since their list was read first. A loaded apk gives
        // Ended, so no pack is fetched for a client that is about to be replaced.
        const DownloadPackData& entry = m_downloads[i];
        __setDownloadCount(i + 1, count);
        const Result result = download(entry);
        if (result == Result::Ended) return;
        // The next pack would move the version past this one for good: the next start tries again.
        if (result == Result::Dropped && entry.type == PackDownload) break;
    }
    m_downloadStatus = eDownloadStatus::Finished;
}

// Transfers

void DownloadLogic::configCURL(const std::string& url, std::FILE* file)
{
    logLine("configCURL url -------------------------  %s", url.c_str());
    CURL* transfer = m_transfer.get();
    // Clears the options of the last transfer but keeps its open connections for use again.
    curl_easy_reset(transfer);
    curl_easy_setopt(transfer, CURLOPT_URL, escapeBlanks(url).c_str());
    curl_easy_setopt(transfer, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(transfer, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(transfer, CURLOPT_MAXREDIRS, 10L);
    // An error's page must not follow the first half of a pack.
    curl_easy_setopt(transfer, CURLOPT_FAILONERROR, m_resumeOffset ? 1L : 0L);
    curl_easy_setopt(transfer, CURLOPT_WRITEDATA, file);
    curl_easy_setopt(transfer, CURLOPT_RESUME_FROM_LARGE, curl_off_t(m_resumeOffset));
    // Without this libcurl does not call the progress function, and neither the percentage nor the
    // stop would work.
    curl_easy_setopt(transfer, CURLOPT_NOPROGRESS, 0L);
    curl_easy_setopt(transfer, CURLOPT_XFERINFOFUNCTION, &DownloadLogic::downloadProcessCallBack);
    curl_easy_setopt(transfer, CURLOPT_XFERINFODATA, this);
    curl_easy_setopt(transfer, CURLOPT_CONNECTTIMEOUT, ConnectSeconds);
    // Less than 1 byte a second over 60 seconds breaks the transfer off. A big pack may thus take
    // as long as it needs while it keeps coming; only a list has a limit for the whole time.
    curl_easy_setopt(transfer, CURLOPT_LOW_SPEED_LIMIT, 1L);
    curl_easy_setopt(transfer, CURLOPT_LOW_SPEED_TIME, SilenceSeconds);
    if (m_isList) curl_easy_setopt(transfer, CURLOPT_TIMEOUT, long(HttpClient::LongestSeconds));
    // Needed with threads: libcurl might otherwise use signals for its time limits.
    curl_easy_setopt(transfer, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(transfer, CURLOPT_QUICK_EXIT, 1L);   // leaving waits for no name server
}

// libcurl calls this during the transfer, on the worker. With 30 bytes from before, 70 still
// expected and 20 received, the percentage is (30 + 20) * 100 / (70 + 30) = 50.
int DownloadLogic::downloadProcessCallBack(
    void* logic, curl_off_t expected, curl_off_t received, curl_off_t, curl_off_t)
{
    auto& self = *static_cast<DownloadLogic*>(logic);
    const long long offset = self.m_resumeOffset;
    // The pages of redirects and errors count neither as progress nor as too long.
    const bool isWanted = self.getResponseCode() / 100 == 2;
    if (expected > 0 && isWanted) self.m_percent = float((offset + received) * 100.0 / (expected + offset));
    // A list is read into memory, and a file is as long as the server has announced.
    self.m_isTooLong = isWanted && received > (self.m_isList ? HttpClient::LargestAnswer : expected);
    curl_off_t speed = 0;
    curl_easy_getinfo(self.m_transfer.get(), CURLINFO_SPEED_DOWNLOAD_T, &speed);
    self.m_speed = speed;
    // A value other than 0 makes libcurl break off; fetch recognises the second reason by
    // m_isTooLong.
    return self.m_stopped || self.m_isTooLong;
}

int DownloadLogic::getResponseCode() const
{
    long code = -1;
    curl_easy_getinfo(m_transfer.get(), CURLINFO_RESPONSE_CODE, &code);
    return int(code);
}

bool DownloadLogic::checkIsConnectNet(CURLcode code)
{
    if (code == CURLE_OK) return true;
    logLine("ErrorCode ==== %d", code);
    if (code == CURLE_WRITE_ERROR)
        m_listener->onShowUnzipFailed(eUnzipErrCode::NoSpace);
    else
        m_listener->onShowConnectFailed(code);
    return false;
}

// Downloads to a file. A broken download stays, to be resumed.
DownloadLogic::Result DownloadLogic::fetch(const std::string& url, const std::string& path, Transfer what)
{
    // These members are set before configCURL and the progress calls, which read them.
    m_isList = what == Transfer::List;
    m_resumeOffset = what == Transfer::RestOfFile ? getFileSize(path) : 0;
    m_isTooLong = false;
    // Appends to a part that is to be resumed; with offset 0 the file starts anew, also when the
    // part is empty.
    std::FILE* file = std::fopen(path.c_str(), m_resumeOffset ? "ab" : "wb");
    if (!file)
    {
        if (!m_isList || !m_zipEnabled) return Result::Dropped;
        m_listener->onShowUnzipFailed(eUnzipErrCode::NoSpace);
        return Result::Ended;
    }
    configCURL(url, file);
    CURLcode code = curl_easy_perform(m_transfer.get());
    // Closing writes out what is still buffered, so a full storage may show only here.
    if (std::fclose(file) != 0 && (!m_isList || m_zipEnabled)) code = CURLE_WRITE_ERROR;

    curl_off_t received = 0;
    curl_easy_getinfo(m_transfer.get(), CURLINFO_SIZE_DOWNLOAD_T, &received);
    // The version check finds out whether the pack has moved or the line is down.
    if (m_resumeOffset && code != CURLE_OK && received == 0) return Result::Dropped;
    // A transfer that was broken off for its length is no fault of the line: it is not reported,
    // and its file is deleted below.
    if (!m_isTooLong && !checkIsConnectNet(code)) return Result::Ended;
    const int response = getResponseCode();
    if (m_resumeOffset && response == NothingBehind) return Result::Done;
    if (m_resumeOffset && received == 0) return Result::Dropped;   // a portal's empty page
    if (response / 100 != 2)
    {
        std::remove(path.c_str());
        m_listener->onShowConnectUnusual(response, code);
        return Result::Ended;
    }
    curl_off_t announced = -1;
    curl_easy_getinfo(m_transfer.get(), CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &announced);
    // After a resume the announced length covers only the rest: 30 bytes from before and 70
    // announced must give a file of 100. A length of -1 is unknown and is not compared.
    if (m_isTooLong || (announced >= 0 && getFileSize(path) != announced + m_resumeOffset))
    {
        logLine("downloadLength error ! remove file");
        std::remove(path.c_str());
        return Result::Dropped;
    }
    m_percent = 100;
    m_downloadStatus = eDownloadStatus::Downloaded;
    return Result::Done;
}

// What there is to download

DownloadLogic::Result
DownloadLogic::fetchList(const std::string& name, const std::string& page, eDownloadType type)
{
    m_percent = 0;
    const std::string url = getAccountCentre() + "front/mobile/" + page +
                            ".action?ptCode=" + GamePlatform::GetGamePlatformSign() +
                            "&type=android&imei=" + getImei() + "&ver=" + m_codeVersion;
    const Result result = fetch(url, m_folder + name, Transfer::List);
    if (result != Result::Done) return result;
    // The parser passes the entries to onParseXmlCompleted, so the list is deleted whether it
    // could be read or not.
    const bool isRead = m_parser.openXmlFile(name) && m_parser.doParseXml(type);
    std::remove((m_folder + name).c_str());
    return isRead ? Result::Done : Result::Dropped;
}

// Packs are only gathered here, as findNextVersion needs the whole list to choose from; a client's
// entry can be judged at once.
void DownloadLogic::onParseXmlCompleted(const DownloadPackData& record)
{
    if (record.type == PackDownload)
        m_packs.push_back(record);
    else
        downloaderProcess(record);
}

void DownloadLogic::onParseXmlCompleted(const std::string& removedPath)
{
    m_removals.push_back(removedPath);
}

// Clears away the client's files from earlier starts and queues the offered one if its version
// differs, be it higher or lower.
void DownloadLogic::downloaderProcess(const DownloadPackData& client)
{
    if (!isPlainName(client.fileName)) return;
    std::remove((m_folder + client.fileName).c_str());
    std::remove((m_folder + client.fileName + Begun).c_str());
    if (client.ver != m_codeVersion) m_downloads.push_back(client);
}

// The first pack is the whole of the resources, for a client that has none. Any other client gets what
// follows its own version, which is looked for behind that one.
bool DownloadLogic::findNextVersion()
{
    auto begin = m_packs.begin(), end = m_packs.end();
    // With the packs A, B, C and D, a client without resources gets A, one with version B gets C
    // and D, and one with D gets nothing and still goes on. Version A is not found behind the
    // first pack, so the listener is told and the phase ends.
    if (begin != end && m_resourceVersion.empty())
        end = begin + 1;
    else if (begin != end)
        begin = std::find_if(begin + 1, end, [&](auto& pack) { return pack.ver == m_resourceVersion; });
    if (begin == end)
    {
        m_listener->onShowVerisonError(m_resourceVersion);
        return false;
    }
    m_downloads.insert(m_downloads.end(), m_resourceVersion.empty() ? begin : begin + 1, end);
    return true;
}

// One download

void DownloadLogic::__setDownloadCount(int current, int count)
{
    m_currentCount = current;
    m_downloadCount = count;
    m_percent = 0;
    m_speed = 0;
    m_downloadStatus = eDownloadStatus::Downloading;
}

DownloadLogic::Result DownloadLogic::download(const DownloadPackData& entry)
{
    // A file just as big as the free space is refused too.
    if (m_freeSpace <= entry.fileSize)
    {
        m_neededSpace = entry.fileSize;
        m_listener->onShowWarning();
        m_downloadStatus = eDownloadStatus::Failed;
        return Result::Ended;
    }
    if (!isPlainName(entry.fileName)) return Result::Dropped;

    const std::string url = entry.url + entry.fileName;
    const std::string path = (url.ends_with("apk") ? getSharedFolder() : m_folder) + entry.fileName;
    if (entry.type == PackDownload)
    {
        // The old pack is removed before the new address is set, because its path is derived from
        // the old one. The record is saved before the transfer, so that a later start knows where
        // the rest of a part comes from.
        removeBegunPack();
        m_downloadUrl = url;
        m_packVersion = entry.ver;
        if (!__saveResPackFile()) return Result::Ended;
    }
    // The final name is given only after a whole transfer; run tells a complete pack from a part
    // by it.
    const Result result = fetch(url, path + Begun);
    if (result != Result::Done) return result;
    if (std::rename((path + Begun).c_str(), path.c_str()) != 0) return Result::Dropped;
    return downloadCompletedProcess(path, entry);
}

DownloadLogic::Result
DownloadLogic::downloadCompletedProcess(const std::string& path, const DownloadPackData& entry)
{
    if (checkIsZip(entry.fileName))
    {
        // Only a pack moves the resource version; another archive is just unpacked.
        const Result result = entry.type == PackDownload ? installPack(path) : unpack(path);
        if (result != Result::Dropped) return result;
        m_listener->onShowFailedTips(FileDownloadFailed);
        return Result::Ended;
    }
    if (!checkIsApk(entry.fileName)) return Result::Done;
    logLine("will install apk: %s", path.c_str());
    {
        std::lock_guard lock(m_mutex);
        m_installPath = path;
    }
    m_listener->onReInstallApk();
    return Result::Ended;
}

// Packs

// Where the pack of the resume record lies, once it is complete.
std::string DownloadLogic::pathOfBegunPack() const
{
    // The name is what follows the last slash: an address ending in /res5.zip gives the folder
    // followed by res5.zip.
    return m_folder + m_downloadUrl.substr(m_downloadUrl.rfind('/') + 1);
}

void DownloadLogic::removeBegunPack()
{
    // Without an address the path would be that of the folder itself.
    if (m_downloadUrl.empty()) return;
    std::remove(pathOfBegunPack().c_str());
    std::remove((pathOfBegunPack() + Begun).c_str());
}

// Deletes a damaged archive.
DownloadLogic::Result DownloadLogic::unpack(const std::string& zip)
{
    m_downloadStatus = eDownloadStatus::Unzipping;
    const eUnzipErrCode code = m_unzipper.UnpackZipToDir(m_folder, zip);
    if (code == eUnzipErrCode::Success) return Result::Done;
    if (m_stopped) return Result::Ended;   // the next start unpacks it
    std::remove(zip.c_str());
    // A damaged or missing archive is left to the caller, while other faults are reported here.
    if (code == eUnzipErrCode::DamagedArchive || code == eUnzipErrCode::NoArchive) return Result::Dropped;
    m_listener->onShowUnzipFailed(code);
    return Result::Ended;
}

// The archive is deleted only after the version is saved. If the program ends in between, the next
// start finds the archive and unpacks it again; the other way round, the new files would stand
// under the old version.
DownloadLogic::Result DownloadLogic::installPack(const std::string& zip)
{
    if (const Result result = unpack(zip); result != Result::Done) return result;
    if (!m_packVersion.empty() && !__setResPackNewVerison(m_packVersion)) return Result::Ended;
    std::remove(zip.c_str());
    __removeUnusedResFile();
    return Result::Done;
}

bool DownloadLogic::__setResPackNewVerison(const std::string& version)
{
    {
        std::lock_guard lock(m_mutex);
        m_resourceVersion = version;
    }
    // Called without the lock, so that the listener can ask for the version, which takes the same
    // mutex.
    m_listener->refreshVersionLabel();
    return __saveResPackFile();
}

// Deletes what the last pack has declared obsolete.
void DownloadLogic::__removeUnusedResFile()
{
    constexpr char List[] = "removeRes.xml";
    if (!m_parser.openXmlFile(List) || !m_parser.doParseXml(FileRemoval)) return;
    // The exchange leaves m_removals empty for the next list. The list's file is deleted last, so
    // a clean-up that was broken off is done again by the next call.
    for (const std::string& path : std::exchange(m_removals, {}))
        if (isInnerName(path)) std::remove((m_folder + path).c_str());
    std::remove((m_folder + List).c_str());
}
