/*
 * Drives the shared texture cache through its three ways in: a file, bytes in memory, and a pack
 * read in the background. Textures are kept under their names, and the tests compare pointers and
 * reference counts to see who still holds them. Answers for pictures not there yet come while
 * frames are stepped, and a Receiver writes them down in order.
 */
#include "engine/render/TextureCache.h"

#include "engine/scene/Sprite.h"
#include "tests/Patience.h"
#include "tests/PictureStage.h"

namespace
{
class TextureCacheTest : public PictureStage
{
protected:
    TextureCache& cache = TextureCache::get();
};

// Receives pictures from the background.
struct Receiver : Object
{
    void receive(Object* texture) { textures.push_back(static_cast<Texture*>(texture)); }
    std::vector<Texture*> textures;
};
}

TEST_F(TextureCacheTest, KnowsWhichTexturesAreUsed)
{
    Texture* texture = cache.load("corners.png");
    EXPECT_EQ(texture->getReferenceCount(), 1);
    EXPECT_EQ(cache.load("corners.png"), texture);
    EXPECT_EQ(cache.load("missing.png"), nullptr);

    Sprite* sprite = put(scene, Sprite::create("corners.png"));
    cache.removeUnused();
    EXPECT_EQ(cache.find("corners.png"), texture);
    // The cache gives up its own hold only; the sprite goes on with the same texture.
    cache.remove("corners.png");
    EXPECT_EQ(sprite->getTexture(), texture);
    EXPECT_EQ(cache.find("corners.png"), nullptr);

    // No sprite uses the picture now, so its level alone carries it through removeUnused. Back at
    // 0, it goes.
    cache.load("corners.png")->setLevel(1);
    cache.removeUnused();
    EXPECT_NE(cache.find("corners.png"), nullptr);
    cache.find("corners.png")->setLevel(0);
    cache.removeUnused();
    EXPECT_EQ(cache.find("corners.png"), nullptr);
}

TEST_F(TextureCacheTest, AddsPicturesFromMemoryOnce)
{
    std::string png = Assets::png(3, 2, Color4(1, 2, 3));
    auto add = [&](const char* name, const std::string& file) {
        return cache.add(name, reinterpret_cast<const unsigned char*>(file.data()), file.size());
    };
    Texture* texture = add("a", png);
    EXPECT_EQ(texture->getWidth(), 3);
    // The name is taken, so the bad bytes don't matter. Under a new name they give null.
    EXPECT_EQ(add("a", "no picture"), texture);
    EXPECT_EQ(add("b", "no picture"), nullptr);
}

TEST_F(TextureCacheTest, LoadsFromPacksInTheBackground)
{
    // One byte for the name's length, the name, four bytes for the image's size in the machine's
    // own order, then the image.
    auto entry = [](const std::string& name, const std::string& image) {
        uint32_t size = image.size();
        return char(name.size()) + name + std::string(reinterpret_cast<char*>(&size), sizeof size) + image;
    };
    std::string picture = Assets::png(20, 20, cornerColor);
    // The length 2 is given because the zero byte would otherwise end the string.
    assets.write(
        "pack.x", std::string("\3\0", 2) + entry("a1.png", picture) + entry("a2.png", picture) +
                      entry("bad.png", "no picture"));

    RefPtr<Receiver> receiver = new Receiver, gone = new Receiver;
    // Gives up the count from new, so that the RefPtr is the only owner and clearing it destroys
    // the receiver.
    receiver->release();
    gone->release();
    auto load = [&](Receiver* target, const char* pack, const char* name) {
        cache.loadFromPack(pack, name, {target, &Receiver::receive});
    };
    for (const char* name : {"a1.png", "a2.png"}) load(gone, "pack.x", name);
    gone = nullptr;
    for (const char* name : {"a1.png", "bad.png", "other.png"}) load(receiver, "pack.x", name);
    load(receiver, "missing.x", "a1.png");
    EXPECT_TRUE(receiver->textures.empty());
    outlast([&] { return receiver->textures.size() == 4; }, [&] { step(); });
    Texture* texture = cache.find("a1.png");
    ASSERT_NE(texture, nullptr);
    EXPECT_EQ(texture->getReferenceCount(), 1);
    // Answers keep the order of the requests. The last one named a pack that isn't there, but by
    // then "a1.png" is in the cache, and its name is enough.
    EXPECT_EQ(receiver->textures, (std::vector<Texture*>{texture, nullptr, nullptr, texture}));
    EXPECT_EQ(cache.find("a2.png"), nullptr);   // nobody waits for it any more

    load(receiver, "pack.x", "a1.png");   // there already: called at once
    EXPECT_EQ(receiver->textures.size(), 5u);
}
