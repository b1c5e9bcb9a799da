/*
 * Splits a pack into names and views of its image files without copying the images, so the entries
 * point into the caller's data.
 */
#include "engine/render/ImagePack.h"

ImagePack::ImagePack(std::span<const unsigned char> data)
{
    bool isWhole = true;   // so far nothing has passed the end
    auto take = [&](std::size_t size) {
        // Once a part passes the end this stays false, and every later part is empty and every
        // later number 0, so one check per entry is enough.
        isWhole = isWhole && size <= data.size();
        auto part = data.first(isWhole ? size : 0);
        data = data.subspan(part.size());
        return part;
    };
    auto takeNumber = [&](std::size_t size) {
        uint32_t number = 0;
        std::ranges::copy(take(size), reinterpret_cast<unsigned char*>(&number));
        return number;
    };

    for (uint32_t count = takeNumber(2); count > 0; --count)
    {
        auto name = take(takeNumber(1));
        auto image = take(takeNumber(4));
        if (!isWhole) return;
        m_entries.push_back({std::string(name.begin(), name.end()), image});
    }
}

const ImagePack::Entry* ImagePack::find(const std::string& name) const
{
    // A name shorter than two characters is compared whole.
    std::size_t compared = name.size() < 2 ? std::string::npos : name.size() - 2;
    for (const Entry& entry : m_entries)
        if (entry.name.compare(0, compared, name, 0, compared) == 0) return &entry;
    return nullptr;
}
