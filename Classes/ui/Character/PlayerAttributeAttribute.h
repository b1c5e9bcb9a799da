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
    void showExperience();
    void addGauges(const Rect& box);   // in the upper panel
    void showValues();

    Gauge m_experience, m_hp, m_mp;
    std::vector<Label*> m_rows;
};
