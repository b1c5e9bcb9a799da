/*
 * Draws one small generated picture under many transformations: turned and scaled, tinted and
 * faded, flipped, and beside them a half transparent layer. The picture is lopsided on purpose,
 * and all sprites share its one texture.
 */
#include "engine/scene/Layer.h"
#include "engine/scene/Sprite.h"
#include "tests/gallery/Gallery.h"

namespace
{
// A picture with a lighter frame and a dark corner at its upper left, so that turns and flips show.
Texture* plate()
{
    std::vector<uint32_t> pixels(64 * 64);
    for (int y = 0; y < 64; ++y)
        for (int x = 0; x < 64; ++x)
        {
            bool frame = x < 4 || y < 4 || x >= 60 || y >= 60;
            // The dark corner is tested before the frame, so it covers the frame there: pixel (2,
            // 2) is dark, while (30, 2) belongs to the frame.
            pixels[y * 64 + x] = x < 24 && y < 24 ? 0xff402010 : frame ? 0xffffffff : 0xffc0a080;
        }
    return Texture::create(pixels.data(), PixelFormat::RGBA8888, 64, 64);
}

GalleryPage sprites("sprites", [](Node* page) {
    Texture* picture = plate();
    // Turns run from 0 to 315 degrees and scales from 0.6 to 1.3.
    for (int i = 0; i < 8; ++i)
        put(page, Sprite::createWithTexture(picture))
            .at(100 + i * 105, 500)
            .rotation(i * 45)
            .scale(0.6f + i * 0.1f);
    const Color3 colors[] = {{255, 80, 80}, {80, 255, 80}, {80, 80, 255}, Gold};
    for (int i = 0; i < 4; ++i)
        put(page, Sprite::createWithTexture(picture))
            .at(100 + i * 105, 350)
            .color(colors[i])
            .opacity(255 - i * 60);
    Sprite* flipped = put(page, Sprite::createWithTexture(picture)).at(520, 350);
    flipped->setFlipX(true);
    flipped = put(page, Sprite::createWithTexture(picture)).at(625, 350);
    flipped->setFlipY(true);
    put(page, ColorLayer::create({200, 40, 40, 128}, 200, 60)).at(700, 330);
});
}
