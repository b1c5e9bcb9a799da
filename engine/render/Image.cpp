/*
 * Decodes PNG, JPEG and a container of JPEGs into one array of pixels. `init` tells the kind by
 * the first bytes, hands the data to a decoder and multiplies the colours by alpha at the end. A
 * decoder learns the size from the file's header, gets its array from `makeRoom` and fills it row
 * by row. Both libraries report errors by a long jump back into the decoder, which frees the
 * library's state, empties the image and returns false, with the reason left in `m_fault` for the
 * log.
 */
#include "engine/render/Image.h"

#include "engine/base/Log.h"
#include "engine/files/Files.h"

#include <csetjmp>
#include <cstdio>
#include <new>
#include <span>

#include <jpeglib.h>
#include <png.h>

#include <jerror.h>   // after jpeglib.h, whose version decides its numbers

namespace
{
// The container, little-endian: marker, two sizes that say nothing, has-alpha, premultiplied, bits per
// component; then the alpha JPEG, if there is one, and the colour JPEG, each behind its length.
constexpr unsigned char ContainerMarker[] = {'\r', '\n', '\r', '\n', '\r', '\n', '\r', '\n'};
// The bits per component fill bytes 14 to 17, so the first length stands at 18. The smallest
// container is that header and one length of 4 bytes: 18 + 4 = 22.
constexpr int HasAlphaAt = 12, PremultipliedAt = 13, BitsAt = 14, JpegsAt = 18, SmallestContainer = 22;

constexpr char ImpossibleSize[] = "its size is not possible";

bool isContainer(const unsigned char* data, std::size_t size)
{
    return data && size >= SmallestContainer &&
           std::memcmp(data, ContainerMarker, sizeof ContainerMarker) == 0;
}

// Takes a length and as many bytes off the data; nothing when they pass its end.
std::span<const unsigned char> takeJpeg(std::span<const unsigned char>& data)
{
    uint32_t size;
    if (data.size() < sizeof size) return {};
    std::memcpy(&size, data.data(), sizeof size);
    data = data.subspan(sizeof size);
    // Compares with what is left instead of adding to an offset, so that a huge length cannot wrap
    // around.
    if (size > data.size()) return {};
    auto jpeg = data.first(size);
    data = data.subspan(size);
    return jpeg;
}

// libjpeg's own handler would end the process.
struct JpegErrors : jpeg_error_mgr
{
    std::string* fault;
    std::jmp_buf back;
};

// Whether the last scan of every colour has begun: its table is known then, and `coef_bits` tells that no bit
// is still to come.
bool hasBegunAllScans(const jpeg_decompress_struct& jpeg)
{
    // A component's `quant_table` is set when its first scan begins. In a progressive file
    // `coef_bits` holds -1 for a coefficient not yet seen and then the number of its low bits
    // still missing, so all of them have to be 0.
    for (int i = 0; i < jpeg.num_components; ++i)
        if (!jpeg.comp_info[i].quant_table ||
            (jpeg.progressive_mode && std::ranges::any_of(jpeg.coef_bits[i], std::identity())))
            return false;
    return true;
}

// libjpeg does not expect an error handler to return; the jump lands at the setjmp in
// `decodeJpeg`.
[[noreturn]] void onJpegError(j_common_ptr jpeg)
{
    auto* errors = static_cast<JpegErrors*>(jpeg->err);
    char text[JMSG_LENGTH_MAX];
    errors->format_message(jpeg, text);
    *errors->fault = text;
    std::longjmp(errors->back, 1);
}

// libjpeg would paint grey over pixels that are damaged or missing. The other warnings cost no pixel.
void onJpegWarning(j_common_ptr jpeg, int level)
{
    constexpr int Damages[] = {JWRN_HIT_MARKER, JWRN_HUFF_BAD_CODE, JWRN_ARITH_BAD_CODE, JWRN_MUST_RESYNC};
    // Negative levels are warnings. The others are trace messages, for which 0 stands in, a code
    // that is not in the list.
    const int warning = level < 0 ? jpeg->err->msg_code : 0;
    // An early end alone is no fault once every final scan has begun, so a file that merely lacks
    // its end marker is still accepted.
    if (std::ranges::count(Damages, warning) ||
        (warning == JWRN_JPEG_EOF && !hasBegunAllScans(*reinterpret_cast<j_decompress_ptr>(jpeg))))
        onJpegError(jpeg);
}
}

bool Image::init(const std::string& file)
{
    unsigned long size;
    std::unique_ptr<unsigned char[]> data(Files::get().getFileData(file.c_str(), "rb", &size));
    if (data) return init(data.get(), size, file);
    logLine("%s: no such picture", file.c_str());
    return false;
}

bool Image::init(const unsigned char* data, std::size_t size, const std::string& nameForLog)
{
    // A JPEG starts with FF D8. Whatever is neither that nor a container goes to the PNG decoder,
    // whose complaint then reaches the log; empty data fails there with "it ends too early".
    const bool isJpeg = size > 2 && data[0] == 0xFF && data[1] == 0xD8;
    if (isContainer(data, size) ? _ConverToPngData(data, size)
        : isJpeg                ? decodeJpeg(data, size)
                                : decodePng(data, size))
    {
        premultiply();
        return true;
    }
    logLine("%s is damaged or no picture: %s", nameForLog.c_str(), m_fault.c_str());
    return false;
}

void Image::premultiply()
{
    if (!m_hasAlpha || m_premultiplied) return;
    unsigned char* end = m_data.get() + std::size_t(m_width) * m_height * 4;
    for (unsigned char* pixel = m_data.get(); pixel != end; pixel += 4)
    {
        const unsigned alpha = pixel[3];
        if (alpha == 255) continue;
        // Adding 127 rounds to the nearest value: colour 200 at alpha 128 gives (25600 + 127) /
        // 255 = 100. Opaque pixels would come out unchanged and are skipped above.
        for (int i = 0; i < 3; ++i) pixel[i] = (pixel[i] * alpha + 127) / 255;
    }
    m_premultiplied = true;
}

void Image::clear()
{
    m_data.reset();
    m_width = m_height = 0;
    m_hasAlpha = m_premultiplied = false;
    m_bitsPerComponent = 0;
}

bool Image::makeRoom(uint32_t width, uint32_t height, int bytesPerPixel, std::size_t dataSize)
{
    // Deflate packs 1032 bytes into one at best, and a byte holds 8 pixels at most; JPEG stays far below
    // that.
    constexpr std::size_t MostPixelsInAByte = 1032 * 8;
    const std::size_t pixels = std::size_t(width) * height;
    // Gives the old pixels back before asking for new ones, and leaves the image empty if that
    // fails.
    clear();
    // Keeps a tiny file from claiming a huge array: 2048 x 2048 pixels need at least 4,194,304 /
    // 8256, so 509 bytes of data. Exhausted memory ends as false too, because this `new` does not
    // throw.
    if (width <= LargestSide && height <= LargestSide && pixels <= dataSize * MostPixelsInAByte)
        m_data.reset(new (std::nothrow) unsigned char[pixels * bytesPerPixel]);
    if (!m_data) return false;
    m_width = width;
    m_height = height;
    m_hasAlpha = bytesPerPixel == 4;
    m_bitsPerComponent = 8;
    return true;
}

bool Image::decodePng(const unsigned char* data, std::size_t size)
{
    auto onError = [](png_structp png, const char* message) {
        static_cast<Image*>(png_get_error_ptr(png))->m_fault = message;
        png_longjmp(png, 1);
    };
    auto onWarning = [](png_structp, const char*) {};
    auto read = [](png_structp png, png_bytep to, std::size_t count) {
        auto& rest = *static_cast<std::span<const unsigned char>*>(png_get_io_ptr(png));
        if (count > rest.size()) png_error(png, "it ends too early");
        std::memcpy(to, rest.data(), count);
        rest = rest.subspan(count);
    };

    std::span rest(data, size);
    png_structp png = png_create_read_struct(PNG_LIBPNG_VER_STRING, this, onError, onWarning);
    png_infop info = png_create_info_struct(png);
    if (!info) return false;
    // Errors raised by libpng or by the lambdas above come back here. The jump runs no
    // destructors, so nothing that needs one may be created in this function after this line.
    if (setjmp(png_jmpbuf(png)))
    {
        png_destroy_read_struct(&png, &info, nullptr);
        clear();
        return false;
    }

    png_set_read_fn(png, &rest, read);
#ifdef PNG_IGNORE_ADLER32   // every chunk has a checksum of its own
    png_set_option(png, PNG_IGNORE_ADLER32, PNG_OPTION_ON);
#endif
    png_read_info(png, info);
    // The next three calls bring palettes, grey, transparency chunks and 16-bit samples to 8-bit
    // RGB or RGBA. They must precede `png_read_update_info`, after which libpng reports the
    // converted channels and row size.
    png_set_expand(png);
    png_set_scale_16(png);
    png_set_gray_to_rgb(png);
    const int passes = png_set_interlace_handling(png);
    png_read_update_info(png, info);
    if (!makeRoom(
            png_get_image_width(png, info), png_get_image_height(png, info), png_get_channels(png, info),
            size))
        png_error(png, ImpossibleSize);

    const std::size_t rowSize = png_get_rowbytes(png, info);
    // An interlaced file takes seven passes over the same rows, each adding pixels to what the
    // earlier ones left in the array; other files take one.
    for (int pass = 0; pass < passes; ++pass)
        for (int y = 0; y < m_height; ++y) png_read_row(png, m_data.get() + y * rowSize, nullptr);
    png_destroy_read_struct(&png, &info, nullptr);
    return true;
}

bool Image::decodeJpeg(const unsigned char* data, std::size_t size, int bytesPerPixel)
{
    // Zeroed, so that `jpeg_destroy_decompress` finds nothing to free if the creation itself
    // fails.
    jpeg_decompress_struct jpeg{};
    JpegErrors errors;
    errors.fault = &m_fault;
    jpeg.err = jpeg_std_error(&errors);
    errors.error_exit = onJpegError;
    errors.emit_message = [](j_common_ptr, int) {};
    if (setjmp(errors.back))
    {
        jpeg_destroy_decompress(&jpeg);
        clear();
        return false;
    }

    jpeg_create_decompress(&jpeg);
    jpeg_mem_src(&jpeg, data, size);
    jpeg_read_header(&jpeg, TRUE);
    // Until the header is read warnings are dropped; from here on one may mean lost pixels and can
    // end the decoding.
    errors.emit_message = onJpegWarning;
    const bool refused = bytesPerPixel == 4 && jpeg.jpeg_color_space == JCS_RGB;
    if (refused || !makeRoom(jpeg.image_width, jpeg.image_height, bytesPerPixel, size))
    {
        m_fault = refused ? "it is stored as RGB" : ImpossibleSize;
        // Takes the same way out as libjpeg's own errors, so the clean-up above serves both.
        std::longjmp(errors.back, 1);
    }
    // The fourth byte of RGBX is not set to anything useful, so the caller has to write the alpha
    // itself.
    jpeg.out_color_space = bytesPerPixel == 4 ? JCS_EXT_RGBX : JCS_RGB;
    jpeg_start_decompress(&jpeg);
    while (jpeg.output_scanline < jpeg.output_height)
    {
        JSAMPROW row = m_data.get() + std::size_t(jpeg.output_scanline) * m_width * bytesPerPixel;
        jpeg_read_scanlines(&jpeg, &row, 1);
    }
    jpeg_destroy_decompress(&jpeg);
    return true;
}

bool Image::_initWithJpgDataEx(const void* data, int length)
{
    return decodeJpeg(static_cast<const unsigned char*>(data), length, 4);
}

bool Image::_ConverToPngData(const void* data, int length)
{
    clear();
    const auto* header = static_cast<const unsigned char*>(data);
    if (length < 0 || !isContainer(header, length)) return false;

    const bool hasAlpha = header[HasAlphaAt];
    std::span rest(header + JpegsAt, length - JpegsAt);
    std::span<const unsigned char> alphaJpeg;
    // The alpha JPEG lies before the colours, and `takeJpeg` moves `rest` past what it takes, so
    // the order of these calls is that of the file.
    if (hasAlpha) alphaJpeg = takeJpeg(rest);
    const auto colorJpeg = takeJpeg(rest);
    if (colorJpeg.empty() || (hasAlpha && alphaJpeg.empty()))
    {
        m_fault = "its parts pass its end";
        return false;
    }

    if (hasAlpha)
    {
        if (!_initWithJpgDataEx(colorJpeg.data(), colorJpeg.size())) return false;
        Image alpha;
        if (!alpha.decodeJpeg(alphaJpeg.data(), alphaJpeg.size()) || alpha.m_width != m_width ||
            alpha.m_height != m_height)
        {
            // Replaces any reason that the alpha's decoder gave, which is stored in the other
            // image and would not be logged.
            m_fault = "its alpha does not fit";
            clear();
            return false;
        }
        const std::size_t pixels = std::size_t(m_width) * m_height;
        // The alpha picture was decoded to RGB, and its red byte serves as alpha: for pixel 5,
        // byte 15 goes to byte 23.
        for (std::size_t i = 0; i < pixels; ++i) m_data[i * 4 + 3] = alpha.m_data[i * 3];
    }
    else if (!decodeJpeg(colorJpeg.data(), colorJpeg.size()))
        return false;
    m_hasAlpha = hasAlpha;
    // When the header says that the colours are multiplied already, `premultiply` leaves them
    // alone; doing it twice would darken them.
    m_premultiplied = header[PremultipliedAt];
    std::memcpy(&m_bitsPerComponent, header + BitsAt, sizeof m_bitsPerComponent);
    return true;
}

void Image::_ConverToHasAlpha()
{
    if (!m_data || m_hasAlpha) return;
    const std::size_t pixels = std::size_t(m_width) * m_height;
    std::unique_ptr<unsigned char[]> data(new unsigned char[pixels * 4]);
    for (std::size_t i = 0; i < pixels; ++i)
    {
        std::memcpy(&data[i * 4], &m_data[i * 3], 3);
        data[i * 4 + 3] = 255;
    }
    m_data = std::move(data);
    m_hasAlpha = true;
}

void Image::_SetImgData(
    unsigned char* data, int width, int height, bool hasAlpha, bool premultiplied, int bitsPerComponent)
{
    // Refused arguments change nothing, and the array stays the caller's. An accepted one must
    // come from `new[]`, as it is freed with `delete[]`.
    if (!data || width <= 0 || height <= 0 || width > UINT16_MAX || height > UINT16_MAX) return;
    m_data.reset(data);
    m_width = width;
    m_height = height;
    m_hasAlpha = hasAlpha;
    m_premultiplied = premultiplied;
    m_bitsPerComponent = bitsPerComponent;
}
