#include "benches/Bench.h"
#include "engine/render/TextureCache.h"
#include "tests/Assets.h"

#include <GLES2/gl2.h>

// Loading 200 PNG files through the texture cache, against libpng alone on the same files, premultiplying and
// the upload.
namespace
{
constexpr int Count = 200, Side = 128;

struct Pictures
{
    Assets assets;
    std::vector<std::string> names, paths;

    Pictures()
    {
        for (int i = 0; i < Count; ++i)
        {
            names.push_back(std::to_string(i) + ".png");
            assets.write(names.back(), Assets::png(Side, Side, [i](int x, int y) {
                             int distance = std::max(std::abs(x - Side / 2), std::abs(y - Side / 2));
                             return Color4(
                                 x * 2 + i, x * y / 64, (x * 7 + y * 13 + i) % 32,
                                 std::min(255, (Side / 2 - distance) * 16));
                         }));
            paths.push_back(Files::get().fullPathForFilename(names.back()));
        }
    }

    void load()
    {
        for (auto& name : names) TextureCache::get().load(name);
        TextureCache::get().removeAll();
    }
};

unsigned loadBare(const char* path)
{
    FILE* file = std::fopen(path, "rb");
    png_structp png = png_create_read_struct(PNG_LIBPNG_VER_STRING, nullptr, nullptr, nullptr);
    png_infop info = png_create_info_struct(png);
    png_init_io(png, file);
    png_read_info(png, info);
    int width = png_get_image_width(png, info), height = png_get_image_height(png, info);
    std::unique_ptr<unsigned char[]> pixels(new unsigned char[width * height * 4]);
    for (int y = 0; y < height; ++y) png_read_row(png, &pixels[y * width * 4], nullptr);
    png_destroy_read_struct(&png, &info, nullptr);
    std::fclose(file);

    for (int i = 0; i < width * height * 4; i += 4)
        if (pixels[i + 3] != 255)
            for (int j = 0; j < 3; ++j) pixels[i + j] = (pixels[i + j] * pixels[i + 3] + 127) / 255;

    unsigned name;
    glGenTextures(1, &name);
    glBindTexture(GL_TEXTURE_2D, name);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels.get());
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    return name;
}

Bench pictures("pictures", 1.1, [] {
    auto pictures = std::make_shared<Pictures>();
    return Comparison{
        [pictures] { pictures->load(); },
        [pictures] {
            std::vector<unsigned> textures;
            for (auto& path : pictures->paths) textures.push_back(loadBare(path.c_str()));
            glDeleteTextures(Count, textures.data());
        }};
});
}
