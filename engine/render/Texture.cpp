/*
 * Turns images and raw pixels into GL textures. An Image is premultiplied, packed into the default
 * format where that differs, and passed on to the `init` that uploads pixels. Whatever changes or
 * deletes a texture calls the Renderer's `forget` first, so that waiting quads are drawn with the
 * old picture. A texture made without a GL context records its size and format but has no GL name,
 * and `setAliased` and `replace` then do nothing.
 */
#include "engine/render/Texture.h"

#include "engine/render/Image.h"
#include "engine/render/Renderer.h"

#include <GLES2/gl2.h>

namespace
{
// Applies only to textures made from an Image; with raw pixels the caller names the format.
PixelFormat defaultFormat = PixelFormat::RGBA8888;

struct Layout
{
    unsigned format, type;
};

Layout layoutOf(PixelFormat format)
{
    switch (format)
    {
    case PixelFormat::RGB565:
        return {GL_RGB, GL_UNSIGNED_SHORT_5_6_5};
    case PixelFormat::RGBA4444:
        return {GL_RGBA, GL_UNSIGNED_SHORT_4_4_4_4};
    case PixelFormat::RGBA5551:
        return {GL_RGBA, GL_UNSIGNED_SHORT_5_5_5_1};
    case PixelFormat::A8:
        return {GL_ALPHA, GL_UNSIGNED_BYTE};
    case PixelFormat::RGB888:
        return {GL_RGB, GL_UNSIGNED_BYTE};
    case PixelFormat::RGBA8888:
        break;
    }
    return {GL_RGBA, GL_UNSIGNED_BYTE};
}

// The image's pixels one after another, each made into a Word by `pack`.
template <class Word, class Pack>
std::vector<unsigned char> packed(const Image& image, Pack pack)
{
    std::vector<unsigned char> words(std::size_t(image.getWidth()) * image.getHeight() * sizeof(Word));
    const unsigned char* pixel = image.getData();
    // Without alpha a pixel takes three bytes, and `pack` is given an alpha of 255.
    int pixelSize = image.hasAlpha() ? 4 : 3;
    for (std::size_t at = 0; at < words.size(); at += sizeof(Word), pixel += pixelSize)
    {
        Word word = pack(pixel[0], pixel[1], pixel[2], image.hasAlpha() ? pixel[3] : 255);
        // Written in the machine's own byte order, as GL reads its packed 16-bit types.
        std::memcpy(&words[at], &word, sizeof word);
    }
    return words;
}

std::vector<unsigned char> packed(const Image& image, PixelFormat format)
{
    using Word = uint16_t;
    switch (format)
    {
    case PixelFormat::RGB565:
        // Red goes to bits 11 to 15, green to 5 to 10 and blue to 0 to 4: (255, 128, 0) becomes
        // 0xFC00.
        return packed<Word>(
            image, [](int r, int g, int b, int) { return Word(r >> 3 << 11 | g >> 2 << 5 | b >> 3); });
    case PixelFormat::RGBA4444:
        return packed<Word>(image, [](int r, int g, int b, int a) {
            return Word(r >> 4 << 12 | g >> 4 << 8 | b >> 4 << 4 | a >> 4);
        });
    case PixelFormat::RGBA5551:
        return packed<Word>(image, [](int r, int g, int b, int a) {
            // Alpha keeps a single bit: 127 becomes 0 and 128 becomes 1.
            return Word(r >> 3 << 11 | g >> 3 << 6 | b >> 3 << 1 | a >> 7);
        });
    case PixelFormat::RGB888:
        return packed<std::array<uint8_t, 3>>(image, [](int r, int g, int b, int) {
            return std::array{uint8_t(r), uint8_t(g), uint8_t(b)};
        });
    default:
        // Only A8 gets here, since `init` uploads without packing when the default is RGBA8888.
        return packed<uint8_t>(image, [](int, int, int, int a) { return uint8_t(a); });
    }
}
}

Texture* Texture::create(Image& image)
{
    return created(new Texture, image);
}

Texture* Texture::create(const void* pixels, PixelFormat format, int width, int height)
{
    return created(new Texture, pixels, format, width, height);
}

bool Texture::init(Image& image)
{
    // Changes the caller's image. It comes before packing, so the smaller formats hold
    // premultiplied colours too, as the standard blending expects.
    image.premultiply();
    PixelFormat own = image.hasAlpha() ? PixelFormat::RGBA8888 : PixelFormat::RGB888;
    if (defaultFormat == own || defaultFormat == PixelFormat::RGBA8888)
        return init(image.getData(), own, image.getWidth(), image.getHeight());
    // The packed bytes are a temporary that lives until the inner `init` has returned.
    return init(packed(image, defaultFormat).data(), defaultFormat, image.getWidth(), image.getHeight());
}

bool Texture::init(const void* pixels, PixelFormat format, int width, int height)
{
    // Refused before any member changes; a side of 0 is accepted.
    if (width < 0 || height < 0 || width > Image::LargestSide || height > Image::LargestSide) return false;
    m_width = width;
    m_height = height;
    m_format = format;
    if (!Renderer::get().hasContext()) return true;

    Renderer::get().forget(this);
    if (!m_name) glGenTextures(1, &m_name);
    glBindTexture(GL_TEXTURE_2D, m_name);
    // Rows follow each other without padding. GL's default alignment of 4 would misread an RGB888
    // row of 5 pixels, which takes 15 bytes.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    Layout layout = layoutOf(format);
    // GL ES 2 wants the internal format to equal the format of the pixels.
    glTexImage2D(GL_TEXTURE_2D, 0, layout.format, width, height, 0, layout.format, layout.type, pixels);
    // No mipmaps are uploaded, and GL's default filter would need them. Clamping is required in GL
    // ES 2 for sides that are not powers of two.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return true;
}

Texture::~Texture()
{
    // Has to come first, as waiting quads still need the GL name.
    Renderer::get().forget(this);
    if (m_name && Renderer::get().hasContext()) glDeleteTextures(1, &m_name);
}

void Texture::setAliased()
{
    if (!m_name) return;
    Renderer::get().forget(this);
    glBindTexture(GL_TEXTURE_2D, m_name);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
}

void Texture::replace(const void* pixels, int x, int y, int width, int height)
{
    if (!m_name) return;
    Renderer::get().forget(this);
    glBindTexture(GL_TEXTURE_2D, m_name);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    Layout layout = layoutOf(m_format);
    // The pixels must be in the format the texture was made with, and the rectangle must lie
    // within it, or GL rejects the call.
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, layout.format, layout.type, pixels);
}

void Texture::setDefaultFormat(PixelFormat format)
{
    defaultFormat = format;
}
