#pragma once

#include <string>
#include <utility>
#include <vector>

// Writes a zip archive of names and contents, whatever the names.
void writeZip(const std::string& path, const std::vector<std::pair<std::string, std::string>>& entries);
