#pragma once

#include <atomic>
#include <string>

enum class eUnzipErrCode
{
    Success,
    DamagedArchive,
    NoArchive,
    NoFolder,   // it could not be created
    NoMemory,
    NoSpace   // a file could not be written
};

// Unpacks zip archives, and counts the files so that another thread can show how far it has come. What has
// been written stays when an archive turns out to be damaged, but for the broken file. After a success it
// also outlasts a power cut.
//
// A destination ends with a slash. Entries whose names lead outside it are passed over.
class UnpackZip
{
public:
    eUnzipErrCode UnpackZipToDir(const std::string& destination, const std::string& archive);
    // Only entries whose names contain the prefix, at any place; it is cut out of them.
    eUnzipErrCode
    UnpackApkToDir(const std::string& archive, const std::string& destination, const std::string& prefix);
    // Only the first entry.
    void CreateFileFromZip(const std::string& archive, const std::string& output);   // unused

    void stop() { m_stopped = true; }   // from another thread: the extraction ends as if it were damaged

    int getTotal() const { return m_total; }       // entries, and one more
    int getCurrent() const { return m_current; }   // files written, and one more; the total at the end

private:
    using Zip = void*;

    eUnzipErrCode unpackEntries(Zip zip, const std::string& destination, const std::string& prefix);
    eUnzipErrCode unpackEntry(Zip zip, const std::string& path);

    std::atomic<int> m_total = 1, m_current = 0;
    std::atomic<bool> m_stopped = false;
};
