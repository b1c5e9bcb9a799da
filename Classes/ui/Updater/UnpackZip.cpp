/*
 * Walks through an archive with minizip and writes its entries below a destination folder.
 * UnpackZipToDir is UnpackApkToDir with an empty prefix; that one opens the archive, sets the
 * counters and leaves the walk to unpackEntries, which calls unpackEntry for each file. The first
 * failure ends the walk. Only after a success is the result flushed to disk, and if that fails the
 * call reports NoSpace. The counters and the stop flag are atomic, since other threads use them
 * meanwhile.
 */
#include "ui/Updater/UnpackZip.h"

#include "engine/base/Log.h"
#include "ui/Updater/FileHelpers.h"

#include <fcntl.h>
#include <minizip/unzip.h>
#include <unistd.h>

#include <climits>
#include <cstdio>

namespace
{
using OpenZip = std::unique_ptr<void, int (*)(unzFile)>;

// Once for all files, of which each alone would take as long.
bool bringToDisk(const std::string& folder)
{
    // syncfs flushes the whole file system that holds the folder, so one handle to the folder is
    // enough.
    const int handle = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    const bool safe = handle >= 0 && syncfs(handle) == 0;
    if (handle >= 0) close(handle);
    return safe;
}

// What the system takes: a longer name can't be a file.
bool isTooLong(const std::string& path)
{
    // PATH_MAX counts the closing zero, hence the test for equality too.
    if (path.size() >= PATH_MAX) return true;
    // Tests each part between slashes: "ab/c" gives 0 to 2, then 3 to 4, and begin = 5 ends the
    // loop.
    for (std::size_t begin = 0, end; begin < path.size(); begin = end + 1)
    {
        end = std::min(path.find('/', begin), path.size());
        if (end - begin > NAME_MAX) return true;
    }
    return false;
}
}

eUnzipErrCode UnpackZip::UnpackZipToDir(const std::string& destination, const std::string& archive)
{
    return UnpackApkToDir(archive, destination, "");
}

eUnzipErrCode UnpackZip::UnpackApkToDir(
    const std::string& archive, const std::string& destination, const std::string& prefix)
{
    m_current = 0;
    m_total = 1;
    const OpenZip zip(unzOpen64(archive.c_str()), unzClose);
    if (!zip) return eUnzipErrCode::NoArchive;
    if (!createDir(destination.c_str())) return eUnzipErrCode::NoFolder;

    unz_global_info64 info;
    if (unzGetGlobalInfo64(zip.get(), &info) == UNZ_OK)
    {
        m_current = 1;
        // Both counters run one ahead: three entries give a total of 4, and the files take
        // m_current from 1 to 4. The limit of INT_MAX - 1 keeps the added one from overflowing.
        m_total = int(std::min<ZPOS64_T>(info.number_entry, INT_MAX - 1)) + 1;
    }
    const eUnzipErrCode result = unpackEntries(zip.get(), destination, prefix);
    const bool safe = result != eUnzipErrCode::Success || bringToDisk(destination);
    // Entries that were passed over are not counted, so the end is set here, after a failure as
    // well.
    m_current = m_total.load();
    return safe ? result : eUnzipErrCode::NoSpace;
}

eUnzipErrCode UnpackZip::unpackEntries(Zip zip, const std::string& destination, const std::string& prefix)
{
    // A total of 1 means no entries; minizip would report an error for the first file, while here
    // an empty archive is a success.
    int found = m_total > 1 ? unzGoToFirstFile(zip) : UNZ_END_OF_LIST_OF_FILE;
    for (; found == UNZ_OK; found = unzGoToNextFile(zip))
    {
        char buffer[PATH_MAX];
        unz_file_info64 info;
        if (unzGetCurrentFileInfo64(zip, &info, buffer, sizeof buffer, nullptr, 0, nullptr, 0) != UNZ_OK)
            return eUnzipErrCode::DamagedArchive;
        // minizip gives the full length even where the buffer held only a part, so a cut name is
        // recognised and skipped.
        if (info.size_filename >= sizeof buffer) continue;
        std::string name(buffer, info.size_filename);

        // With the prefix "assets/" the entry "assets/a.png" becomes "a.png". An empty prefix is
        // found at 0 and removes nothing.
        const std::size_t place = name.find(prefix);
        if (place == std::string::npos) continue;
        name.erase(place, prefix.size());
        // Must come before isInnerName and the search for the last slash, or folders written with
        // backslashes would escape both.
        std::ranges::replace(name, '\\', '/');
        const std::string path = destination + name;
        if (!isInnerName(name) || isTooLong(path)) continue;

        const std::size_t slash = name.rfind('/');
        // An archive need not list its folders, so those of each file are created before it is
        // opened.
        if (slash != std::string::npos && !createMultiLevelDir(destination + name.substr(0, slash)))
            return eUnzipErrCode::NoFolder;
        if (name.back() == '/') continue;
        if (eUnzipErrCode result = unpackEntry(zip, path); result != eUnzipErrCode::Success) return result;
        ++m_current;
    }
    return found == UNZ_END_OF_LIST_OF_FILE ? eUnzipErrCode::Success : eUnzipErrCode::DamagedArchive;
}

eUnzipErrCode UnpackZip::unpackEntry(Zip zip, const std::string& path)
{
    unz_file_info64 info;
    if (unzGetCurrentFileInfo64(zip, &info, nullptr, 0, nullptr, 0, nullptr, 0) != UNZ_OK ||
        unzOpenCurrentFile(zip) != UNZ_OK)
        return eUnzipErrCode::DamagedArchive;
    std::FILE* file = std::fopen(path.c_str(), "wb");
    if (!file)
    {
        unzCloseCurrentFile(zip);
        return eUnzipErrCode::NoSpace;
    }

    char block[65536];
    ZPOS64_T total = 0;
    bool written = true;
    // After stop() the loop ends early and the total falls short, which counts as damage. Nothing
    // resets the flag, so it also holds for later calls on this object.
    for (int size; written && !m_stopped && (size = unzReadCurrentFile(zip, block, sizeof block)) > 0;)
    {
        written = std::fwrite(block, 1, size, file) == std::size_t(size);
        total += size;
    }
    // Closing tests the checksum, but only of an entry that was read to its end.
    const bool whole = unzCloseCurrentFile(zip) == UNZ_OK && total == info.uncompressed_size;
    // Buffered data may reach the disk only on closing, so a full disk can show up here first.
    written &= std::fclose(file) == 0;
    if (whole && written) return eUnzipErrCode::Success;
    std::remove(path.c_str());
    // A failed write also leaves the entry incomplete, so written decides which of the two is
    // reported.
    return written ? eUnzipErrCode::DamagedArchive : eUnzipErrCode::NoSpace;
}

void UnpackZip::CreateFileFromZip(const std::string& archive, const std::string& output)
{
    const OpenZip zip(unzOpen64(archive.c_str()), unzClose);
    if (!zip)
        logLine("Không thể giải nén file zip!");
    else if (
        unzGoToFirstFile(zip.get()) == UNZ_OK && unpackEntry(zip.get(), output) == eUnzipErrCode::NoSpace)
        logLine("Không thể mở tập tin %s\n", output.c_str());
}
