#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <string>

class Image;

enum class PixelFormat
{
    RGBA8888,
    RGB565,
    RGBA4444,
    RGBA5551,
    A8,
    RGB888
};

// A picture on the graphics card, always premultiplied. One pixel is one point.
class Texture : public Object
{
public:
    // Null when the size is not possible.
    static Texture* create(Image& image);   // in the default format
    static Texture* create(const void* pixels, PixelFormat format, int width, int height);
    // A texture can be given another picture by a second call.
    bool init(Image& image);
    bool init(const void* pixels, PixelFormat format, int width, int height);
    ~Texture() override;

    int getWidth() const { return m_width; }
    int getHeight() const { return m_height; }
    Size getSize() const { return {float(m_width), float(m_height)}; }
    PixelFormat getFormat() const { return m_format; }
    void setAliased();                                                       // hard pixels when it is scaled
    void replace(const void* pixels, int x, int y, int width, int height);   // in the texture's own format
    unsigned getName() const { return m_name; }                              // GL's

    // `TextureCache::removeUnused` spares a texture whose level is not 0.
    int getLevel() const { return m_level; }
    void setLevel(int level) { m_level = level; }
    int getType() const { return m_type; }   // 1: a piece of a map; unused
    void setType(int type) { m_type = type; }

    // For pictures that are loaded from now on. By default those without alpha have RGB888, the others
    // RGBA8888.
    static void setDefaultFormat(PixelFormat format);

private:
    unsigned m_name = 0;
    int m_width = 0, m_height = 0;
    PixelFormat m_format = PixelFormat::RGBA8888;
    int m_level = 0, m_type = 0;
};
