#pragma once

#include "engine/base/Object.h"

#include <cstdint>
#include <memory>
#include <string>

// A decoded picture: 3 bytes (RGB) or 4 bytes (RGBA) a pixel, rows from the top without gaps.
class Image : public Object
{
public:
    static Image* create(const std::string& file);   // null, with a line in the log, when it can't be read
    static Image* create(const unsigned char* data, std::size_t size);

    uint16_t getWidth() const { return m_width; }
    uint16_t getHeight() const { return m_height; }
    bool hasAlpha() const { return m_hasAlpha; }
    bool isPremultiplied() const { return m_premultiplied; }
    int getBitsPerComponent() const { return m_bitsPerComponent; }
    unsigned char* getData() const { return m_data.get(); }

protected:
    uint16_t m_width = 0, m_height = 0;
    bool m_hasAlpha = false, m_premultiplied = false;
    int m_bitsPerComponent = 0;
    std::unique_ptr<unsigned char[]> m_data;
};
