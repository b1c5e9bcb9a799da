#pragma once

#include "engine/base/Geometry.h"

// The ways to reel under a hit. A hit names several as a set of bits.
namespace HurtKind
{
enum Kind : int
{
    None = 0,
    Normal = 1,   // a shake
    Stiff = 2,    // a held pose
    Float = 4,    // into the air
    Down = 8,     // to the ground, and up again
    Away = 16,    // a slide
    Frozen = 32,
    Stun = 64,
};
}
using _HurtStateType_ = HurtKind::Kind;

// The frames of the hurt animation. Those after the last one here get the figure up.
namespace HurtFrame
{
enum : int
{
    Hit,
    Thrown,
    Flying,
    Falling,
    Lying,
    LastLying,
};
}

// How hard the last hit was. Times are in milliseconds.
struct HurtParams
{
    float stiffTime = 0, frozenTime = 0, stunTime = 0;
    float slipTime = 0;
    float floatStayTime = 0;   // in the air after a further hit
    float jumpHeight = 0;      // of the bounce on the ground
    float floatHeight = 0, secondFloatHeight = 0;
    Point awayTarget = {};   // on the map
};
