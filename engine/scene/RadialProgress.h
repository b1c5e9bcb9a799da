#pragma once

#include "engine/scene/Sprite.h"

// Shows a part of a sprite's picture, clockwise from the top like the hand of a clock.
class RadialProgress : public Node
{
public:
    static RadialProgress* create(Sprite* sprite);   // null without one

    void setPercentage(float percentage) { m_percentage = std::clamp(percentage, 0.0f, 100.0f); }
    float getPercentage() const { return m_percentage; }
    void draw() override;

private:
    RefPtr<Sprite> m_sprite;
    float m_percentage = 0;
};
