#include "ui/Updater/FileHelpers.h"

#include "common/text/Split.h"

#include <sys/stat.h>
#include <unistd.h>

#include <cstdio>
#include <filesystem>

bool isDirExist(const char* path)
{
    return path && access(path, F_OK) == 0;
}

bool isFileExistEx(const char* path)
{
    std::error_code fault;
    return path && std::filesystem::is_regular_file(path, fault) && access(path, R_OK) == 0;
}

bool createDir(const char* path)
{
    return isDirExist(path) || mkdir(path, 0755) == 0;
}

bool createMultiLevelDir(std::string path)
{
    std::ranges::replace(path, '\\', '/');
    std::error_code fault;
    std::filesystem::create_directories(path, fault);
    return !fault;
}

long long getFileSize(const std::string& path)
{
    std::error_code fault;
    const auto size = std::filesystem::file_size(path, fault);
    return fault ? 0 : size;
}

std::vector<std::string> split(const std::string& text, const std::string& delimiter)
{
    return text.empty() ? std::vector<std::string>{""} : SplitStr(text, delimiter);
}

unsigned char* loadFile(const char* path, const char* mode, unsigned long* length)
{
    if (!path || !mode || !length) return nullptr;
    *length = 0;
    std::unique_ptr<std::FILE, int (*)(std::FILE*)> file(std::fopen(path, mode), std::fclose);
    if (!file) return nullptr;
    const auto size = std::size_t(getFileSize(path));
    auto* data = new unsigned char[size];
    *length = std::fread(data, 1, size, file.get());
    return data;
}

bool isPlainName(const std::string& name)
{
    return !name.empty() && name != ".." && name.find_first_of("/\\") == std::string::npos;
}

bool isInnerName(const std::string& name)
{
    std::string path = name;
    std::ranges::replace(path, '\\', '/');
    return !path.empty() && path[0] != '/' && ("/" + path + "/").find("/../") == std::string::npos;
}
