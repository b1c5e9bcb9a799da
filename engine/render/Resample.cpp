/*
 * Scales one picture into another in three qualities. `resample` walks the target's pixels and
 * asks a `pick` function for the colour at each place in the source: the nearest pixel, a blend of
 * 2 x 2, or 4 x 4 weighed by a cubic kernel. Places near the edge go through `nearestAt`, which
 * clamps them into the source.
 */
#include "engine/render/Resample.h"

// Places in the source are fixed-point numbers with 16 bits of fraction.
namespace
{
ImageARGB32& pixelAt(const ImagePiexData& view, int64_t x, int64_t y)
{
    // Rows are stepped in bytes, since they may be longer than their pixels. Nothing is checked
    // here; callers keep x and y inside.
    auto* row = reinterpret_cast<unsigned char*>(view.pixels) + y * view.rowBytes;
    return reinterpret_cast<ImageARGB32*>(row)[x];
}

// Beyond its edges a picture goes on as it ends there.
const ImageARGB32& nearestAt(const ImagePiexData& view, int64_t x, int64_t y)
{
    return pixelAt(
        view, std::clamp<int64_t>(x, 0, view.width - 1), std::clamp<int64_t>(y, 0, view.height - 1));
}

template <class Pick>
void resample(const ImagePiexData& to, const ImagePiexData& from, bool centred, Pick pick)
{
    // Keeps the divisions below from dividing by zero and `nearestAt` from clamping to an empty
    // range.
    if (to.width <= 0 || to.height <= 0 || from.width <= 0 || from.height <= 0) return;
    const int64_t stepX = (int64_t(from.width) << 16) / to.width + 1;
    const int64_t stepY = (int64_t(from.height) << 16) / to.height + 1;
    // Centring lines up the middles of the pixels. From 4 pixels to 8 the step is 32769 and the
    // start 16384 - 32768 = -16384, a quarter of a pixel before the first one.
    const int64_t startX = centred ? stepX / 2 - 0x8000 : 0, startY = centred ? stepY / 2 - 0x8000 : 0;
    for (int y = 0; y < to.height; ++y)
        for (int x = 0; x < to.width; ++x) pixelAt(to, x, y) = pick(startX + x * stepX, startY + y * stepY);
}

// The cubic convolution kernel over distances of 0 to 2, in steps and units of 1 / 256.
constexpr auto Kernel = [] {
    // 513 entries, because `Kernel[512 - u]` reaches the last one when u is 0.
    std::array<int, 513> table{};
    for (int i = 0; i <= 512; ++i)
    {
        const double d = i / 256.0;
        const double value = d <= 1 ? (1.5 * d - 2.5) * d * d + 1 : ((-0.5 * d + 2.5) * d - 4) * d + 2;
        table[i] = int(value * 256 + 0.5);
    }
    return table;
}();

// All 16 pixels around the place lie in the source.
void ThreeOrder_Fast_Common(const ImagePiexData& from, long x, long y, ImageARGB32* result)
{
    const int u = x >> 8 & 255, v = y >> 8 & 255;
    // The four columns lie 1 + u, u, 1 - u and 2 - u away. For u = 128 the weights are -15, 144,
    // 144 and -15.
    const int columns[] = {Kernel[256 + u], Kernel[u], Kernel[256 - u], Kernel[512 - u]};
    const int rows[] = {Kernel[256 + v], Kernel[v], Kernel[256 - v], Kernel[512 - v]};
    for (int byte = 0; byte < 4; ++byte)
    {
        int sum = 0;
        for (int row = 0; row < 4; ++row)
            for (int column = 0; column < 4; ++column)
                sum += pixelAt(from, (x >> 16) - 1 + column, (y >> 16) - 1 + row).bytes[byte] *
                       columns[column] * rows[row];
        // Two weights in units of 1 / 256 leave 16 bits of fraction. Negative weights can push a
        // sum out of the byte's range, hence the clamp.
        result->bytes[byte] = std::clamp(sum >> 16, 0, 255);
    }
}

void ThreeOrder_Border_Common(const ImagePiexData& from, long x, long y, ImageARGB32* result)
{
    // Copies the neighbourhood with edge pixels repeated. The place then falls into pixel 1 of the
    // copy, so the fast version reads just its columns and rows 0 to 3.
    ImageARGB32 around[16];
    for (int i = 0; i < 16; ++i) around[i] = nearestAt(from, (x >> 16) - 1 + i % 4, (y >> 16) - 1 + i / 4);
    const long middle = 1 << 16;
    ThreeOrder_Fast_Common(
        {around, sizeof around / 4, 4, 4}, middle + (x & 0xFFFF), middle + (y & 0xFFFF), result);
}
}

void PicZoom_FunOne(const ImagePiexData& to, const ImagePiexData& from)
{
    resample(to, from, false, [&](int64_t x, int64_t y) { return nearestAt(from, x >> 16, y >> 16); });
}

void PicZoom_FunTwo(const ImagePiexData& to, const ImagePiexData& from)
{
    resample(to, from, true, [&](int64_t x, int64_t y) {
        const int u = x >> 8 & 255, v = y >> 8 & 255, both = u * v / 256;
        // They add up to 256, so an even colour stays as it is: u = 128 and v = 64 give 96, 96, 32
        // and 32.
        const int weights[] = {256 - u - v + both, u - both, v - both, both};
        int sums[4] = {};
        for (int i = 0; i < 4; ++i)
            for (int byte = 0; byte < 4; ++byte)
                sums[byte] += nearestAt(from, (x >> 16) + i % 2, (y >> 16) + i / 2).bytes[byte] * weights[i];
        ImageARGB32 result;
        for (int byte = 0; byte < 4; ++byte) result.bytes[byte] = sums[byte] / 256;
        return result;
    });
}

void PicZoom_FunThree(const ImagePiexData& to, const ImagePiexData& from)
{
    resample(to, from, true, [&](int64_t x, int64_t y) {
        const int64_t column = x >> 16, row = y >> 16;
        // The kernel reads from one pixel before the place to two after it.
        const bool inside = column > 0 && row > 0 && column + 2 < from.width && row + 2 < from.height;
        ImageARGB32 result;
        (inside ? ThreeOrder_Fast_Common : ThreeOrder_Border_Common)(from, x, y, &result);
        return result;
    });
}
