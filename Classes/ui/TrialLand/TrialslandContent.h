#pragma once

#include "engine/scene/Node.h"

struct GetPlayerTrialsLand;

// The ten stages on the trial land's map, with the grades that the player has won.
class TrialslandContent : public Node
{
public:
    static constexpr int FirstStage = 50101;   // a dungeon's id

    static TrialslandContent* create(const GetPlayerTrialsLand& trial);
    bool init(const GetPlayerTrialsLand& trial);

private:
    void addStage(int copyId, Point place, bool isOpen, int score);
};
