/*
 * Draws the sprite's picture as a fan of triangles around its middle, which ends at the hand. The
 * sprite is held but never added as a child, so only its texture, blend and quad count here.
 */
#include "engine/scene/RadialProgress.h"

#include <numbers>

RadialProgress* RadialProgress::create(Sprite* sprite)
{
    if (!sprite) return nullptr;
    RadialProgress* progress = created(new RadialProgress);
    progress->m_sprite = sprite;
    progress->setAnchorPoint({0.5f, 0.5f});
    progress->setContentSize(sprite->getContentSize());
    return progress;
}

void RadialProgress::draw()
{
    if (!m_sprite->getTexture()) return;
    Quad whole = m_sprite->makeQuad(getWorldTransform());
    auto edge = [&](float turn) {
        float angle = turn * 2 * std::numbers::pi_v<float>, x = std::sin(angle), y = std::cos(angle);
        // Stretches the direction until it meets the border of the unit square: an eighth of a
        // turn gives x = y = 0.707, a reach of 0.707 and the corner (1, 1).
        float reach = 0.5f / std::max(std::abs(x), std::abs(y));
        Point place{0.5f + x * reach, 0.5f + y * reach};
        return whole.at(place, place);
    };

    // A triangle up to each corner that the hand has passed, and one up to the hand.
    Vertex middle = whole.at({0.5f, 0.5f}, {0.5f, 0.5f});
    float from = 0, hand = m_percentage / 100;
    for (float corner : {0.125f, 0.375f, 0.625f, 0.875f, 1.0f})
    {
        // At 30 percent the triangles end at 0.125 and 0.3, then this stops the loop; at 0 nothing
        // is drawn.
        if (from >= hand) break;
        float to = std::min(corner, hand);
        Renderer::get().add(
            {middle, edge(to), edge(from), edge(to)}, m_sprite->getTexture(), getProgram(),
            m_sprite->getBlend());
        from = to;
    }
}
