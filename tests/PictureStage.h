#pragma once

#include "engine/render/TextureCache.h"
#include "tests/Assets.h"
#include "tests/Stage.h"

// A stage for pictures, with one of 20 x 20 pixels in four colours: red and green above blue and white.
class PictureStage : public Stage
{
protected:
    PictureStage() { assets.write("corners.png", Assets::png(20, 20, cornerColor)); }
    ~PictureStage() override { TextureCache::get().removeAll(); }

    static Color4 cornerColor(int x, int y)
    {
        const Color4 colors[] = {{255, 0, 0}, {0, 255, 0}, {0, 0, 255}, {255, 255, 255}};
        return colors[(y >= 10) * 2 + (x >= 10)];
    }

    // The initials of the colours at a place's corners, in reading order; "." where it is black.
    std::string corners(int x, int y, int width = 20, int height = 20)
    {
        step();
        std::string letters;
        for (int up : {height - 3, 2})
            for (int right : {2, width - 3}) letters += letter(pixel(x + right, y + up));
        return letters;
    }
    static char letter(Color4 color)
    {
        return ".RGYBMCW"[(color.r > 127) + (color.g > 127) * 2 + (color.b > 127) * 4];
    }

    Assets assets;
};
