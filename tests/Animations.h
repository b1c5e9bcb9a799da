/*
 * Gives tests pictures and packs built in memory, and collects message boxes as lines of title and
 * text.
 */
#pragma once

#include "engine/base/MessageBox.h"
#include "tests/PictureStage.h"

// A stage for animation files and packs of a test's own, which writes down the system's message boxes.
class AnimationStage : public PictureStage
{
protected:
    AnimationStage()
    {
        // The list is static and outlives each test, so it is emptied before the display is set.
        boxes.clear();
        setMessageBoxDisplay(
            [](const std::string& text, const std::string& title) { boxes.push_back(title + ": " + text); });
    }
    ~AnimationStage() override { setMessageBoxDisplay(nullptr); }

    static std::string picture(int width, int height)
    {
        return Assets::png(width, height, Color4{255, 0, 0});
    }

    static std::string pack(const std::vector<std::pair<std::string, std::string>>& pictures)
    {
        // Takes the lowest bytes of a number as they lie in memory, so on a little-endian machine
        // 3 in two bytes becomes 03 00. One byte limits a name to 255 characters.
        auto number = [](std::size_t value, std::size_t bytes) {
            return std::string(reinterpret_cast<char*>(&value), bytes);
        };
        std::string file = number(pictures.size(), 2);
        for (const auto& [name, data] : pictures)
            file += number(name.size(), 1) + name + number(data.size(), 4) + data;
        return file;
    }

    static Texture* cached(const std::string& name) { return TextureCache::get().find(name); }

    static inline std::vector<std::string> boxes;
};
