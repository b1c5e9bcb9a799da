#pragma once

#include <string>
#include <vector>

// Files and folders of the updater, by whole paths. From any thread.

bool isDirExist(const char* path);
bool isFileExistEx(const char* path);             // it can be read
bool createDir(const char* path);                 // one level; true when it is there already
bool createMultiLevelDir(std::string path);       // either slash parts the levels
long long getFileSize(const std::string& path);   // 0 when there is no such file

// Empty pieces, too.
std::vector<std::string> split(const std::string& text, const std::string& delimiter);   // unused
// A new array, which the caller deletes, and its length; null when the file can't be read.
unsigned char* loadFile(const char* path, const char* mode, unsigned long* length);

// Whether a name from outside stays in the folder that it is joined to: as a file right there, or anywhere
// below.
bool isPlainName(const std::string& name);
bool isInnerName(const std::string& name);
