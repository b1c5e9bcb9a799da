/*
 * Holds colours as bytes, opaque white by default; a Color3 converts to a Color4 by itself, with
 * full alpha.
 */
#pragma once

#include <cstdint>

struct Color3
{
    uint8_t r = 255, g = 255, b = 255;

    bool operator==(const Color3&) const = default;
};

struct Color4
{
    uint8_t r = 255, g = 255, b = 255, a = 255;

    Color4() = default;
    constexpr Color4(uint8_t r, uint8_t g, uint8_t b, uint8_t a = 255) : r(r), g(g), b(b), a(a) {}
    constexpr Color4(Color3 color, uint8_t alpha = 255) : Color4(color.r, color.g, color.b, alpha) {}
    bool operator==(const Color4&) const = default;
};

inline Color4 premultiplied(Color4 color)
{
    /* The product is an int and can't overflow the byte. The division rounds down: 200 at alpha
       128 gives 100. */
    auto part = [&](uint8_t value) { return uint8_t(value * color.a / 255); };
    return {part(color.r), part(color.g), part(color.b), color.a};
}

inline constexpr Color3 White{255, 255, 255}, Black{0, 0, 0}, Gold{255, 215, 0};
inline constexpr Color3 Red{255, 0, 0}, Green{0, 255, 0};
