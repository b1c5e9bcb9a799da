#pragma once

#include <string>
#include <vector>

// A file's content, cut short or with changed bytes. A text may also stay well-formed, and have absurd
// numbers or lack attributes and lines. The same seed does the same harm.
std::string damaged(std::string content, unsigned seed);

std::vector<std::string> assetsMatching(const std::string& pattern);   // the shell's, but * takes slashes

// Puts a file into the writable path, where it hides the asset of that name. Returns its path.
std::string install(const std::string& name, const std::string& content);

void damageAssets(const std::string& pattern, unsigned seed);   // about every other one of those that match
