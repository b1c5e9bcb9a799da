#include "benches/Bench.h"
#include "benches/render/MovingSprites.h"

#include <cmath>
#include <numbers>

// The sprites against a bare loop that transforms as many quads.
namespace
{
constexpr int Count = MovingSprites::Count;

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
        [s = std::make_shared<MovingSprites>()] { s->move(), s->draw(); },
        [f = std::make_shared<Floor>()] { f->makeMatrices(), f->fill(); }};
});

Bench still("still", 3, [] {
    auto floor = std::make_shared<Floor>();
    floor->makeMatrices();
    return Comparison{[s = std::make_shared<MovingSprites>()] { s->draw(); }, [floor] { floor->fill(); }};
});

Bench draws("draws", 1, [] {
    return Comparison{.count = [s = std::make_shared<MovingSprites>()] {
        s->draw();
        return Renderer::get().getDrawCalls();
    }};
});
}
