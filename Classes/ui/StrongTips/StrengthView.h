#pragma once

#include "engine/scene/Node.h"

#include <array>

// How far the hero has grown in six areas, as the server rates them, each with the way to its window.
class StrengthView : public Node
{
public:
    using Ratings = std::array<int, 6>;

    struct Rating
    {
        explicit Rating(int sent);

        int score;   // of 1000
        int grade;   // 0 to 4
        bool open;
    };

    static StrengthView* create(const Ratings& ratings);
    bool init(const Ratings& ratings);

private:
    void addPower(Node* frame);
    Node* MakeJueSeStrongTipsTableViewLayer(int index);

    Ratings m_ratings{};
};
