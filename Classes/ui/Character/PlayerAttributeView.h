#pragma once

#include "engine/scene/Node.h"

struct PlayerData;

// Another player's attributes beside the player's own, the larger of each pair in green.
class PlayerAttributeView : public Node
{
public:
    static PlayerAttributeView* create(const PlayerData& viewed);
    bool init(const PlayerData& viewed);

    void draw() override;

private:
    void addCell(int column, float y, const std::string& content, Color3 color);
};
