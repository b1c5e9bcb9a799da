/*
 * Resolves names to paths, reads whole files into memory and replaces files by way of a temporary
 * one. Reading goes through `find`, which holds the mutex while it looks for the file; the reading
 * itself runs without it. Both folders are stored with a slash at their end, because `find`
 * appends names to them directly. `replace` takes its path as it stands, without `find`.
 */
#include "engine/files/Files.h"

#include "engine/base/Log.h"
#include "engine/files/Scrambler.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <climits>
#include <cstdio>
#include <filesystem>

namespace
{
constexpr int MarkerSize = 20;

// A folder is no file, although it can be opened.
std::string ifFile(const std::string& path)
{
    std::error_code ignored;
    return std::filesystem::is_regular_file(path, ignored) ? path : "";
}
}

Files& Files::get()
{
    static auto& files = *new Files;   // never destroyed: static objects that end after it still ask for it
    return files;
}

std::string Files::find(const std::string& name)
{
    std::lock_guard lock(m_mutex);
    // Has to come before the plain slash test, which such a name would pass too. "/@shop/buy.png"
    // becomes the assets path followed by "shop/buy.png".
    if (name.starts_with("/@")) return ifFile(m_assetsPath + name.substr(2));
    if (name.starts_with('/')) return ifFile(name);
    std::string path = m_writablePath.empty() ? "" : ifFile(m_writablePath + name);
    return path.empty() ? ifFile(m_assetsPath + name) : path;
}

std::string Files::fullPathForFilename(const std::string& name)
{
    std::string path = find(name);
    return path.empty() ? name : path;
}

unsigned char* Files::getFileData(const char* name, const char* mode, unsigned long* size)
{
    *size = 0;
    const std::string path = find(name);
    std::unique_ptr<std::FILE, int (*)(std::FILE*)> file(std::fopen(path.c_str(), mode), std::fclose);
    if (!file) return nullptr;
    std::setvbuf(file.get(), nullptr, _IONBF, 0);   // buffered, the seek to the end would read a block
    std::fseek(file.get(), 0, SEEK_END);
    const long length = std::ftell(file.get());
    std::rewind(file.get());
    // The scrambler takes lengths as int, so a longer file is refused here.
    if (length < 0 || length > INT_MAX) return nullptr;

    std::unique_ptr<unsigned char[]> data(new unsigned char[length]);
    if (std::fread(data.get(), 1, length, file.get()) != size_t(length)) return nullptr;
    *size = length;
    // A marked file of 120 bytes ends up as 100 bytes at the start of the array, with *size at
    // 100. The move comes before the unscrambling, and it is a memmove because the two ranges
    // overlap.
    if (IsEncodeFileData(reinterpret_cast<char*>(data.get()), length))
    {
        *size -= MarkerSize;
        std::memmove(data.get(), data.get() + MarkerSize, *size);
        UnEncodeData(data.get(), *size);
    }
    return data.release();
}

std::string Files::getText(const std::string& name)
{
    unsigned long size;
    std::unique_ptr<unsigned char[]> data(getFileData(name.c_str(), "rb", &size));
    return std::string(reinterpret_cast<char*>(data.get()), size);
}

bool Files::replace(const std::string& path, const std::string& content)
{
    // In the same folder as the target, so that the rename stays within one file system and swaps
    // the content in one step.
    const std::string fresh = path + ".new";
    const int descriptor = open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC, S_IRUSR | S_IWUSR);
    std::FILE* file = descriptor < 0 ? nullptr : fdopen(descriptor, "wb");
    if (!file) return false;
    // fflush passes the bytes to the system and fsync to the disk. Both must succeed before the
    // rename, or a crash could leave the final name with incomplete content.
    bool written = std::fwrite(content.data(), 1, content.size(), file) == content.size() &&
                   std::fflush(file) == 0 && fsync(fileno(file)) == 0;
    // fclose stands first so that it also runs after a failed write.
    written = std::fclose(file) == 0 && written;
    if (written && std::rename(fresh.c_str(), path.c_str()) == 0) return true;
    unlink(fresh.c_str());
    return false;
}

std::string Files::getWritablePath()
{
    std::string path = getSystemWritablePath();
    logLine("---------------11111111111111111111111---getSdcardPath()===[%s]", path.c_str());
    return path;
}

std::string Files::getSystemWritablePath()
{
    std::lock_guard lock(m_mutex);
    return m_writablePath;
}

void Files::setStorageRoot(const std::string& root)
{
    std::error_code ignored;   // an empty root stays empty
    const std::string path = std::filesystem::absolute(root, ignored);
    std::lock_guard lock(m_mutex);
    m_writablePath = path + "/";
}

void Files::setAssetsFolder(const std::string& folder)
{
    std::lock_guard lock(m_mutex);
    m_assetsPath = std::filesystem::absolute(folder).string() + "/";
}
