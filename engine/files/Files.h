#pragma once

#include <mutex>
#include <string>

// Finds and reads files by three rules of names: "/@name" is in the package's assets alone, any other name
// with a leading slash is that path alone, and the rest is looked for in the writable path, then in the
// assets. Reading undoes the scrambling of marked files. From any thread.
//
// Nothing is cached, and a missing file shows the player no message.
class Files
{
public:
    static Files& get();

    // The path that a name leads to, or the name unchanged when there is no such file.
    std::string fullPathForFilename(const std::string& name);

    // A new array, which the caller frees with delete[], and its length; null when there is no such file.
    unsigned char* getFileData(const char* name, const char* mode, unsigned long* size);
    std::string getText(const std::string& name);   // empty when there is no such file
    bool exists(const std::string& name) { return !find(name).empty(); }

    // All or nothing: the old content stays until the new one is safe on the disk. Only the user can read it.
    bool replace(const std::string& path, const std::string& content);

    // Where the app may write: the storage root with a slash at its end, empty until the Java side has set
    // it. The first one logs the path.
    std::string getWritablePath();
    std::string getSystemWritablePath();
    void setStorageRoot(const std::string& root);

    // The folder that stands for the package's assets here; at first the one in which the program runs.
    void setAssetsFolder(const std::string& folder);

private:
    std::string find(const std::string& name);   // empty when there is no such file

    std::mutex m_mutex;   // guards the two paths
    std::string m_writablePath, m_assetsPath;
};
