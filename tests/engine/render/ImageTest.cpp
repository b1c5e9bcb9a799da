/*
 * Feeds the image loader with PNG and JPEG files made on the spot by libpng and libjpeg, and with
 * a container that holds a JPEG for colour and perhaps one for alpha. The helpers build the bytes,
 * `read` loads them, and `pixels` or `failure` turns the outcome into something to compare. Some
 * tests check exact pixels; the others cut, damage or falsify the bytes and expect a clean refusal
 * or a complete picture.
 */
#include "engine/render/Image.h"

#include "engine/base/Log.h"

#include <gmock/gmock.h>

#include <cstdio>
#include <random>

#include <jpeglib.h>
#include <png.h>

namespace
{
using Bytes = std::vector<unsigned char>;

struct PngKind
{
    int colorType, bits, interlace = PNG_INTERLACE_NONE;
};

// `pixels` are in the format of the file; a palette holds red and green, the latter half transparent.
Bytes png(PngKind kind, int width, int height, Bytes pixels)
{
    Bytes file;
    png_structp png = png_create_write_struct(PNG_LIBPNG_VER_STRING, nullptr, nullptr, nullptr);
    png_infop info = png_create_info_struct(png);
    auto write = [](png_structp png, png_bytep data, std::size_t size) {
        auto& file = *static_cast<Bytes*>(png_get_io_ptr(png));
        file.insert(file.end(), data, data + size);
    };
    // A lambda can serve as a C callback only without captures, so it gets `file` through the
    // pointer that libpng keeps for it.
    png_set_write_fn(png, &file, write, nullptr);
    png_set_IHDR(
        png, info, width, height, kind.bits, kind.colorType, kind.interlace, PNG_COMPRESSION_TYPE_DEFAULT,
        PNG_FILTER_TYPE_DEFAULT);
    if (kind.colorType == PNG_COLOR_TYPE_PALETTE)
    {
        const png_color colors[] = {{255, 0, 0}, {0, 255, 0}};
        const unsigned char alphas[] = {255, 128};
        png_set_PLTE(png, info, colors, 2);
        png_set_tRNS(png, info, alphas, 2, nullptr);
    }
    std::vector<png_bytep> rows;
    // The bytes of a row follow from the total, which also suits packed pixels: 2048 * 256 bytes
    // over 2048 rows give 256 bytes for 2048 one-bit pixels.
    for (int y = 0; y < height; ++y) rows.push_back(&pixels[y * pixels.size() / height]);
    png_set_rows(png, info, rows.data());
    png_write_png(png, info, PNG_TRANSFORM_IDENTITY, nullptr);
    png_destroy_write_struct(&png, &info);
    return file;
}

// One colour all over, with as many components as the colour has.
Bytes jpeg(int width, int height, Bytes color, J_COLOR_SPACE stored, bool progressive = false)
{
    jpeg_compress_struct jpeg;
    jpeg_error_mgr errors;
    jpeg.err = jpeg_std_error(&errors);
    jpeg_create_compress(&jpeg);
    unsigned char* buffer = nullptr;
    unsigned long size = 0;
    jpeg_mem_dest(&jpeg, &buffer, &size);
    jpeg.image_width = width;
    jpeg.image_height = height;
    jpeg.input_components = color.size();
    jpeg.in_color_space = color.size() == 1 ? JCS_GRAYSCALE : color.size() == 3 ? JCS_RGB : JCS_CMYK;
    jpeg_set_defaults(&jpeg);
    // Has to come after jpeg_set_defaults, which picks a stored colour space of its own, and
    // before jpeg_simple_progression, which plans its scans by that colour space.
    jpeg_set_colorspace(&jpeg, stored);
    jpeg_set_quality(&jpeg, 100, TRUE);
    if (progressive) jpeg_simple_progression(&jpeg);
    jpeg_start_compress(&jpeg, TRUE);
    Bytes row;
    for (int x = 0; x < width; ++x) row.insert(row.end(), color.begin(), color.end());
    JSAMPROW rows[] = {row.data()};
    while (jpeg.next_scanline < jpeg.image_height) jpeg_write_scanlines(&jpeg, rows, 1);
    jpeg_finish_compress(&jpeg);
    jpeg_destroy_compress(&jpeg);
    // libjpeg allocated the buffer, since it was given none, and leaves it to the caller to free.
    Bytes file(buffer, buffer + size);
    std::free(buffer);
    return file;
}

// The length goes first as four bytes, lowest first: 300 becomes 44, 1, 0, 0.
void append(Bytes& data, const Bytes& part)
{
    const uint32_t size = part.size();
    for (int shift = 0; shift < 32; shift += 8) data.push_back(size >> shift);
    data.insert(data.end(), part.begin(), part.end());
}

// The header is 18 bytes long. Byte 12 tells whether an alpha part comes before the colour, byte
// 13 whether the colours are already multiplied by it. The first length therefore starts at byte
// 18, where a later test falsifies it.
Bytes container(const Bytes& alpha, const Bytes& color, bool premultiplied = false)
{
    Bytes data = {13, 10, 13, 10, 13, 10, 13, 10, 99, 99, 99, 99, !alpha.empty(), premultiplied, 5, 0, 0, 0};
    if (!alpha.empty()) append(data, alpha);
    append(data, color);
    return data;
}

Bytes pixels(const Image& image)
{
    return Bytes(
        image.getData(), image.getData() + image.getWidth() * image.getHeight() * (image.hasAlpha() ? 4 : 3));
}

bool read(Image& image, const Bytes& data)
{
    return image.init(data.data(), data.size(), "test picture");
}

// The one line that a failed load writes; empty when it worked after all.
std::string failure(const Bytes& data)
{
    testing::internal::CaptureStderr();
    Image image;
    const bool works = read(image, data);
    std::string log = testing::internal::GetCapturedStderr();
    if (works) return "";
    EXPECT_EQ(std::count(log.begin(), log.end(), '\n'), 1) << log;
    // A failed load must not leave a half-made picture behind.
    EXPECT_EQ(image.getData(), nullptr);
    EXPECT_EQ(image.getWidth(), 0);
    return log;
}
}

TEST(Image, EveryKindOfPngBecomesRgbOrPremultipliedRgba)
{
    // Colours are multiplied by alpha and rounded to the nearest: 100 * 128 / 255 is 50.2 and
    // gives 50, 1 * 128 / 255 is 0.502 and gives 1. The one-bit rows 0x40 and 0x80 start with the
    // bits 01 and 10, so they read black, white and white, black. Samples of 16 bits shrink to 8,
    // and grey is spread over three bytes.
    const struct
    {
        PngKind kind;
        Bytes stored, expected;   // 2 x 2
    } cases[] = {
        {{PNG_COLOR_TYPE_RGB, 8},
         {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12},
         {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12}},
        {{PNG_COLOR_TYPE_RGBA, 8, PNG_INTERLACE_ADAM7},
         {255, 100, 1, 128, 9, 9, 9, 0, 1, 2, 3, 255, 255, 0, 0, 1},
         {128, 50, 1, 128, 0, 0, 0, 0, 1, 2, 3, 255, 1, 0, 0, 1}},
        {{PNG_COLOR_TYPE_GRAY, 1}, {0x40, 0x80}, {0, 0, 0, 255, 255, 255, 255, 255, 255, 0, 0, 0}},
        {{PNG_COLOR_TYPE_GRAY_ALPHA, 16},
         {255, 255, 255, 255, 0, 0, 0, 0, 255, 255, 0, 0, 0, 0, 255, 255},
         {255, 255, 255, 255, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 255}},
        {{PNG_COLOR_TYPE_PALETTE, 8},
         {0, 1, 1, 0},
         {255, 0, 0, 255, 0, 128, 0, 128, 0, 128, 0, 128, 255, 0, 0, 255}},
    };
    for (const auto& test : cases)
    {
        Image image;
        ASSERT_TRUE(read(image, png(test.kind, 2, 2, test.stored)));
        EXPECT_EQ(image.getWidth(), 2);
        EXPECT_EQ(image.getHeight(), 2);
        EXPECT_EQ(pixels(image), test.expected) << "colour type " << test.kind.colorType;
    }
}

TEST(Image, JpegsHaveThreeBytesAPixelGreyOnesToo)
{
    Image image;
    ASSERT_TRUE(read(image, jpeg(3, 2, {77}, JCS_GRAYSCALE)));
    EXPECT_FALSE(image.hasAlpha());
    EXPECT_EQ(pixels(image), Bytes(3 * 2 * 3, 77));
    // Stored as RGB, the colour is spared the conversion to YCbCr, whose rounding could change it.
    ASSERT_TRUE(read(image, jpeg(1, 1, {255, 0, 0}, JCS_RGB)));
    EXPECT_EQ(pixels(image), Bytes({255, 0, 0}));
    EXPECT_NE(failure(jpeg(2, 2, {1, 2, 3, 4}, JCS_CMYK)), "");
}

TEST(Image, TheContainerJoinsColourAndAlpha)
{
    const Bytes color = jpeg(3, 2, {200, 200, 200}, JCS_YCbCr), alpha = jpeg(3, 2, {51}, JCS_GRAYSCALE);
    Image image;
    const Bytes raw = container(alpha, color);
    // Called directly, this joins the two parts but leaves the colours unmultiplied; `init` does
    // the multiplying, as the next load shows.
    ASSERT_TRUE(image._ConverToPngData(raw.data(), raw.size()));
    EXPECT_TRUE(image.hasAlpha());
    EXPECT_FALSE(image.isPremultiplied());
    EXPECT_EQ(image.getBitsPerComponent(), 5);
    // Six pixels with three colour bytes each make 18; the alpha bytes are 51 and do not count.
    EXPECT_THAT(pixels(image), testing::Contains(200).Times(18));
    EXPECT_EQ(image.getData()[3], 51);

    ASSERT_TRUE(read(image, raw));
    // 200 * 51 / 255 = 40. With the premultiplied flag set, the 200 must stay as it is.
    EXPECT_EQ(image.getData()[0], 40);
    ASSERT_TRUE(read(image, container(alpha, color, true)));
    EXPECT_EQ(image.getData()[0], 200);

    ASSERT_TRUE(read(image, container({}, jpeg(2, 2, {9, 9, 9}, JCS_RGB))));
    EXPECT_FALSE(image.hasAlpha());
    EXPECT_EQ(pixels(image), Bytes(12, 9));
}

TEST(Image, AContainerThatDoesNotFitIsRefused)
{
    const Bytes color = jpeg(8, 8, {1, 2, 3}, JCS_YCbCr), alpha = jpeg(8, 8, {5}, JCS_GRAYSCALE);
    Bytes negative = container(alpha, color);
    // Byte 21 is the highest of the first length, so as a signed number the length is now below
    // zero.
    negative[21] = 0xFF;
    Bytes tooLong = container({}, color);
    // Without alpha, byte 18 is the lowest of the colour's length, which now claims one byte more
    // than there is.
    ++tooLong[18];
    // The alpha of 64 x 1 has as many pixels as the colour of 8 x 8, so comparing the areas alone
    // would let it through. Colour stored as RGB is refused beside an alpha part, though the test
    // above reads it without one.
    for (const Bytes& data :
         {container(jpeg(8, 9, {5}, JCS_GRAYSCALE), color), container(jpeg(64, 1, {5}, JCS_GRAYSCALE), color),
          container(alpha, jpeg(8, 8, {1, 2, 3}, JCS_RGB)), container({}, {}), negative, tooLong})
        EXPECT_NE(failure(data), "");
    EXPECT_FALSE(Image()._ConverToPngData(nullptr, 100));
    EXPECT_FALSE(Image()._ConverToPngData(color.data(), color.size()));
}

TEST(Image, APictureThatIsCutOffFailsWithOneLine)
{
    // Noise hardly compresses, so the PNG is long and most cuts fall within its pixels. The
    // generator starts from its default seed, which makes each run the same.
    Bytes noise(32 * 32 * 4);
    std::minstd_rand random;
    for (auto& byte : noise) byte = random();
    const Bytes color = jpeg(40, 40, {1, 200, 3}, JCS_YCbCr), alpha = jpeg(40, 40, {5}, JCS_GRAYSCALE, true);
    // At least 21 bytes are missing from each cut, because a file that lacks only its last few can
    // still hold all its pixels.
    for (const Bytes& whole : {png({PNG_COLOR_TYPE_RGBA, 8}, 32, 32, noise), color, container(alpha, color)})
        for (std::size_t size = 0; size + 20 < whole.size(); size += 7)
            EXPECT_NE(failure(Bytes(whole.begin(), whole.begin() + size)), "") << size;
}

// As some programs write them.
TEST(Image, AJpegWithAllItsPixelsIsReadDespiteAWarning)
{
    Bytes odd = jpeg(40, 40, {9, 9, 9}, JCS_YCbCr);
    const Bytes scan = {0xFF, 0xDA, 0, 12, 3};
    // The pattern covers five bytes and the three components take two each, which makes 11. There
    // the scan's first coefficient is given, and in the byte after it the last.
    const auto parameters = std::search(odd.begin(), odd.end(), scan.begin(), scan.end()) + 11;
    ASSERT_EQ(parameters[1], 63);   // the last coefficient, which says nothing in a file of one scan
    parameters[1] = 0;

    Bytes endless = jpeg(40, 40, {9, 9, 9}, JCS_YCbCr),
          endlessAlpha = jpeg(40, 40, {255}, JCS_GRAYSCALE, true);
    // The last two bytes are the marker that ends a JPEG; all the pixel data stays.
    for (Bytes* file : {&endless, &endlessAlpha}) file->resize(file->size() - 2);

    for (const Bytes& file : {odd, endless, container(endlessAlpha, odd), container({}, endless)})
    {
        Image image;
        ASSERT_TRUE(read(image, file));
        // The last pixel is the one that would be wrong if decoding had stopped early. The alpha
        // is 255, so the 9 is not changed by it.
        const unsigned char* last = image.getData() + (40 * 40 - 1) * (image.hasAlpha() ? 4 : 3);
        EXPECT_EQ(Bytes(last, last + 3), Bytes({9, 9, 9}));
    }
}

// The picture would be there, but coarse or grey.
TEST(Image, AJpegWithoutItsLastScansFails)
{
    const Bytes whole = jpeg(40, 40, {1, 200, 3}, JCS_YCbCr, true);
    const Bytes mark = {0xFF, 0xDA};
    int scans = 0;
    // Each round cuts the file just before a scan starts, the first one at nothing at all. The
    // search goes on from scan + 1, or it would find the same mark again.
    for (auto scan = whole.begin(); scan != whole.end(); ++scans)
    {
        EXPECT_NE(failure(Bytes(whole.begin(), scan)), "") << scans;
        scan = std::search(scan + 1, whole.end(), mark.begin(), mark.end());
    }
    // The empty file and the cuts before each of the ten scans.
    EXPECT_EQ(scans, 11);
}

TEST(Image, DamagedBytesNeverGetOut)
{
    // Thousands of rounds may each write a line, so the log is off until the loop is done.
    setLogEnabled(false);
    std::minstd_rand random;
    const Bytes color = jpeg(24, 24, {1, 200, 3}, JCS_YCbCr, true), alpha = jpeg(24, 24, {5}, JCS_GRAYSCALE);
    for (const Bytes& whole :
         {png({PNG_COLOR_TYPE_PALETTE, 8, PNG_INTERLACE_ADAM7}, 16, 16, Bytes(256, 1)), color,
          container(alpha, color)})
        for (int round = 0; round < 2000; ++round)
        {
            Bytes data = whole;
            // Overwrites one to four bytes, as `i` starts between 0 and 3 and 0 still counts.
            for (int i = random() % 4; i >= 0; --i) data[random() % data.size()] = random();
            Image image;
            const bool works = read(image, data);
            // Damage may go unnoticed and the picture still load; what must hold is that the
            // result and the presence of pixels agree.
            EXPECT_EQ(works, image.getData() != nullptr);
        }
    setLogEnabled(true);
}

// A few bytes that claim to be a huge picture take no memory for it.
TEST(Image, ASizeThatTheDataCannotFillIsRefused)
{
    Bytes huge = jpeg(8, 8, {5}, JCS_GRAYSCALE);
    const Bytes frame = {0xFF, 0xC0, 0, 11, 8};
    auto size = std::search(huge.begin(), huge.end(), frame.begin(), frame.end()) + frame.size();
    // Height and width follow the five bytes of the pattern with two bytes each, so both become
    // 0xFDFD, which is 65021.
    std::fill(size, size + 4, 0xFD);
    EXPECT_THAT(failure(huge), testing::HasSubstr("size is not possible"));
    EXPECT_THAT(   // no texture is so wide
        failure(png({PNG_COLOR_TYPE_GRAY, 1}, 2049, 1, Bytes(257))),
        testing::HasSubstr("size is not possible"));

    Image image;   // while the best packed picture passes
    // Here 524,288 bytes of packed pixels unfold to 12,582,912 bytes of RGB, and the size check
    // has to allow that.
    EXPECT_TRUE(read(image, png({PNG_COLOR_TYPE_GRAY, 1}, 2048, 2048, Bytes(2048 * 256))));
}
