#pragma once

#include "engine/scene/Node.h"

class Label;
class Sprite;

// The page with the player's attributes and experience.
class PlayerAttributeAttribute : public Node
{
public:
    static PlayerAttributeAttribute* create();
    bool init() override;

private:
    struct Gauge
    {
        Label* number = nullptr;
        Sprite* fill = nullptr;
    };

    void addExperience();
    Gauge addGauge(int caption, const std::string& fill, Color3 color, float y);
    void showValues();

    Gauge m_hp, m_mp;
    std::vector<Label*> m_rows;
};
