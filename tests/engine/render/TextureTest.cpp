/*
 * Checks textures made from picture files and from raw pixels by drawing them and reading the
 * screen back. The first test loads one half-transparent picture in each listed pixel format,
 * which must be set before the sprite is created. The second one covers the byte order, partial
 * replacement and size limits.
 */
#include "engine/render/Texture.h"

#include "engine/scene/Sprite.h"
#include "tests/PictureStage.h"

using TextureTest = PictureStage;

TEST_F(TextureTest, PicturesAreLoadedInTheDefaultFormat)
{
    assets.write("color.png", Assets::png(20, 20, Color4(255, 130, 66, 128)));
    struct Row
    {
        PixelFormat format;
        Color4 drawn;   // on black
    };
    // Colours are multiplied by alpha before they are packed: red 255 at alpha 128 becomes 128.
    // Five bits hold that as 16 of 31, which is drawn as 132; four bits hold it as 8 of 15, drawn
    // as 136.
    const Row rows[] = {{PixelFormat::RGBA8888, {128, 65, 33}}, {PixelFormat::RGB565, {132, 65, 33}},
                        {PixelFormat::RGBA4444, {136, 68, 34}}, {PixelFormat::RGBA5551, {132, 66, 33}},
                        {PixelFormat::RGB888, {128, 65, 33}},   {PixelFormat::A8, {0, 0, 0}}};
    for (const Row& row : rows)
    {
        Texture::setDefaultFormat(row.format);
        Sprite* sprite = put(scene, Sprite::create("color.png")).anchor(0, 0);
        // The default format is global, so it is put back as soon as the picture is loaded.
        Texture::setDefaultFormat(PixelFormat::RGBA8888);
        EXPECT_EQ(sprite->getTexture()->getFormat(), row.format);
        step();
        Color4 drawn = pixel(10, 10);
        EXPECT_NEAR(drawn.r, row.drawn.r, 1);
        EXPECT_NEAR(drawn.g, row.drawn.g, 1);
        EXPECT_NEAR(drawn.b, row.drawn.b, 1);
        sprite->removeFromParent();
        // Otherwise the next round would find "color.png" in the cache, still in the format of
        // this one.
        TextureCache::get().removeAll();
    }
}

TEST_F(TextureTest, HoldsPixelsFromMemoryUpToItsLargestSize)
{
    // Red is the lowest byte: 0xffccccdd is red 0xdd, green and blue 0xcc, and opaque.
    std::vector<uint32_t> pixels(2 * 24, 0xffccccdd);
    Texture* texture = Texture::create(pixels.data(), PixelFormat::RGBA8888, 2, 24);
    put(scene, Sprite::createWithTexture(texture)).anchor(0, 0);
    step();
    EXPECT_EQ(pixel(1, 12), Color4(0xdd, 0xcc, 0xcc));
    const uint32_t blue = 0xffff0000;
    texture->replace(&blue, 0, 0, 1, 1);
    step();
    // Row 0 of the texture is the top one, while the screen counts upwards, so it shows at y = 23
    // of 24.
    EXPECT_EQ(pixel(0, 23), Color4(0, 0, 255));

    EXPECT_NE(Texture::create(nullptr, PixelFormat::A8, 2048, 2048), nullptr);
    // 2048 is the longest side allowed, even if the other side is 1.
    EXPECT_EQ(Texture::create(nullptr, PixelFormat::A8, 2049, 1), nullptr);
    EXPECT_EQ(Texture::create(nullptr, PixelFormat::A8, 1, -1), nullptr);
}
