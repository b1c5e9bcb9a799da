#pragma once

#include <span>
#include <string>
#include <vector>

// A file of many image files. Little-endian: a 16-bit count; for each image an 8-bit length and its name, a
// 32-bit size and the image file.
class ImagePack
{
public:
    struct Entry
    {
        std::string name;
        std::span<const unsigned char> image;
    };

    explicit ImagePack(std::span<const unsigned char> data);   // which must outlive it

    // In their order, up to the first that passes the end of the data.
    const std::vector<Entry>& getEntries() const { return m_entries; }

    // The first image of that name, or of one that differs in the last two characters alone; null without
    // one.
    const Entry* find(const std::string& name) const;

private:
    std::vector<Entry> m_entries;
};
