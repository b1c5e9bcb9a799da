/*
 * Packs the contents into a new archive, one compressed entry after another, with the names
 * written as given.
 */
#include "sample/http/Zip.h"

#include <minizip/zip.h>

#include "engine/base/Log.h"

void writeZip(const std::string& path, const std::vector<std::pair<std::string, std::string>>& entries)
{
    zipFile zip = zipOpen(path.c_str(), APPEND_STATUS_CREATE);
    ASSERT(zip, "the archive can't be written");
    for (auto& [name, content] : entries)
    {
        const zip_fileinfo info{};
        zipOpenNewFileInZip(
            zip, name.c_str(), &info, nullptr, 0, nullptr, 0, nullptr, Z_DEFLATED, Z_BEST_SPEED);
        zipWriteInFileInZip(zip, content.data(), unsigned(content.size()));
        zipCloseFileInZip(zip);
    }
    // Writes the directory at the end, without which the file can't be read as an archive.
    zipClose(zip, nullptr);
}
