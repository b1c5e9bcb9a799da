#pragma once

#include "engine/scene/Director.h"
#include "engine/scene/Sprite.h"

// 5,000 sprites of one picture, each its own node: the engine's frame by which scenes are measured.
struct MovingSprites
{
    static constexpr int Count = 5000;

    RefPtr<Scene> scene = Scene::create();
    std::vector<Sprite*> sprites;
    float angle = 0;

    MovingSprites()
    {
        std::vector<uint32_t> pixels(64 * 64, 0xffffffff);
        Texture* texture = Texture::create(pixels.data(), PixelFormat::RGBA8888, 64, 64);
        for (int i = 0; i < Count; ++i)
            sprites.push_back(
                put(scene.get(), Sprite::createWithTexture(texture, {float(i % 4) * 16, 0, 16, 16}))
                    .at(float(i % 96) * 10, float(i / 96) * 12));
        Renderer::get().setDry(true);
    }
    void move()
    {
        angle += 1;
        for (int i = 0; i < Count; ++i)
        {
            sprites[i]->setPosition(float(i % 96) * 10 + angle * 0.01f, float(i / 96) * 12);
            sprites[i]->setRotation(angle + i);
        }
    }
    void draw()
    {
        Renderer::get().beginFrame();
        scene->visit();
        Renderer::get().endFrame();
    }
};
