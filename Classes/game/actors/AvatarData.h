#pragma once

#include "game/Effect/AnimationFile.h"

struct BindPoint
{
    Point position;
    std::string name;
};

// The animation of one part of a figure, for one type and facing. The z-order of its frames is the part's
// index.
struct Animation_G : EffectAnim
{
    int type = 0;
    int direction = 0;
    std::string source;   // its animator file
    std::vector<BindPoint> points;
    bool built = false;   // by the avatar that has this copy
};

// A model, or a figure that is put together from several.
struct AvatarData
{
    float hurtRadius = 30;
    float bodyHeight = 0;
    float scale = 1;   // unused
    std::vector<Animation_G> animations;
};
