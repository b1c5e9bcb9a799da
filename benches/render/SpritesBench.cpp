#include "benches/Bench.h"
#include "engine/scene/Director.h"
#include "engine/scene/Sprite.h"

#include <cmath>
#include <numbers>

// 5,000 sprites of one picture, each its own node, against a bare loop that transforms as many quads.
namespace
{
constexpr int Count = 5000;

struct Sprites
{
    RefPtr<Scene> scene = Scene::create();
    std::vector<Sprite*> sprites;
    float angle = 0;

    Sprites()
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

struct Floor
{
    std::vector<Quad> quads = std::vector<Quad>(Count);
    std::vector<Transform> transforms = std::vector<Transform>(Count);
    float angle = 0;

    void makeMatrices()
    {
        angle += 1;
        for (int i = 0; i < Count; ++i)
        {
            float turn = (angle + i) * std::numbers::pi_v<float> / 180;
            float c = std::cos(turn), s = std::sin(turn);
            float x = float(i % 96) * 10 + angle * 0.01f, y = float(i / 96) * 12;
            transforms[i] = {c, s, -s, c, x - c * 8 + s * 8, y - s * 8 - c * 8};
        }
    }
    void fill()
    {
        for (int i = 0; i < Count; ++i)
        {
            const Transform& t = transforms[i];
            float u = float(i % 4) / 4;
            quads[i] = {
                {t({0, 0}), {}, {u, 0.25f}},
                {t({16, 0}), {}, {u + 0.25f, 0.25f}},
                {t({0, 16}), {}, {u, 0}},
                {t({16, 16}), {}, {u + 0.25f, 0}}};
        }
        asm volatile("" : : "r"(quads.data()) : "memory");
    }
};

Bench moving("sprites", 4, [] {
    return Comparison{
        [s = std::make_shared<Sprites>()] { s->move(), s->draw(); },
        [f = std::make_shared<Floor>()] { f->makeMatrices(), f->fill(); }};
});

Bench still("still", 3, [] {
    auto floor = std::make_shared<Floor>();
    floor->makeMatrices();
    return Comparison{[s = std::make_shared<Sprites>()] { s->draw(); }, [floor] { floor->fill(); }};
});

Bench draws("draws", 1, [] {
    return Comparison{.count = [s = std::make_shared<Sprites>()] {
        s->draw();
        return Renderer::get().getDrawCalls();
    }};
});
}
