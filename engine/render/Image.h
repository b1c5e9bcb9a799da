#pragma once

#include "engine/base/Object.h"

#include <cstdint>
#include <memory>
#include <string>

// A decoded picture: 3 bytes (RGB) or 4 bytes (RGBA) a pixel, rows from the top without gaps.
//
// Files are PNG, JPEG, or a container of JPEGs: the alpha channel, if there is one, and then the colours.
// What `init` has read is premultiplied. An image that is not pooled may be used on any thread.
class Image : public Object
{
public:
    static constexpr int LargestSide = 2048;   // of a texture, which every picture becomes

    // Null, with a line in the log, when it can't be read.
    static Image* create(const std::string& file) { return created(new Image, file); }
    bool init(const std::string& file);
    bool init(const unsigned char* data, std::size_t size, const std::string& nameForLog);

    uint16_t getWidth() const { return m_width; }
    uint16_t getHeight() const { return m_height; }
    bool hasAlpha() const { return m_hasAlpha; }
    bool isPremultiplied() const { return m_premultiplied; }
    int getBitsPerComponent() const { return m_bitsPerComponent; }
    unsigned char* getData() const { return m_data.get(); }

    // Multiplies the colours by alpha unless that has been done.
    void premultiply();

    // Reads the container; false when the data is something else or damaged.
    bool _ConverToPngData(const void* data, int length);
    // Gives every pixel an alpha of 255 when there is none yet.
    void _ConverToHasAlpha();   // unused
    // Takes over an array of pixels. Unused.
    void _SetImgData(
        unsigned char* data, int width, int height, bool hasAlpha, bool premultiplied, int bitsPerComponent);

private:
    bool decodePng(const unsigned char* data, std::size_t size);
    bool decodeJpeg(const unsigned char* data, std::size_t size, int bytesPerPixel = 3);
    // Four bytes a pixel, of which the last stays open.
    bool _initWithJpgDataEx(const void* data, int length);
    bool makeRoom(uint32_t width, uint32_t height, int bytesPerPixel, std::size_t dataSize);
    void clear();

    uint16_t m_width = 0, m_height = 0;
    bool m_hasAlpha = false, m_premultiplied = false;
    int m_bitsPerComponent = 0;
    std::unique_ptr<unsigned char[]> m_data;
    std::string m_fault;   // what is wrong with the data
};
