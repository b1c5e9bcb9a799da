#pragma once

#include "engine/base/Color.h"
#include "engine/files/Files.h"

#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <functional>
#include <string>
#include <vector>

#include <png.h>

// A folder that stands for the package's assets during a test, with files made for it.
class Assets
{
public:
    Assets()
    {
        std::filesystem::create_directories(m_folder);
        Files::get().setAssetsFolder(m_folder);
    }
    ~Assets() { std::filesystem::remove_all(m_folder); }

    void write(const std::string& name, const std::string& content) const
    {
        const std::filesystem::path path = m_folder + "/" + name;
        std::filesystem::create_directories(path.parent_path());
        std::ofstream(path, std::ios::binary) << content;
    }

    // A PNG file, whose colours are asked for by pixel from the upper left.
    static std::string png(int width, int height, const std::function<Color4(int x, int y)>& color)
    {
        std::vector<Color4> pixels;
        for (int i = 0; i < width * height; ++i) pixels.push_back(color(i % width, i / width));
        png_image image{};
        image.version = PNG_IMAGE_VERSION;
        image.width = width;
        image.height = height;
        image.format = PNG_FORMAT_RGBA;
        png_alloc_size_t size = 0;
        png_image_write_to_memory(&image, nullptr, &size, 0, pixels.data(), 0, nullptr);
        std::string file(size, '\0');
        png_image_write_to_memory(&image, file.data(), &size, 0, pixels.data(), 0, nullptr);
        return file;
    }
    static std::string png(int width, int height, Color4 color)
    {
        return png(width, height, [=](int, int) { return color; });
    }

    // An MP3 file of one second. Its frames are a header (layer 3, 128 kbit/s, 44,100 Hz) and zeros.
    static std::string silence()
    {
        std::string frame("\xFF\xFB\x90\x00", 4), file;
        frame.resize(417);
        for (int i = 0; i < 40; ++i) file += frame;
        return file;
    }

private:
    const std::string m_folder = std::filesystem::absolute("assets-" + std::to_string(getpid()));
};
