#include "engine/render/Texture.h"

#include "engine/base/Log.h"
#include "engine/render/Image.h"
#include "engine/render/Renderer.h"

#include <GLES2/gl2.h>

namespace
{
constexpr int LargestSide = 2048;

struct Layout
{
    unsigned format, type;
    int bytes;
};

Layout layoutOf(PixelFormat format)
{
    switch (format)
    {
    case PixelFormat::RGB565:
        return {GL_RGB, GL_UNSIGNED_SHORT_5_6_5, 2};
    case PixelFormat::RGBA4444:
        return {GL_RGBA, GL_UNSIGNED_SHORT_4_4_4_4, 2};
    case PixelFormat::RGBA5551:
        return {GL_RGBA, GL_UNSIGNED_SHORT_5_5_5_1, 2};
    case PixelFormat::A8:
        return {GL_ALPHA, GL_UNSIGNED_BYTE, 1};
    case PixelFormat::RGB888:
        return {GL_RGB, GL_UNSIGNED_BYTE, 3};
    case PixelFormat::RGBA8888:
        break;
    }
    return {GL_RGBA, GL_UNSIGNED_BYTE, 4};
}
}

Texture* Texture::create(const void* pixels, PixelFormat format, int width, int height)
{
    return created(new Texture, pixels, format, width, height);
}

bool Texture::init(const void* pixels, PixelFormat format, int width, int height)
{
    if (width < 0 || height < 0 || width > LargestSide || height > LargestSide)
    {
        logLine("a texture can't be %d x %d", width, height);
        return false;
    }
    m_width = width;
    m_height = height;
    m_format = format;
    if (!Renderer::get().hasContext()) return true;

    Renderer::get().flush();
    Layout layout = layoutOf(format);
    glGenTextures(1, &m_name);
    glBindTexture(GL_TEXTURE_2D, m_name);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexImage2D(GL_TEXTURE_2D, 0, layout.format, width, height, 0, layout.format, layout.type, pixels);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return true;
}

Texture::~Texture()
{
    Renderer::get().forget(this);
    if (m_name && Renderer::get().hasContext()) glDeleteTextures(1, &m_name);
}
